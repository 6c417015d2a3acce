/*
 * Tests the notification list against a fake server: one load for repeated focuses, a failed
 * refresh and a failed first load. `open` sets the answer, renders the screen and gives it its
 * first focus. Tests that change the answer midway pass a function, so that the next request reads
 * the new value.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { fakeServer, reply } from '../core/testing/fakeServer';
import { renderScreen } from '../shell/screen/renderScreen.testing';
import { NotificationListScreen } from './NotificationListScreen';

const NOTIFICATIONS = 'GET sg/profile/notifications';

async function open(answer: unknown) {
  const requests = fakeServer({ [NOTIFICATIONS]: answer });
  const { focus } = renderScreen(NotificationListScreen, { name: 'notificationList' });
  await focus();
  return { requests, focus };
}

const EMPTY = 'YOU HAVE NO NEW NOTIFICATIONS YET.';

test('the list is loaded at the first focus, and an empty one says so', async () => {
  const { requests, focus } = await open([]);
  expect(screen.getByText(EMPTY)).toBeTruthy();
  await focus();
  // The second focus has added no request.
  expect(requests).toHaveLength(1);
});

test("a failed refresh shows the server's words and keeps the list", async () => {
  let answer: unknown = [{ Title: 'Order: shipped today' }];
  await open(() => answer);
  expect(screen.getByText(/shipped today/)).toBeTruthy();

  answer = reply(400, { Errors: [{ Message: 'The inbox is being moved.' }] });
  const { refreshControl } = screen.UNSAFE_getAllByType(ScrollView)[0].props;
  // Pulling the list is imitated by calling the control's handler directly.
  await act(async () => refreshControl.props.onRefresh());
  expect(screen.getByText('The inbox is being moved.')).toBeTruthy();
  // The list lies behind the message box, where queries pass over it unless hidden elements are
  // included.
  expect(screen.getByText(/shipped today/, { includeHiddenElements: true })).toBeTruthy();

  fireEvent.press(screen.getByLabelText('Close'));
  // Lets pending updates finish before looking again.
  await act(async () => undefined);
  expect(screen.queryByText('The inbox is being moved.')).toBeNull();
});

test('a failed first load claims nothing and can be tried again', async () => {
  let answer: unknown = reply(503, {});
  await open(() => answer);
  fireEvent.press(screen.getByLabelText('Close'));
  await act(async () => undefined);
  expect(screen.queryByText(EMPTY)).toBeNull();

  answer = [{ Title: 'Order: shipped today' }];
  await act(async () => fireEvent.press(screen.getByText('TRY AGAIN')));
  expect(screen.getByText(/shipped today/)).toBeTruthy();
});

/*
 * Opens the event listing through a link, against a fake server, and checks where the link ends:
 * on the event's page, at a note that tells why not, or nowhere because the user has moved on.
 * `followLink` does the shared opening, and the answers given to it make the case. The last tests
 * look at empty tabs and banner sizes.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { createLateAnswer, settle } from '../late.testing';
import { EventListingScreen } from './EventListingScreen';
import { getBannerSize } from './logic/getBannerSize';

const EVENTS = 'GET sg/events?platform=Mobile';
const BROWSE = 'GET sg/browse?path=/events/icons';
const icons = { Id: 'icons', Title: 'Icons', EventType: 'Current' };

async function followLink(answers: Record<string, unknown>) {
  fakeServer(answers);
  const page = renderScreen(EventListingScreen, {
    name: 'eventListing',
    url: '/events/icons',
    eventId: 'icons',
    isFromDeeplink: true,
  });
  // The screen loads at its first focus, so no events are asked for before this.
  await page.focus();
  await settle();
  return page;
}

test.each([
  ['a listed event', { [EVENTS]: { Events: [icons] } }, [{ event: icons }]],
  [
    'an unlisted event',
    { [EVENTS]: { Events: [] }, [BROWSE]: { Context: { Event: { Title: 'Hidden' } } } },
    [{ event: { Title: 'Hidden', Url: '/events/icons' } }],
  ],
  ['no event', { [EVENTS]: { Events: [] }, [BROWSE]: { Context: {} } }, []],
  ['a failing page', { [EVENTS]: { Events: [] }, [BROWSE]: reply(503) }, []],
])('a link to %s', async (_case, answers, opened) => {
  const { getRoutes } = await followLink(answers);
  // The first two routes stand there before the link leads on. `toMatchObject` compares the
  // lengths of arrays too, so an empty list proves that nothing was opened.
  expect(getRoutes().slice(2)).toMatchObject(opened);
});

// A page without an event and a redirect both count as an ended event; another failure gets the
// general words.
test.each([
  [{ Context: {} }, /already ended/],
  [reply(301), /already ended/],
  [reply(503), /something is wrong/],
])('a link whose page is answered %j says why it ends here', async (answer, words) => {
  await followLink({ [EVENTS]: { Events: [] }, [BROWSE]: answer });
  expect(screen.getByRole('alert')).toHaveTextContent(words);
});

test('who has left the listing is not pulled to the linked event', async () => {
  const late = createLateAnswer();
  // The event is listed and would be opened at once, so only the check for the topmost screen can
  // hold it back.
  const { navigator, getRoutes } = await followLink({ [EVENTS]: late.wait });
  navigator.go({ name: 'search' });
  await late.give({ Events: [icons] });
  expect(getRoutes().at(-1)?.name).toBe('search');
});

test('events that did not come are asked for again, and the link is followed then', async () => {
  let answer: unknown = reply(503);
  // Given as a function, so the same address can fail first and answer properly after the press.
  const { getRoutes } = await followLink({ [EVENTS]: () => answer });
  answer = { Events: [icons] };
  fireEvent.press(screen.getByText('TRY AGAIN'));
  await settle();
  expect(getRoutes().slice(2)).toMatchObject([{ event: icons }]);
});

// An empty list leaves both tabs empty. In the second answer one event fills one tab, while null
// and the unknown type show up in neither. Without a list there are no tabs at all.
test.each([
  [{ Events: [] }, 2],
  [{ Events: [null, { EventType: 'Current', Title: {} }, { EventType: 'Later' }] }, 1],
  [{}, 0],
])('the answer %j leaves %i empty tabs', async (answer, count) => {
  await followLink({ [EVENTS]: answer });
  // The tab that isn't in front counts as hidden, and would be missed without this option.
  expect(screen.queryAllByText('OOPS!', { includeHiddenElements: true })).toHaveLength(count);
});

test('of every ten banners the third and the sixth are small, and fill a row of a tablet', () => {
  // Large ones get (1024 - 60) / 2 = 482 and small ones 1024 - 40 = 984. Place 12 is small again,
  // as 12 % 10 is 2.
  const widths = [0, 1, 2, 5, 10, 12].map((place) => getBannerSize(place, 1024, true).imageWidth);
  expect(widths).toEqual([482, 482, 984, 984, 482, 984]);
});

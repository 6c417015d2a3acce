/*
 * Renders the designers' screen with various server replies and looks for the button to try again.
 * An empty, missing or null list of groups isn't a failure; a list of the wrong type or an
 * unusable reply is.
 */
import { screen } from '@testing-library/react-native';
import { fakeServer, unreadableReply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { DesignerScreen } from './DesignerScreen';

test.each([
  [{ DesignerGroups: [] }, false],
  [{}, false],
  [{ DesignerGroups: 'none' }, true],
  [{ DesignerGroups: null }, false],
  [null, true],
  [[], true],
  [unreadableReply, true],
])('the answer %j is a failure: %s', async (answer, isFailure) => {
  fakeServer({ 'GET sg/designers/all/all': answer });
  await renderScreen(DesignerScreen, { name: 'designer' }).focus();
  expect(screen.queryByText('TRY AGAIN') !== null).toBe(isFailure);
});

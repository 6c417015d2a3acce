/*
 * Opens the filter on a single designer facet, against a fake server, and checks when it applies a
 * choice and when it closes. `open` does the shared setup and returns the means to look at the
 * result. Answers held back by `createLateAnswer` let a test act while a request is still running.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { createLateAnswer, settle } from '../late.testing';
import { FilterScreen } from './FilterScreen';

const WOMEN = 'GET sg/browse?path=/women';
const Terms = [
  { Id: 12, Name: 'Bassi' },
  { Id: 40, Name: 'Sasso' },
];
const facets = {
  CategoryFacet: { Name: 'Categories', DisplayName: 'Categories' },
  Facets: [{ Name: 'Designer', DisplayName: 'Designers', ClearUrl: '/women', Terms }],
};

async function open(answers: Record<string, unknown>) {
  // The test's answers come last, so one for the same address replaces the usual facets.
  fakeServer({ [WOMEN]: facets, ...answers });
  const onFacetApplied = jest.fn();
  const page = renderScreen(FilterScreen, {
    name: 'filter',
    termName: 'Designer',
    fetchOptions: { path: '/women' },
    onFacetApplied,
  });
  await page.focus();
  await settle();
  // A function, so that each call reads the routes as they are at that moment.
  return { ...page, onFacetApplied, getTop: () => page.getRoutes().at(-1)?.name };
}

// The request for Bassi alone is out of date once Sasso is chosen too, so its failure must not
// close the filter. The second request is never answered, yet its choice is applied, and two
// presses give one call.
test('only the latest request counts, and is applied once even before its answer', async () => {
  const first = createLateAnswer();
  const { onFacetApplied, getTop } = await open({
    [WOMEN + '&f:Designer=12']: first.wait,
    [WOMEN + '&f:Designer=12;40']: createLateAnswer().wait,
  });
  fireEvent.press(screen.getByText('Bassi'));
  fireEvent.press(screen.getByText('Sasso'));
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(3);
  await first.give(reply(503));
  expect(getTop()).toBe('filter');

  fireEvent.press(screen.getByText('SHOW RESULTS'));
  fireEvent.press(screen.getByText('SHOW RESULTS'));
  expect(onFacetApplied.mock.calls).toEqual([['&f:Designer=12;40']]);
  expect(getTop()).toBe('home');
});

// One missing part is enough: facets without categories close the filter just as categories
// without facets do.
test.each([
  ['fails', reply(503)],
  ['has no categories', { Facets: facets.Facets }],
  ['has no facet to show', { CategoryFacet: facets.CategoryFacet }],
])('an answer that %s closes the filter and applies nothing', async (_case, answer) => {
  const { onFacetApplied, getTop } = await open({ [WOMEN]: answer });
  expect(getTop()).toBe('home');
  expect(onFacetApplied).not.toHaveBeenCalled();
});

test('a failure never closes the screen that lies over the filter', async () => {
  const late = createLateAnswer();
  const { navigator, getTop, focus } = await open({ [WOMEN]: late.wait });
  navigator.go({ name: 'login' });
  // The failure comes while the login screen is on top, which has to stay. The filter closes only
  // when it gets the focus back.
  await late.give(reply(503));
  expect(getTop()).toBe('login');
  navigator.back();
  await focus();
  expect(getTop()).toBe('home');
});

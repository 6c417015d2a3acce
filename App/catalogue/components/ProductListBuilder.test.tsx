/*
 * Runs a whole product list against a fake server and checks paging, filtering, the sheet of
 * orders and reloading for another currency. Each test opens the list through one helper, which
 * places the refine bar, list and modals and waits for the first page. After that the tests tap on
 * the screen or call the list directly, and compare the recorded requests with what is shown.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { BrowseResult } from '../../core/common/types/Product';
import { ProfileActions } from '../../core/store/ProfileActions';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { renderWithStore } from '../../core/testing/render';
import type { NavigationDelegate } from '../../shell/stack/NavigationDelegate';
import { ProductListBuilder } from './ProductListBuilder';

/**
 * Two pages in total, so that the end of the list has a further page to ask for.
 */
const page: BrowseResult = {
  Products: [{ Id: 7, Title: 'Reine Small Tote', Price: 2800, InStock: true }],
  Facets: [{ Name: 'Color', DisplayName: 'Colours', Terms: [] }],
  Context: { Paging: { TotalItems: 30, TotalPages: 2 } },
};
/**
 * The part shared by the requests; page number and filter are added to it by each test.
 */
const BAGS = 'sg/browse?path=/bags&pageSize=24';

/** Does something and gives a new grid the time to measure itself. */
const settle = (work?: () => Promise<unknown>) =>
  act(async () => {
    // Work and waiting both lie inside act, so that updates caused by late layout are applied
    // before the test goes on.
    await work?.();
    await new Promise((resolve) => setTimeout(resolve, 50));
  });

/**
 * Returns once the first page is drawn, which means that requests already holds one entry when a
 * test begins.
 */
async function openList(answers: Record<string, unknown>) {
  // The answers of a test come last and could therefore replace the first page too.
  const requests = fakeServer({ [`GET ${BAGS}&pageNumber=1`]: page, ...answers });
  const go = jest.fn();
  const showTab = jest.fn();
  const onError = jest.fn();
  const list = new ProductListBuilder()
    .setNavigator({ go, whenLeft: jest.fn() } as unknown as NavigationDelegate)
    .setTabVisibility(showTab)
    .setFetchOptions({ path: '/bags' })
    .setFetchErrorCallback(onError)
    .build();
  const { testStore } = renderWithStore(
    <>
      {list.getRefineBar()}
      {list.getListView()}
      {list.getModals()}
    </>,
  );
  await screen.findByText('COLOURS');
  await settle();
  return { list, requests, go, showTab, onError, testStore };
}

test('the end of the list asks for one page at a time, and for a failed one again', async () => {
  // Read anew at each request, so the same address can fail first and succeed later.
  let answer: unknown = reply(503);
  const { list, requests } = await openList({ [`GET ${BAGS}&pageNumber=2`]: () => answer });
  // Two calls in the same moment must lead to a single request: one for the first page and one for
  // the second make 2.
  await act(() => Promise.all([list.updateViewOnEndReached(), list.updateViewOnEndReached()]));
  expect(requests).toHaveLength(2);
  answer = page;
  await settle(async () => fireEvent.press(screen.getByText('TRY AGAIN')));
  expect(screen.queryByText(/something is wrong/)).toBeNull();
  expect(requests).toHaveLength(3);
  expect(list.fetchHelper.getViewDataCount()).toBe(2);
});

test('a filter comes back into the list, and a failed one leaves it as it was', async () => {
  const { list, go, onError } = await openList({
    [`GET ${BAGS}&pageNumber=1&f:Color=2`]: { ...page, Facets: [] },
    [`GET ${BAGS}&pageNumber=1&f:Color=3`]: reply(500),
  });
  fireEvent.press(screen.getByText('COLOURS'));
  // The test plays the filter screen: it takes the callback from the navigation call and applies
  // filters with it.
  const { termName, onFacetApplied } = go.mock.calls[0][0];
  expect(termName).toBe('Color');

  // After the failure the old terms still stand, and no filter has entered the options.
  await settle(() => onFacetApplied('&f:Color=3'));
  screen.getByText('COLOURS');
  expect(list.fetchHelper.getFetchOptions().rawQuery).toBeNull();
  await settle(() => onFacetApplied('&f:Color=2'));
  // The filtered answer has no facets, so the missing term proves that the bar was drawn from the
  // new result.
  expect(screen.queryByText('COLOURS')).toBeNull();
  // A failed filter is not passed on to the callback for failed fetches.
  expect(onError).not.toHaveBeenCalled();
});

test('the tab bar gives way to the sheet of orders, however that is closed', async () => {
  const { showTab } = await openList({});
  fireEvent.press(screen.getByLabelText('refine-sortBy-img'));
  expect(showTab.mock.calls).toEqual([[false]]);
  fireEvent.press(await screen.findByLabelText('Close'));
  // Exactly one call for opening and one for closing are expected.
  await waitFor(() => expect(showTab.mock.calls).toEqual([[false], [true]]));
});

test('prices are loaded anew when the currency changes', async () => {
  const { requests, testStore } = await openList({});
  const load = (CurrencyIsoCode: string) =>
    settle(async () =>
      testStore.dispatch({
        type: ProfileActions.ActionType.FETCH_PROFILE_SUCCESS,
        data: { CurrencyIsoCode },
      }),
    );
  // Neither the first currency that becomes known nor the same one again may load the list anew;
  // only the change to MYR does.
  await load('SGD');
  await load('SGD');
  expect(requests).toHaveLength(1);
  await load('MYR');
  expect(requests).toHaveLength(2);
});

/*
 * Exercises the list of sell requests with a queue of faked answers: paging, failures, a change of
 * user, and the tablet layout with a request beside the list. The open helper renders the page,
 * focuses it to start the first load and lets that load finish. Tests start in the phone layout,
 * and those about tablets switch it before opening.
 */
import { act, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { reply } from '../../core/testing/fakeServer';
import { LabelStore } from '../../localisation/LabelStore';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import {
  buildDetail,
  createSellerStore,
  fakeBackOffice,
  loadProfile,
  pass,
  press,
} from '../seller.testing';
import { ActionCode } from './logic/workflowCodes';
import { SalesListScreen } from './SalesListScreen';

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(GridLayout, 'isTablet', false);
});
// Puts isTablet back after each test, so the tablet setting of one does not reach the next.
afterEach(() => jest.restoreAllMocks());

/**
 * The total stays 3 whatever rows are given: page(101, 102) leaves one row to fetch, and page()
 * has no rows despite its total.
 */
const page = (...ids: number[]) => ({
  total_record: 3,
  sell_requests: ids.map((id) => ({
    id,
    created_at: '2019-05-02 10:11:12',
    parent_category: { name: 'SHOULDER BAGS' },
  })),
});

async function open() {
  const rendered = renderScreen(SalesListScreen, { name: 'salesList' }, createSellerStore());
  await rendered.focus();
  await pass();
  return rendered;
}

async function reachEnd() {
  // Calls the list's own callback, since nothing is really scrolled here.
  act(() => screen.UNSAFE_getByType(FlatList).props.onEndReached());
  await pass();
}

test('pages are asked at the end until all rows are there; a failed one is asked again', async () => {
  // Page 1 brings two of three rows, page 2 fails, and page 2 asked again brings the last one.
  const answers = [page(101, 102), reply(503), page(103)];
  const sent = fakeBackOffice({ get_all_requests: () => answers.shift() });
  const { focus } = await open();
  expect(screen.getAllByText('Submission Date: Thu, 2 May 2019')).toHaveLength(2);
  expect(screen.getAllByText('Shoulder Bags')).toHaveLength(2);
  await reachEnd();
  expect(screen.getByText('TRY AGAIN')).toBeTruthy();
  await reachEnd();
  expect(screen.queryByText('TRY AGAIN')).toBeNull();
  // Three of three rows are there, so neither this nor the focus after it may ask for more.
  await reachEnd();
  await focus();
  expect(screen.getByText('#103')).toBeTruthy();
  expect(sent('get_all_requests').map((body) => body.page)).toEqual([1, 2, 2]);
});

test.each([reply(500), {}])(
  'a failed first page is no empty list, and is asked again',
  async (failure) => {
    const answers = [failure, page()];
    fakeBackOffice({ get_all_requests: () => answers.shift() });
    const { focus } = await open();
    expect(screen.getByText(LabelStore.getLabelWithKey('common-error500'))).toBeTruthy();
    expect(screen.queryByText('NO ITEMS YET')).toBeNull();
    // A failed first page does not count as asked for, so the next focus loads it again.
    await focus();
    expect(screen.getByText('NO ITEMS YET')).toBeTruthy();
  },
);

test('a guest who signs in sees the list as a member', async () => {
  fakeBackOffice({
    // Other users are refused, so row 101 can only come from a load made with the new profile.
    get_all_requests: ({ user_id }) => (user_id === 'U2' ? page(101) : reply(401)),
  });
  const { testStore } = await open();
  act(() => loadProfile(testStore, 'SG', { ExternalId: 'U2' }));
  await pass();
  expect(screen.getByText('#101')).toBeTruthy();
});

test("on tablets a row that fails to load doesn't inherit the offers of the one before", async () => {
  jest.replaceProperty(GridLayout, 'isTablet', true);
  // The sku contains 101, which the list requires before it copies the detail's status onto that
  // row.
  const offered = buildDetail('st_in_nego', [ActionCode.accept], { sku: 'WG-101' });
  fakeBackOffice({
    get_all_requests: page(101, 102),
    get_request_details: ({ request_id }) => (request_id === 101 ? offered : reply(500)),
  });
  await open();
  // The first row is selected without a tap, so its offers already stand beside the list.
  expect(screen.getAllByText('ACCEPT')).toHaveLength(2);
  expect(screen.getByText('Status: st_in_nego')).toBeTruthy();
  await press('#102');
  expect(screen.queryByText('ACCEPT')).toBeNull();
});

test('on tablets a decision that is refused without a word gets the apology', async () => {
  jest.replaceProperty(GridLayout, 'isTablet', true);
  fakeBackOffice({
    get_all_requests: page(101),
    get_request_details: buildDetail('st_in_nego', [ActionCode.accept, ActionCode.reject]),
    update_request: { return_code: 0 },
  });
  await open();
  await press('REJECT ALL OFFERS');
  await press('CONFIRM');
  expect(screen.getByText(/something is wrong/)).toBeTruthy();
});

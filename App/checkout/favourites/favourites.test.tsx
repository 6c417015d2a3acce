/*
 * Tests the favourites in both their forms, the full screen of rows and the strip of cells,
 * against a real store and a faked server. The shared cases press the button that moves an entry
 * to the bag and look at the requests that follow and the words on the page. The remaining ones
 * cover stock, missing sizes, failed loads and signing in. A server has to be faked before the
 * page is drawn, because loading starts when the screen gets focus.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { settle } from '../../catalogue/late.testing';
import { ProfileActions } from '../../core/store/ProfileActions';
import { WishlistActions } from '../../core/store/WishlistActions';
import { createTestStore } from '../../core/testing/createTestStore';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import { renderWithStore } from '../../core/testing/render';
import { LabelStore } from '../../localisation/LabelStore';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { WishlistListBuilder } from './components/WishlistListBuilder';
import { WishProductListingScreen } from './WishProductListingScreen';

const ITEMS = 'GET sg/wishlist/items';
/**
 * The saved size, 72, differs from the default, 71, so a request that carries 72 proves that the
 * saved one was used.
 */
const coat = {
  Id: 7,
  Title: 'Savoy Coat',
  InStock: true,
  VariantId: 72,
  DefaultVariantId: 71,
  Variants: [
    { VariantId: 71, Description: 'S', InStock: true },
    { VariantId: 72, Description: 'M', InStock: true },
  ],
};
const SIGN_IN = {
  type: ProfileActions.ActionType.FETCH_PROFILE_SUCCESS,
  data: { AuthenticationStatus: 'Authenticated', Locale: 'sg' },
};

/**
 * Both actions are dispatched before anything is drawn, so the page starts with a signed-in member
 * and the `held` entries in place.
 */
function createMemberStore(held: object[] = []) {
  const store = createTestStore();
  store.dispatch(SIGN_IN);
  store.dispatch({ type: WishlistActions.ActionType.LOAD_WISHLIST_DONE, data: held });
  return store;
}

async function open(store = createMemberStore()) {
  const page = renderScreen(WishProductListingScreen, { name: 'wishProductListing' }, store);
  await page.focus();
  return page;
}

/**
 * The strip has no screen around it here, so its entries are put into the store beforehand and its
 * modals are drawn beside it.
 */
function showStrip(entries: object[]) {
  const list = new WishlistListBuilder()
    .setIsForCart(true)
    .setWishlistActionModalDisplay(true)
    .build();
  renderWithStore(
    <>
      {list.getListView()}
      {list.getModals()}
    </>,
    createMemberStore(entries),
  );
}

describe.each([
  ['a row', () => open(), 'ADD TO BAG', 'VIEW SHOPPING BAG'],
  ['a cell of the strip', async () => showStrip([coat]), 'MOVE TO BAG', 'ADDED TO BAG'],
])('%s', (_form, show, buttonText, notice) => {
  // Returns only the requests that change something; loads of the list are left out, so the cases
  // can compare the exact sequence.
  async function move(bagAnswer: unknown, removal: unknown = {}) {
    const requests = fakeServer({
      [ITEMS]: [coat],
      'POST sg/basket': bagAnswer,
      'DELETE sg/wishlist/item/7': removal,
    });
    await show();
    fireEvent.press(screen.getByText(buttonText));
    await settle();
    return requests.filter(({ method }) => method !== 'GET');
  }

  // The single POST matters: a DELETE after a refusal would lose the entry from both places.
  test('stays when the bag refuses it, and tells why', async () => {
    const refusal = reply(400, { Errors: [{ Message: 'The last one has gone' }] });
    expect(await move(refusal)).toMatchObject([{ method: 'POST' }]);
    expect(screen.getByText('The last one has gone')).toBeTruthy();
    expect(screen.getByText(buttonText)).toBeTruthy();
    expect(screen.queryByText(notice)).toBeNull();
  });

  // The coat is the only entry, so its removal empties the list, and the notice has to outlast it.
  test('goes to the bag in its saved size, and says so even as the last one', async () => {
    expect(await move({ ItemCount: 1, Boutiques: [] })).toMatchObject([
      { body: { ProductId: 7, VariantId: 72, Quantity: 1 } },
      { method: 'DELETE' },
    ]);
    expect(screen.getByText(notice)).toBeTruthy();
  });

  // The removal fails after the bag has accepted the coat. `includeHiddenElements` finds the
  // button even where something on top hides it from accessibility.
  test('is in the bag also when it stays among the favourites', async () => {
    await move({ ItemCount: 1, Boutiques: [] }, reply(502));
    expect(screen.getByText(notice)).toBeTruthy();
    expect(screen.queryByText(/something is wrong/)).toBeNull();
    expect(screen.getByText(buttonText, { includeHiddenElements: true })).toBeTruthy();
  });
});

// `DefaultVariantId` is still 71 here, yet the cell asks for a size: the default doesn't stand in
// for a choice.
test('the strip leaves out what is sold, and asks for a missing size', () => {
  showStrip([
    { ...coat, VariantId: null },
    { Id: 8, Title: 'Sold Tote', InStock: false },
  ]);
  expect(screen.getByText('UPDATE')).toBeTruthy();
  expect(screen.queryByText('Sold Tote')).toBeNull();
});

test('a failed load shows the entries that the device holds', async () => {
  fakeServer({ [ITEMS]: reply(503) });
  await open(createMemberStore([coat]));
  expect(screen.getByText('Savoy Coat')).toBeTruthy();
});

// `answer` is read at each request, so it can change between focuses. The first focus fails, the
// second loads an empty list and the third asks nothing, which makes 2 requests.
test('a failed load claims no empty list, and is made again at the next focus', async () => {
  let answer: unknown = reply(503);
  const requests = fakeServer({ [ITEMS]: () => answer });
  const { focus } = await open();
  expect(screen.getByText(LabelStore.getLabelWithKey('common-error500'))).toBeTruthy();
  answer = [];
  await focus();
  await focus();
  expect(screen.getByText('YOUR WISHLIST IS EMPTY')).toBeTruthy();
  expect(requests).toHaveLength(2);
});

// Signing in while the sign-in page lies on top loads nothing; the list is fetched once the
// favourites have focus again.
test('a guest who signs in comes back to the favourites', async () => {
  const requests = fakeServer({ [ITEMS]: [coat] });
  const store = createTestStore();
  const { navigator, focus } = await open(store);
  fireEvent.press(screen.getByText('SIGN IN'));
  await act(async () => store.dispatch(SIGN_IN));
  expect(requests).toEqual([]);
  navigator.back();
  await focus();
  expect(screen.getByText('Savoy Coat')).toBeTruthy();
});

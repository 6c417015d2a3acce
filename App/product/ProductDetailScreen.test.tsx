/*
 * Opens the product page against a fake server and checks what the customer's presses send, show
 * and lead to. `open` prepares answers, store and route before rendering, since the page loads on
 * focus. From then on the tests press by visible text or accessibility label and compare the
 * requests that change something, the routes or the texts on the screen. Fake time has to be moved
 * on for answers and animations to arrive, which `press` does after each touch.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import type { Basket } from '../core/common/types/Basket';
import type { Product } from '../core/common/types/Product';
import { CartActions } from '../core/store/CartActions';
import { WishlistActions } from '../core/store/WishlistActions';
import { createTestStore } from '../core/testing/createTestStore';
import { fakeServer, reply } from '../core/testing/fakeServer';
import type { RouteProps } from '../shell/routes/RouteProps';
import { renderScreen } from '../shell/screen/renderScreen.testing';
import { buildBasket, buildProduct, buildSize } from './logic/samples.testing';
import { ProductDetailScreen } from './ProductDetailScreen';

/**
 * S and M can be bought, L is sold out. In routes and requests they go by 'vS', 'vM' and so on.
 */
const SIZES = [buildSize('S', 2), buildSize('M', 2), buildSize('L', 0)];
/**
 * A refusal whose own message reaches the customer, unlike a bare `reply(503)`, which gives the
 * general text.
 */
const refusal = (Message: string) => reply(400, { Errors: [{ Message }] });

interface Opening {
  /**
   * Laid over a route to product 5, so a test names only what differs.
   */
  route?: Partial<RouteProps<'productDetail'>>;
  product?: Product;
  /**
   * Keyed by method and path. An entry replaces the default answer of the same key, and a function
   * is asked at each request.
   */
  answers?: Record<string, unknown>;
  wishlist?: object[];
}

async function open({ route, product, answers, wishlist = [] }: Opening = {}) {
  const requests = fakeServer({
    'GET sg/product/5': buildProduct(SIZES, product),
    'GET sg/basket': buildBasket({}),
    ...answers,
  });
  const store = createTestStore();
  // Filled before rendering, so the page knows the wishlist from its first frame.
  store.dispatch({ type: WishlistActions.ActionType.LOAD_WISHLIST_DONE, data: wishlist });
  const page = renderScreen(
    ProductDetailScreen,
    { name: 'productDetail', productId: '5', ...route },
    store,
  );
  await page.focus();
  // Leaves out the loads. What remains is listed in the order it was sent, and read afresh at each
  // call.
  const getChanges = () =>
    requests
      .filter(({ method }) => method !== 'GET')
      .map(({ method, path, body }) => [method, path, body]);
  return { ...page, getChanges, getNames: () => page.getRoutes().map(({ name }) => name) };
}

/** Lets answers arrive, boxes move and the buttons' lock run out. */
const settle = () => act(() => jest.advanceTimersByTimeAsync(2000));

/** The last one is the topmost: a sheet's button rather than the page's. */
async function press(name: string) {
  // Labels are tried only if no text matches, as for the heart or the quantity buttons. If neither
  // matches, `getAllByLabelText` throws and names what was sought.
  fireEvent.press(screen.queryAllByText(name).at(-1) ?? screen.getAllByLabelText(name).at(-1)!);
  await settle();
}

beforeEach(() => jest.useFakeTimers());
// Restoring the mocks takes the spies off shared objects such as `AnalyticsManager`, so their
// calls do not add up across tests.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a picked size outlasts the size guide, with its event, though another is in the bag', async () => {
  const send = jest.spyOn(AnalyticsManager, 'send');
  const { focus, getChanges } = await open({
    route: { variantId: 'vS' },
    answers: {
      'GET sg/basket': buildBasket({ S: 1 }),
      'POST sg/basket': buildBasket({ S: 1, M: 1 }),
    },
  });
  await press('M');
  // A second focus stands for the return from the size guide. The route still says 'vS', which
  // must not override the M just picked.
  await focus();
  await press('ADD TO BAG');
  const confirm = screen.getByText('ADD TO BAG');
  // Two presses with no time in between: the second must be swallowed, so that one request and one
  // analytics event go out.
  fireEvent.press(confirm);
  fireEvent.press(confirm);
  await settle();

  expect(getChanges()).toEqual([
    ['POST', 'sg/basket', { ProductId: '5', VariantId: 'vM', Quantity: 1, EventId: 77 }],
  ]);
  expect(send.mock.calls.filter(([event]) => event === ANALYTICS_EVENTS.ADD_CART)).toHaveLength(1);
  await press('Close');
  expect(screen.getByRole('radio', { name: 'M', checked: true })).toBeTruthy();
  // The bag now holds an M, and for a size in the bag the button offers an update.
  expect(screen.getByText('UPDATE')).toBeTruthy();
});

test('a quantity outlasts the size guide, until the bag holds another one', async () => {
  const { focus, testStore } = await open({ answers: { 'GET sg/basket': buildBasket({ M: 1 }) } });
  // Puts another bag into the store as if it had been loaded meanwhile, then returns to the page.
  const comeBack = async (data: Basket) => {
    const type = CartActions.ActionType.LOAD_CARTS_SUCCESS;
    act(() => void testStore.dispatch({ type, data }));
    await focus();
  };
  await press('S');
  await press('ADD TO BAG');
  await press('Increase quantity');
  // The bag has changed, but only for M. The 2 set for S stands until the bag itself holds an S,
  // which the next step brings with a quantity of 1.
  await comeBack(buildBasket({ M: 2 }));
  expect(screen.getByText('2')).toBeTruthy();
  await comeBack(buildBasket({ S: 1 }));
  expect(screen.queryByText('2')).toBeNull();
});

test('a piece that another device has taken out of the bag is added by the next press', async () => {
  let basket = buildBasket({ S: 1, M: 1 });
  const { getChanges } = await open({
    route: { variantId: 'vS' },
    answers: {
      'GET sg/basket': () => basket,
      'PUT sg/basket/lineS': refusal('No longer in your bag'),
      'POST sg/basket': buildBasket({ S: 2, M: 1 }),
    },
  });
  // From here on the server's bag has no S, while the page still goes by the one it loaded. The
  // first UPDATE opens the sheet, the second sends the change.
  basket = buildBasket({ M: 1 });
  await press('UPDATE');
  await press('Increase quantity');
  await press('UPDATE');
  expect(screen.getByText('No longer in your bag')).toBeTruthy();
  // After the refusal the button reads ADD TO BAG, since the line for S is gone. The quantity of 2
  // set before goes into the new request.
  await press('ADD TO BAG');
  expect(getChanges()).toEqual([
    ['PUT', 'sg/basket/lineS', { VariantId: 'vS', Quantity: 2 }],
    ['POST', 'sg/basket', { ProductId: '5', VariantId: 'vS', Quantity: 2, EventId: 77 }],
  ]);
});

test.each([
  [refusal('Just sold'), 'Just sold'],
  [reply(503), /something is wrong/],
])('a refused add says so in the open sheet', async (answer, message) => {
  // `isOpenCart` opens the sheet along with the page, so a single press already sends the request.
  await open({
    route: { isOpenCart: true, variantIndex: 0 },
    answers: { 'POST sg/basket': answer },
  });
  await press('ADD TO BAG');
  expect(screen.getByText(message)).toBeTruthy();
  expect(screen.queryByText('ADDED TO BAG')).toBeNull();
});

test('an edit changes its own line, and the page leaves alone', async () => {
  // `baseId` names the line of the bag under edit. Picking M must change this very line instead of
  // adding a second one.
  const edit = { baseId: 'lineS', variantId: 'vS', quantity: 1, isOpenCart: true };
  const { getChanges, getNames, navigator, switchTab } = await open({
    route: { ...edit, isMustGoBackAfterOpenCart: true },
    answers: {
      'GET sg/basket': buildBasket({ S: 1 }),
      'PUT sg/basket/lineS': buildBasket({ M: 1 }),
    },
  });
  // A bare spy still calls through, so the route really closes and `getNames` can show that only
  // home is left.
  const back = jest.spyOn(navigator, 'back');
  await press('M');
  await press('UPDATE');
  expect(getChanges()).toEqual([['PUT', 'sg/basket/lineS', { VariantId: 'vM', Quantity: 1 }]]);

  await press('VIEW SHOPPING BAG');
  expect(switchTab).toHaveBeenCalledWith('cart');
  expect(back).toHaveBeenCalledTimes(1);
  expect(getNames()).toEqual(['home']);
});

test('an edit whose line another device has taken out of the bag adds the piece again', async () => {
  // Used up by the first load: `pop` returns the bag with S once, and later loads get the one
  // without it.
  const answers = [buildBasket({ S: 1, M: 1 })];
  const { getChanges } = await open({
    route: { baseId: 'lineS', variantId: 'vS', quantity: 1, isOpenCart: true },
    answers: {
      'GET sg/basket': () => answers.pop() ?? buildBasket({ M: 1 }),
      'PUT sg/basket/lineS': refusal('No longer in your bag'),
      'POST sg/basket': buildBasket({ S: 1, M: 1 }),
    },
  });
  await press('UPDATE');
  // Here the button still reads UPDATE, as the page was opened for an edit. Yet the second press
  // must add the piece, because the line it was to change no longer exists.
  await press('UPDATE');
  expect(getChanges().map(([method]) => method)).toEqual(['PUT', 'POST']);
});

test('an edit changes its own line, also once the bag has failed to load anew', async () => {
  const { getChanges, testStore } = await open({
    route: { baseId: 'lineS', variantId: 'vS', quantity: 1, isOpenCart: true },
    answers: {
      'GET sg/basket': buildBasket({ S: 1 }),
      'PUT sg/basket/lineS': buildBasket({ M: 1 }),
    },
  });
  // With the bag's load marked as failed, the line to change must still be the one that the route
  // names.
  act(() => void testStore.dispatch({ type: CartActions.ActionType.LOAD_CARTS_FAIL }));
  await press('M');
  await press('UPDATE');
  expect(getChanges()).toEqual([['PUT', 'sg/basket/lineS', { VariantId: 'vM', Quantity: 1 }]]);
});

test.each([
  [buildProduct(SIZES), 'Silk Dress'],
  [reply(404), 'TAKE ME HOME'],
])('what arrives while the page is covered is shown on return', async (answer, text) => {
  let arrive = () => {};
  // The answer is held back until `arrive` is called, which happens while the size chart covers
  // the page. Before the request is made, `arrive` does nothing.
  const late = () => new Promise((resolve) => (arrive = () => resolve(answer)));
  const { navigator, focus } = await open({ answers: { 'GET sg/product/5': late } });
  navigator.go({ name: 'sizeChart' });
  await act(async () => arrive());
  navigator.back();
  await focus();
  expect(screen.getByText(text)).toBeTruthy();
});

test('the heart asks for a size, keeps it, and removes it again', async () => {
  const { getChanges } = await open({
    answers: {
      'PUT sg/wishlist/item': { Resource: { Id: 5, VariantId: 'vM' } },
      'DELETE sg/wishlist/item/5': {},
    },
  });
  // No size is chosen yet, so this press sends nothing and only asks for one. Choosing M does not
  // add it by itself either; the heart has to be pressed again.
  await press('Add to favourites');
  expect(screen.getByText('Please select your size.')).toBeTruthy();
  await press('M');
  expect(screen.queryByText('Please select your size.')).toBeNull();
  await press('Add to favourites');
  // This label can be found only once the answer to the first request has been taken up.
  await press('Remove from favourites');
  expect(getChanges()).toEqual([
    ['PUT', 'sg/wishlist/item', { ProductId: '5', VariantId: 'vM' }],
    ['DELETE', 'sg/wishlist/item/5', undefined],
  ]);
});

test('the wishlist is said to be updated only once it is', async () => {
  let answer: unknown = reply(503);
  // The product is already listed with size S, so choosing M changes that entry through the
  // `variant` path instead of adding another.
  await open({
    wishlist: [{ Id: 5, VariantId: 'vS' }],
    answers: { 'PUT sg/wishlist/variant': () => answer },
  });
  await press('M');
  await press('Add to favourites');
  expect(screen.queryByText('WISHLIST UPDATED')).toBeNull();
  expect(screen.getByText(/something is wrong/)).toBeTruthy();

  answer = { Resource: { Id: 5, VariantId: 'vM' } };
  await press('Add to favourites');
  expect(screen.getByText('WISHLIST UPDATED')).toBeTruthy();
  // The message leaves by itself: `press` and this call together give it four seconds.
  await settle();
  expect(screen.queryByText(/WISHLIST UPDATED|something is wrong/)).toBeNull();
  expect(screen.getByLabelText('Remove from favourites')).toBeTruthy();
});

// The amounts match what `Number` makes of the text: '' becomes 0, and '1,200' is not a number,
// which JSON writes as null. The form sends either and leaves the refusal to the server.
test.each([
  ['', 0],
  ['1,200', null],
  ['950.5', 950.5],
])('an offer of "%s" is sent as %s, and a refusal keeps the sheet', async (typed, Amount) => {
  const { getChanges } = await open({
    route: { isOpenOffer: true },
    answers: { 'POST sg/negotiations': refusal('Too low') },
  });
  fireEvent.changeText(screen.getByLabelText('MY OFFER'), typed);
  await press('MAKE OFFER');
  expect(getChanges()).toEqual([['POST', 'sg/negotiations', { ProductId: '5', Amount }]]);
  expect(screen.getByText('Too low')).toBeTruthy();
});

test('a sale for VIP members opens its notice, even where the button reads UPDATE', async () => {
  const { getNames } = await open({
    route: { variantId: 'vS' },
    product: { IsInExclusiveVipEvent: true },
    answers: { 'GET sg/basket': buildBasket({ S: 1 }) },
  });
  // The bag holds an S, hence UPDATE. The notice must come before the quantity sheet in this case
  // too.
  await press('UPDATE');
  expect(screen.queryByText('QUANTITY')).toBeNull();
  await press('SIGN IN');
  expect(getNames().at(-1)).toBe('login');
});

test('a sold-out size can be chosen but not bought, and offers stay open', async () => {
  await open({ product: { AllowNegotiations: true } });
  await press('L');
  expect(screen.getByText('SOLD OUT')).toBeTruthy();
  expect(screen.getByText(/You can still add this item/)).toBeTruthy();
  expect(screen.getByText('MAKE OFFER')).toBeTruthy();
});

test('in the sell catalogue the quote leads on', async () => {
  const quote = { Id: 5 };
  const onSubmitProductCallback = jest.fn();
  const { getRoutes } = await open({
    route: { isSellBackCatalog: true, onSubmitProductCallback },
    product: { SellbackCataloguePrice: 2950.9 },
    answers: { 'GET sg/sellback/catalogue/5': quote },
  });
  // The decimals are cut off, not rounded: 2950.9 would otherwise read 2,951.
  expect(screen.getByText('2,950')).toBeTruthy();
  expect(screen.queryByText('ADD TO BAG')).toBeNull();
  await press('SELL TO CORVANE');
  // The server's quote and the caller's callback are both handed on to the condition step.
  expect(getRoutes().at(-1)).toMatchObject({
    name: 'sellBackCondition',
    sellbackInfo: quote,
    onSubmitProductCallback,
  });
});

test('fields of the wrong kind leave the page standing', async () => {
  // `JSON.parse` returns `any`, so these values get past the compiler where an object literal
  // would not. They replace the sample's fields, while its title stays and shows that the page was
  // drawn.
  const odd =
    '{"Description":{},"Gender":"F","Designer":3,"Events":{},"IppPrice":{"DisplayText":{}}}';
  await open({ product: JSON.parse(odd) });
  expect(screen.getByText('Silk Dress')).toBeTruthy();
});

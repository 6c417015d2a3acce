/*
 * Renders the bag screen against a fake server and checks what the shopper sees and which requests
 * leave. Each test calls `open`, which loads the screen and then empties the request log, so that
 * later checks see only what the test itself caused. Answers are keyed by method and path, and a
 * test replaces just those it cares about.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Basket } from '../../core/common/types/Basket';
import { fakeServer, reply } from '../../core/testing/fakeServer';
import type { RouteProps } from '../../shell/routes/RouteProps';
import { renderScreen } from '../../shell/screen/renderScreen.testing';
import { createShopperStore, isShown, press, refuse } from '../shopper.testing';
import { CartScreen } from './CartScreen';

/**
 * The line's id, 11, is what removals and the guarantee refer to; the wishlist compares product 1
 * and variant 5 instead.
 */
const COAT = { Id: 11, ProductId: 1, VariantId: 5, ProductTitle: 'Coat', Designer: 'Vane' };
const BAG: Basket = {
  Id: 7,
  ItemCount: 3,
  Boutiques: [{ Items: [COAT] }],
  Totals: { Total: 1234.5, CreditsApplied: 0 },
  AvailableCredits: 1250,
};
/**
 * The answer to a removal that takes the last line.
 */
const EMPTY = { Boutiques: [], ItemCount: 0 };
const COUPONS = { Discounts: [{ Code: 'TEN' }, { Code: 'LOCKED', Applicable: false }] };

/**
 * `answers` is spread last, so a test's entry replaces the default for the same request. A
 * function as an answer is called for each request, which lets a test delay or vary it.
 */
async function open(
  answers: Record<string, unknown> = {},
  { profile = {}, route = {} }: { profile?: object; route?: Partial<RouteProps<'cart'>> } = {},
) {
  const testStore = await createShopperStore(profile);
  const requests = fakeServer({
    'GET sg/basket': BAG,
    'GET sg/checkout': BAG,
    'GET sg/checkout/coupons': COUPONS,
    'GET sg/vouchers': {},
    'GET sg/wishlist/items': [],
    ...answers,
  });
  const rendered = renderScreen(CartScreen, { name: 'cart', ...route }, testStore);
  await rendered.focus();
  // `splice(0)` empties the array in place. The fake server goes on filling that same array, so a
  // copy or a new array would break the later checks.
  const atFocus = requests.splice(0).map(({ path }) => path);
  // A function, because the list has to be read after the taps and not when the screen opens.
  const getSent = () => requests.map(({ method, path }) => `${method} ${path}`);
  return { ...rendered, requests, atFocus, getSent };
}

const isBusy = () => screen.queryAllByLabelText('Loading').length > 0;

// `nextTick` and `setImmediate` stay real so that awaited work can still settle while timeouts
// wait to be advanced.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] }));
afterEach(() => jest.useRealTimers());

describe('loading', () => {
  test('the figures, the balance and the objections are those of the answer', async () => {
    const Boutiques = [{ Items: [{ ...COAT, ValidationMessages: ['Just sold'] }] }];
    const { testStore } = await open({ 'GET sg/basket': { ...BAG, Boutiques } });
    expect(['CHECKOUT (3 Items)', 'SGD 1,234.5', 'Just sold'].filter(isShown)).toHaveLength(3);
    // `AvailableCredits` in the basket's answer ends up as the balance in the profile store.
    expect(testStore.getState().profile.data?.CreditsBalance).toBe(1250);
  });

  test('a refused gift card is told once the slower basket is there', async () => {
    // Does nothing until the request is made; then it is the promise's `resolve`, and calling it
    // delivers the basket. The voucher refusal has arrived by then and must not be lost.
    let answer = (_basket: Basket) => {};
    await open({
      'GET sg/basket': () => new Promise((resolve) => (answer = resolve)),
      'GET sg/vouchers': refuse('No cards today'),
    });
    await act(async () => answer(BAG));
    expect(isShown('No cards today')).toBe(true);
  });

  test.each([[refuse('Closed')], [{}]])(
    '%j passes neither for a bag nor for none, and can be asked for again',
    async (answer) => {
      // Each request takes the next answer: the bad one at focus, the bag on the retry.
      const answers = [answer, BAG];
      await open({ 'GET sg/basket': () => answers.shift() });
      expect(isShown(/EMPTY|CHECKOUT|Closed/)).toBe(false);
      await press('TRY AGAIN');
      expect(isShown('Coat')).toBe(true);
    },
  );

  test('a country without gift cards neither asks for them nor offers them', async () => {
    const { atFocus } = await open({}, { profile: { CountryId: 2 } });
    // The profile's country alone makes the difference; `sg/vouchers` is missing from the requests
    // at focus.
    expect(atFocus).toEqual(['sg/basket', 'sg/wishlist/items']);
    expect(isShown(/E-GIFT CARD/)).toBe(false);
  });
});

// Only a bare 500 opens no box of its own. An empty success counts as a failure too, since it
// holds no basket to show.
test.each([
  [{}, true],
  [reply(502), true],
  [reply(500), false],
  [reply(500, { Errors: [{ Message: 'Broken' }] }), true],
])('a removal answered with %j keeps the bag (a box of its own: %s)', async (answer, hasBox) => {
  await open({ 'DELETE sg/basket/11': answer });
  await press('Remove, Coat');
  expect(isShown('OOPS!')).toBe(hasBox);
  // An open box can hide the screen behind it from ordinary queries, so hidden elements are
  // included.
  expect(screen.getByText('Coat', { includeHiddenElements: true })).toBeTruthy();
});

describe('checkout', () => {
  test.each([
    ['the bag', {}],
    ['the bag alone', { 'GET sg/vouchers': reply(502) }],
  ])('a link starts it as soon as %s is there, and never later', async (_loaded, answers) => {
    // The checkout must not wait for gift cards to succeed: in the second case they fail with 502
    // and it starts all the same.
    const route = { isFromDeeplink: true, nextDestination: 'checkout' } as const;
    const { focus, getRoutes, navigator } = await open(answers, { route });
    expect(getRoutes().at(-1)).toMatchObject({
      name: 'checkout',
      currentStep: 0,
      isVoucher: false,
    });
    navigator.back();
    await focus();
    // Two routes are the stack before checkout, so the second focus hasn't started it again
    // although the route still carries the link's parameters.
    expect(getRoutes()).toHaveLength(2);
  });

  test.each([
    [refuse('Sold out'), 'Sold out'],
    [reply(502), 'OOPS!'],
  ])('a failed start says so and stays', async (answer, text) => {
    const { getRoutes } = await open({ 'GET sg/checkout': answer });
    await press('CHECKOUT (3 Items)');
    expect([isShown(text), isBusy(), getRoutes().length]).toEqual([true, false, 2]);
  });
});

describe('credits and campaign', () => {
  test('the tick waits for the server, and a second tap sends nothing', async () => {
    let answer = (_basket: Basket) => {};
    const { requests } = await open({
      'PUT sg/checkout/credits': () => new Promise((resolve) => (answer = resolve)),
    });
    const box = screen.getByRole('checkbox');
    // Both presses happen in one `act`, before a new render could disable the box, so the screen
    // itself has to ignore the second one.
    await act(async () => [box, box].forEach((each) => fireEvent.press(each)));
    expect(requests.map(({ body }) => body)).toEqual([{}]);
    expect(box).not.toBeChecked();
    await act(async () => answer({ ...BAG, Totals: { CreditsApplied: 200 } }));
    // Looked up anew by name, as the applied 200 comes from the server's answer and not from the
    // tap.
    expect(screen.getByRole('checkbox', { name: 'Credits' })).toBeChecked();
    expect(isShown('200')).toBe(true);
  });

  // Zero may come as a number or as the text '0'. A basket of vouchers only stays unticked even
  // with 5 credits applied.
  test.each([
    [{ AvailableCredits: 0 }, 'No credits available'],
    [{ MaxCreditsApplicable: '0' }, 'Use my credits'],
    [{ VoucherOnlyBasket: true, Totals: { CreditsApplied: 5 } }, 'Use my credits'],
  ])('%j has no credits to tick', async (changes, name) => {
    await open({ 'GET sg/basket': { ...BAG, ...changes } });
    expect(screen.getByRole('checkbox', { name, disabled: true })).not.toBeChecked();
  });

  test('a refused campaign is explained under its row until the next focus', async () => {
    const { focus } = await open({
      'GET sg/basket': { ...BAG, AppliedCampaigns: [{ CampaignId: 3, Name: 'Won', Amount: 40 }] },
      'PUT sg/checkout/campaign': refuse('Verify your e-mail'),
    });
    await press('Won', 'checkbox');
    // The reason stands under the campaign's row in place of the general box, and the next focus
    // clears it.
    expect([isShown('Verify your e-mail'), isShown('OOPS!')]).toEqual([true, false]);
    await focus();
    expect(isShown('Verify your e-mail')).toBe(false);
  });
});

// An applied campaign is taken off by the same tap that would apply it, with its id in the path.
// The help on credits sends the basket's id, 7.
test.each([
  ['Won', 'checkbox', 'PUT sg/checkout/campaign', false],
  ['Won', 'checkbox', 'DELETE sg/checkout/campaign/3', true],
  ['Help, Credits', 'button', 'GET sg/orders/pending?basketId=7', false],
  ['Select Value', 'button', 'GET sg/vouchers', false],
] as const)(
  'a tap on the %s %s is answered when %s fails',
  async (name, role, request, Applied) => {
    const AppliedCampaigns = [{ CampaignId: 3, Name: 'Won', Amount: 40, Applied }];
    const { getSent } = await open({
      'GET sg/basket': { ...BAG, AppliedCampaigns },
      [request]: reply(502),
    });
    // In the voucher case the same request has already failed at focus. That failure stays quiet;
    // only the one after a tap opens the box.
    expect(isShown('OOPS!')).toBe(false);
    await press(name, role);
    expect([getSent(), isShown('OOPS!')]).toEqual([[request], true]);
  },
);

describe('moving a line to the wishlist', () => {
  // Both requests are refused, so a case fails the same way whichever of them the screen picks.
  const failing = {
    'PUT sg/wishlist/item': refuse('Full'),
    'PUT sg/wishlist/variant': refuse('Full'),
  };
  const REMOVAL = 'DELETE sg/basket/11';

  // A refusal stops the move unless this very size is already on the wishlist. Then the goal is
  // met, so the line is removed without a message.
  test.each([
    ['taken', { 'PUT sg/wishlist/item': {} }, [], ['MOVED TO WISHLIST'], true],
    ['refused', failing, [], ['Full'], false],
    ['refused, held in another size', failing, [{ Id: 1, VariantId: 6 }], ['Full'], false],
    ['refused, held in this size', failing, [{ Id: 1, VariantId: 5 }], [], true],
  ])('%s', async (_name, answers, favourites, told, isRemoved) => {
    const { getSent } = await open({
      'GET sg/wishlist/items': favourites,
      [REMOVAL]: EMPTY,
      ...answers,
    });
    await press('MOVE TO WISHLIST');
    // A product held in any size is changed with `variant`; one that isn't held yet is added with
    // `item`.
    expect(getSent()[0]).toBe(`PUT sg/wishlist/${favourites.length ? 'variant' : 'item'}`);
    expect(getSent().includes(REMOVAL)).toBe(isRemoved);
    expect(isShown('YOUR BAG IS EMPTY')).toBe(isRemoved);
    expect(['MOVED TO WISHLIST', 'Full'].filter(isShown)).toEqual(told);
  });

  test("a guest's line stays, and the bag follows the store afterwards", async () => {
    // Read at each request, so assigning a new basket below changes what the next focus loads.
    let basket = BAG;
    const { focus, getSent } = await open(
      { 'GET sg/basket': () => basket, 'PUT sg/wishlist/item': reply(401) },
      { profile: { AuthenticationStatus: 'Anonymous' } },
    );
    await press('MOVE TO WISHLIST');
    // For a guest the 401 ends the move: no removal follows, and no error box opens.
    expect([getSent().length, isShown('OOPS!')]).toEqual([1, false]);
    basket = { ...BAG, ItemCount: 1 };
    await focus();
    expect(isShown('CHECKOUT (1 Item)')).toBe(true);
  });
});

describe('coupons', () => {
  test('a refusal stays in the box, and the bag is refreshed all the same', async () => {
    const { requests, getSent } = await open({ 'PUT sg/checkout/coupons': refuse('Which one?') });
    await press('Have a coupon?');
    await press(/LOCKED/, 'checkbox');
    await press('APPLY');
    // Tapping the inapplicable coupon selects nothing, so no code is sent. Index 1 is used because
    // another request goes out before this one.
    expect(requests[1].body).toEqual({ Code: null });
    expect(getSent().at(-1)).toBe('GET sg/checkout');
    expect(isShown('Which one?')).toBe(true);
  });

  test('a typed code goes in capitals; a bag that then fails to load is not shown as it was', async () => {
    const { requests } = await open({
      'PUT sg/checkout/coupons': {},
      'GET sg/checkout': reply(500),
    });
    await press('Have a coupon?');
    await press(/USE YOUR COUPON/);
    fireEvent.changeText(screen.getByLabelText('USE YOUR COUPON'), 'vip');
    await press('APPLY');
    expect(requests[1].body).toEqual({ Code: 'VIP' });
    // The coupon was accepted, so the old figures may no longer hold; when the refresh fails the
    // bag is taken away instead of being shown with them.
    expect([isShown('APPLY'), isBusy(), isShown('Coat')]).toEqual([false, false, false]);
    // `sg/checkout` would still answer 500 here, so the bag can only return if the retry asks
    // `sg/basket`.
    await press('TRY AGAIN');
    expect(isShown('Coat')).toBe(true);
  });

  test("each opening starts from the bag's coupon, typed if the list lacks it", async () => {
    const { getSent } = await open({
      'GET sg/basket': { ...BAG, RebateDiscounts: [{ Code: 'VIP' }] },
    });
    await press(/VIP/);
    await press(/TEN/, 'checkbox');
    await press('Close');
    await press(/VIP/);
    // VIP isn't in the coupon list, so it comes back in the text input. TEN was ticked but never
    // applied, and closing the box forgets it.
    expect(screen.getByDisplayValue('VIP')).toBeTruthy();
    expect(screen.getByRole('checkbox', { name: /TEN/ })).not.toBeChecked();
    await press('REMOVE COUPON');
    expect(getSent().slice(-2)).toEqual(['DELETE sg/checkout/coupons', 'GET sg/checkout']);
  });
});

describe('gift cards', () => {
  test('a short code gets the format as its answer, and leaves with the last line', async () => {
    const { focus } = await open({
      'GET sg/vouchers/ABCDE': refuse('Used'),
      'DELETE sg/basket/11': EMPTY,
    });
    await press(/HAVE AN E-GIFT CARD/);
    fireEvent.changeText(screen.getByPlaceholderText('Enter unique code'), 'ABCDE');
    await press('REDEEM NOW');
    // The refusal 'Used' is ready for this code, yet the shopper must see the format, with its 15,
    // instead.
    expect([isShown(/15/), isShown('Used')]).toEqual([true, false]);
    await press('Close');
    await press('Remove, Coat');
    await focus();
    await press(/HAVE AN E-GIFT CARD/);
    // Removing the coat empties the bag, and the typed code must go with it even though the screen
    // stays mounted.
    expect(screen.getByPlaceholderText('Enter unique code')).toHaveDisplayValue('');
  });

  test('a chosen value whose line has been removed since is added, not updated', async () => {
    const card = { Id: 12, ProductId: 90, VariantId: 9, ProductTitle: 'Card', IsVoucherItem: true };
    const { getRoutes, navigator } = await open({
      'GET sg/basket': { ...BAG, Boutiques: [{ Items: [COAT, card] }] },
      'GET sg/vouchers': {
        Variants: [{ ProductId: 90, VariantId: 9, Amount: { Currency: 'SGD', Amount: 100 } }],
      },
      'DELETE sg/basket/12': BAG,
    });
    await press('Select Value');
    await press('DONE');
    // Fake time stands still until it is moved, so whatever waits up to a second after DONE runs
    // here.
    await act(async () => jest.advanceTimersByTime(1000));
    await press('Add to Bag');
    expect(getRoutes().at(-1)).toMatchObject({ productId: 90, baseId: 12, isVoucher: true });
    navigator.back();
    await press('Remove, Card');
    await press('Add to Bag');
    expect(getRoutes().at(-1)).toMatchObject({ productId: 90, variantIndex: 0 });
    // After the removal, `baseId` must be absent altogether; a stale 12 would point at a line that
    // is gone.
    expect(getRoutes().at(-1)).not.toHaveProperty('baseId');
  });
});

// Tapping the chosen period again removes the guarantee, and the body then needs only the line's
// id.
test.each([
  [false, 'insurance', { Period: 'SixMonths', BasketItemId: 11 }],
  [true, 'insurance/remove', { BasketItemId: 11 }],
])('a tap on a period of the guarantee (chosen: %s) goes to %s', async (Selected, path, body) => {
  const SellbackInsurance = { Applicable: true, Options: [{ Period: 'SixMonths', Selected }] };
  const Boutiques = [{ Items: [{ ...COAT, SellbackInsurance }] }];
  const { requests } = await open({ 'GET sg/basket': { ...BAG, Boutiques } });
  await press(/6 Months/, 'checkbox');
  // Matching against an array also checks its length, so exactly one request may leave.
  expect(requests).toMatchObject([{ method: 'PUT', path: `sg/checkout/${path}`, body }]);
});

test('pre-orders stand last, and each group has the estimate of its first line', async () => {
  const Items = [
    { Id: 1, ProductTitle: 'Piece late', Classification: 'preorder', EstimatedDelivery: 'May' },
    { Id: 2, ProductTitle: 'Piece one', EstimatedDelivery: 'Monday' },
    { Id: 3, ProductTitle: 'Piece two', EstimatedDelivery: 'Friday' },
  ];
  await open({ 'GET sg/basket': { ...BAG, Boutiques: [{ Items }] } });
  // Matches come in the order they are rendered, so this checks grouping and order at once. Friday
  // never appears, because Monday belongs to the first line of that group. The pre-order comes
  // first in the data but last on the screen.
  expect(screen.getAllByText(/^Piece|^Estimated/).map(({ props }) => props.children)).toEqual([
    'Estimated Delivery:\u00a0Monday',
    'Piece one',
    'Piece two',
    'Estimated Delivery:\u00a0May',
    'Piece late',
  ]);
});

/*
 * Describes the app's requests as data and brings a fresh app to the point where one of them is
 * sent. startVisit takes a Visit, creates its member unless one is passed in, runs `before`
 * against the marketplace, opens the app at `path` and then runs `steps`, whose last press
 * triggers the request. The order matters: a bag or reward set up after the launch could be missed
 * by the first screen. The patterns in `request`, `failure` and `never` are not evaluated by
 * startVisit; they are there for the journeys that go through the list.
 */
import type { Locator, Page } from 'playwright-core';
import type { AccountSeed } from '../marketplace/state';
import * as accountSteps from './accountSteps';
import { fillBag, fillBagWithCoupon, GUARANTEED, WITH_UNPAID_ORDER } from './bagSteps';
import {
  askToDeleteAddress,
  chooseInstalments,
  chooseSavedCard,
  editAddress,
  enterAddress,
  enterEmail,
  openAddresses,
  reviewOrder,
} from './checkoutSteps';
import * as consignment from './consignmentSteps';
import * as finding from './findingSteps';
import { callApi, createMember, type Member, openApp, PHONE, TABLET } from './openApp';
import { openRoute } from './openRoute';
import * as sell from './sellSteps';
import * as orders from './orderSteps';
import { buildSteps } from './steps';

/** One request of the app, and the way to make it send that request. */
export interface Visit {
  name: string;
  /** The launch link. */
  path: string;
  /**
   * Method and address, as in "GET http://…/api/sg/basket", and after a blank the body. It begins
   * with the method where the shopper asks for a change.
   */
  request: RegExp;
  /** Where the member differs from the demo member. */
  account?: AccountSeed;
  /** Sets the member up at the marketplace before the app opens. */
  before?: (member: Member) => Promise<unknown>;
  /** From the launch link to the request. Its last press is `tapTwice` where it changes something. */
  steps?: (page: Page) => Promise<unknown>;
  /** What the page says of a failure, where that is not the general apology. */
  failure?: RegExp;
  /** What it must never say after one: its words for a success, or for an empty list. */
  never?: RegExp;
  /**
   * Opens the app without a member. No account is created then, so `account` and `before` have no
   * effect, but a member passed to startVisit still takes precedence.
   */
  isGuest?: boolean;
  /** A hosted form answers with a web page in any case. */
  isAnsweredByPage?: boolean;
  /**
   * A phone if left out. Entries that need both panes at once ask for TABLET.
   */
  size?: typeof PHONE;
}

/** The marks of hints that were seen carry the app's version in their keys. */
const WITHOUT_HINTS = `{
  const { getItem } = Storage.prototype;
  Storage.prototype.getItem = function (key) {
    return /^is-\\w+-first-/.test(key) ? 'false' : getItem.call(this, key);
  };
}`;

/** The app then fetches the screens that the visit opens, and not all others as well. */
export const SAVING_DATA = `Object.defineProperty(navigator.connection, 'saveData', { value: true })`;

/** Two presses, faster than any answer. */
export const tapTwice = (target: Locator) => target.dblclick({ delay: 30 });

/** Opens a sheet with one button and confirms it with another, which may have the same name. */
async function confirmSheet(page: Page, opener: string | RegExp, name = opener) {
  // `exact` makes a string match the whole name, case included. It has no effect on a regular
  // expression, so /-SGD/ finds a button that merely contains those characters.
  await page.getByRole('button', { name: opener, exact: true }).click();
  // The search is limited to the dialog because the opener may have the same name: for ADD TO BAG,
  // one such button is on the page and the other in the sheet. Without the limit the locator could
  // match both, and Playwright refuses to click then.
  await tapTwice(page.getByRole('dialog').getByRole('button', { name, exact: true }));
}

/**
 * The giveaway is reached by a route inside the running app and not by a launch link. Its id, mdg,
 * is the one that the campaign requests carry.
 */
const openGiveaway = (page: Page) =>
  openRoute(page, { name: 'referralScreen', info: { id: 'mdg' } });

/**
 * Returns the app after the last step, still open, and the caller has to close it. `prepare` lets
 * the caller work on the page before the app loads, for instance to intercept a request that is
 * sent at launch.
 */
export async function startVisit(
  { path, account, before, steps, isGuest, member, size = PHONE }: Visit & { member?: Member },
  prepare?: (page: Page) => Promise<unknown>,
) {
  // A member passed in comes first, then the guest flag, and only then is an account created.
  // `account` therefore shapes new members only.
  const own = member ?? (isGuest ? undefined : await createMember(account));
  // `before` runs only for a member created here. One that was passed in is taken as it stands, so
  // a caller who uses it for several visits does not add to its bag each time.
  if (own && !member) {
    await before?.(own);
  }
  const app = await openApp({
    member: own,
    path,
    size,
    prepare: async (page) => {
      // Init scripts run ahead of the page's own code on every load. Set after the launch, they
      // would be too late for hints and fetches of the first screen.
      await page.addInitScript(WITHOUT_HINTS);
      await page.addInitScript(SAVING_DATA);
      await prepare?.(page);
    },
  });
  try {
    await steps?.(app.page);
  } catch (error) {
    // When a step fails, the caller never receives the app and could not close it. It is closed
    // here, and the error is passed on so that the journey still fails.
    await app.close();
    throw error;
  }
  return app;
}

/** These pages belong to the sign-in: a 401 opens no other one over them. */
const TOLD_BY_FORM = /something is wrong/;

/** Every page's requests, reads and writes, for the journeys that go through all of them. */
export const VISITS: Visit[] = [
  // Home and lists
  { name: 'home', path: '/', request: /CVN_HOME_PAGE/ },
  { name: 'listing', path: '/sg/women', request: /browse\?/, failure: /MISMATCH/ },
  {
    name: 'notifications',
    path: '/account/notification',
    request: /profile\/notifications$/,
    failure: /OOPS!/,
    never: /NO NEW NOTIFICATIONS/,
  },
  {
    name: 'home coupons',
    path: '/',
    request: /profile\/coupons$/,
    // Opening the coupons only reads, so a single click does. tapTwice is kept mainly for presses
    // that change something.
    steps: (page) => page.getByRole('button', { name: /^Coupons, / }).click(),
    never: /START SHOPPING/,
  },
  {
    name: 'configuration',
    path: '/',
    request: /configuration\?/,
    failure: /Load Profile Error/,
  },
  {
    name: 'profile at start',
    path: '/',
    request: /^GET \S+\/profile$/,
    failure: /Load Profile Error/,
  },
  // Nobody waits for the menu: the page stands without it, and asks again on return.
  { name: 'main menu', path: '/', request: /CVN_SITE_CHROME/, failure: /MORE EVENTS/ },
  {
    name: 'unread notifications',
    path: '/',
    request: /notifications\/unread$/,
    steps: (page) => page.getByRole('button', { name: /^Notifications/ }).click(),
    never: /NO NEW NOTIFICATIONS|VIEW ALL$/,
  },
  {
    name: 'e-mail verification',
    path: '/?verifyEmailToken=a1',
    request: /verifyemail/,
    // The link needs no sign-in, so a 401 is a failure like any other.
    failure: /something is wrong/,
    never: /EMAIL VERIFIED/,
  },
  {
    name: 'short link to share',
    path: '/productId/1200209',
    request: /yourls-api/,
    // The short link is asked for when the shopper shares, not when the product opens, so the
    // visit has to press this first.
    steps: (page) => page.getByText('Drop a Hint').click(),
    failure: /something is wrong/,
  },

  // Product
  { name: 'product', path: '/productId/1200196', request: /product\/\d+$/, failure: /MISMATCH/ },
  { name: 'e-gift card', path: '/giftcard', request: /vouchers$/, failure: /MISMATCH/ },
  {
    name: 'size guide',
    path: '/productId/1200196',
    request: /SIZE_CHART/,
    steps: (page) => page.getByText('Size Guide').click(),
    failure: /TRY AGAIN/,
  },
  {
    name: 'add to bag',
    path: '/productId/1200209',
    request: /^POST \S+basket /,
    // One name is enough here, since the button on the page and the one in the sheet are both
    // called ADD TO BAG.
    steps: (page) => confirmSheet(page, 'ADD TO BAG'),
    never: /ADDED TO BAG/,
  },
  {
    name: 'bag line updated',
    path: '/cart',
    request: /^PUT \S+basket\//,
    // The bag needs a line before there is anything to EDIT. It goes in through the API, which
    // keeps the product page and its requests out of this visit.
    before: (member) =>
      callApi(member, 'POST', 'basket', { ProductId: 1200196, VariantId: 12001961 }),
    steps: async (page) => {
      await buildSteps(page).press('EDIT');
      const sheet = page.getByRole('dialog');
      await sheet.getByRole('radio', { name: 'EU 43' }).click();
      // The sheet is left with another size selected, and only UPDATE sends the PUT.
      await tapTwice(sheet.getByRole('button', { name: 'UPDATE', exact: true }));
    },
    never: /BAG UPDATED/,
  },
  {
    name: 'product message',
    path: '/productId/1200209',
    request: /^POST \S+conversations/,
    // The helper stops short of sending and resolves to the button that would send. tapTwice then
    // receives that locator, and many of the entries below work in the same way.
    steps: (page) => finding.writeToBoutique(page).then(tapTwice),
    never: /MESSAGE SENT/,
  },
  {
    name: 'offer',
    path: '/productId/1200209',
    request: /^POST \S+negotiations /,
    steps: (page) => confirmSheet(page, 'MAKE OFFER'),
    never: /OFFER SUBMITTED/,
  },
  {
    name: 'private viewing',
    path: '/productId/1200209',
    request: /^POST \S+requestprivateview /,
    // Opener and confirmation differ here: MAKE REQUEST opens the sheet, SUBMIT inside it sends
    // the request.
    steps: (page) => confirmSheet(page, 'MAKE REQUEST', 'SUBMIT'),
    never: /VIEWING REQUESTED/,
  },
  {
    name: 'product heart',
    path: '/productId/1200209',
    request: /^(PUT|DELETE) \S+wishlist\/item/,
    // The name is matched by its end only, so the heart is found whether it adds or removes. The
    // request may be a PUT or a DELETE for the same reason.
    steps: (page) => tapTwice(page.getByRole('button', { name: /favourites$/ }).last()),
  },
  {
    name: 'product quote',
    path: '/sell/catalog/bags',
    request: /sellback\/catalogue\/\d+$/,
    steps: async (page) => {
      // A catalogue page can hold many such links, and Playwright refuses to click a locator that
      // matches more than one. Any piece will do, so the first is taken.
      await page.getByRole('link', { name: 'SELL UP TO' }).first().click();
      await tapTwice(buildSteps(page).getButton('SELL TO CORVANE'));
    },
  },

  // Finding things
  {
    name: 'search results',
    path: '/search?query=bag',
    request: /browse\?/,
    failure: /MISMATCH/,
    never: /find any results/,
  },
  {
    name: 'finding: suggestions',
    path: '/women',
    request: /suggest\?/,
    steps: finding.typeSearchText,
    never: /find any results/,
  },
  {
    name: 'finding: top boutiques',
    path: '/women',
    request: /boutiques\?/,
    steps: finding.openSearch,
  },
  { name: 'finding: filter', path: '/women', request: /path=\/women$/, steps: finding.openFilter },
  {
    name: 'finding: filtered list',
    path: '/women',
    request: /pageNumber=1&f:/,
    steps: finding.filterByDesigner,
  },
  {
    name: 'finding: next page',
    path: '/women',
    request: /pageNumber=2/,
    steps: finding.scrollToNextPage,
  },
  {
    name: 'finding: heart',
    path: '/women',
    request: /^PUT \S+wishlist\/item /,
    // A label that begins with "Add to" belongs to a piece that is no favourite yet. That is why
    // the request can only be a PUT here, unlike at the heart of the product page.
    steps: (page) => tapTwice(page.getByLabel(/^Add to/).first()),
  },
  { name: 'boutiques', path: '/boutiques', request: /boutiques\?/ },
  { name: 'boutique', path: '/boutique/corvane-outlet', request: /browse\?/, failure: /MISMATCH/ },
  { name: 'designers', path: '/designers', request: /designers\/all/ },
  { name: 'events', path: '/events', request: /events\?/, never: /nothing here/ },
  { name: 'recently sold', path: '/recently-sold', request: /recentlysoldproducts/ },
  {
    name: 'favourites',
    path: '/account/wishlist',
    request: /wishlist\/items/,
    never: /WISHLIST IS EMPTY/,
  },
  {
    name: 'favourite to the bag',
    path: '/account/wishlist',
    request: /^POST \S+basket /,
    // `disabled: false` passes over pieces whose button cannot be pressed; of the others the first
    // is taken.
    steps: (page) =>
      tapTwice(page.getByRole('button', { name: 'ADD TO BAG', disabled: false }).first()),
    never: /ADDED TO BAG/,
  },
  {
    name: 'finding: removing a favourite',
    path: '/account/wishlist',
    request: /^DELETE \S+wishlist/,
    steps: (page) => tapTwice(page.getByLabel(/^Remove, /).first()),
  },
  {
    name: "finding: a favourite's size",
    path: '/account/wishlist',
    request: /^PUT \S+wishlist\/variant /,
    steps: (page) => finding.pickOtherSize(page).then(tapTwice),
  },
  {
    name: 'finding: message to a boutique',
    path: '/boutique/corvane-outlet',
    request: /^POST \S+conversations/,
    steps: (page) => finding.writeToBoutique(page).then(tapTwice),
    never: /MESSAGE SENT/,
  },

  // Account
  {
    name: 'account: sign-in',
    path: '/account/credits',
    request: /\/token /,
    // The credits belong to a member, so a guest who follows this link meets the sign-in form. The
    // guest entries below start from the same link. AVAILABLE CREDITS would mean that the page had
    // opened in spite of the failure.
    steps: (page) => accountSteps.fillSignIn(page).then(tapTwice),
    never: /AVAILABLE CREDITS/,
    isGuest: true,
  },
  {
    name: 'account: registration',
    path: '/account/credits',
    request: /^POST \S+\/profile /,
    // The blank after "profile" in the pattern marks the end of the address and the start of the
    // body. A POST to an address that goes on, such as …/profile/sendverifyemail, does not match.
    steps: (page) => accountSteps.fillRegistration(page).then(tapTwice),
    failure: /something is wrong/,
    never: /EMAIL SENT/,
    isGuest: true,
  },
  {
    name: 'account: one-time code',
    path: '/account/credits',
    request: /^POST \S+\/verifyotp/,
    // LINK ACCOUNT is the heading of a later step. Seeing it would mean that the form had moved on
    // although the code was not accepted.
    steps: (page) => accountSteps.fillOneTimeCode(page).then(tapTwice),
    never: /LINK ACCOUNT/,
    failure: TOLD_BY_FORM,
    isGuest: true,
  },
  {
    name: 'account: address to link',
    path: '/account/credits',
    request: /\/emailexists /,
    steps: (page) => accountSteps.fillAddressToLink(page).then(tapTwice),
    never: /ALMOST THERE/,
    failure: TOLD_BY_FORM,
    isGuest: true,
  },
  {
    name: 'account: linking',
    path: '/account/credits',
    request: /^POST \S+\/linkphone/,
    steps: (page) => accountSteps.fillPasswordToLink(page).then(tapTwice),
    never: /^Hi, /,
    failure: TOLD_BY_FORM,
    isGuest: true,
  },
  {
    name: 'account: forgotten password',
    path: '/account/credits',
    request: /^POST \S+\/resetpassword/,
    steps: (page) => accountSteps.fillForgottenNumber(page).then(tapTwice),
    never: /VERIFICATION/,
    isGuest: true,
  },
  {
    name: 'account: code sent again',
    path: '/account/credits',
    request: /^POST \S+\/sendregistrationotp/,
    // A new countdown, "Resend code after", would tell the shopper that a code is on its way, so
    // it must not start after a failure.
    steps: (page) => accountSteps.waitForResend(page).then(tapTwice),
    never: /Resend code after/,
    failure: TOLD_BY_FORM,
    isGuest: true,
  },
  {
    name: 'account: reset password',
    path: '/account/credits',
    request: /^POST \S+\/setpassword/,
    steps: (page) => accountSteps.fillResetPassword(page).then(tapTwice),
    failure: TOLD_BY_FORM,
    isGuest: true,
  },
  {
    name: 'account: verification link sent',
    path: '/account/profile',
    request: /^POST \S+sendverifyemail /,
    account: { isEmailVerified: false },
    // The button needs a member whose address is unverified, hence the `account` above. Without
    // `exact`, getByText would ignore case and also find longer texts that contain the word.
    steps: (page) => tapTwice(page.getByText('VERIFY', { exact: true })),
    failure: /something is wrong/,
    never: /EMAIL SENT/,
  },
  {
    name: 'account: affiliate page',
    path: '/account',
    request: /path=affiliate/,
    steps: (page) => buildSteps(page).press('Affiliate Program'),
    failure: /not available in your country/,
  },
  {
    name: 'account: profile',
    path: '/account/profile',
    request: /^PUT \S+\/profile /,
    // Nothing is edited first: the profile is saved as it was loaded, and that already sends the
    // PUT.
    steps: (page) => tapTwice(buildSteps(page).getButton('SAVE PROFILE')),
    never: /^Hi, /,
  },
  {
    name: 'account: language',
    path: '/',
    request: /^PUT \S+\/profile /,
    // The language is stored in the profile, so this visit waits for the same PUT as the one that
    // saves the profile, reached from the Me tab instead.
    steps: async (page) => {
      const { press, choose } = buildSteps(page);
      await page.getByRole('tab', { name: /^Me/ }).click();
      await press(/^Language/);
      await choose('简体中文');
      await press('OK');
    },
  },
  {
    name: 'account: new password',
    path: '/account',
    request: /^POST \S+\/setpassword/,
    // The address is the same as for a reset password, but here a signed-in member sets it, so the
    // ordinary failure text applies and not that of the sign-in form.
    steps: (page) => accountSteps.fillNewPassword(page).then(tapTwice),
    never: /^Hi, /,
  },
  {
    name: 'account: credits',
    path: '/account/credits',
    request: /credits\/history/,
    never: /NO CREDITS YET/,
  },
  {
    name: 'account: redeeming a code',
    path: '/account',
    request: /^POST \S+\/vouchers\/redeem/,
    steps: (page) => accountSteps.checkGiftCode(page).then(tapTwice),
    never: /E-GIFT CARD REDEEMED/,
  },
  {
    name: 'account: gift cards',
    path: '/account/orders',
    request: /orders\/\w+\/vouchers/,
    account: accountSteps.WITH_GIFT_CARDS,
    steps: accountSteps.openGiftCards,
    never: /Expiry date/,
  },
  {
    name: "account: redeeming an order's card",
    path: '/account/orders',
    request: /^POST \S+\/vouchers\/redeem/,
    account: accountSteps.WITH_GIFT_CARDS,
    // This sends the same request as redeeming a typed code, but from the card inside an order. It
    // needs an account that has such an order, and its failure is worded differently.
    steps: (page) => accountSteps.askToRedeemCard(page).then(tapTwice),
    failure: /Please try again/,
    never: /E-GIFT CARD REDEEMED/,
  },
  {
    name: 'account: sharing a gift card',
    path: '/account/orders',
    request: /^POST \S+\/vouchers\/share/,
    account: accountSteps.WITH_GIFT_CARDS,
    steps: (page) => accountSteps.fillSharing(page).then(tapTwice),
    failure: /Please try again/,
    never: /E-GIFT CARD SHARED/,
  },

  // Bag and addresses
  { name: 'bag', path: '/cart', request: /basket$/, before: fillBag, never: /BAG IS EMPTY/ },
  {
    name: 'bag line removed',
    path: '/cart',
    request: /^DELETE \S+basket/,
    before: fillBag,
    // There is no first() here, so the bag must hold exactly one line. With two, the locator would
    // match twice and the press would throw. MOVE TO WISHLIST below relies on the same.
    steps: (page) => tapTwice(page.getByRole('button', { name: /^Remove, / })),
    never: /BAG IS EMPTY/,
  },
  {
    name: 'bag credits',
    path: '/cart',
    request: /^PUT \S+checkout\/credits /,
    before: fillBag,
    steps: (page) => tapTwice(page.getByRole('checkbox', { name: 'Use my credits' })),
  },
  {
    name: 'bag guarantee',
    path: '/cart',
    request: /^PUT \S+checkout\/insurance /,
    // The guarantee is offered for particular products, so this bag is filled with GUARANTEED and
    // not by fillBag.
    before: (member) => callApi(member, 'POST', 'basket', { ProductId: GUARANTEED.id }),
    steps: (page) => tapTwice(page.getByRole('checkbox', { name: /^6 Months/ })),
  },
  {
    name: 'bag coupon',
    path: '/cart',
    request: /^PUT \S+coupons/,
    before: fillBag,
    steps: (page) => confirmSheet(page, 'Have a coupon?', 'APPLY'),
  },
  {
    name: 'bag coupon list',
    path: '/cart',
    request: /^GET \S+checkout\/coupons/,
    before: fillBag,
    // The same button as in the entry above, but this visit is about the list that the sheet loads
    // on opening. One click is enough, and ^GET keeps the PUT that applies a coupon from matching.
    steps: (page) => page.getByRole('button', { name: 'Have a coupon?' }).click(),
    never: /USE YOUR COUPON/,
  },
  {
    name: 'bag coupon removed',
    path: '/cart',
    request: /^DELETE \S+coupons/,
    before: fillBagWithCoupon,
    // With a coupon in the bag the opener shows the discount, so it is found by "-SGD" whatever
    // the amount. "Have a coupon" would return only once the coupon was gone, which a failed
    // removal must not suggest.
    steps: (page) => confirmSheet(page, /-SGD/, 'REMOVE COUPON'),
    never: /Have a coupon/,
  },
  {
    name: 'bag line to the wishlist',
    path: '/cart',
    request: /^PUT \S+wishlist/,
    before: fillBag,
    steps: (page) => tapTwice(page.getByRole('button', { name: 'MOVE TO WISHLIST' })),
    never: /MOVED TO WISHLIST|BAG IS EMPTY/,
  },
  {
    name: 'bag unpaid order',
    path: '/cart',
    request: /^POST \S+abandon/,
    account: WITH_UNPAID_ORDER,
    before: fillBag,
    steps: (page) => confirmSheet(page, 'Help, Credits', 'CANCEL ORDER'),
    never: /ORDER CANCELLATION/,
  },

  // Checkout
  {
    name: 'checkout addresses',
    path: '/cart',
    request: /^GET \S+addressbook$/,
    before: fillBag,
    steps: openAddresses,
    never: /USE THIS ADDRESS/,
  },
  {
    name: 'checkout address chosen',
    path: '/cart',
    request: /^PUT \S+shippingaddress /,
    before: fillBag,
    // openAddresses ends at the list and hands over no button, so the press is looked up
    // afterwards. enterAddress, in the next entry, does resolve to its button.
    steps: (page) => openAddresses(page).then(() => tapTwice(page.getByText('USE THIS ADDRESS'))),
  },
  {
    name: 'checkout address added',
    path: '/cart',
    request: /^POST \S+addressbook/,
    before: fillBag,
    steps: (page) => enterAddress(page).then(tapTwice),
  },
  {
    name: 'address edited',
    path: '/',
    request: /^PUT \S+addressbook/,
    steps: (page) => editAddress(page).then(tapTwice),
  },
  {
    name: 'address deleted',
    path: '/',
    request: /^DELETE \S+addressbook/,
    steps: (page) => askToDeleteAddress(page).then(tapTwice),
  },
  {
    name: 'checkout start',
    path: '/cart',
    request: /^GET \S+checkout$/,
    before: fillBag,
    // Starting the checkout is a read. The $ in the pattern leaves out longer addresses such as
    // checkout/coupons, and ^GET leaves out the POST that places the order.
    steps: (page) => page.getByRole('button', { name: /^CHECKOUT/ }).click(),
  },
  {
    name: 'checkout e-mail',
    path: '/cart',
    request: /^POST \S+linkemail /,
    account: { email: '' },
    before: fillBag,
    steps: (page) => enterEmail(page).then(tapTwice),
  },
  {
    name: 'checkout card removed',
    path: '/cart',
    request: /^DELETE \S+checkout\/card/,
    before: fillBag,
    // The button that chooseSavedCard resolves to is ignored here, because the card is to be
    // removed and not used. The next entry taps it.
    steps: (page) => chooseSavedCard(page).then(() => confirmSheet(page, 'Remove Card', 'OK')),
  },
  {
    name: 'checkout payment choice',
    path: '/cart',
    request: /^PUT \S+savecard /,
    before: fillBag,
    steps: (page) => chooseSavedCard(page).then(tapTwice),
    never: /CONFIRM & PAY/,
  },
  {
    name: 'checkout instalment length',
    path: '/cart',
    request: /^PUT \S+tenureplan /,
    before: fillBag,
    // CONFIRM & PAY belongs to the review that follows an accepted choice, so it must not appear
    // when the choice could not be saved.
    steps: (page) => chooseInstalments(page).then(tapTwice),
    never: /CONFIRM & PAY/,
  },
  {
    name: 'checkout order',
    path: '/cart',
    request: /^POST \S+checkout /,
    before: fillBag,
    steps: (page) => reviewOrder(page).then(tapTwice),
    never: /THANK YOU|ORDER RECEIVED/,
  },
  {
    name: 'checkout confirmation',
    path: '/cart',
    request: /checkout\/confirmation/,
    before: fillBag,
    // The steps are those of the entry above, since one press leads to both requests: first the
    // POST of the order, then its confirmation. When only the confirmation fails, the outcome of
    // the payment is open, so the page may neither give thanks nor say OOPS and has to keep to
    // PROCESSING PAYMENT.
    steps: (page) => reviewOrder(page).then(tapTwice),
    failure: /PROCESSING PAYMENT/,
    never: /THANK YOU|ORDER RECEIVED|OOPS/,
  },

  // Orders and returns
  { name: 'orders', path: '/account/orders', request: /orders\?request/ },
  {
    name: 'orders: one order',
    path: '/account/orders',
    request: /orders\/[^/]+$/,
    // The pattern allows no further slash after the id: orders/123 matches, orders/123/vouchers
    // does not.
    steps: (page) => orders.openOrder(page, 'Partly delivered'),
  },
  {
    name: 'orders: two panes',
    path: '/',
    size: TABLET,
    request: /orders\/[^/]+$/,
    steps: orders.openOrderPanes,
  },
  {
    name: 'orders: tracking',
    path: '/account/orders',
    request: /\/track\//,
    steps: orders.trackParcel,
  },
  {
    name: 'orders: transfer',
    path: '/account/orders',
    request: /^POST \S+banktransferreference /,
    // Awaiting the helper inside the call does the same as then(tapTwice): the form is filled in
    // first, and the button it resolves to is pressed last.
    steps: async (page) => tapTwice(await orders.fillInTransfer(page)),
    never: /We have received your payment/,
  },
  {
    name: 'orders: instalment',
    path: '/account/orders',
    request: /^POST \S+subsequentpayment /,
    steps: async (page) => tapTwice(await orders.findInstalment(page)),
  },
  {
    name: 'orders: message',
    path: '/account/orders',
    request: /^POST \S+conversations/,
    steps: async (page) => tapTwice(await orders.writeToBoutique(page)),
    never: /MESSAGE SENT/,
  },
  {
    name: 'orders: ownership',
    path: '/account/orders',
    request: /vechain\/verifyownership/,
    steps: orders.openCertificate,
    failure: /MISMATCH/,
    never: /Certificate Issuer/,
  },
  {
    name: 'orders: certificate',
    path: '/account/orders',
    request: /vechain\/merchantorders/,
    steps: orders.openCertificate,
    failure: /MISMATCH/,
    never: /Certificate Issuer/,
  },
  {
    name: 'returns: start',
    path: '/account/orders',
    request: /shipments\/[^/]+$/,
    steps: orders.startReturn,
  },
  {
    name: 'returns: refund methods',
    path: '/account/orders',
    request: /refundmethods/,
    steps: orders.chooseItems,
  },
  {
    name: 'returns: pick-up slots',
    path: '/account/orders',
    request: /pickupdatetime/,
    steps: orders.changePickUpAddress,
  },
  {
    name: 'returns: request',
    path: '/account/orders',
    request: /^POST \S+requestreturn /,
    steps: async (page) => tapTwice(await orders.fillInSendIn(page)),
    never: /RETURN REQUESTED/,
  },
  {
    name: 'returns: record',
    path: '/account/orders',
    request: /returns\/[^/]+$/,
    steps: orders.viewReturn,
  },
  {
    name: 'returns: air waybill',
    path: '/account/orders',
    request: /airwaybill$/,
    // The waybill is a download, so a failure can lie in the file as well as in the request, and
    // either of two messages counts.
    steps: async (page) => tapTwice(await orders.findAirWaybill(page)),
    failure: /Downloaded data invalid|No file found/,
  },

  // Sell back
  { name: 'sell services', path: '/sell-services', request: /CVN_SELL_SERVICES_APPS/ },
  { name: 'sell catalogue', path: '/sell/catalog', request: /browse\?/, failure: /MISMATCH/ },
  { name: 'sell explained', path: '/sell/sell-catalog', request: /CVN_SELL_SERVICES_APPS/ },
  {
    name: 'sell pick priced',
    path: '/sell/catalog',
    request: /catalogue\/\w+\/initialise/,
    steps: sell.pickFromCatalogue,
  },
  { name: 'sell hub', path: sell.HUB, request: /sellback\/items/, never: /NO ITEMS YET/ },
  {
    name: 'sell list',
    path: sell.HUB,
    request: /sellback\/sales\?/,
    steps: sell.showSubmittedUnderCover,
    never: /NO ITEMS YET/,
  },
  { name: 'sell detail', path: sell.HUB, request: /sales\/30011$/, steps: sell.openOffer },
  {
    name: 'sell offer accepted',
    path: sell.HUB,
    request: /^PUT .*isAccept=true/,
    // The answer to the offer travels in the address, so the pattern asks for isAccept=true and
    // not just for a PUT.
    steps: async (page) => tapTwice(await sell.askToAccept(page)),
    never: /Payout Amount/,
  },
  {
    name: 'sell cancelled on a tablet',
    path: sell.HUB,
    size: TABLET,
    request: /^PUT .*\/cancel/,
    // The helper goes through the tablet layout, so it only works together with the `size` above.
    steps: async (page) => tapTwice(await sell.askToCancelOnTablet(page)),
    never: /has been cancelled/,
  },
  { name: 'sell quote', path: sell.HUB, request: /sales\/initialise/, steps: sell.openForm },
  {
    name: 'sell request',
    path: sell.HUB,
    request: /^POST .*sellback\/sales/,
    steps: async (page) => tapTwice(await sell.fillForm(page)),
    never: /SELL SUBMITTED/,
  },

  // Consignment
  { name: 'white glove', path: '/sg/sell/white-glove', request: /CVN_SELL_SERVICES_APPS/ },
  {
    name: 'accepted brands',
    path: '/sg/sell/white-glove-brands',
    request: /sell\/brands$/,
    failure: /OOPS!/,
  },
  {
    name: 'white-glove request',
    path: '/sg/sell/white-glove',
    request: /^POST \S+forms\/white-glove/,
    steps: async (page) => tapTwice(await consignment.fillRequestForm(page)),
    failure: /form failed|Network request failed/,
    never: /FORM SENT/,
    isAnsweredByPage: true,
  },
  {
    name: 'consigned pieces',
    path: '/sg/account/sell',
    request: /get_all_requests/,
    never: /NO ITEMS YET/,
  },
  {
    name: 'consigned pieces, next page',
    path: '/sg/account/sell',
    request: /get_all_requests.*"page":2/,
    steps: consignment.scrollToListEnd,
    failure: /TRY AGAIN/,
  },
  {
    name: 'consigned piece',
    path: '/sg/account/sell',
    request: /get_request_details/,
    size: TABLET,
  },
  {
    name: 'consignment offer accepted',
    path: '/sg/account/sell',
    request: /^POST .*update_request/,
    // Five entries wait for a POST to update_request, and the pattern cannot tell them apart.
    // Which change is sent depends on the steps alone.
    steps: async (page) => tapTwice(await consignment.acceptOffer(page)),
  },
  {
    name: 'consignment counter offer',
    path: '/sg/account/sell',
    request: /^POST .*update_request/,
    // The \s in `never` also matches a line break or a non-breaking space, so the heading is
    // recognised when it is split over two lines.
    steps: async (page) => tapTwice(await consignment.counterOffer(page)),
    never: /OFFER\sUPDATED/,
    size: TABLET,
  },
  {
    name: 'consignment price',
    path: '/sg/account/sell',
    request: /^POST .*update_request/,
    steps: async (page) => tapTwice(await consignment.lowerPrice(page)),
    never: /PRICE\sUPDATED/,
  },
  {
    name: 'consignment payout options',
    path: '/sg/account/sell',
    request: /get_payment_options/,
    steps: consignment.openPayout,
    failure: /OOPS!/,
  },
  {
    name: 'consignment payout',
    path: '/sg/account/sell',
    request: /^POST .*update_request/,
    // The payout options have to load before one can be chosen. Their own failure is covered by
    // the entry above; this one is about saving the choice.
    steps: async (page) => tapTwice(await consignment.choosePayout(page)),
    failure: /OOPS!/,
    never: /PAYMENT CONFIRMED/,
  },
  {
    name: 'consignment return methods',
    path: '/sg/account/sell',
    request: /get_shipment_types/,
    steps: consignment.openReturn,
    failure: /OOPS!/,
  },
  {
    name: 'consignment return slots',
    path: '/sg/account/sell',
    request: /get_preferred_times/,
    steps: consignment.chooseReturnDate,
    failure: /reselect another date/,
  },
  {
    name: 'consignment return',
    path: '/sg/account/sell',
    request: /^POST .*update_request/,
    steps: async (page) => tapTwice(await consignment.arrangeReturn(page)),
    never: /RETURN REQUESTED/,
  },

  // Loyalty and games
  { name: 'loyalty tiers', path: '/loyalty', request: /CVN_HTML_LOYALTY&/, isGuest: true },
  {
    name: 'loyalty questions',
    path: '/',
    request: /CVN_HTML_LOYALTY_FAQ/,
    // The questions are opened by route from the home page. The & in the pattern of the loyalty
    // tiers keeps that one from matching this request, whose name goes on with _FAQ.
    steps: (page) => openRoute(page, { name: 'loyaltyFAQ' }),
  },
  {
    name: 'giveaway',
    path: '/',
    request: /campaign\/mdg$/,
    steps: openGiveaway,
    failure: /OOPS!/,
    never: /too late/,
  },
  {
    name: 'giveaway redeemed',
    path: '/',
    request: /^POST \S+\/redeem /,
    // The first visit brings the reward, and a box that says so.
    before: (member) => callApi(member, 'GET', 'campaign/mdg'),
    steps: async (page) => {
      // The member has already fetched the campaign in `before`, so the box that announces the
      // reward does not stand in the way of the buttons.
      await openGiveaway(page);
      const { press, getButton } = buildSteps(page);
      await press('REDEEM IN-STORE');
      await press('CONFIRM');
      // REDEEM IN-STORE and CONFIRM only lead up to the question. YES sends the request, so it
      // alone is pressed twice.
      await tapTwice(getButton('YES'));
    },
    failure: /OOPS!/,
    never: /SUCCESSFULLY REDEEMED/,
  },
  {
    name: 'game invitation',
    path: '/game/speeddeals',
    request: /campaign\/speeddeals$/,
    isGuest: true,
    never: /too late/,
  },
  { name: 'game home', path: '/game/speeddeals/FRIEND', request: /\/click /, never: /too late/ },
  {
    name: 'game round',
    path: '/game/speeddeals',
    request: /^POST \S+\/useraction /,
    // The path is that of the invitation above, but without isGuest, so a member is signed in and
    // can play. The round has to be started before STOP exists, and STOP is the press that counts.
    steps: async (page) => {
      await page.getByRole('button', { name: 'Play Now' }).click();
      await page.getByRole('button', { name: 'START' }).click();
      await tapTwice(page.getByRole('button', { name: 'STOP' }));
    },
    never: /You've won/,
  },
];

/*
 * Drives the service objects end to end against a marketplace server that runs inside the test
 * process. The global fetch is replaced by a function that hands a request to the server's inject,
 * so the services and ApiClient run their own code with no network between. The demo member signs
 * in again before each test, but the server is built once, so what one test leaves on it can meet
 * the next; several tests therefore clear up at their end. Checks of shape go through
 * expectFields, which asks for the presence of fields rather than for their values.
 */
import { buildServer } from '../../../marketplace/server';
import type { BasketItem } from '../common/types/Basket';
import type { Identifier } from '../common/types/Identifier';
import type { OrderSummary } from '../common/types/Order';
import { AddressBookService } from './AddressBookService';
import { ApiClient } from './ApiClient';
import { BasketService } from './BasketService';
import { BrowseService } from './BrowseService';
import { CampaignService } from './CampaignService';
import { CheckoutService } from './CheckoutService';
import { ConfigurationService } from './ConfigurationService';
import { LaybyService } from './LaybyService';
import { OrderService } from './OrderService';
import { SellBackService } from './SellBackService';
import { SellLandingService } from './SellLandingService';
import { SellRequestService } from './SellRequestService';
import { Session } from './Session';
import { UserService } from './UserService';
import { WishlistService } from './WishlistService';

/*
 * A member's year with the marketplace, through every operation of the service objects: each
 * request is accepted, and each answer has what the screens read.
 */

const server = buildServer();

/**
 * Takes fetch's arguments and answers from the server in memory. inject gets a path, so everything
 * before '/api/' is cut off; an address has to contain that part, since indexOf would otherwise
 * give -1 and slice would keep just the last character.
 */
async function fetchFromMarketplace(address: string, options: RequestInit = {}) {
  const response = await server.inject({
    method: (options.method ?? 'GET') as 'GET',
    url: address.slice(address.indexOf('/api/')),
    headers: options.headers as Record<string, string>,
    payload: options.body as string | undefined,
  });
  // Builds a small part of a Response: status, a header by name, and the body as text. There is no
  // json(), so a caller has to parse the text. Headers are looked up by exact key, and Node keeps
  // those in lower case; a missing one gives null, as the real get does.
  return {
    status: response.statusCode,
    headers: { get: (name: string) => response.headers[name] ?? null },
    text: async () => response.body,
  };
}

/**
 * Walks the path one key at a time; '0' works as a key of an array. Once a step gives null or
 * undefined, the rest reads as undefined instead of throwing, so 'Products.4.Id' on a page of
 * three products is simply undefined.
 */
function readField(answer: unknown, path: string): unknown {
  return path
    .split('.')
    .reduce<unknown>((value, key) => (value as Record<string, unknown> | null)?.[key], answer);
}

/** Gives the answer once it has all of the fields: "Items.0.Id" is the first item's id. */
async function expectFields<Answer>(call: Promise<Answer>, fields: string): Promise<Answer> {
  const answer = await call;
  // Lists are split at runs of white space, so they may be wrapped over several lines but must not
  // begin with a space, which would yield an empty path. Undefined alone counts as missing: null,
  // 0 and an empty list pass, while 'Discounts.0.Code' needs at least one entry.
  const missing = fields.split(/\s+/).filter((path) => readField(answer, path) === undefined);
  expect(missing).toEqual([]);
  return answer;
}

/** Where the marketplace writes the mails and text messages that it would send. */
let outbox: jest.SpyInstance;

// Runs once, before the first sign-in: from here on a console.log is recorded and prints nothing,
// and a fetch ends in the server above. ready() waits until that server has finished loading.
beforeAll(async () => {
  outbox = jest.spyOn(console, 'log').mockImplementation();
  globalThis.fetch = fetchFromMarketplace as unknown as typeof fetch;
  await server.ready();
});
// Locale and sign-in are set anew, since the lay-by test changes the locale, the joining test puts
// in another member's token and the guest test clears it. In request.ts a change waits while the
// session isn't identified, hence the last step.
beforeEach(async () => {
  ApiClient.setProfileLocale(undefined);
  await UserService.login({ username: 'demo@corvane.test', password: 'corvane' });
  Session.identify(true);
});
afterAll(() => server.close());

const ROW = 'Id Title Designer.Name ImageUrl Price InStock Condition.UrlName IsPreOwned Tracking';
/**
 * Puts a path in front of every field, a dotted name counting as one: inRow('0') starts with '0.Id
 * 0.Title 0.Designer.Name'.
 */
const inRow = (path: string) => ROW.replace(/\S+/g, (field) => `${path}.${field}`);

// The first listing supplies the designer and the id for the calls after it. Products.4 is the
// fifth entry, so a page size of 5 has to come back full.
test('the catalogue', async () => {
  const page = await expectFields(
    BrowseService.listProducts({ path: '/allproducts', sortBy: 'Created', pageSize: 5 }),
    `${inRow('Products.0')} Products.4 Context.Paging.TotalItems Context.Paging.TotalPages
     CategoryFacet.Categories.0.Name Facets.0.Name Facets.0.Terms.0.Selected ActiveFilters`,
  );
  const found = await BrowseService.listProducts({ query: page.Products![0].Designer!.Name });
  expect(found.Products!.length).toBeGreaterThan(0);
  await expectFields(
    BrowseService.loadProduct({ id: page.Products![0].Id! }),
    `${ROW} MerchantProductId Description Boutique.Name Boutique.Url SecondaryImageUrls Url
     Variants.0.VariantId Variants.0.Availability.0.QuantityAvailable Events Attributes CategoryPath
     Gender Returnable AllowNegotiations IsPrivateViewable EstimatedDelivery SellbackPrice`,
  );
  await expectFields(
    BrowseService.loadProductRecentlySold({ pageNumber: 1 }),
    `Products.0.ProductId Products.0.ImageUrl Products.0.Price Products.0.Title
     Products.0.ProductUrl Products.0.DesignerName Context.Paging.TotalPages`,
  );
  await expectFields(
    BrowseService.loadVouchers(),
    `ImageUrl Url Description Variants.0.VariantId Variants.0.ProductId Variants.0.Amount.Amount`,
  );
  await expectFields(
    BrowseService.listMainMenu(),
    `mainMenu.0.Title mainMenu.0.MobileLink circleMenu.0.Title circleMenu.0.MobileUrlLink
     circleMenu.0.Image floatingIcon`,
  );
  // Html carries JSON text here, as it does for the size guide below, so it is parsed before its
  // fields are checked; expectFields awaits a plain value just as well.
  const plans = await BrowseService.getIppContent({ languageCode: 'en' });
  await expectFields(JSON.parse(plans.Html!), 'option.0.bankdisplay option.0.terms.0');
  const sizes = await BrowseService.getSizeGuideContent();
  await expectFields(JSON.parse(sizes.Html!), 'category.0.types.0.sizes.0.countries.0.value');
  await BrowseService.requestPrivateView({
    id: page.Products![0].Id!,
    request: { Message: 'On Friday?', PhoneNumber: '+65 81234567' },
  });
});

test('the profile, the configuration and the inbox', async () => {
  await expectFields(
    UserService.getProfile(),
    `ApiToken AuthenticationStatus Locale CountryId CountryIsoCode CountryName CurrencyIsoCode
     YappnLanguage CorvaneLanguage Language MemberType BasketCount CreditsBalance
     UnreadNotificationCount Coupons Email FirstName LastName Gender DateOfBirth PhoneNumber.Number
     PhoneNumber.CountryCode IsEmailVerified PhoneNumberVerified ExternalId WishlistCount`,
  );
  await expectFields(
    ConfigurationService.loadConfiguration({ locale: 'sg' }),
    `BaseUrl Countries.0.Id Countries.0.Name Countries.0.IsoCode Countries.0.CurrencyIsoCode
     Countries.0.DefaultLanguage.UrlLocale Countries.0.ContactInfo.WhatsAppNumber
     Countries.0.TelephoneCountryCode Countries.0.TelephoneDisplay ShippingCountries.0.CountryId
     ShippingCountries.0.StateRequired ReturnReasons.0.Id ReturnReasons.0.Description
     SellCatalogueMessage.ProductListing.Text1 SellCatalogueMessage.ProductDetails.Text1`,
  );
  const notification = '0.Title 0.Description 0.LinkText 0.CreatedOnUtc 0.MobileUrlLink';
  await expectFields(UserService.getNotificationsUnread(), notification);
  await expectFields(UserService.getNotifications(), `${notification} 0.Read`);
  await expectFields(UserService.getExclusiveCoupon(), '0.Code 0.Description 0.ExpiresOn');
  await UserService.updateProfile({ firstname: 'Clara', lastname: 'Whitmore', gender: 'Female' });
});

// The steps build on one another: the number is proved, the account is made, its token is put in,
// and then the address and the password are those of the new member.
test('a new member joins, proves the mobile number and the address, and changes password', async () => {
  const mobile = { country: 'SG', phonecountrycode: '65', phonenumber: '88880000' };
  const email = 'new@corvane.test';
  await UserService.sendOTP(mobile);
  await UserService.verifyOTP({ ...mobile, otp: '123456' });
  const profile = await UserService.register({
    ...mobile,
    firstname: 'Ines',
    lastname: 'Moreau',
    password: 'secret1',
    challenge: '123456',
    identityprovider: 'Phone',
  });
  // Until here the demo member's token from beforeEach is in use; the calls that follow must act
  // for the new account.
  ApiClient.setAPIToken({ token: profile.ApiToken });
  await UserService.linkEmail({ ...mobile, email });
  await UserService.linkAccount({ ...mobile, otp: '123456', email, password: 'secret1' });
  await expect(UserService.emailExists({ email })).resolves.toMatchObject({ Status: 'Ok' });
  await expectFields(UserService.sendEmailVerification(email), 'Resource.Email');
  // The verification mail goes to the console spy, and its text carries the token up to the next
  // white space. It is read right after the sending, since lastCall changes with the next thing
  // logged.
  const token = /verifyEmailToken=(\S+)/.exec(outbox.mock.lastCall[0])![1];
  await expectFields(UserService.doEmailVerification(token), 'Resource.IsEmailVerified');
  // Asking for a reset must leave the password in force: the change below still gives 'secret1' as
  // the old one.
  await UserService.resetPassword({ email });
  const change = { oldPassword: 'secret1', newPassword: 'secret2' };
  // Resource is the token that takes the old one's place after the change of password.
  const { Resource } = await UserService.setPassword(change);
  ApiClient.setAPIToken({ token: Resource });
  await expect(UserService.getProfile()).resolves.toMatchObject({ Email: email });
});

// Both halves undo what they add, the favourite by its product id and the address by the id that
// the server gave it.
test('favourites and addresses', async () => {
  const { Products } = await BrowseService.listProducts({ path: '/bags', pageSize: 1 });
  const id = Products![0].Id!;
  const { Variants } = await BrowseService.loadProduct({ id });
  const item = `${inRow('Resource')} Resource.Variants.0.VariantId`;
  await expectFields(WishlistService.addProduct({ id }), item);
  await expectFields(
    WishlistService.addVariant({ id, variantId: Variants![0].VariantId }),
    `${item} Resource.VariantId Resource.Variants.0.Selected`,
  );
  await expectFields(WishlistService.getAllProducts(), `${inRow('0')} 0.Quantity 0.Variants.0`);
  await WishlistService.removeProduct({ id });

  const home = await expectFields(
    AddressBookService.listAddresses(),
    `0.Id 0.Name 0.Line1 0.PostalCode 0.CountryId 0.CountryName 0.CountryIsoCode
     0.ContactNumber.Number 0.ContactNumber.CountryCode 0.IsAddressValid 0.IsStateValid`,
  );
  const input = {
    name: 'Clara Whitmore',
    line1: '1 Orchard Road',
    postalCode: '238824',
    countryId: home[0].CountryId,
    phoneNumber: '81234567',
    phoneCountryCode: '65',
  };
  const added = await expectFields(AddressBookService.addAddress(input), 'Resource.Id');
  const addressId = added.Resource!.Id!;
  await AddressBookService.updateAddress({ ...input, id: addressId, line2: '#02-01' });
  await AddressBookService.removeAddress({ id: addressId });
  await expect(AddressBookService.listAddresses()).resolves.toHaveLength(home.length);
});

const LINE = `Boutiques.0.Items.0.Id Boutiques.0.Items.0.ProductId Boutiques.0.Items.0.VariantId
  Boutiques.0.Items.0.QuantityInBasket Boutiques.0.Items.0.ProductTitle Boutiques.0.Items.0.Price
  Boutiques.0.Items.0.PayablePrice Boutiques.0.Items.0.ImageUrl`;
/**
 * Includes LINE, so it holds for a bag with at least one line in it. The removal of a last line is
 * therefore checked by ItemCount instead.
 */
const BAG = `Id ItemCount Totals.ItemTotal Totals.ShippingTotal Totals.Total Totals.CreditsApplied
  AvailableCredits MaxCreditsApplicable Discounts ${LINE}`;

/**
 * Puts the first piece that is in stock and not pre-owned into the bag and returns its line there.
 * The listing is read from the top on each call, and a product without a suitable variant is
 * passed over.
 */
async function addToBag(path: string): Promise<BasketItem> {
  const { Products } = await BrowseService.listProducts({ path, pageSize: 50, fromPrice: 1000 });
  for (const { Id, IsPreOwned } of Products!) {
    const { Variants } = await BrowseService.loadProduct({ id: Id! });
    // A quantity of 0 is falsy and a missing Availability gives undefined, so both rule the
    // variant out.
    const variant = Variants!.find(({ Availability }) => Availability?.[0].QuantityAvailable);
    if (variant && !IsPreOwned) {
      const { VariantId: variantId } = variant;
      const bag = await expectFields(
        BasketService.addCart({ productId: Id!, variantId, quantityInBasket: 1 }),
        BAG,
      );
      // Lines are grouped by boutique, and the bag may hold more than the new one, so the line is
      // found by its variant rather than by position.
      const items = bag.Boutiques!.flatMap(({ Items }) => Items ?? []);
      return items.find((item) => item.VariantId === variantId)!;
    }
  }
  throw new Error('Nothing to buy in ' + path);
}

// Follows one line from the bag to a paid order. Discount, insurance and credits are each put on
// and taken off again before the addresses and the card are set, so the order goes through without
// them.
test('the bag and the checkout, up to the confirmed order', async () => {
  const line = await addToBag('/bags');
  const id = line.Id!;
  const update = { id, variantId: line.VariantId, quantityInBasket: 1 };
  await expectFields(BasketService.updateCart(update), BAG);
  await expectFields(BasketService.listCartItems(), BAG);

  const checkout = await expectFields(
    CheckoutService.getCheckout(),
    `${BAG} Boutiques.0.BoutiqueId SavedAddresses.0.Id SavedAddresses.0.ShippingAddress
     SavedCards.0.Id SavedCards.0.PaymentMethodId PaymentGroups.0.Type
     PaymentGroups.0.PaymentMethods.0.Code PaymentGroups.0.PaymentMethods.0.Tenures`,
  );
  const coupons = await expectFields(
    CheckoutService.listDiscounts(),
    'Discounts.0.Code Discounts.0.Description Discounts.0.ExpiresOn Discounts.0.Applicable',
  );
  const coupon = coupons.Discounts!.find(({ Applicable }) => Applicable)!;
  await CheckoutService.applyDiscount({ discountCode: coupon.Code! });
  await CheckoutService.removeDiscount();
  const insured = await CheckoutService.applySellBackInsurance({
    Period: 'SixMonths',
    BasketItemId: id,
  });
  expect(insured.Totals?.SellbackInsuranceTotal).toBeGreaterThan(0);
  await expectFields(CheckoutService.removeSellBackInsurance({ BasketItemId: id }), BAG);
  const paid = await CheckoutService.applyCredits();
  expect(paid.Totals?.CreditsApplied).not.toBe(0);
  await expectFields(CheckoutService.removeCredits(), BAG);

  const addressId = checkout.SavedAddresses![0].Id!;
  await CheckoutService.setShippingAddress({ id: addressId });
  await CheckoutService.setBillingAddress({ id: addressId });
  const card = {
    CardId: 'pm_1',
    CardLastFourDigits: '3220',
    PaymentMethodId: 'mc',
    SaveCard: true,
  };
  await CheckoutService.setPaymentCard(card, 'Stripe');
  // SaveCard was set, so the card has to turn up among the saved ones. Those in checkout were read
  // before it was added, hence the fresh getCheckout and the search by last digits.
  const withCard = await CheckoutService.getCheckout();
  const newCard = withCard.SavedCards!.find(({ CardLastFourDigits: end }) => end === '3220')!;

  const order = { contactNumber: '+65 81234567', channel: 'IPH' };
  // The first post doesn't finish the order: it asks for a 3DS step and gives a secret for it.
  const first = await CheckoutService.postCheckout(order);
  expect(first).toMatchObject({ RedirectFor3DS: true });
  await expectFields(Promise.resolve(first), 'OrderId ClientSecret');
  // The payment itself happens outside the services, so it goes to the server directly. The id of
  // its payment intent is then sent by postCheckout3DS, together with the order id from the first
  // post.
  const charge = await server.inject({
    method: 'POST',
    url: '/pay/stripe/charge',
    payload: { secret: first.ClientSecret, outcome: 'paid' },
  });
  const { OrderId } = await CheckoutService.postCheckout3DS({
    ...order,
    orderId: first.OrderId,
    card3DSId: charge.json().paymentIntent.id,
  });
  await expectFields(
    CheckoutService.confirmCheckout({ orderId: OrderId! }),
    `Id CreatedAt Status Payments.0.PaymentType GrandTotal SgdOrderTotal ShippingTotal Credits.Total
     Discounts Boutiques CreditsBalance`,
  );
  // Takes the card saved above off the member again; the gift card test picks the first saved
  // card.
  await CheckoutService.removePaymentCard(newCard.Id!, 'Stripe');

  // One piece goes in and out again. A count of 0 shows that the order emptied the bag, since an
  // ordered line left behind would still be counted.
  const other = await addToBag('/bags');
  await expect(BasketService.removeCartItem({ id: other.Id! })).resolves.toMatchObject({
    ItemCount: 0,
  });
});

// The order is placed but its payment is not carried out, so it stays pending until it is
// abandoned.
test('an order that was left at the bank gives its credits back', async () => {
  const { Id } = await addToBag('/bags');
  await CheckoutService.setPaymentMethod({ code: 'merlion_ipp' });
  await CheckoutService.setTenurePlan({ length: 12 });
  // This balance is the yardstick: abandoning the order has to bring AvailableUserCredits back to
  // it.
  const { AvailableCredits } = await CheckoutService.applyCredits();
  const order = await expectFields(
    CheckoutService.postCheckout({ channel: 'ADR' }),
    'OrderId RedirectForPayment FennickForm FennickSignature FennickUrl',
  );
  // Pending orders are asked for by the bag's id, which is not the line id that addToBag gave.
  const { Id: basketId } = await BasketService.listCartItems();
  const pending = await expectFields(
    OrderService.pendingOrders({ basketId: basketId! }),
    `PendingOrders.0.OrderId PendingOrders.0.OrderDate PendingOrders.0.OrderTotal
     PendingOrders.0.CreditsUsed`,
  );
  expect(pending.PendingOrders![0].OrderId).toBe(order.OrderId);
  await expect(OrderService.abandonOrder({ id: order.OrderId! })).resolves.toMatchObject({
    AvailableUserCredits: AvailableCredits,
  });
  // The line is still in the bag after the order was abandoned; without this it would go into the
  // next test's order.
  await BasketService.removeCartItem({ id: Id! });
});

test('a lay-by order is paid in parts', async () => {
  // Set before the bag is filled, so that bag, checkout and order share one locale; beforeEach
  // resets it.
  ApiClient.setProfileLocale('au');
  await addToBag('/bags');
  await CheckoutService.setPaymentMethod({ code: 'layby_3' });
  const { OrderId: orderId = '' } = await CheckoutService.postCheckout({ channel: 'ADR' });
  // The first part is paid on the provider's own page.
  await server.inject(`/pay/finish?order=${orderId}&outcome=paid`);
  await expectFields(
    LaybyService.postLaybyPayment({ orderId }),
    'FennickForm FennickSignature FennickUrl',
  );
  await expectFields(
    OrderService.loadOrder({ id: orderId }),
    `LaybyPayments.0.PaidAt LaybyPayments.1.Amount.Amount LaybyPayments.1.Status
     LaybyPayments.1.PaymentDueAt`,
  );
});

/**
 * Gives the id of the first order that fits. When none does, reading Id of undefined throws and
 * the test fails there.
 */
async function findOrder(isWanted: (order: OrderSummary) => boolean): Promise<Identifier> {
  const year = new Date().getFullYear();
  // A list covers one year, so in January an order of a few weeks ago is in the other one.
  // Promise.all keeps the order of its input: this year's orders are searched before last year's.
  const years = await Promise.all(
    [year, year - 1].map((shownYear) => OrderService.listOrders({ year: shownYear })),
  );
  return years.flatMap(({ Orders }) => Orders ?? []).find(isWanted)!.Id!;
}

// Values for the return are taken from earlier answers: the items from the order, the date and
// time from the slots offered for the address, and the refund method from the list for those
// items.
test('orders, a bank transfer, tracking and a return', async () => {
  await expectFields(
    OrderService.listOrders(),
    `Orders.0.Id Orders.0.CreatedAt Orders.0.OrderTotal Orders.0.Status Orders.0.DisplayStatus
     Orders.0.Items.0.Title Orders.0.Items.0.ImageUrl`,
  );
  const unpaid = await findOrder(({ Status }) => Status === 'PaymentPending');
  const reference = { referenceNumber: 'R1', payerInitial: 'CW' };
  await OrderService.bankTransferReference({ id: unpaid, ...reference });
  // toMatchObject wants arrays of equal length, so the order must have exactly one payment, and
  // the reference has to be on it.
  await expect(OrderService.loadOrder({ id: unpaid })).resolves.toMatchObject({
    Payments: [{ BankReferenceNumber: 'R1', PayerInitial: 'CW' }],
  });

  const id = await findOrder(({ Status }) => Status === 'Delivered');
  const parcel = 'Boutiques.0.Shipments.0';
  const order = await expectFields(
    OrderService.loadOrder({ id }),
    `Id CreatedAt Status DisplayStatus ItemCount GrandTotal ItemTotal ShippingTotal Credits.Total
     ShippingAddress.Name BillingAddress.Name PhoneNumber Payments.0.Description LaybyPayments
     Boutiques.0.Id Boutiques.0.BoutiqueName Boutiques.0.IsMessagingEnabled ${parcel}.ShipmentId
     ${parcel}.MerchantOrderId ${parcel}.Status ${parcel}.CanReturnItems ${parcel}.CanTrackShipment
     ${parcel}.DeliveredOn ${parcel}.Courier ${parcel}.TrackingId ${parcel}.Items.0.Id
     ${parcel}.Items.0.Returnable ${parcel}.Items.0.ListAmount ${parcel}.Items.0.SellbackInfo`,
  );
  const shipment = order.Boutiques![0].Shipments![0];
  const { MerchantOrderId, ShipmentId, Courier, TrackingId } = shipment;
  const merchantOrderId = MerchantOrderId!;
  const itemIds = shipment.Items!.map((item) => item.Id!);
  await expectFields(
    OrderService.fetchOrderTrackingInfo({
      courier: Courier!,
      trackingNumber: TrackingId!,
      merchantOrderId,
    }),
    `TrackingInfo.0.Date TrackingInfo.0.Time TrackingInfo.0.Description TrackingInfo.0.Location`,
  );

  const key = { id, merchantOrderId, shipmentId: ShipmentId! };
  const info = await expectFields(
    OrderService.fetchReturnInfo(key),
    `MerchantOrderId ShipmentId Items.0.Title CanDropOff DropOffAddressesInfo.0.Address CanPickup
     PickupAddressInfo.Address PickupAddressInfo.Dates.0 PickupAddressInfo.Times.0 CanSendIn
     DateTimeChanged`,
  );
  const { Id: addressbookId = '' } = order.ShippingAddress!;
  const slots = await expectFields(
    OrderService.fetchPickUpDateTime({ ...key, addressbookId }),
    'Dates.0 Times.0',
  );
  const methods = await expectFields(
    OrderService.fetchRefundMethods({ id, merchantOrderId, itemIds }),
    '0.MethodName 0.DisplayMethodName 0.Remark 0.Items.0.Amount',
  );
  await expectFields(
    OrderService.requestReturn(id, {
      MerchantOrderId: info.MerchantOrderId,
      NumberOfPackages: 1,
      Items: itemIds.map((ItemId) => ({ ItemId, ReasonId: 1, Message: '' })),
      RefundMethod: methods[0].MethodName,
      Collection: {
        CollectionType: 'PickUp',
        CollectionDate: slots.Dates![0],
        CollectionTime: slots.Times![0],
        ContactNumber: '+65 81234567',
      },
      ReturnAddressId: addressbookId,
    }),
    `OrderId CollectionType CollectionDate CollectionTime CollectionAddress.Line1
     BillingAddress.PhoneNumber IsSameAsDeliveryAddress IsLocalReturn IsBuyBackReturn NextSteps`,
  );
});

// Counts on an empty bag at the start: the first item of the first parcel is taken for the gift
// card.
test('a gift card is bought and can be passed on', async () => {
  const { Variants } = await BrowseService.loadVouchers();
  const { ProductId, VariantId: variantId } = Variants![0];
  await BasketService.addCart({ productId: ProductId!, variantId, quantityInBasket: 1 });
  const { SavedCards } = await CheckoutService.getCheckout();
  // A saved card comes with Id and BinNumber, while setPaymentCard takes CardId and CardBinNumber,
  // hence the renaming.
  const { Id: CardId, BinNumber: CardBinNumber, PaymentMethodId } = SavedCards![0];
  await CheckoutService.setPaymentCard({ CardId, CardBinNumber, PaymentMethodId }, 'Adyen');
  const { OrderId: orderId = '' } = await CheckoutService.postCheckout({ channel: 'IPH' });
  const order = await OrderService.loadOrder({ id: orderId });
  const itemId = order.Boutiques![0].Shipments![0].Items![0].Id!;
  await expectFields(
    OrderService.fetchGiftVouchers({ orderId, itemId }),
    `GiftVouchers.0.Id GiftVouchers.0.Code GiftVouchers.0.Status
     GiftVouchers.0.RedemptionValue.Amount GiftVouchers.0.ShareInfo`,
  );
});

// The winnings are redeemed before the checkout, where the campaign is then applied to a bag and
// taken off again.
test('the timer game and its winnings', async () => {
  const id = 'speeddeals';
  const info = await expectFields(
    CampaignService.getCampaignInfo(id),
    `Resource.CampaignId Resource.Name Resource.IsAvailable Resource.CampaignEndsAt
     Resource.CampaignHardCap Resource.InitialReward Resource.TotalAwarded Resource.TotalSpent
     Resource.TotalAvailable Resource.AttemptsRemaining Resource.UrlToken Resource.Rewards`,
  );
  // Read before playing, since the attempts left are compared with those after it: 3 would have to
  // become 2.
  const { AttemptsRemaining, UrlToken } = info.Resource!;
  const played = await CampaignService.userAction(id, { time: 9990 });
  expect(played.Resource!.AttemptsRemaining).toBe(AttemptsRemaining! - 1);
  await expectFields(CampaignService.clickCampaignLink(id, UrlToken!), 'Resource.CampaignId');
  await CampaignService.redeem(id);

  const { Id } = await addToBag('/bags');
  const applied = await expectFields(
    CheckoutService.applyCampaign(id),
    'AppliedCampaigns.0.Name AppliedCampaigns.0.Amount',
  );
  expect(applied.AppliedCampaigns![0]).toMatchObject({ CampaignId: id, Applied: true });
  const without = await CheckoutService.removeCampaign(id);
  // Without the campaign the same bag must cost more than with it.
  expect(without.Totals!.Total).toBeGreaterThan(applied.Totals!.Total!);
  await BasketService.removeCartItem({ id: Id! });
});

const SLOT = 'Shipping.0.CollectionDates.0';
const OFFER = `Items.0.SellbackId Items.0.CreditAmount Items.0.Item.ProductId Items.0.Item.Title
  Items.0.Item.ImageUrl Items.0.Item.Designer.Name`;
/**
 * CompositeId stands for a date and a time together: submitting a sale sends it as
 * dateTimeCompositeId.
 */
const ARRANGEMENT = `${OFFER} Shipping.0.ShipmentType ${SLOT}.Date ${SLOT}.Times.0.Time
  ${SLOT}.Times.0.CompositeId DefaultAddress`;

// Two sales take part: one that the test submits and cancels at the end, and one already waiting
// for an answer to a changed price, which is refused and sent back.
test('selling back, for credits', async () => {
  await expectFields(SellBackService.getSellBackPromotion(), 'Text LinkText');
  const items = await expectFields(
    SellBackService.listSellBackItems(),
    `${OFFER} Items.0.CreditExpiryDate Items.0.Variant TotalSellbackValue`,
  );
  const sellbackIds = [items.Items![0].SellbackId!];
  const arrangement = await expectFields(
    SellBackService.initialiseSellBack({ sellbackIds }),
    ARRANGEMENT,
  );
  const { Shipping, DefaultAddress } = arrangement;
  const pickUp = Shipping!.find(({ ShipmentType }) => ShipmentType === 'pick_up')!;
  const submission = await expectFields(
    SellBackService.submitSellBack({
      shipmentType: 'pick_up',
      addressId: DefaultAddress!.Id,
      dateTimeCompositeId: pickUp.CollectionDates![0].Times![0].CompositeId,
      phoneNumber: '+65 81234567',
      instructions: '',
      sellbackIds,
    }),
    'Resource.Items.0.Id Resource.Items.0.CreditAmount Resource.Shipment.Type',
  );
  const id = submission.Resource!.Items![0].Id!;
  const sale = `Id Type Status StatusCode Icons.Collection Icons.Verification CanCancel CanResubmit
    Shipment.Type CreditAmount OriginalCreditAmount CreatedAt Item.Title Item.ImageUrl History`;
  await expectFields(SellBackService.getSellBack({ id }), sale);
  // '$&' is the matched text, so the paths of a single sale are read from the first row as well:
  // 'Shipment.Type' becomes 'Items.0.Shipment.Type'.
  const sales = await expectFields(
    SellBackService.listSellBackSales(),
    `${sale.replace(/\S+/g, 'Items.0.$&')} Paging.TotalItems Paging.TotalPages`,
  );
  // Without arguments the list is the first page of 25, so the waiting sale has to be on it.
  const { Id: changedId } = sales.Items!.find(
    ({ StatusCode }) => StatusCode === 'st_sell_back_pending_price_change',
  )!;
  await SellBackService.acceptOrCancelSellBackPriceChange({ id: changedId!, isAccepting: false });
  await expect(SellBackService.getSellBack({ id: changedId! })).resolves.toMatchObject({
    StatusCode: 'st_offer_rejected',
  });
  await SellBackService.returnSellBack({
    id: changedId!,
    date: '2030-01-07',
    time: '9am - 1pm',
    shipmentType: 'self_collect',
    phoneNumber: '+65 81234567',
  });
  await SellBackService.cancelSellBack({ id });
  await expect(SellBackService.getSellBack({ id })).resolves.toMatchObject({ CanCancel: false });
});

test('selling a piece of the catalogue', async () => {
  const { Products } = await BrowseService.listProducts({ path: '/sell', pageSize: 2 });
  const [one, other] = Products!.map(({ Id }) => Id!);
  await expectFields(
    SellBackService.getSellBackCatalogueItem({ id: one }),
    `ProductId Conditions.0.ConditionId Conditions.0.ConditionName
     Conditions.0.ConditionSellbackAmount`,
  );
  await expectFields(SellBackService.getSellBackCatalogueWidget(), inRow('0'));
  // Products and conditions are joined by '_' and belong together by position: the first product
  // is Mint, the second Good, and the items have to come back in that order.
  const input = { productIds: `${one}_${other}`, conditions: 'Mint_Good' };
  const { Items } = await expectFields(
    SellBackService.initialSellBackCatalogue(input),
    ARRANGEMENT,
  );
  expect(Items!.map(({ Item }) => Item!.Condition)).toEqual(['Mint', 'Good']);
});

// Works with the first request in the member's list. Its update comes last among the calls that
// name it, so the reads before see it unchanged.
test('white glove: the back office sells for the member', async () => {
  const { ExternalId: user, CountryIsoCode: country } = await UserService.getProfile();
  const list = await expectFields(
    SellRequestService.getAllRequests(user, 1, 10),
    `total_record sell_requests.0.id sell_requests.0.created_at sell_requests.0.brand_name
     sell_requests.0.wf_constant_code_states.labels.en.label sell_requests.0.thumbnail_image`,
  );
  const id = list.sell_requests![0].id!;
  await expectFields(
    SellRequestService.getRequestDetail(user, country, id),
    `sku erp_sku brand_name parent_category_name created_at images progress_bar sell_offers
     sell_prices wf_constant_code_states.wf_constant_code_state wf_constant_code_actions
     currency_code shipment_history`,
  );
  await expectFields(
    SellRequestService.getTakeBackValue({ user_id: user, selling_price: 1000, request_id: id }),
    'prices.0.take_back_value',
  );
  await expectFields(
    SellRequestService.getPreferredTimes(user, country, '2030-01-07', 'pick_up'),
    'preferred_times.0',
  );
  await expectFields(
    SellRequestService.getPaymentOptions(user, country, id),
    'payment_options.0.id payment_options.0.name',
  );
  await expectFields(SellRequestService.getLatestPaymentDetails(user), 'identification_number');
  const { sellTypeSellRequest, fromCorvane } = SellRequestService;
  await expectFields(
    SellRequestService.getShipmentType(user, country, sellTypeSellRequest, fromCorvane),
    'shipment_types.0.id shipment_types.0.code shipment_types.0.labels.en.name',
  );
  await expectFields(
    SellRequestService.updateRequest(user, country, undefined, id, 'act_nego_reject'),
    'return_code error_msg',
  );
  await expectFields(
    SellRequestService.getBrandAccepted(),
    'categories.0.labels.en.name categories.0.brands.0.brand_name',
  );
  // The catalogue steps prove more than their own block: buildSellLandingContent fills it only
  // once the main one was found.
  await expectFields(
    SellLandingService.getSellLandingContent({ languageCode: 'en', countryCode: 'sg' }),
    'mainLandingData.sections.0.method sellCatalogLandingData.steps.0.title',
  );
});

// beforeEach has signed the demo member in, so the token is taken away first. A change and a load
// are both tried, and both must reach the caller with the status 401.
test('guests are asked to sign in', async () => {
  ApiClient.clearAPIToken();
  await expect(WishlistService.addProduct({ id: 1 })).rejects.toMatchObject({ status: 401 });
  await expect(OrderService.listOrders()).rejects.toMatchObject({ status: 401 });
});

/** @jest-environment node */
import type { FastifyInstance, InjectOptions } from 'fastify';
import sharp from 'sharp';
import { SHOPS } from './data/countries';
import { buildDemoMember } from './data/members';
import { PRODUCTS, isInStock } from './data/products';
import { buildServer } from './server';
import type { AccountSeed } from './state';

/**
 * Answers are read untyped, so a misspelt field name shows up as undefined when the test runs, not
 * as a compile error.
 */
type Json = Record<string, any>; // eslint-disable-line @typescript-eslint/no-explicit-any

let server: FastifyInstance;

// One server serves all the tests, so what one of them changes is still there for the next. Tests
// that alter a member mostly make their own with createMember; those that call signIn without
// arguments share the demo member, and their order matters.
beforeAll(async () => {
  server = buildServer();
  await server.ready();
});
afterAll(() => server.close());

/**
 * Sends a request to the API of one shop, by default sg, and gives the status with the parsed
 * body. The body is parsed as JSON whatever the status, so pages, redirects and pictures have to
 * go through server.inject directly.
 */
async function ask(
  method: InjectOptions['method'],
  path: string,
  { token, body, shop = 'sg' }: { token?: string; body?: object; shop?: string } = {},
): Promise<{ status: number; json: Json }> {
  // inject runs the request through the server without opening a port. With no body the spread
  // adds nothing, while an empty object is truthy and is still sent as a payload.
  const answer = await server.inject({
    method,
    url: `/api/${shop}/${path}`,
    headers: token ? { authorization: `Bearer ${token}` } : {},
    ...(body && { payload: body }),
  });
  return { status: answer.statusCode, json: answer.json() };
}

/**
 * Signs in with a password and gives the token. The cast checks nothing: if the answer has no
 * access_token, the result is undefined and the failure shows up later, in the request that uses
 * it.
 */
async function signIn(username = 'demo@corvane.test', password = 'corvane') {
  const body = { grant_type: 'password', username, password };
  return (await ask('POST', 'token', { body })).json.access_token as string;
}

/** A fresh copy of the demo member: gives the token. */
async function createMember(payload: AccountSeed = {}) {
  // This route lies outside /api, so ask can't reach it. Fields in the payload replace those of
  // the copied demo member: { memberType: 'Black' } changes the tier and leaves the orders and
  // addresses as they were.
  const answer = await server.inject({ method: 'POST', url: '/trial-members', payload });
  return (answer.json() as Json).token as string;
}

/** Winnings of 200 from the timer game, to come off the next order. */
const WON: AccountSeed['campaign'] = {
  attempts: 0,
  winnings: [{ amount: 200, time: 10_000, wonAt: Date.now() }],
  spent: 0,
  isApplied: true,
};

/**
 * Gives the first bag in stock on the listing's page, from a price of 600 up, as a visitor to the
 * sg shop sees it. The query is glued to the end, so it has to begin with "&". With nothing in
 * stock the result is undefined, and the caller fails on bag.Id.
 */
async function findBag(query = ''): Promise<Json> {
  const { json } = await ask('GET', `browse?path=/bags&fromPrice=600${query}`);
  return json.Products.find(({ InStock }: Json) => InStock);
}

describe('who asks', () => {
  it('gives a visitor a profile of its own, and asks for a sign-in where a member is needed', async () => {
    const { json: visitor } = await ask('GET', 'profile');
    expect(visitor).toMatchObject({ AuthenticationStatus: 'Anonymous', Locale: 'sg' });
    // The token handed to a visitor has to lead back to the same visitor, so the second call must
    // return it unchanged instead of making a new profile.
    const token = visitor.ApiToken;
    expect((await ask('GET', 'profile', { token })).json.ApiToken).toBe(token);

    for (const path of ['wishlist/items', 'addressbook', 'orders', 'checkout', 'sellback/items']) {
      const { status, json } = await ask('GET', path, { token });
      // The path stands on both sides of the comparison so that a failure names the request it
      // came from. Other loops in these tests do the same with the shop, the facet or the coupon.
      expect([path, status, json.Errors[0].Code]).toEqual([path, 401, 'Unauthorized']);
    }
    // A token that nobody was given is refused; it must not quietly turn into a new visitor.
    expect((await ask('GET', 'profile', { token: 'made-up' })).status).toBe(401);
  });

  it('signs in, keeps what the visitor had in the bag, and ends old sessions with the password', async () => {
    const token = (await ask('GET', 'profile')).json.ApiToken;
    const bag = await findBag();
    // The piece goes into the visitor's bag before there is a member, and both sign-ins below
    // carry the visitor's token, which ties that bag to the member.
    await ask('POST', 'basket', { token, body: { ProductId: bag.Id, Quantity: 1 } });

    const wrong = { username: 'black@corvane.test', password: 'no' };
    // The failed attempt comes first on purpose of the check: it must leave the visitor's bag
    // untouched for the sign-in that follows.
    expect((await ask('POST', 'token', { token, body: wrong })).status).toBe(401);
    const right = { ...wrong, password: 'corvane' };
    const member = (await ask('POST', 'token', { token, body: right })).json.access_token;
    const { json: basket } = await ask('GET', 'basket', { token: member });
    expect(basket.Boutiques[0].Items[0].ProductId).toBe(bag.Id);

    const change = { OldPassword: 'corvane', Password: 'corvane2' };
    // Setting the password ends the session that asked for it and returns a new token in Resource.
    // The change stays on the shared server, so this member can't sign in with the old password in
    // later tests.
    const answer = await ask('POST', 'profile/setpassword', { token: member, body: change });
    expect((await ask('GET', 'profile', { token: member })).status).toBe(401);
    const { json: profile } = await ask('GET', 'profile', { token: answer.json.Resource });
    expect(profile).toMatchObject({ AuthenticationStatus: 'Authenticated', MemberType: 'Black' });
  });

  it('registers a member, who is known by e-mail from then on', async () => {
    const body = {
      FirstName: 'Ada',
      LastName: 'Lim',
      EmailAddress: 'ada@corvane.test',
      Password: 'secret1',
      CountryIsoCode: 'MY',
      PhoneNumber: { Number: null, CountryCode: null },
    };
    // The request goes to the sg shop, yet the country in the body decides: MY gives the locale my
    // and the currency MYR.
    const { json: member } = await ask('POST', 'profile', { body });
    expect(member).toMatchObject({ Locale: 'my', CurrencyIsoCode: 'MYR' });
    // The same body a second time must be refused because of its address, and the error has to
    // name the field under which the form can show it.
    expect(await ask('POST', 'profile', { body })).toMatchObject({
      status: 400,
      json: { Errors: [{ Field: 'profile.EmailAddress' }] },
    });
    // Signing in gives the very token that registration gave, which shows that both lead to one
    // account and one session.
    expect(await signIn('ada@corvane.test', 'secret1')).toBe(member.ApiToken);
  });

  it('prints a link into the app that confirms an e-mail address', async () => {
    // Catches what would go to the console, so the link can be read from the first call. Anything
    // else logged earlier in the request would take that place and fail the match.
    const print = jest.spyOn(console, 'log').mockImplementation();
    await ask('POST', 'profile/sendverifyemail', { body: { Email: 'demo@corvane.test' } });
    expect(print.mock.calls[0]![0]).toMatch(/ http:\/\/localhost:\d+\/\?verifyEmailToken=/);
    print.mockRestore();
  });
});

describe('the catalogue', () => {
  it('pages through a listing without losing or repeating a product', async () => {
    // Each call fetches one page anew, so the order has to be the same from request to request,
    // also among products that tie in the sort.
    const read = async (page: number) =>
      (await ask('GET', `browse?path=/women&sortBy=Created&sortDesc=true&pageNumber=${page}`)).json;
    const first = await read(1);
    const { TotalItems, TotalPages } = first.Context.Paging;
    // No pageSize is sent, so the default of 24 applies: 50 products would make 3 pages, the last
    // with 2.
    expect(TotalPages).toBe(Math.ceil(TotalItems / 24));
    // The set drops repeats. If one product came twice and pushed another out, the pages would
    // still add up to the total, but the set would be smaller.
    const ids = new Set<number>();
    for (let page = 1; page <= TotalPages; page += 1) {
      (await read(page)).Products.forEach(({ Id }: Json) => ids.add(Id));
    }
    expect(ids.size).toBe(TotalItems);
  });

  it('counts for every term what choosing it shows', async () => {
    // Facets and counts are all that matters here, so a page of one product is enough. Two colours
    // are chosen in the one facet, with a semicolon between them.
    const { json } = await ask('GET', 'browse?path=/bags&f:Color=1;2&pageSize=1');
    const designers = json.Facets.find(({ Name }: Json) => Name === 'Designer');
    const colours = json.Facets.find(({ Name }: Json) => Name === 'Color');
    // The link that clears a facet takes away its own choice and keeps the others: for designers
    // the colours stay, for colours nothing is left.
    expect(designers.ClearUrl).toBe('&f:Color=1;2');
    expect(colours).toMatchObject({ Selected: true, ClearUrl: '' });
    // Samples one designer and one category. Each is added to the colours already chosen, and the
    // total of that listing must equal the Hits promised beside the term. The category facet goes
    // by the name Categories in a query.
    for (const [facet, term] of [
      ['Designer', designers.Terms[3]],
      ['Categories', json.CategoryFacet.Categories[0].Children[1]],
    ]) {
      const path = `browse?path=/bags&f:Color=1;2&f:${facet}=${term.Id}`;
      const { TotalItems } = (await ask('GET', path)).json.Context.Paging;
      expect([facet, TotalItems]).toEqual([facet, term.Hits]);
    }
  });

  it('understands search texts, price bounds in the shop’s currency, and paths with parameters', async () => {
    const { json: found } = await ask('GET', 'browse?path=/search&query=valmorane%20clutches');
    // Needed because the loop below would pass on an empty list without checking anything.
    expect(found.Products.length).toBeGreaterThan(0);
    // Each word of the search has to count: the first as the designer's name, the second as a
    // plural that still finds "Clutch" in a title.
    found.Products.forEach(({ Designer, Title }: Json) =>
      expect([Designer.Name, Title]).toEqual(['Valmorane', expect.stringContaining('Clutch')]),
    );
    // The listing path brings a question mark of its own inside the path parameter. The sort
    // behind it must still take effect, as must the bounds that follow.
    const { json: cheap } = await ask(
      'GET',
      'browse?path=/sale?sortBy=Prices&fromPrice=500&toPrice=900',
    );
    const prices = cheap.Products.map(({ Price }: Json) => Price);
    // Compares with a sorted copy; sorting prices itself would change both sides and prove
    // nothing.
    expect(prices).toEqual([...prices].sort((a, b) => a - b));
    // An empty list fails here too, as undefined is not a number to compare.
    expect(prices[0]).toBeGreaterThanOrEqual(500);
    expect(Math.max(...prices)).toBeLessThanOrEqual(900);
  });

  it('lists the bags where the giveaway sends its shoppers', async () => {
    const path = '/designer-bags/not/newarrivals/indemand/clearance';
    const count = async (listing: string) =>
      (await ask('GET', 'browse?path=' + listing)).json.Context?.Paging.TotalItems;
    // If the long path were unknown, its answer would have no Context and count as undefined,
    // which can't equal the number of bags.
    expect(await count(path)).toBe(await count('/bags'));
  });

  it('says in JSON what it cannot find, and that an event has ended, without sending anyone on', async () => {
    for (const path of ['browse?path=/nowhere', 'product/7', 'nothing/at/all']) {
      // toMatchObject wants arrays of equal length, so [{}] asks for exactly one error and leaves
      // its fields open. The last path belongs to no route and must still answer in this form.
      expect(await ask('GET', path)).toMatchObject({ status: 404, json: { Errors: [{}] } });
    }
    // The status alone tells the app that the event is over. A location header would make clients
    // follow the redirect, so there must be none.
    const ended = await server.inject('/api/sg/browse?path=/events/the-last-pairs');
    expect([ended.statusCode, ended.headers.location]).toEqual([301, undefined]);
    expect((await server.inject('/api/atlantis/profile')).statusCode).toBe(404);
  });
});

describe('the promises of a piece', () => {
  it('buys nothing back for more than it costs', () => {
    // An equal price counts as too much as well. Comparing the ids with an empty list makes a
    // failure show which pieces are at fault.
    const dear = PRODUCTS.filter(({ sellBackPrice, price }) => sellBackPrice >= price);
    expect(dear.map(({ id }) => id)).toEqual([]);
  });

  it.each(['preowned', 'newin'])(
    'says the same in the bag as on the page, and secures it only for new pieces: %s',
    async (listing) => {
      // Takes the first piece in stock of each listing, sorted by price, since what can be secured
      // depends on whether the piece is preowned or new.
      const { Products } = (await ask('GET', `browse?path=/${listing}/bags&sortBy=Prices`)).json;
      const { Id } = Products.find(({ InStock }: Json) => InStock);
      const { json: page } = await ask('GET', `product/${Id}`);
      const { json: basket } = await ask('POST', 'basket', { body: { ProductId: Id } });
      // The insurance is set apart because it differs between the two listings; the rest of the
      // line must repeat the delivery and sell-back promises of the product page word for word.
      const { SellbackInsurance, ...line } = basket.Boutiques[0].Items[0];
      const { EstimatedDelivery, SellbackPrice, SellbackNextPrice } = page;
      expect(line).toMatchObject({ EstimatedDelivery, SellbackPrice, SellbackNextPrice });
      const isNew = listing === 'newin';
      expect(page.EligibleForInsurancePlus).toBe(isNew);
      expect(SellbackInsurance).toMatchObject({ Applicable: isNew });
      // New pieces offer two options. Preowned ones must offer an empty list, not options that are
      // merely switched off.
      expect(SellbackInsurance.Options).toHaveLength(isNew ? 2 : 0);
    },
  );

  it('shows as sold what nobody can buy any more', async () => {
    const { Products } = (await ask('GET', 'recentlysoldproducts?pageNumber=1')).json;
    // The fixed length also keeps the loop from passing on an empty page.
    expect(Products).toHaveLength(24);
    for (const { ProductId } of Products) {
      expect((await ask('GET', `product/${ProductId}`)).json).toMatchObject({ QtyAvailable: 0 });
    }
  });
});

describe('the shops of other countries', () => {
  it.each([
    ['sg', true, true],
    ['tw', true, true],
    ['us', true, false],
    ['id', false, false],
    ['gb', false, false],
  ])('in %s buys back: %s, sells for others: %s', async (shop, buysBack, hasWhiteGlove) => {
    const read = async (path: string) => (await ask('GET', path, { shop })).json;
    // The bag is found in the sg shop and then opened in the shop under test, which works because
    // the shops share product ids.
    const bag = await findBag();
    // A price that is null or absent compares as false, so a shop that buys nothing back may leave
    // the field out.
    expect((await read(`product/${bag.Id}`)).SellbackPrice > 0).toBe(buysBack);
    expect('Text' in (await read('sellback/promote'))).toBe(buysBack);
    // The same rule has to hold for the web page, which is HTML and so is fetched without ask.
    const faq = (await server.inject(`/web/${shop}/faq`)).body;
    expect(faq.includes('What is sell back?')).toBe(buysBack);

    const { HeroBanners } = await read('cms?contentType=CVN_HOME_PAGE');
    const links = HeroBanners.map(({ MobileLink }: Json) => MobileLink);
    expect(links.includes('/sell/white-glove')).toBe(hasWhiteGlove);
    const services = JSON.stringify(await read('cms?contentType=CVN_SELL_SERVICES_APPS'));
    expect(services.includes('LET US SELL IT')).toBe(hasWhiteGlove);
    // The content holds JSON as text inside JSON. Turned into a string once more, its quotes carry
    // a backslash, which the pattern has to spell out.
    expect(services).toContain(`is_can_submit\\":\\"${hasWhiteGlove}\\"`);
  });

  it('name their own money in every text', async () => {
    // Shops that trade in SGD are left out, because the check below looks for SGD as the sign of a
    // text that was not converted.
    const foreign = [...SHOPS.values()].filter(({ country }) => country.currency !== 'SGD');
    const contents = ['HOME_PAGE', 'SELL_SERVICES_APPS', 'HTML_LOYALTY', 'HTML_IPP_INFO'];
    for (const { locale, country } of foreign) {
      for (const content of contents) {
        const path = `cms?contentType=CVN_${content}`;
        const text = JSON.stringify((await ask('GET', path, { shop: locale })).json);
        // Collects which of the two currencies the text names. For a shop in MYR the right result
        // is ['MYR']; a forgotten sum would give ['SGD', 'MYR'] and fail.
        const named = ['SGD', country.currency].filter((currency) => text.includes(currency));
        // Where nobody pays in parts, the guide to it is empty.
        const expected = text.includes('option\\":[]') ? [] : [country.currency];
        expect([locale, content, ...named]).toEqual([locale, content, ...expected]);
      }
    }
  });

  it('promise on a page the instalments that their checkout offers', async () => {
    const token = await createMember();
    // Both ways of paying in parts count, as a shop may offer either.
    const isInParts = ({ Type }: Json) => Type === 'IPP' || Type === 'LayBy';
    const countries = [...SHOPS.values()].filter(({ locale }) => locale.length === 2);
    // Tries one piece from each of three price bands, since what a checkout offers can depend on
    // the sum. The bands leave gaps between them, so no sample lies right at 300 or 500.
    for (const [low, high] of [
      [100, 290],
      [310, 450],
      [510, 900],
    ] as const) {
      const { id } = PRODUCTS.find((one) => one.price > low && one.price < high && isInStock(one))!;
      const { json: basket } = await ask('POST', 'basket', { token, body: { ProductId: id } });
      for (const { locale: shop, country } of countries) {
        const { json: page } = await ask('GET', `product/${id}`, { shop });
        // One member and one bag are read through each shop in turn, so nothing but the shop
        // differs between the rounds.
        const { json: checkout } = await ask('GET', 'checkout', { token, shop });
        const offered = checkout.PaymentGroups.filter(isInParts);
        const isOffered = offered.some(({ Enabled }: Json) => Enabled);
        const text = (page.IppPrice ?? page.LaybyPrice)?.DisplayText ?? '';
        // The page must name a sum in the shop's currency exactly when the checkout has an enabled
        // group for paying in parts. A page with no such text counts as an empty string.
        expect([shop, low, text.includes(country.currency)]).toEqual([shop, low, isOffered]);

        const guide = await ask('GET', 'cms/html?contentType=CVN_HTML_IPP_INFO', { shop });
        // The guide arrives as JSON text in the Html field. Its plans must have the same names in
        // the same order as the checkout's methods, with those of disabled groups included.
        const plans = JSON.parse(guide.json.Html).option.map((one: Json) => one.bankdisplay);
        const methods = offered.flatMap(({ PaymentMethods }: Json) => PaymentMethods);
        expect(plans).toEqual(methods.map(({ Name }: Json) => Name));
      }
      // Empties the bag again, or the next band would be judged by the sum of two pieces.
      await ask('DELETE', `basket/${basket.Boutiques[0].Items[0].Id}`, { token });
    }
  });

  it('take for a lay-by what the page has promised', async () => {
    const token = await createMember();
    const shop = 'au';
    const bag = await findBag();
    const { json: page } = await ask('GET', `product/${bag.Id}`, { shop });
    await ask('POST', 'basket', { token, shop, body: { ProductId: bag.Id } });
    const body = { PaymentMethodId: 'layby_3' };
    await ask('PUT', 'checkout/paymentmethod', { token, shop, body });
    const { json: placed } = await ask('POST', 'checkout', { token, shop, body: {} });
    // Opening this address plays the part of the payment page and reports the first instalment as
    // paid.
    await server.inject(`/pay/finish?order=${placed.OrderId}&outcome=paid`);
    const { json: order } = await ask('GET', `orders/${placed.OrderId}`, { token, shop });
    const [first, ...others] = order.LaybyPayments;
    // The page writes thousands with a comma, so 1250 has to become "1,250" before the texts are
    // compared.
    const amount = first.Amount.Amount.toLocaleString('en');
    // The number on the page includes the first payment: with two others left, it says 3.
    expect(page.LaybyPrice.DisplayText).toBe(
      `or ${others.length + 1} monthly payments of AUD ${amount}`,
    );

    // Finishing once more pays the second instalment ahead of time. Its payment date must then be
    // now or earlier, although it falls due in the future.
    await server.inject(`/pay/finish?order=${placed.OrderId}&outcome=paid`);
    const { json: later } = await ask('GET', `orders/${placed.OrderId}`, { token, shop });
    const { PaidAt, PaymentDueAt } = later.LaybyPayments[1];
    // map also passes an index, but Date.parse reads just its first argument, so it can be handed
    // over as it is.
    const [paidAt, dueAt] = [PaidAt, PaymentDueAt].map(Date.parse);
    expect([paidAt <= Date.now(), dueAt > Date.now()]).toEqual([true, true]);
  });

  it('show an order in their money, and in the year in which the shopper placed it', async () => {
    const [order] = buildDemoMember().orders!;
    // Months count from 0, so this is 31 December 2023, 16:30 UTC. For a shopper eight hours ahead
    // it is already 00:30 on 1 January 2024.
    const createdAt = Date.UTC(2023, 11, 31, 16, 30);
    const token = await createMember({ orders: [{ ...order!, createdAt, grandTotal: 1000 }] });
    const readTotals = async (shop: string, year: number) => {
      const range = `request.startDate=01-01-${year}&request.endDate=12-31-${year}`;
      // The tz header gives the offset in minutes as browsers count it, negative to the east: -480
      // is UTC+8. ask sends no such header, so the request is made by hand.
      const headers = { authorization: `Bearer ${token}`, tz: '-480' };
      const answer = await server.inject({ url: `/api/${shop}/orders?${range}`, headers });
      return (answer.json() as Json).Orders.map(({ OrderTotal }: Json) => OrderTotal);
    };
    expect(await readTotals('sg', 2023)).toEqual([]);
    expect(await readTotals('sg', 2024)).toEqual([1000]);
    // The same order of 1000 shows as 3310 in the my shop, which is a rate of 3.31.
    expect(await readTotals('my', 2024)).toEqual([3310]);
  });
});

describe('credits', () => {
  it.each(['sg', 'my', 'tw'])('are paid as they were offered: in %s', async (shop) => {
    const token = await createMember({ locale: shop });
    const read = async (path: string) => (await ask('GET', path, { token, shop })).json;
    // Picks a sale that waits for the member's answer to a changed price, as that is the one that
    // carries an offer to accept.
    const isOffer = ({ StatusCode }: Json) => StatusCode === 'st_sell_back_pending_price_change';
    const { Id, CreditAmount } = (await read('sellback/sales')).Items.find(isOffer);
    const { TotalCredits } = await read('credits/history');
    await ask('PUT', `sellback/sales/${Id}/action?isAccept=true`, { token, shop });
    const { History, ...later } = await read('credits/history');
    // The latest move stands first, and its points must equal the amount the offer showed in this
    // shop's money.
    expect(History[0].Points).toBe(CreditAmount);
    // What is less than a unit of both sums may make one.
    expect([0, 1]).toContain(later.TotalCredits - TotalCredits - CreditAmount);
  });

  it('come of a gift card once: a spent one can’t be passed on', async () => {
    const token = await createMember();
    const { Orders } = (await ask('GET', 'orders', { token })).json;
    // Among the demo member's orders, looks for the one whose first item is a gift card; the
    // card's code is then read from that order.
    const order = Orders.find(({ Items }: Json) => Items[0].IsVoucherItem);
    const path = `orders/${order.Id}/vouchers/${order.Items[0].Id}`;
    const [card] = (await ask('GET', path, { token })).json.GiftVouchers;
    const redeem = () => ask('POST', 'vouchers/redeem', { token, body: { Code: card.Code } });
    // The order of the three calls is the test: once the code has been redeemed, both sharing the
    // card and redeeming it again must be refused.
    expect((await redeem()).status).toBe(200);
    const body = { Id: card.Id, Email: 'friend@corvane.test' };
    expect((await ask('POST', 'vouchers/share', { token, body })).status).toBe(400);
    expect((await redeem()).status).toBe(400);
  });

  it('are not to be had for a piece that goes back to its boutique, nor the other way round', async () => {
    const token = await createMember();
    const { Orders } = (await ask('GET', 'orders', { token })).json;
    // Picks pieces that are still open to both ways, so that a refusal below can come only from
    // the choice made before it.
    const canGoBack = ({ Returnable, SellbackInfo }: Json) =>
      Returnable && SellbackInfo?.CanBeSoldBack;
    const order = Orders.find(({ Items }: Json) => Items.filter(canGoBack).length > 1);
    const [returned, sold] = order.Items.filter(canGoBack);
    const giveBack = ({ Id }: Json) =>
      ask('POST', `orders/${order.Id}/requestreturn`, { token, body: { Items: [{ ItemId: Id }] } });
    const sell = ({ Id }: Json) => {
      const body = { SellbackIds: [Id], Shipment: { ShipmentType: 'send_in' } };
      return ask('POST', 'sellback/sales', { token, body });
    };
    // The calls run one after another, since each depends on what the last one left. The first
    // piece is returned and then can't be sold; the second is sold and then can't be returned.
    const answers = [await giveBack(returned), await sell(returned), await sell(sold)];
    expect([...answers, await giveBack(sold)].map(({ status }) => status)).toEqual([
      200, 400, 200, 400,
    ]);
    const { Items: sales } = (await ask('GET', 'sellback/sales', { token })).json;
    const isOfBought = ({ Type }: Json) => Type === 'Sellback';
    // Covers the sale made just now along with the member's older ones: none of those for pieces
    // bought here may be sent in again.
    expect(sales.filter(isOfBought).map(({ CanResubmit }: Json) => CanResubmit)).not.toContain(
      true,
    );
  });
});

describe('from the bag to the order', () => {
  it('takes coupon, credits and card, and leaves an order instead of the bag', async () => {
    // Signs in as the shared demo member, whose bag has to be empty at this point for the count of
    // 1 below to hold.
    const token = await signIn();
    const bag = await findBag('&sortBy=Prices');
    const { json: basket } = await ask('POST', 'basket', { token, body: { ProductId: bag.Id } });
    expect(basket).toMatchObject({ ItemCount: 1, Totals: { Total: bag.Price } });

    // The code is sent in small letters, while other tests write it in capitals; both must find
    // the same coupon.
    await ask('PUT', 'checkout/coupons', { token, body: { Code: 'clara15' } });
    const { json: reduced } = await ask('PUT', 'checkout/credits', { token, body: {} });
    const { Total, CreditsApplied } = reduced.Totals;
    // The coupon comes off first and is rounded, then the credits: a bag of 1000 loses 150 and
    // after that what the credits cover. No shipping is added at this price.
    expect(Total).toBe(bag.Price - Math.round(bag.Price * 0.15) - CreditsApplied);
    expect(CreditsApplied).toBeGreaterThan(0);

    // The member has a saved card, but none has been chosen for this checkout, so the order must
    // be refused rather than charged to a card nobody picked.
    const early = await ask('POST', 'checkout', { token, body: { PhoneNumber: '1' } });
    expect(early.json.Errors[0].Code).toBe('Validation');
    const { json: checkout } = await ask('GET', 'checkout', { token });
    const card = { CardId: checkout.SavedCards[0].Id, PaymentMethodId: 'visa' };
    await ask('PUT', 'checkout/savecard', { token, body: card });
    const { json: placed } = await ask('POST', 'checkout', { token, body: { PhoneNumber: '1' } });
    const path = `checkout/confirmation?orderId=${placed.OrderId}`;
    const { json: result } = await ask('GET', path, { token });
    expect(result).toMatchObject({ Status: 'PaymentTaken', GrandTotal: Total });
    // The checkout was read after the credits were applied but before the order, so its balance
    // still holds them. They leave it when the order is placed.
    expect(result.CreditsBalance).toBe(checkout.AvailableCredits - CreditsApplied);

    const { json: order } = await ask('GET', `orders/${placed.OrderId}`, { token });
    const [line] = order.Boutiques[0].Shipments[0].Items;
    // With a single piece in the order, the line must bear the whole coupon and all the credits
    // and so add up to the order's total.
    expect(line.SaleAmount - line.DiscountTotal - line.CreditsApplied).toBe(Total);

    // The bag has to end up empty for the sake of a later test too, which adds one piece for the
    // same member and expects a count of 1.
    expect((await ask('GET', 'basket', { token })).json.ItemCount).toBe(0);
    const year = new Date().getUTCFullYear();
    const range = `request.startDate=01-01-${year}&request.endDate=12-31-${year}`;
    const { Orders } = (await ask('GET', `orders?${range}`, { token })).json;
    expect(Orders[0]).toMatchObject({ Id: placed.OrderId, Status: 'PaymentTaken' });
  });

  it('tells of one way of paying at a time, and orders with no other', async () => {
    const token = await createMember();
    const { id } = PRODUCTS.find((one) => one.price > 900 && isInStock(one))!;
    const { json: basket } = await ask('POST', 'basket', { token, body: { ProductId: id } });
    const choose = (path: string, body: object) => ask('PUT', `checkout/${path}`, { token, body });
    // Gathers whatever the checkout marks as chosen, saved cards and methods alike. A method reads
    // as group, code and, if one is marked, the tenure: "ipp-fennick merlion_ipp 12". A second
    // mark anywhere makes the list longer and fails the comparison.
    const readMarks = async () => {
      const isMarked = ({ IsSelected }: Json) => IsSelected;
      const { SavedCards, PaymentGroups } = (await ask('GET', 'checkout', { token })).json;
      const methods = PaymentGroups.flatMap(({ Id, PaymentMethods }: Json) =>
        PaymentMethods.filter(isMarked).map(({ Code, Tenures }: Json) =>
          [Id, Code, ...Tenures.filter(isMarked).map((one: Json) => one.TenurePlan)].join(' '),
        ),
      );
      const groups = PaymentGroups.filter(isMarked);
      // A group has to be marked along with its method, and no group may be marked without one.
      expect(groups).toHaveLength(methods.length);
      return [...SavedCards.filter(isMarked).map(({ Id }: Json) => Id), ...methods];
    };
    const { json: checkout } = await ask('GET', 'checkout', { token });
    const saved = { CardId: checkout.SavedCards[0].Id, PaymentMethodId: 'visa' };
    const fresh = { CardId: 'pm_1', CardLastFourDigits: '4444', PaymentMethodId: 'mc' };
    // The same card as fresh apart from its id, but to be kept. It is therefore expected among the
    // saved cards, as pm_2, and not under the card method.
    const kept = { ...fresh, CardId: 'pm_2', SaveCard: true };
    expect(await readMarks()).toEqual([]);
    // Each row starts from the choice the row before it left, so the list tests the switches as
    // much as the choices. In the last row the tenure of 12 must be gone along with the bank it
    // belonged to.
    for (const [path, body, mark] of [
      ['savestripecard', fresh, 'creditcard-stripe mc'],
      ['savecard', saved, saved.CardId],
      ['paymentmethod', { PaymentMethodId: 'merlion_ipp' }, 'ipp-fennick merlion_ipp'],
      ['tenureplan', { TenurePlanLength: 12 }, 'ipp-fennick merlion_ipp 12'],
      ['savestripecard', kept, 'pm_2'],
      ['paymentmethod', { PaymentMethodId: 'straits_ipp' }, 'ipp-fennick straits_ipp'],
    ] as const) {
      await choose(path, body);
      expect(await readMarks()).toEqual([mark]);
    }

    // Too little is left for instalments.
    await ask('DELETE', `basket/${basket.Boutiques[0].Items[0].Id}`, { token });
    const { id: small } = PRODUCTS.find((one) => one.price < 400 && isInStock(one))!;
    await ask('POST', 'basket', { token, body: { ProductId: small } });
    // The bank chosen last no longer applies to a piece under 400, so its mark has to vanish
    // without the shopper doing anything, and the order below must ask for a payment method.
    expect(await readMarks()).toEqual([]);
    const refused = await ask('POST', 'checkout', { token, body: {} });
    expect(refused.json.Errors[0].Field).toBe('checkout.PaymentMethod');
  });

  it('delivers to the address that the checkout names, also once the chosen one is gone', async () => {
    const token = await createMember();
    await ask('POST', 'basket', { token, body: { ProductId: (await findBag()).Id } });
    await ask('PUT', 'checkout/paymentmethod', { token, body: { PaymentMethodId: 'paypal' } });
    const { json: checkout } = await ask('GET', 'checkout', { token });
    const [home, office] = checkout.SavedAddresses;
    // Sets both addresses to the second one, then deletes it, so the checkout is left with a
    // choice that no longer exists.
    for (const kind of ['shippingaddress', 'billingaddress']) {
      await ask('PUT', `checkout/${kind}`, { token, body: { AddressId: office.Id } });
    }
    await ask('DELETE', `addressbook/${office.Id}`, { token });
    const { json: later } = await ask('GET', 'checkout', { token });
    // The remaining address must take over both roles, and the deleted one may not linger in the
    // list.
    expect(later.SavedAddresses).toEqual([
      { ...home, ShippingAddress: true, BillingAddress: true },
    ]);
    // A member without a number of their own sends none, and is called at the address.
    const body = { PhoneNumber: '+ ' };
    const { json: placed } = await ask('POST', 'checkout', { token, body });
    const { json: order } = await ask('GET', `orders/${placed.OrderId}`, { token });
    expect([order.ShippingAddress.Id, order.BillingAddress.Id]).toEqual([home.Id, home.Id]);
    // The field is renamed because Number would hide the global of that name.
    const { CountryCode, Number: number } = home.ContactNumber;
    expect(order.PhoneNumber).toBe(`+${CountryCode} ${number}`);
  });

  it('takes no coupon off a piece whose page excludes it', async () => {
    const token = (await ask('GET', 'profile')).json.ApiToken;
    // A clearance piece in stock for more than 1000, so the coupon can't be turned down for too
    // small a sum.
    const outlet = PRODUCTS.find((one) => one.isClearance && one.price > 1000 && isInStock(one))!;
    const pages = [await ask('GET', `product/${outlet.id}`), await ask('GET', 'vouchers')];
    expect(pages[0]!.json.NoDiscounts).toBe(true);
    const [giftCard] = pages[1]!.json.Variants;
    for (const ProductId of [outlet.id, giftCard.ProductId]) {
      await ask('POST', 'basket', { token, body: { ProductId } });
    }
    // The same request is sent twice: refused while the bag holds nothing but excluded pieces,
    // accepted once a regular bag has joined them.
    const code = { token, body: { Code: 'SALON10' } };
    expect((await ask('PUT', 'checkout/coupons', code)).json.Errors[0].Code).toBe('CHK-1004');

    const bag = await findBag();
    await ask('POST', 'basket', { token, body: { ProductId: bag.Id } });
    const { json: basket } = await ask('PUT', 'checkout/coupons', code);
    const lines = basket.Boutiques.flatMap(({ Items }: Json) => Items);
    // The ten per cent are taken from the regular bag alone, whatever else is in the basket: 1255
    // gives 125.5, which rounds to 126.
    const discount = Math.round(bag.Price / 10);
    expect(basket.Discounts[0].Amount).toBe(discount);
    // The lines come in the order in which the pieces were added, and the two excluded ones have
    // to show a discount of 0.
    expect(lines.map((line: Json) => [line.ProductId, line.DiscountTotal])).toEqual([
      [outlet.id, 0],
      [giftCard.ProductId, 0],
      [bag.Id, discount],
    ]);
  });

  it('lists the coupon and the winnings that come off a checkout, and so does its order', async () => {
    const token = await createMember({ campaign: WON });
    await ask('POST', 'basket', { token, body: { ProductId: (await findBag()).Id } });
    await ask('PUT', 'checkout/coupons', { token, body: { Code: 'SALON10' } });
    await ask('PUT', 'checkout/paymentmethod', { token, body: { PaymentMethodId: 'paypal' } });
    const { Discounts, Totals } = (await ask('GET', 'checkout', { token })).json;
    // Exactly two entries are expected, the coupon first. The winnings come off as well but are
    // flagged as hidden.
    expect(Discounts).toMatchObject([{ Code: 'SALON10' }, { Amount: 200, IsHidden: true }]);
    const { ItemTotal, ShippingTotal, Total } = Totals;
    // Adds the total up from its parts, so a discount that is listed but not taken off, or taken
    // off twice, fails here.
    expect(ItemTotal + ShippingTotal - Discounts[0].Amount - 200).toBe(Total);

    const { json: placed } = await ask('POST', 'checkout', { token, body: {} });
    const { json: order } = await ask('GET', `orders/${placed.OrderId}`, { token });
    expect(order.Discounts).toEqual(Discounts);
  });

  it('tells where credits came from, and of each the same day on which it expires', async () => {
    const token = await createMember();
    const { json: credits } = await ask('GET', 'credits/history', { token });
    const { History, Expiring, TotalCredits, PendingExpiry } = credits;
    const add = (moves: Json[]) => moves.reduce((sum, { Points }) => sum + Points, 0);
    const earned = History.filter(({ Type }: Json) => Type === 'earned');
    // Points are positive for both kinds of move, so all moves add up to earned plus used, and
    // twice the earned less that sum is the balance: 500 earned and 120 used give 1000 - 620 =
    // 380.
    expect(TotalCredits).toBe(2 * add(earned) - add(History));
    expect(PendingExpiry).toBe(add(Expiring));
    expect(PendingExpiry).toBeGreaterThan(0);
    // The first ten characters of the date are the day, so times within a day don't matter.
    const days = earned.map(({ Expiry }: Json) => Expiry.slice(0, 10));
    Expiring.forEach((group: Json) => expect(days).toContain(group.Date.slice(0, 10)));
  });

  it.each([null, 'Solitaire', 'Black'])('earns the credits of the tier: %s', async (memberType) => {
    const token = await createMember({ memberType, campaign: WON });
    const { json: loyalty } = await ask('GET', 'cms?contentType=CVN_HTML_LOYALTY');
    // A member without a tier is null in the data but stands as "member" on the loyalty page.
    const isTier = ({ Name }: Json) => Name === (memberType ?? 'Member').toLowerCase();
    const benefits: Json[] = loyalty.Data.Users.find(isTier).Items;
    const percent = parseInt(benefits.find(({ Name }) => Name === 'earn_credits')!.Value);
    const bag = await findBag();
    await ask('POST', 'basket', { token, body: { ProductId: bag.Id } });
    const { json: basket } = await ask('PUT', 'checkout/coupons', {
      token,
      body: { Code: 'SALON10' },
    });
    const { EarnedCreditsTotal, Total } = basket.Totals;
    // Credits are counted on what is left to pay after the coupon and the winnings, and rounded
    // down: 5 per cent of 905 is 45.25 and gives 45.
    expect(EarnedCreditsTotal).toBe(Math.floor((Total * percent) / 100));
  });

  it.each([
    ['Solitaire', 30],
    ['Black', 0],
  ])('delivers small orders for the price of the tier: %s', async (memberType, price) => {
    const token = await createMember({ memberType });
    // A piece under 400 is small enough for the shipping price to show; the dearer tier pays
    // nothing where Solitaire pays 30.
    const { id } = PRODUCTS.find((one) => one.price < 400 && isInStock(one))!;
    const { json } = await ask('POST', 'basket', { token, body: { ProductId: id } });
    expect(json.Totals.ShippingTotal).toBe(price);
  });

  it.each([null, 'Black'])('keeps of a sold piece what the loyalty page says: %s', async (tier) => {
    const token = await createMember({ memberType: tier });
    const { json: services } = await ask('GET', 'cms?contentType=CVN_SELL_SERVICES_APPS');
    const { en } = services.CVN_SELL_SERVICES_APPS[0].data_value;
    // The commission bands are buried in the text of a content page, as JSON in a string, and have
    // to be parsed a second time.
    const bands = JSON.parse(en.body).WhiteGlovesLanding[0].Section4[0].Tab1[0].Products;
    const { json: loyalty } = await ask('GET', 'cms?contentType=CVN_HTML_LOYALTY');
    const benefits: Json[] = loyalty.Data.Users[2].Items;
    const { Modals } = benefits.find(({ Name }) => Name === 'whitegloves_commission')!;
    const [, black] = Modals[0].Descriptions[0].Commissions;
    // Tries the lowest price of each band. The bands of the sell page and the rows of the loyalty
    // page are paired by position, so both must list them in the same order.
    for (const [index, { min_price: price, commission_percentage: usual }] of bands.entries()) {
      const percent = tier ? parseInt(black.Items[index].Value) : usual;
      const body = { endpoint: '/api/get_take_back_value.json', selling_price: price };
      const { json } = await ask('POST', 'account/sell', { token, body });
      // What the seller keeps is the price less the commission: 2000 at 15 per cent leaves 1700.
      expect(json.prices[0].take_back_value).toBe((price * (100 - percent)) / 100);
    }
  });

  it('keeps the goods in the bag while the payment page is open, and gives credits back', async () => {
    const token = await signIn();
    // Notes the balance before any credits are applied, as abandoning the order has to bring back
    // exactly this sum.
    const { AvailableCredits: credits } = (await ask('GET', 'basket', { token })).json;
    const bag = await findBag('&sortBy=Prices&sortDesc=true');
    await ask('POST', 'basket', { token, body: { ProductId: bag.Id } });
    await ask('PUT', 'checkout/credits', { token, body: {} });
    await ask('PUT', 'checkout/paymentmethod', { token, body: { PaymentMethodId: 'paypal' } });
    const { json: placed } = await ask('POST', 'checkout', { token, body: {} });
    expect(placed).toMatchObject({ RedirectForPayment: true, FennickForm: expect.anything() });

    const confirmation = `checkout/confirmation?orderId=${placed.OrderId}`;
    // Until the payment page reports back, the confirmation answers with an error of its own, and
    // the bag still holds the piece in case the shopper returns.
    expect((await ask('GET', confirmation, { token })).json.Errors[0].Code).toBe('CHK-1015');
    expect((await ask('GET', 'basket', { token })).json).toMatchObject({ ItemCount: 1 });
    const { json } = await ask('POST', `orders/${placed.OrderId}/abandon`, { token });
    expect(json.AvailableUserCredits).toBe(credits);
  });

  it('gives credits back once, when the pieces of an unpaid order are bought another way', async () => {
    const token = await createMember();
    const order = () => ask('POST', 'checkout', { token, body: {} });
    // Reports an order as paid and gives the address to which the shopper is sent, whose status
    // tells whether the payment counted.
    const finish = async ({ json }: Json) =>
      (await server.inject(`/pay/finish?order=${json.OrderId}&outcome=paid`)).headers.location;
    const readCredits = async () => (await ask('GET', 'credits/history', { token })).json;
    const readPending = async () =>
      (await ask('GET', 'orders/pending', { token })).json.PendingOrders.length;
    const { TotalCredits, History, PendingExpiry } = await readCredits();

    // The dearest bag is taken so that its price exceeds the balance and the credits are used up
    // whole, which the moves below rely on.
    const bag = await findBag('&sortBy=Prices&sortDesc=true');
    await ask('POST', 'basket', { token, body: { ProductId: bag.Id } });
    await ask('PUT', 'checkout/credits', { token, body: {} });
    await ask('PUT', 'checkout/paymentmethod', { token, body: { PaymentMethodId: 'paypal' } });
    const left = await order();
    // Until then they are held: the shopper who comes back finds a higher total.
    const { json: checkout } = await ask('GET', 'checkout', { token });
    // The unpaid order holds the credits, so the checkout shows the full price, and one order is
    // pending.
    expect([checkout.Totals.Total, await readPending()]).toEqual([bag.Price, 1]);

    expect(await finish(await order())).toContain('status=success');
    // Paying the second order closes the first, which gives its credits back and leaves nothing
    // pending.
    const later = await readCredits();
    expect([later.TotalCredits, await readPending()]).toEqual([TotalCredits, 0]);
    // Credits that come back must keep the day on which they would have expired; otherwise the sum
    // about to expire would have changed.
    expect(later.PendingExpiry).toBe(PendingExpiry);
    // New moves stand at the front, so with 12 before and 14 now the first 2 are new. They read
    // backwards in time: used for the first order, then given back.
    const moves = later.History.slice(0, later.History.length - History.length);
    expect(moves.map(({ Type, Points }: Json) => [Type, Points])).toEqual([
      ['earned', TotalCredits],
      ['used', TotalCredits],
    ]);

    // The first payment page is still open. Paying there now must fail, because the pieces have
    // already been bought through the other order.
    expect(await finish(left)).toContain('status=failed');
    const { json: closed } = await ask('GET', `orders/${left.json.OrderId}`, { token });
    expect(closed).toMatchObject({ Status: 'PaymentCancelled', EarnedCreditsTotal: 0 });
    const again = await ask('POST', `orders/${left.json.OrderId}/abandon`, { token });
    // Giving up the closed order again is refused, and the balance shows that the credits did not
    // come back twice.
    expect([again.status, (await readCredits()).TotalCredits]).toEqual([400, TotalCredits]);
  });

  it('lets a checkout go on when an earlier order is paid meanwhile', async () => {
    const token = await signIn();
    const [first, second] = [await findBag(), await findBag('&sortBy=Prices')];
    const order = () => ask('POST', 'checkout', { token, body: {} });
    await ask('POST', 'basket', { token, body: { ProductId: first.Id } });
    await ask('PUT', 'checkout/paymentmethod', { token, body: { PaymentMethodId: 'paypal' } });
    const { json: placed } = await order();
    const { json: basket } = await ask('GET', 'basket', { token });
    // Takes out whatever the shared demo member's bag holds, which may include a piece from an
    // earlier test, so just the second bag will be in it.
    for (const { Id } of basket.Boutiques.flatMap(({ Items }: Json) => Items)) {
      await ask('DELETE', `basket/${Id}`, { token });
    }
    await ask('POST', 'basket', { token, body: { ProductId: second.Id } });
    // The order for the first bag is paid while the bag holds another piece. That must neither
    // empty it nor forget how the shopper wants to pay.
    await server.inject(`/pay/finish?order=${placed.OrderId}&outcome=paid`);
    // No payment method is chosen again before this call; the earlier choice has to be still in
    // force.
    expect((await order()).json).toMatchObject({ RedirectForPayment: true });
  });

  it('takes a coupon of the member’s own for one order, and a public one for any', async () => {
    const token = await createMember();
    await ask('PUT', 'checkout/paymentmethod', { token, body: { PaymentMethodId: 'paypal' } });
    const bag = await findBag();
    for (const [Code, statusOfSecond] of [
      ['CLARA15', 400],
      ['SALON10', 200],
    ]) {
      // Puts the bag in the basket and tries the coupon, giving the status. It runs once before
      // the order and once after it, so the second status tells whether the order used the coupon
      // up.
      const use = async () => {
        await ask('POST', 'basket', { token, body: { ProductId: bag.Id } });
        return (await ask('PUT', 'checkout/coupons', { token, body: { Code } })).status;
      };
      expect(await use()).toBe(200);
      await ask('PUT', 'checkout/paymentmethod', { token, body: { PaymentMethodId: 'paypal' } });
      const { json: placed } = await ask('POST', 'checkout', { token, body: {} });
      await server.inject(`/pay/finish?order=${placed.OrderId}&outcome=paid`);
      // The refused second try leaves its piece in the basket, so the round for the public coupon
      // starts with one already there.
      expect([Code, await use()]).toEqual([Code, statusOfSecond]);
    }
  });

  it('takes no second instalment from a page on which the first was paid elsewhere', async () => {
    const token = await createMember();
    const { Orders } = (await ask('GET', 'orders', { token })).json;
    // The demo member's copy comes with a lay-by of which a part is paid, so there is a next
    // instalment to pay.
    const { Id } = Orders.find(({ Status }: Json) => Status === 'PaymentPartiallyTaken');
    const readPaid = async () =>
      (await ask('GET', `orders/${Id}`, { token })).json.LaybyPayments.filter(
        ({ Status }: Json) => Status === 'Paid',
      ).length;
    const paid = await readPaid();
    const page = await server.inject({
      method: 'POST',
      url: '/pay/gateway',
      payload: { txn_ref_no: Id },
    });
    // Takes the link for a successful payment out of the page itself. It must be this one: the
    // short address used in other tests pays the next instalment each time, whereas the page's
    // link stands for one particular instalment.
    const [, link] = /href="([^"]+outcome=paid)"/.exec(page.body)!;
    // Opens the same link twice, as from two tabs. The count must go up by one the first time and
    // stay there the second.
    for (let tab = 1; tab <= 2; tab += 1) {
      await server.inject(link!);
      expect(await readPaid()).toBe(paid + 1);
    }
  });

  it('sells no more than there is', async () => {
    const bag = await findBag();
    // Asks for far more than the stock of one bag. No token is sent, so the limit has to hold for
    // a new visitor as well.
    const body = { ProductId: bag.Id, Quantity: 99 };
    expect((await ask('POST', 'basket', { body })).json.Errors[0].Code).toBe('OutOfStock');
  });
});

it('serves pictures at the size asked for and lets browsers ask from anywhere', async () => {
  const bag = await findBag();
  const path = new URL(bag.ImageUrl).pathname;
  // The size is written with semicolons at the end of the path, not as a query, so the path alone
  // has to lead to the resized picture.
  const small = await server.inject(`${path};width=40;height=40;quality=90`);
  expect([small.statusCode, small.headers['content-type']]).toEqual([200, 'image/webp']);
  expect((await server.inject('/images/products/1/front.webp')).statusCode).toBe(404);

  const preflight = await server.inject({ method: 'OPTIONS', url: '/api/sg/basket' });
  // Browsers send this request ahead of a call from another origin. Unless authorization is among
  // the allowed headers, they won't send the token.
  expect(preflight.statusCode).toBe(204);
  expect(preflight.headers['access-control-allow-headers']).toContain('authorization');
});

it("serves the shop's type to the pages of payment providers", async () => {
  // The font is written into the stylesheet as a data address, so a page on another origin needs
  // no further request for it.
  expect((await server.inject('/fonts.css')).body).toContain('data:font/woff2;base64,');
});

it('finds pieces in the colour of a picture, by kind and page', async () => {
  // The picture has one colour throughout, so no pixel differs from its corner and the ground's
  // own colour is what gets matched: 108, 31, 44.
  const burgundy = { width: 8, height: 8, channels: 3, background: '#6c1f2c' } as const;
  const payload = await sharp({ create: burgundy }).png().toBuffer();
  const search = async (query: string) => {
    const headers = { 'content-type': 'image/png' };
    // The country comes in capitals, and the addresses checked below must still lead to the hk
    // shop.
    const url = '/visual-search?country=HK' + query;
    return (await server.inject({ method: 'POST', url, headers, payload })).json() as Json[];
  };
  const [first, kinds, total] = await search('&type=Shoes');
  const [second] = await search('&type=Shoes&page=2');
  // Bags have to be among the kinds although the search asks for shoes, since the kinds belong to
  // the colour and not to the chosen type.
  expect(kinds).toEqual(expect.arrayContaining(['Bags', 'Shoes']));
  // More hits than one page holds are needed for a second page to exist.
  expect(total).toBeGreaterThan(first!.length);
  expect(first![0]).toMatchObject({
    title: expect.stringContaining('Burgundy'),
    category: 'Shoes',
    product_url: expect.stringMatching(/\/hk\/.*-\d+$/),
  });
  expect(second![0].product_url).not.toBe(first![0].product_url);
});

it('shortens a link and finds it again', async () => {
  const post = async (fields: Record<string, string>) => {
    // Writes the multipart body by hand: each part opens with the boundary, and an empty line
    // parts its header from the value. The timestamp and signature have to be there, or the route
    // answers 403.
    const lines = Object.entries({ format: 'json', timestamp: '1', signature: 'x', ...fields }).map(
      ([name, value]) =>
        `--b\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${value}\r\n`,
    );
    const answer = await server.inject({
      method: 'POST',
      url: '/yourls-api.php',
      headers: { 'content-type': 'multipart/form-data; boundary=b' },
      payload: `${lines.join('')}--b--\r\n`,
    });
    return answer.json() as Json;
  };
  // The address has a query with two parameters, so the test fails if anything after the ampersand
  // gets lost.
  const url = 'https://shop.corvane.test/sg/a-bag-1200001?a=1&b=2';
  const { shorturl } = await post({ action: 'shorturl', url });
  // Sends back the whole short link as it was received; the route finds the keyword in it by
  // itself.
  expect((await post({ action: 'expand', shorturl })).longurl).toBe(url);
});

/*
 * Runs the two builders of whole stacks against tables of routes. The first table covers the stack
 * left when a member goes, and asks of each kept page whether it is a new record or the old one.
 * The second covers the stack that follows the end of a sign-in flow. Both share the route records
 * below, so identity can be compared as well as content.
 */
import type { RouteProps } from '../routes/RouteProps';
import { buildResetStack, buildStackForNextUser } from './stackRules';

const home: RouteProps = { name: 'home' };
const listing: RouteProps = { name: 'productListing' };
const login: RouteProps = { name: 'login' };
const orders: RouteProps = { name: 'orderListing' };
const catalogue: RouteProps = { name: 'sellbackCatalogListing', fetchOptions: { path: '/sell' } };
const help: RouteProps = { name: 'browseScreen', title: 'FAQ', shortUri: '/faq' };
const newPassword: RouteProps = { name: 'browseScreen', uri: 'https://x.io/resetpassword?token=1' };
const editedLine: RouteProps = { name: 'productDetail', productId: 7, baseId: 3, quantity: 2 };

test.each<[RouteProps[], boolean, RouteProps[]]>([
  [[home], true, [home]],
  [[home, listing, orders], true, [home, listing]],
  [[listing, orders, login], true, [listing, login]],
  [[home, login, listing], true, [home, listing]],
  [[home, catalogue, newPassword, help], true, [home, catalogue, help]],
  [[home, login], false, [home]],
  [[home, editedLine], true, [home, { name: 'productDetail', productId: 7 }]],
])('when the member of %j leaves (selected: %s), %j is left', (routes, isInFront, kept) => {
  const stack = buildStackForNextUser(home, routes, isInFront);
  // toEqual passes over keys that are undefined. The copy of the edited product carries isVoucher
  // and isSellBackCatalog as undefined and still matches the row, while a leftover baseId or
  // quantity would fail it.
  expect(stack).toEqual(kept);
  // A page keeps what was typed as long as it keeps its record.
  expect(stack.filter((route) => routes.includes(route))).toEqual(
    kept.includes(login) ? [login] : [],
  );
});

const forgotPassword: RouteProps = { name: 'forgotPassword', method: 1 };
const linkAccount = { name: 'linkAccount' } as RouteProps;
const completion = { name: 'mobileRegCompletion' } as RouteProps;
const profile: RouteProps = { name: 'profile' };

// In the first row login stands at index 2, so the two pages below it stay and login goes on top.
// The second row has no login to return to, so only the root lies beneath.
test.each<[RouteProps[], RouteProps, RouteProps[]]>([
  [[home, orders, login, forgotPassword], login, [home, orders, login]],
  [[home, orders, forgotPassword], login, [home, login]],
  [[home, orders, login, linkAccount], profile, [home, profile]],
  [[home, orders, login, linkAccount, completion], profile, [home, profile]],
])('the sign-in that %j end leads to %j', (routes, to, stack) => {
  const context = { initialRoute: home, routes, isSellCatalogShown: false };
  expect(buildResetStack(routes[routes.length - 1], to, context)).toEqual(stack);
});

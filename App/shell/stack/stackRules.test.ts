import type { RouteProps } from '../routes/RouteProps';
import { buildResetStack, buildStackForNextUser } from './stackRules';

const home: RouteProps = { name: 'home' };
const listing: RouteProps = { name: 'productListing' };
const login: RouteProps = { name: 'login' };
const orders: RouteProps = { name: 'orderListing' };
const editedLine: RouteProps = { name: 'productDetail', productId: 7, baseId: 3, quantity: 2 };

test.each<[RouteProps[], boolean, RouteProps[]]>([
  [[home], true, [home]],
  [[home, listing, orders], true, [home, listing]],
  [[listing, orders, login], true, [listing, login]],
  [[home, login, listing], true, [home, listing]],
  [[home, login], false, [home]],
  [[home, editedLine], true, [home, { name: 'productDetail', productId: 7 }]],
])('when the member of %j leaves (selected: %s), %j is left', (routes, isInFront, kept) => {
  const stack = buildStackForNextUser(home, routes, isInFront);
  expect(stack).toEqual(kept);
  // A page keeps what was typed as long as it keeps its record.
  expect(stack.filter((route) => routes.includes(route))).toEqual(
    kept.includes(login) ? [login] : [],
  );
});

test.each<[RouteProps[], RouteProps[]]>([
  [
    [home, orders, login],
    [home, orders, login],
  ],
  [
    [home, orders],
    [home, login],
  ],
])('a password replaced over %j leads to %j', (beneath, stack) => {
  const from: RouteProps = { name: 'forgotPassword', method: 1 };
  const context = { initialRoute: home, routes: [...beneath, from], isSellCatalogShown: false };
  expect(buildResetStack(from, login, context)).toEqual(stack);
});

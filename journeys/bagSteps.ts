import { buildDemoMember } from '../marketplace/data/members';
import { isInStock, PRODUCTS } from '../marketplace/data/products';
import type { AccountSeed } from '../marketplace/state';
import { type Caller, callApi, type Member } from './openApp';

export const PIECES = PRODUCTS.filter(
  (product) => isInStock(product) && product.price > 1000 && !product.isPreOrder,
).slice(100, 106);

/** A new piece that we would buy back: its line offers the extra guarantee. */
export const [GUARANTEED] = PRODUCTS.filter(
  (product) => isInStock(product) && product.sellBackPrice > 0 && !product.isPreOwned,
);

export async function fillBag(member: Caller, pieces = 1) {
  for (const { id } of PIECES.slice(0, pieces)) {
    await callApi(member, 'POST', 'basket', { ProductId: id });
  }
}

export async function fillBagWithCoupon(member: Member) {
  await fillBag(member);
  await callApi(member, 'PUT', 'checkout/coupons', { Code: 'SALON10' });
}

export const withCredits = (points: number): AccountSeed => ({
  creditMoves: [{ type: 'earned', points, daysAgo: 1, description: 'E-gift card' }],
});

const [order] = buildDemoMember(9000).orders ?? [];

/** A member whose 150 credits are all held by an order that was never paid. */
export const WITH_UNPAID_ORDER: AccountSeed = {
  creditMoves: [],
  orders: [
    { ...order, status: 'PaymentPending', isOpen: true, creditsUsed: 150, creditsHeld: 150 },
  ],
};

/*
 * Registers the routes that show a member's credit history and let them look up, redeem and share
 * gift cards. Each handler passes requireMember first. Looking up and redeeming find a card by its
 * code in the shared state, while sharing searches the member's own orders by id. Redeeming hands
 * the card's amount to moveCredits, and the history route works out from the balance and the list
 * of moves which earnings will lapse soon.
 */
import type { FastifyInstance } from 'fastify';
import { ApiFailure, buildNotFound, readText } from '../apiFailure';
import { convertBalance } from '../data/countries';
import { DAY } from '../data/time';
import { readBody } from '../readBody';
import { requireMember } from '../requireMember';
import type { Account, CreditMove, MarketplaceState } from '../state';
import { moveCredits } from '../state';

/** Days. */
const CREDITS_LAST = 365;
const EXPIRING_SOON = 60;

/**
 * Counts from now, so a negative number gives a past date: -3 is three days ago, 3 is three days
 * ahead.
 */
function formatDate(days: number): string {
  return new Date(Date.now() + days * DAY).toISOString();
}

const TYPE_TEXTS = { used: 'Used', earned: 'Earned', expired: 'Expired' };

const expires = ({ type, isReturned }: CreditMove) => type === 'earned' && !isReturned;

/** What is left of each earning: the oldest credits are spent first. */
function findUnspent({ credits, creditMoves }: Account): CreditMove[] {
  // Hands the balance out from the front of the list, so "oldest spent first" holds only while
  // creditMoves runs from newest to oldest. With 50 credits and earnings of 30 and then 40, the
  // first keeps 30 and the second 20; later ones get 0 and drop out. The spread leaves the stored
  // move with its full points.
  let rest = credits;
  return creditMoves.flatMap((move) => {
    const points = expires(move) ? Math.min(rest, move.points) : 0;
    rest -= points;
    return points > 0 ? { ...move, points } : [];
  });
}

/** Store credits, and the gift cards that turn into them. */
export function registerCreditRoutes(api: FastifyInstance, state: MarketplaceState) {
  api.get('/credits/history', (request) => {
    const member = requireMember(request);
    const build = (move: CreditMove) => ({
      Type: move.type,
      DisplayType: move.isReturned ? 'Returned' : TYPE_TEXTS[move.type],
      Date: formatDate(-move.daysAgo),
      Description: move.description,
      Points: convertBalance(move.points, request.shop),
      Expiry: expires(move) ? formatDate(CREDITS_LAST - move.daysAgo) : null,
    });
    // 365 - 60 = 305, so an earning appears here from its 305th day, when 60 days or fewer are
    // left.
    const expiring = findUnspent(member)
      .filter(({ daysAgo }) => daysAgo >= CREDITS_LAST - EXPIRING_SOON)
      .map(build);
    return {
      TotalCredits: convertBalance(member.credits, request.shop),
      PendingExpiry: expiring.reduce((sum, { Points }) => sum + Points, 0),
      History: member.creditMoves.map(build),
      Expiring: expiring.map((move) => ({
        Type: 'expiring',
        DisplayType: 'Expiring',
        Date: move.Expiry,
        Points: move.Points,
        Details: [move],
      })),
    };
  });

  api.get('/vouchers/:code', (request) => {
    requireMember(request);
    const voucher = state.findVoucher((request.params as { code: string }).code);
    if (!voucher) {
      throw buildNotFound('This gift card');
    }
    if (voucher.status === 'Redeemed') {
      throw new ApiFailure(400, 'VOU-1001', 'This gift card has been redeemed already.');
    }
    return {
      RedemptionValue: {
        Currency: request.shop.country.currency,
        Amount: convertBalance(voucher.amount, request.shop),
      },
    };
  });

  api.post('/vouchers/redeem', (request) => {
    const member = requireMember(request);
    const { Code } = readBody(request);
    const voucher = state.findVoucher(readText(Code, 'Code'));
    if (!voucher) {
      throw buildNotFound('This gift card');
    }
    if (voucher.status === 'Redeemed') {
      throw new ApiFailure(400, 'VOU-1001', 'This gift card has been redeemed already.');
    }
    // Nothing is awaited between the status check and this line, so two requests can't both pass
    // the check for one card.
    voucher.status = 'Redeemed';
    moveCredits(member, voucher.amount, 'E-gift card');
    return { Status: 'Ok' };
  });

  api.post('/vouchers/share', (request) => {
    const member = requireMember(request);
    const body = readBody(request);
    // Lines without gift cards count as empty lists. Ids are compared as text, so the client may
    // send a number or a string.
    const voucher = member.orders
      .flatMap(({ lines }) => lines)
      .flatMap(({ vouchers }) => vouchers ?? [])
      .find(({ id }) => String(id) === String(body.Id));
    if (!voucher) {
      throw buildNotFound('This gift card');
    }
    if (voucher.status !== 'Pending') {
      throw new ApiFailure(400, 'VOU-1002', 'This gift card has been used already.');
    }
    // Read before the status changes: if the address is refused, the card stays Pending and can
    // still be shared.
    const email = readText(body.Email, 'Email');
    voucher.status = 'Shared';
    voucher.share = { Email: email, Message: String(body.Message ?? '') };
    return { Status: 'Ok' };
  });
}

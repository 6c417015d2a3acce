import type { FastifyInstance } from 'fastify';
import { ApiFailure, buildNotFound, readText } from '../apiFailure';
import { convertBalance, convertPrice } from '../data/countries';
import { DAY } from '../data/time';
import { readBody } from '../readBody';
import { requireMember } from '../requireMember';
import type { CreditMove, MarketplaceState } from '../state';
import { moveCredits } from '../state';

const CREDITS_LAST = 365;

function formatDate(days: number): string {
  return new Date(Date.now() + days * DAY).toISOString();
}

const TYPE_TEXTS = { used: 'Used', earned: 'Earned', expired: 'Expired' };

/** Store credits, and the gift cards that turn into them. */
export function registerCreditRoutes(api: FastifyInstance, state: MarketplaceState) {
  api.get('/credits/history', (request) => {
    const member = requireMember(request);
    const build = ({ type, points, daysAgo, description }: CreditMove) => ({
      Type: type,
      DisplayType: TYPE_TEXTS[type],
      Date: formatDate(-daysAgo),
      Description: description,
      Points: convertBalance(points, request.shop),
      ...(type === 'earned' && { Expiry: formatDate(CREDITS_LAST - daysAgo) }),
    });
    const expiring = member.creditMoves.filter(
      (move) => move.type === 'earned' && move.daysAgo > 30,
    );
    const points = expiring.reduce((sum, move) => sum + move.points, 0);
    const pending = convertBalance(Math.min(points, member.credits), request.shop);
    return {
      TotalCredits: convertBalance(member.credits, request.shop),
      PendingExpiry: pending,
      History: member.creditMoves.map(build),
      Expiring: pending
        ? [
            {
              Type: 'expiring',
              DisplayType: 'Expiring',
              Date: formatDate(30),
              Points: pending,
              Details: expiring.map(build),
            },
          ]
        : [],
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
        Amount: convertPrice(voucher.amount, request.shop),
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
    voucher.status = 'Redeemed';
    moveCredits(member, voucher.amount, 'E-gift card');
    return { Status: 'Ok' };
  });

  api.post('/vouchers/share', (request) => {
    const member = requireMember(request);
    const body = readBody(request);
    const voucher = member.orders
      .flatMap(({ lines }) => lines)
      .flatMap(({ vouchers }) => vouchers ?? [])
      .find(({ id }) => String(id) === String(body.Id));
    if (!voucher) {
      throw buildNotFound('This gift card');
    }
    const email = readText(body.Email, 'Email');
    voucher.status = 'Shared';
    voucher.share = { Email: email, Message: String(body.Message ?? '') };
    return { Status: 'Ok' };
  });
}

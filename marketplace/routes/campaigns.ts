import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { CampaignInfo } from '../../App/core/common/types/Campaign';
import { ApiFailure, readText } from '../apiFailure';
import { convertPrice } from '../data/countries';
import { DAY } from '../data/time';
import { readBody } from '../readBody';
import { requireMember } from '../requireMember';
import { MOST_WINNINGS, getWinnings } from '../state';

const ROUNDS_PER_FRIEND = 1;
const TARGET = 10_000;

/** Singapore dollars for stopping the watch so many milliseconds before ten seconds. */
const PRIZES = [
  { within: 50, amount: 50 },
  { within: 200, amount: 20 },
  { within: 700, amount: 5 },
];

function findPrize(time: number): number {
  const distance = TARGET - time;
  return distance < 0 ? 0 : (PRIZES.find(({ within }) => distance <= within)?.amount ?? 0);
}

/** The timer game: stop the watch as near to ten seconds as you can. */
export function registerCampaignRoutes(api: FastifyInstance) {
  const answer = (request: FastifyRequest, successMessage?: string): CampaignInfo => {
    const { account, shop } = request;
    const { attempts, spent, winnings } = account.campaign;
    const available = getWinnings(account);
    return {
      Resource: {
        CampaignId: (request.params as { id: string }).id,
        Name: 'Speed Deals',
        IsAvailable: true,
        CampaignEndsAt: new Date(Date.now() + 20 * DAY).toISOString(),
        CampaignHardCap: convertPrice(MOST_WINNINGS, shop),
        InitialReward: 0,
        TotalAwarded: convertPrice(available + spent, shop),
        TotalSpent: convertPrice(spent, shop),
        TotalAvailable: convertPrice(available, shop),
        AttemptsRemaining: attempts,
        UrlToken: account.isMember ? account.inviteCode : undefined,
        Rewards: winnings.map(({ amount, time, wonAt }) => ({
          Status: amount > 0 ? 'Available' : 'NotApplicable',
          Type: 'Generic',
          Amount: convertPrice(amount, shop),
          RewardedAt: new Date(wonAt).toISOString(),
          ExpiresAt: new Date(wonAt + 30 * DAY).toISOString(),
          Info: time,
        })),
      },
      ...(successMessage && { SuccessMessage: successMessage }),
    };
  };

  api.get('/campaign/:id', (request) => answer(request));

  api.post('/campaign/:id/click', (request) => {
    const { campaign } = requireMember(request);
    readText(readBody(request).token, 'token');
    campaign.attempts += ROUNDS_PER_FRIEND;
    return answer(request, 'Your friend gave you another round.');
  });

  api.post('/campaign/:id/useraction', (request) => {
    const { campaign } = requireMember(request);
    if (campaign.attempts === 0) {
      throw new ApiFailure(400, 'CMP-1001', 'No rounds are left.');
    }
    const { metadata } = readBody<{ metadata?: { time?: unknown } }>(request);
    const time = Number(metadata?.time);
    if (!(time >= 0)) {
      throw new ApiFailure(400, 'Validation', 'The time is missing.', 'time');
    }
    campaign.attempts -= 1;
    campaign.winnings.unshift({ amount: findPrize(time), time, wonAt: Date.now() });
    return answer(request);
  });

  api.post('/campaign/:id/redeem', (request) => {
    requireMember(request);
    return answer(request, 'Your winnings come off your next order.');
  });
}

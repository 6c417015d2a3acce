/*
 * Runs two campaigns behind the same addresses, with the id in the path deciding which one is
 * meant. The handlers change the account first and call answer last, so the reply shows the state
 * after the change. The speed game counts rounds in the member's campaign.attempts, and the
 * giveaway keeps a list of rewards that are marked once spent.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { CampaignInfo } from '../../App/core/common/types/Campaign';
import { ApiFailure, readText } from '../apiFailure';
import { buildGiveaway, GIVEAWAY_ID, joinGiveaway, rewardInviter } from '../data/giveaway';
import { buildSpeedGame, playRound } from '../data/speedGame';
import { readBody } from '../readBody';
import { requireMember } from '../requireMember';
import type { MarketplaceState } from '../state';

const getId = (request: FastifyRequest) => (request.params as { id: string }).id;
const isGiveaway = (request: FastifyRequest) => getId(request) === GIVEAWAY_ID;

/**
 * Members get their invite code as UrlToken, the same value the click route searches for. The
 * campaign's own fields are spread last, so they win over those above.
 */
function answer(request: FastifyRequest, successMessage?: string): CampaignInfo {
  const { account, shop } = request;
  return {
    Resource: {
      CampaignId: getId(request),
      IsAvailable: true,
      UrlToken: account.isMember ? account.inviteCode : undefined,
      ...(isGiveaway(request) ? buildGiveaway : buildSpeedGame)(account, shop),
    },
    SuccessMessage: successMessage,
  };
}

/** The giveaway under its own id, and the timer game under any other. */
export function registerCampaignRoutes(api: FastifyInstance, state: MarketplaceState) {
  // Even a plain GET can change the account: joinGiveaway runs for the giveaway id, and its result
  // decides whether the welcome message is sent.
  const visit = (request: FastifyRequest) => {
    const isNew = isGiveaway(request) && joinGiveaway(request.account);
    return answer(request, isNew ? 'Your first reward is waiting for you.' : undefined);
  };

  api.get('/campaign/:id', visit);

  /** The member whose link it was is rewarded, once for each friend. */
  api.post('/campaign/:id/click', (request) => {
    const member = requireMember(request);
    const token = readText(readBody(request).token, 'token');
    // The member is left out of the search, so opening one's own link earns nothing.
    const inviter = state.findMember((other) => other !== member && other.inviteCode === token);
    const friend = { id: member.id, name: member.firstName, at: Date.now() };
    if (inviter && isGiveaway(request)) {
      rewardInviter(inviter, friend);
    } else if (inviter && !inviter.campaign.friends?.some(({ id }) => id === friend.id)) {
      // The friends list records who has counted already; a second click by the same friend adds
      // neither an entry nor an attempt.
      (inviter.campaign.friends ??= []).push(friend);
      inviter.campaign.attempts += 1;
    }
    // This runs even if the token matched nobody, so the visitor can still join.
    return visit(request);
  });

  api.post('/campaign/:id/useraction', (request) => {
    const member = requireMember(request);
    if (member.campaign.attempts === 0) {
      throw new ApiFailure(400, 'CMP-1001', 'No rounds are left.');
    }
    const { metadata } = readBody<{ metadata?: { time?: unknown } }>(request);
    const time = Number(metadata?.time);
    // Written as a negation because NaN fails every comparison: a missing time is refused along
    // with a negative one.
    if (!(time >= 0)) {
      throw new ApiFailure(400, 'Validation', 'The time is missing.', 'time');
    }
    playRound(member, time);
    return answer(request);
  });

  api.post('/campaign/:id/redeem', (request) => {
    const { giveaway } = requireMember(request);
    if (!isGiveaway(request)) {
      return answer(request, 'Your winnings come off your next order.');
    }
    const unspent = giveaway.filter(({ isSpent }) => !isSpent);
    if (unspent.length === 0) {
      throw new ApiFailure(400, 'CMP-1002', 'You have no winnings left to redeem.');
    }
    // filter returns the same reward objects, so this marks the account's own entries and a second
    // redeem finds none.
    unspent.forEach((reward) => (reward.isSpent = true));
    return answer(request);
  });
}

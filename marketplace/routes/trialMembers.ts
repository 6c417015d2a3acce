import type { FastifyInstance } from 'fastify';
import { buildDemoMember } from '../data/members';
import { readBody } from '../readBody';
import { createAccount, type MarketplaceState } from '../state';

/**
 * For journeys. Each brings a member of its own: a fresh copy of the demo member, with the body's
 * fields changed. Sessions end here as they do after some weeks.
 */
export function registerTrialMemberRoutes(server: FastifyInstance, state: MarketplaceState) {
  let copies = 0;
  server.post('/trial-members', (request) => {
    copies += 1;
    const member = state.add(createAccount({ ...buildDemoMember(copies), ...readBody(request) }));
    const { email, password, phone, locale } = member;
    return { email, password, phone, locale, token: state.getToken(member) };
  });

  server.post('/ended-sessions', (request) => {
    state.endSession(readBody<{ token: string }>(request).token);
    return {};
  });
}

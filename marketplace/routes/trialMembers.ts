import type { FastifyInstance } from 'fastify';
import { buildDemoMember } from '../data/members';
import { readBody } from '../readBody';
import { createAccount, type MarketplaceState } from '../state';

/** A fresh copy of the demo member, with the body's fields changed: each journey brings its own. */
export function registerTrialMemberRoutes(server: FastifyInstance, state: MarketplaceState) {
  let copies = 0;
  server.post('/trial-members', (request) => {
    copies += 1;
    const member = state.add(createAccount({ ...buildDemoMember(copies), ...readBody(request) }));
    const { email, password, phone, locale } = member;
    return { email, password, phone, locale, token: state.getToken(member) };
  });
}

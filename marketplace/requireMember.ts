import type { FastifyRequest } from 'fastify';
import { ApiFailure } from './apiFailure';
import type { Account } from './state';

/** The signed-in member; visitors are asked to sign in. */
export function requireMember({ account }: FastifyRequest): Account {
  if (account.isMember) {
    return account;
  }
  throw new ApiFailure(401, 'Unauthorized', 'Please sign in to continue.');
}

/*
 * Lets a member choose a new password through a link with a random token. createPasswordLink
 * remembers the token and its account in memory, and the page at that address looks it up, so
 * links don't survive a restart of the server.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { buildPage } from '../html';
import { readBody } from '../readBody';
import { getOrigin } from '../site';
import type { Account } from '../state';

export const SHORTEST_PASSWORD = 6;

/** Whom each link that is still unused was sent to. */
const waiting = new Map<string, Account>();

export function createPasswordLink(request: FastifyRequest, member: Account): string {
  const token = randomUUID();
  waiting.set(token, member);
  return `${getOrigin(request)}/resetpassword?token=${token}`;
}

/**
 * Without an action the form posts back to its own address, which keeps the token in the query.
 */
const FORM = `<form method="post">
<p><label>New password <input name="password" type="password" minlength="${SHORTEST_PASSWORD}" required></label></p>
<button class="button">Save</button>
</form>`;

/** Where the e-mail for a forgotten password leads: a page of the storefront, not of the app. */
export function registerPasswordPage(server: FastifyInstance) {
  const answer = (request: FastifyRequest) => {
    const { token = '' } = request.query as { token?: string };
    const member = waiting.get(token);
    const password = String(readBody(request).password ?? '').trim();
    if (!member) {
      return '<h1>This link is no longer valid</h1>';
    }
    // A first visit brings no password and so lands here too. The token stays in the map, so a
    // password that is too short can be tried again.
    if (password.length < SHORTEST_PASSWORD) {
      return '<h1>Choose a password</h1>' + FORM;
    }
    member.password = password;
    // Makes the link work once: the next visit finds no account for the token.
    waiting.delete(token);
    return '<h1>Saved</h1><p>Sign in with your new password.</p>';
  };
  server.route({
    method: ['GET', 'POST'],
    url: '/resetpassword',
    handler: (request, reply) =>
      reply.type('text/html; charset=utf-8').send(buildPage('New password', answer(request))),
  });
}

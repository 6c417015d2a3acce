/*
 * Keeps full addresses in memory under seven-character keywords: the POST route makes or expands a
 * keyword, and the GET route redirects to the address behind one. Both read the same map, which
 * lives inside this registration, so links don't outlast the process.
 */
import { createHash } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { buildNotFound } from '../apiFailure';
import { readBody } from '../readBody';
import { getOrigin } from '../site';

const KEYWORD_LENGTH = 7;

/** Shortens links for sharing and tells what a short one stands for. */
export function registerShortLinkRoutes(server: FastifyInstance) {
  const addresses = new Map<string, string>();

  server.post('/yourls-api.php', (request, reply) => {
    const fields = readBody<Record<string, string | undefined>>(request);
    if (!fields.signature || !fields.timestamp) {
      return reply.code(403).send({ message: 'Please log in', errorCode: 403 });
    }
    if (fields.action === 'shorturl' && fields.url) {
      const digest = createHash('sha256').update(fields.url).digest('base64url');
      // The keyword follows from the address alone, so shortening one address twice gives the same
      // link. Without - and _ it consists of letters and digits.
      const keyword = digest.replace(/[-_]/g, '').slice(0, KEYWORD_LENGTH);
      addresses.set(keyword, fields.url);
      return reply.send({ status: 'success', shorturl: `${getOrigin(request)}/${keyword}` });
    }
    // Takes a whole short link or a bare keyword, as the part after the last slash counts.
    const keyword = fields.shorturl?.split('/').pop() ?? '';
    const address = addresses.get(keyword);
    if (fields.action !== 'expand' || !address) {
      throw buildNotFound('This short link');
    }
    return reply.send({ keyword, longurl: address, shorturl: fields.shorturl });
  });

  server.get('/:keyword', (request, reply) => {
    const address = addresses.get((request.params as { keyword: string }).keyword);
    if (!address) {
      throw buildNotFound('This short link');
    }
    return reply.redirect(address);
  });
}

import type { FastifyRequest } from 'fastify';

export type Body = Record<string, unknown>;

/** What came with a request, not yet checked; an empty body has no fields. */
export function readBody<Fields = Body>(request: FastifyRequest): Fields {
  return (request.body ?? {}) as Fields;
}

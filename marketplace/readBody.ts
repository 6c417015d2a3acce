import type { FastifyRequest } from 'fastify';

export type Body = Record<string, unknown>;

/** What came with a request, not yet checked; an empty body has no fields. */
export function readBody<Fields = Body>(request: FastifyRequest): Fields {
  return (request.body ?? {}) as Fields;
}

/** Without a number the clients send the country's code alone, or not even that: "+65 ", "+ ". */
export function readPhoneNumber(value: unknown): string {
  const text = String(value ?? '').trim();
  return /^\+\d*$/.test(text) ? '' : text;
}

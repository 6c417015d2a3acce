import type { FastifyRequest } from 'fastify';
import type { Shop } from './data/countries';
import type { Account } from './state';

/** Where an answer goes: prices, texts and addresses depend on it. */
export interface Site {
  shop: Shop;
  /** Scheme and host by which the client reached the server; pictures are fetched from there too. */
  origin: string;
}

declare module 'fastify' {
  interface FastifyRequest {
    shop: Shop;
    account: Account;
  }
}

export function getOrigin(request: FastifyRequest): string {
  return `${request.protocol}://${request.host}`;
}

export function getSite(request: FastifyRequest): Site {
  return { shop: request.shop, origin: getOrigin(request) };
}

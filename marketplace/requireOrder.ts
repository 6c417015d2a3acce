import type { FastifyRequest } from 'fastify';
import { buildNotFound } from './apiFailure';
import { requireMember } from './requireMember';
import type { Account, Order } from './state';

interface OrderParameters {
  id: string;
  merchantOrderId: string;
  shipmentId: string;
  itemId: string;
}

/** What the address of a request about an order names. */
export function getOrderParameters(request: FastifyRequest): OrderParameters {
  return request.params as OrderParameters;
}

export function findOrder(member: Account, id: unknown): Order {
  const wanted = String(id ?? '').toUpperCase();
  const order = member.orders.find((entry) => entry.id.toUpperCase() === wanted);
  if (!order) {
    throw buildNotFound('This order');
  }
  return order;
}

/** The order that the address names, which must be the signed-in member's own. */
export function requireOrder(request: FastifyRequest): { member: Account; order: Order } {
  const member = requireMember(request);
  return { member, order: findOrder(member, getOrderParameters(request).id) };
}

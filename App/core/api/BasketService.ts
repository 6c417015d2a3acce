import type { Basket } from '../common/types/Basket';
import type { Identifier } from '../common/types/Identifier';
import { rejectEmptyAnswer } from './rejectEmptyAnswer';
import { get, post, put, remove } from './request';
import { pathPart } from './urlParts';

export interface AddCartInput {
  productId: Identifier;
  variantId?: Identifier;
  quantityInBasket: number;
  /** The sale event of the chosen availability; vouchers and quick adds have none. */
  eventId?: Identifier | null;
}

export interface UpdateCartInput {
  /** The bag line. */
  id: Identifier;
  variantId?: Identifier;
  quantityInBasket: number;
}

/** Every answer is the whole new bag: a change that brings none can't be shown as made. */
export const BasketService = {
  addCart: ({ productId, variantId, quantityInBasket, eventId }: AddCartInput) =>
    post<Basket>('basket', {
      ProductId: productId,
      VariantId: variantId,
      Quantity: quantityInBasket,
      EventId: eventId ?? null,
    }).then(rejectEmptyAnswer),

  updateCart: ({ id, variantId, quantityInBasket }: UpdateCartInput) =>
    put<Basket>('basket/' + pathPart(id), {
      VariantId: variantId,
      Quantity: quantityInBasket,
    }).then(rejectEmptyAnswer),

  listCartItems: () => get<Basket>('basket'),

  removeCartItem: ({ id }: { id: Identifier }) =>
    remove<Basket>('basket/' + pathPart(id)).then(rejectEmptyAnswer),
};

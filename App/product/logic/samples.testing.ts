import type { Basket } from '../../core/common/types/Basket';
import type { Product, ProductVariant, VariantAvailability } from '../../core/common/types/Product';

/** A size whose variant's id is "v" and its label, on sale in event 77 unless changed. */
export function buildSize(
  label: string,
  units: number,
  changes: VariantAvailability = {},
): ProductVariant {
  const stock = { InStock: units > 0, QuantityAvailable: units, AvailableOnMobile: true };
  return {
    VariantId: 'v' + label,
    Description: label,
    Availability: [{ ...stock, Price: 800, EventId: 77, ...changes }],
  };
}

export function buildProduct(Variants: ProductVariant[], changes: Product = {}): Product {
  return {
    Id: 5,
    Title: 'Silk Dress',
    Price: 1000,
    InStock: true,
    ImageUrl: 'front.jpg',
    SecondaryImageUrls: [],
    Attributes: [],
    Boutique: { Name: 'Via Sette', IsMessagingEnabled: true },
    Variants,
    ...changes,
  };
}

export const VOUCHER = {
  Variants: [100, 200, 500].map((amount) => ({
    VariantId: 'v' + amount,
    ProductId: amount,
    Amount: { Currency: 'SGD', Amount: amount },
    QuantityAvailable: 9,
    Description: `Card of ${amount}`,
  })),
};

/** From a size's label to its quantity; the line's id is "line" and the label. */
export function buildBasket(lines: Record<string, number>, ProductId = 5): Basket {
  const Items = Object.entries(lines).map(([label, QuantityInBasket]) => ({
    Id: 'line' + label,
    ProductId,
    VariantId: 'v' + label,
    QuantityInBasket,
  }));
  return { ItemCount: Items.length, Boutiques: [{ Items }] };
}

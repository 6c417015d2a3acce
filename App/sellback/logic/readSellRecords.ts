/*
 * Cleans sell-back records field by field before they are used. getRecords drops the entries of a
 * list that aren't objects, and the read functions then rebuild each record, sending texts through
 * getText and amounts through findNumber. They return new objects and leave their input as it was.
 */
import { getEntries } from '../../core/common/getEntries';
import { findNumber } from '../../core/common/getNumber';
import { getText } from '../../core/common/getText';
import type {
  SellBackItem,
  SellBackSale,
  SellBackSaleItem,
} from '../../core/common/types/SellBack';

/*
 * Copies of the server's records with texts in the texts' places and numbers in the amounts': one
 * field that makes no sense must not take a seller's whole list from the page.
 */

export const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null;

/**
 * Nulls, numbers and strings among the entries are dropped, so callers can read fields of what
 * remains without a check.
 */
export const getRecords = <Entry>(list: readonly Entry[] | null | undefined) =>
  getEntries(list).filter(isRecord);

/** Amounts may have cents, whose binary sums end in a tail of digits. */
export function sumCredits(items: readonly { CreditAmount?: number }[]): number {
  // An amount that can't be read counts as 0, so it doesn't turn the whole sum into NaN.
  const sum = items.reduce((total, { CreditAmount }) => total + (findNumber(CreditAmount) ?? 0), 0);
  // For example 0.1 + 0.2 gives 0.30000000000000004, which becomes 30 after scaling and rounding,
  // and so 0.3.
  return Math.round(sum * 100) / 100;
}

/**
 * Gives a Designer object even for a missing product, so its Name can be read without a check.
 */
function readProduct(product?: SellBackSaleItem | null) {
  return {
    ImageUrl: getText(product?.ImageUrl),
    Designer: { Name: getText(product?.Designer?.Name) },
    Title: getText(product?.Title),
    Variant: getText(product?.Variant),
  };
}

/**
 * Names its fields one by one, so a field not listed here is lost from the copy. Item is
 * different: it is spread first, keeping such fields as the product's id and condition, and the
 * cleaned texts then replace the raw ones.
 */
export function readSellBackItem(item: SellBackItem): SellBackItem {
  return {
    SellbackId: item.SellbackId,
    CreditAmount: findNumber(item.CreditAmount),
    ExtraPercentage: findNumber(item.ExtraPercentage),
    CreditExpiryDate: getText(item.CreditExpiryDate),
    NextCreditActiveDate: getText(item.NextCreditActiveDate),
    NextCreditAmount: findNumber(item.NextCreditAmount),
    SellbackGuaranteeExpiresOn: getText(item.SellbackGuaranteeExpiresOn),
    Variant: getText(item.Variant),
    Item: { ...item.Item, ...readProduct(item.Item) },
  };
}

export function readShipment(shipment: SellBackSale['Shipment']): SellBackSale['Shipment'] {
  if (!isRecord(shipment)) {
    return undefined;
  }
  return {
    Type: getText(shipment.Type),
    Address: getText(shipment.Address),
    ContactNumber: getText(shipment.ContactNumber),
    Date: getText(shipment.Date),
    Time: getText(shipment.Time),
  };
}

/**
 * The spread keeps fields that aren't cleaned, such as the Id, and must come first or it would put
 * the raw values back. Item is replaced whole, by the four fields of readProduct. A History that
 * is no array becomes undefined, which stays distinct from an empty one.
 */
export function readSale(sale: SellBackSale): SellBackSale {
  return {
    ...sale,
    Status: getText(sale.Status),
    CreatedAt: getText(sale.CreatedAt),
    CreditAmount: findNumber(sale.CreditAmount),
    OriginalCreditAmount: findNumber(sale.OriginalCreditAmount),
    Icons: isRecord(sale.Icons) ? sale.Icons : undefined,
    Shipment: readShipment(sale.Shipment),
    Item: readProduct(sale.Item),
    History: Array.isArray(sale.History) ? getRecords(sale.History) : undefined,
  };
}

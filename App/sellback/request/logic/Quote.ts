/*
 * Turns the server's answer into a Quote: the priced items, their ids and the offers keyed by way
 * of collection. The form code then works on this shape and looks up days and times through
 * getTimes. readOffered reduces a quote to sorted texts, so that two quotes can be compared
 * whatever order their items come in.
 */
import { getText } from '../../../core/common/getText';
import type { Address } from '../../../core/common/types/Address';
import type { Identifier } from '../../../core/common/types/Identifier';
import type {
  SellBackInitialisation,
  SellBackItem,
  SellBackShipmentType,
  SellBackShippingOption,
} from '../../../core/common/types/SellBack';
import { getRecords, isRecord, readSellBackItem } from '../../logic/readSellRecords';

export interface CollectionOffer {
  /**
   * A record when the answer holds one, otherwise plain text.
   */
  address: Address | string;
  label: string;
  /** Each day has times of its own. */
  days: { date: string; times: { time: string; id?: Identifier }[] }[];
}

/** What the marketplace pays for the chosen items, and how they can reach it. */
export interface Quote {
  items: SellBackItem[];
  sellbackIds: Identifier[];
  /**
   * A way that is not offered is undefined here, so test the value and not whether the key exists.
   */
  offers: Partial<Record<SellBackShipmentType, CollectionOffer>>;
  defaultAddress: Address | null;
}

function readOffer({ Address, Label, CollectionDates }: SellBackShippingOption): CollectionOffer {
  return {
    address: isRecord(Address) ? Address : getText(Address),
    label: getText(Label),
    days: getRecords(CollectionDates).map(({ Date, Times }) => ({
      date: getText(Date),
      times: getRecords(Times).map(({ Time, CompositeId }) => ({
        time: getText(Time),
        id: CompositeId,
      })),
    })),
  };
}

export const getSellbackIds = (items: SellBackItem[]) =>
  items.flatMap(({ SellbackId }) => SellbackId ?? []);

/** Fails for an answer that is no quote. */
export function readQuote({ Shipping, DefaultAddress, Items }: SellBackInitialisation): Quote {
  // Checked on the raw answer, so a malformed one throws here instead of passing for a quote
  // without items or offers.
  if (!Array.isArray(Shipping) || !Array.isArray(Items)) {
    throw new TypeError('The answer lacks the ways of collection or the prices');
  }
  const findOffer = (type: SellBackShipmentType) => {
    // Should a type occur twice, the first one counts.
    const option = getRecords(Shipping).find(({ ShipmentType }) => ShipmentType === type);
    return option && readOffer(option);
  };
  const items = getRecords(Items).map(readSellBackItem);
  return {
    items,
    sellbackIds: getSellbackIds(items),
    offers: {
      drop_off: findOffer('drop_off'),
      pick_up: findOffer('pick_up'),
      send_in: findOffer('send_in'),
    },
    defaultAddress: isRecord(DefaultAddress) ? DefaultAddress : null,
  };
}

/** The pieces with what each of them brings, as the form shows them. */
export const readOffered = ({ items }: Quote) =>
  items.map(({ Item, CreditAmount }) => `${Item?.Title} ${Item?.Variant} ${CreditAmount}`).sort();

/**
 * Gives an empty list when the offer is undefined, the date is null or the day is not offered, so
 * callers need no checks of their own.
 */
export const getTimes = (offer: CollectionOffer | undefined, date: string | null) =>
  offer?.days.find((day) => day.date === date)?.times ?? [];

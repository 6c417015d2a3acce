import type { Address } from '../core/common/types/Address';
import type { Identifier } from '../core/common/types/Identifier';
import type { RecentlySoldItem } from '../core/common/types/Product';
import type { SellPrice } from '../core/common/types/SellRequest';
import type { NoParameters } from '../shell/routes/RouteProps';

/** The offer that a seller answers with a price of their own. */
export interface CounterOfferParameters {
  salesRequestId: Identifier;
  currencyCode: string;
  /** Absent when the offer has no consignment part. */
  consignmentSellingPrice?: Amount;
  takeBackValue?: Amount;
}

export interface PriceChangeParameters {
  salesRequestId: Identifier;
  /** Newest first. */
  salesSellPrice: SellPrice[];
  /** The largest share of the current price by which it may be lowered. */
  salesRationChangePrice?: number;
  gst?: number;
}

/** As the back office wrote it. */
export type Amount = number | string;

export interface ConsignmentRoutes {
  whiteGlove: { recentlySoldItems?: RecentlySoldItem[] | null };
  whiteGloveFaq: NoParameters;
  whiteGloveBenefit: NoParameters;
  whiteGloveHowWork: NoParameters;
  whiteGloveForm: { title?: string };
  brandAccept: NoParameters;
  salesList: NoParameters;
  salesDetail: { salesRequestId: Identifier };
  salesArrangeReturn: { salesRequestId: Identifier };
  salesArrangeReturnResult: {
    selectedDate?: string;
    selectedTime?: string;
    address?: Address;
    shipmentCode?: string;
    addressForSelfCollect?: string;
  };
  salesOffer: CounterOfferParameters & { directSellPrice?: Amount };
  salesChangePrice: PriceChangeParameters;
  salesPayment: {
    salesRequestId: Identifier;
    currencyCode: string;
    /** The payout doesn't go through the store, so the detail beneath has to be told. */
    needRefreshDetail: () => void;
    identificationNumber?: string;
  };
}

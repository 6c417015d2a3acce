import type { Identifier } from '../core/common/types/Identifier';
import type {
  OrderLineItem,
  RefundMethod,
  ReturnedItem,
  ReturnResult,
  Shipment,
  ShipmentReturnInfo,
} from '../core/common/types/Order';
import type { NoParameters } from '../shell/routes/RouteProps';

/** What the first step of a return has settled. */
export interface RequestReturnData {
  /** Of the order. */
  id: Identifier;
  merchantOrderId: Identifier;
  /** The number 1 until a count is picked, which goes to the server as text. */
  numberOfPackages: number | string;
  items: ReturnedItem[];
}

/** Names the ownership certificate of one bought item. */
export interface CertificateIds {
  orderId: Identifier;
  orderMerchantId: Identifier;
  productId: Identifier;
  itemId: Identifier;
}

interface ReturnUnderWay {
  returnInfo: ShipmentReturnInfo;
  requestReturnData: RequestReturnData;
}

export interface OrderRoutes {
  orderListing: NoParameters;
  orderDetail: { orderId: Identifier };
  /** The list and the chosen order side by side, for tablets. */
  order: NoParameters;
  trackOrderScreen: { shipment?: Shipment };

  returnItem: { orderId: Identifier; shipment: Shipment; returnInfo: ShipmentReturnInfo };
  refundMethod: ReturnUnderWay & { refundMethods: RefundMethod[] };
  arrangeCollection: ReturnUnderWay & { refundMethod: RefundMethod };
  returnResult: {
    returnResult?: ReturnResult;
    /** The returned line; right after the request, all lines of its shipment. */
    item?: OrderLineItem | OrderLineItem[];
  };
  returnInvoice: { returnInvoice: ReturnResult };

  productCertificate: CertificateIds;
  scanQr: NoParameters;
}

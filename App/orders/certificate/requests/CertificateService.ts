import { get, post } from '../../../core/api/request';
import { pathPart } from '../../../core/api/urlParts';
import type { Identifier } from '../../../core/common/types/Identifier';

export interface OwnershipTransfer {
  /** With a "T" between date and time. */
  TransferTimeUTC?: string;
  FromUserId?: string;
  ToUserId?: string;
  TxId?: string;
}

export interface CertificateDetail {
  ImageUrl?: string;
  DisplayStatus?: string;
  DesignerName?: string;
  MerchantProductCode?: string;
  ProductName?: string;
  /** The certificate's own identifier. */
  Vid?: string;
  /** Oldest first. */
  History?: OwnershipTransfer[];
}

interface ItemKey {
  merchantOrderId: Identifier;
  productId: Identifier;
  itemId: Identifier;
}

/** The ids may come out of anybody's QR code. */
function itemPath({ merchantOrderId, productId, itemId }: ItemKey): string {
  return (
    `merchantorders/${pathPart(merchantOrderId)}` +
    `/products/${pathPart(productId)}/items/${pathPart(itemId)}`
  );
}

/** The ledger that says who owns a piece. */
export const CertificateService = {
  /** Fails unless the piece is the member's. */
  getOwnerShioCertificate: (item: ItemKey) =>
    get<unknown>('vechain/verifyownership/' + itemPath(item)),

  getCertificateProductDetail: (item: ItemKey) =>
    get<CertificateDetail>('vechain/' + itemPath(item)),

  getQrCodeCertificate: (item: ItemKey & { orderId?: Identifier }) =>
    get<unknown>('vechain/qr/' + itemPath(item)),

  getCertificateOrder: ({ orderId }: { orderId: Identifier }) =>
    get<unknown>('vechain/orders/' + pathPart(orderId)),

  registerVechain: ({ orderId }: { orderId: Identifier }) =>
    post<unknown>('vechain/register', { OrderId: orderId }),

  revokeVechain: (item: ItemKey & { orderId: Identifier }) =>
    post<unknown>('vechain/revoke', {
      OrderId: item.orderId,
      MerchantOrderId: item.merchantOrderId,
      ProductIdOrMerchantProductId: item.productId,
      ItemId: item.itemId,
    }),
};

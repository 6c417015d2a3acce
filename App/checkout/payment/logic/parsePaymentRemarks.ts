import { getText } from '../../../core/common/getText';
import { parseJson } from '../../../core/common/parseJson';

/** How to pay an order by bank transfer. */
export interface PaymentRemarks {
  DisplayInfo?: {
    Instructions?: string;
    BankTransferInfo?: { Title?: string; BankName?: string; AccountNo?: string };
    /** Says until when the pieces are kept. */
    Expiry?: string;
  };
}

/** Of the `Remarks` of an order's payment instructions; text that isn't JSON gives none. */
export function parsePaymentRemarks(text: string | null | undefined): PaymentRemarks | null {
  const info = parseJson<PaymentRemarks>(text)?.DisplayInfo;
  if (!info) {
    return null;
  }
  const bank = info.BankTransferInfo;
  return {
    DisplayInfo: {
      Instructions: getText(info.Instructions),
      BankTransferInfo: bank && {
        Title: getText(bank.Title),
        BankName: getText(bank.BankName),
        AccountNo: getText(bank.AccountNo),
      },
      Expiry: getText(info.Expiry),
    },
  };
}

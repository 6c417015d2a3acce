import type { WebPageState } from '../../../ui/web/WebPageProps';
import type { PaymentParameters } from '../parameters';

/** On Android these report a finished load long before there is anything to see. */
const SLOW_START_PAGES = [
  'PayPal',
  'GrabPay',
  'IPP_2c2p_on_ipp_uob',
  'IPP_ep_on_ipp_dbs',
  'IPP_ocbc_on_ipp',
  'IPP_dokupay',
  'IPP_paydollar',
  'IPP_hitrust',
  'IPP_greenworld',
];

/** Whether the end of a load uncovers the page: iOS waits for one that doesn't just pass on. */
export function isWorthShowing(address: string, route: PaymentParameters, system: string): boolean {
  const isPassing = !address || address === 'about:blank' || address.includes('redirect');
  return !(system === 'ios' && route.isUseLoadingHandler && isPassing);
}

/** Whether a navigation state uncovers the page without waiting for the load's end. */
export function isReady(page: WebPageState, route: PaymentParameters, system: string): boolean {
  const start = [route.selectedPaymentGroupType, route.selectedBankCode].filter(Boolean).join('_');
  const isSlow = system === 'android' && SLOW_START_PAGES.includes(start);
  return !isSlow && !page.isLoading && isWorthShowing(page.address, route, system);
}

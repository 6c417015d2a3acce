export type CheckoutStep = 'Shipping' | 'Payment' | 'Review';

/** Gift cards come by e-mail, so a bag of nothing else isn't shipped. */
export function getSteps(isVoucher?: boolean): CheckoutStep[] {
  return isVoucher ? ['Payment', 'Review'] : ['Shipping', 'Payment', 'Review'];
}

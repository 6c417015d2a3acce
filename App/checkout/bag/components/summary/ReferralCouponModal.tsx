/*
 * Fills the shared InfoModal with the referral texts and a hint, leaves opening and closing to the
 * caller's props, and changes the style of the closing cross on tablets only.
 */
import { GridLayout } from '../../../../core/common/GridLayout';
import { InfoModal, type OpenAndClose } from '../InfoModal';
import { InfoModalStyleFactory } from '../InfoModalStyleFactory';

/** Says where the campaign's amount comes from. */
export function ReferralCouponModal(props: OpenAndClose) {
  return (
    <InfoModal
      {...props}
      title="referralCouponModal-title"
      text="referralCouponModal-desc"
      hint={{ title: 'referralCouponModal-hintTitle', text: 'referralCouponModal-hintDesc' }}
      crossStyle={GridLayout.isTablet && InfoModalStyleFactory.getStyle()._tightCross}
    />
  );
}

/*
 * Shows a title and one paragraph in the common box, which an owner opens through either ref.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { GiftCardModal, type GiftCardModalRefs } from './GiftCardModal';
import { GiftCardModalStyleFactory } from './GiftCardModalStyleFactory';

/** Says what a code looks like. */
export function GiftCardToolTipModal({ ref, onRefAssociate }: GiftCardModalRefs) {
  const style = GiftCardModalStyleFactory.getStyle();
  // Used twice: as the heading, and as the accessibility label of the box. `RedeemFlow` shows the
  // content label below as its message for a refused short code.
  const title = LabelStore.getLabelWithKey('giftCardToolTipModal-title');
  return (
    <GiftCardModal ref={ref} onRefAssociate={onRefAssociate} title={title}>
      <View style={style.header}>
        <CvnText style={style.title} role="heading">
          {title}
        </CvnText>
      </View>
      <CvnText style={style.paragraph}>
        {LabelStore.getLabelWithKey('giftCardToolTipModal-content')}
      </CvnText>
    </GiftCardModal>
  );
}

/*
 * Draws an icon, a title and a text in the common box, with a confirm button if there is a handler
 * for it. It keeps no state, and neither button closes the box: both call the owner, who then
 * changes `isOpen`.
 */
import { Image, View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { GiftCardModal, type GiftCardModalRefs } from './GiftCardModal';
import { GiftCardModalStyleFactory } from './GiftCardModalStyleFactory';

const DOLLAR = require('../../../res/images/dollar-black-modal.png');

interface GiftCardRedeemModalProps extends GiftCardModalRefs {
  title: string;
  desc: string;
  isOpen: boolean;
  /**
   * Goes to `GiftCardModal` as `onClosePress`, which replaces the cross's own closing.
   */
  closeButtonOnClick: () => void;
  /** Gives the box its CONFIRM button. */
  redeemButtonOnClick?: () => void;
}

/** Asks whether to redeem a card, or tells what has become of it. Its owner opens and closes it. */
export function GiftCardRedeemModal(props: GiftCardRedeemModalProps) {
  // What is left in `modal` is `isOpen` and the two refs, passed on untouched.
  const { title, desc, closeButtonOnClick, redeemButtonOnClick, ...modal } = props;
  const { notice, paragraph } = GiftCardModalStyleFactory.getStyle();
  return (
    <GiftCardModal {...modal} title={title} onClosePress={closeButtonOnClick}>
      <View style={notice.styles}>
        <Image source={DOLLAR} style={notice.icon} />
        <CvnText style={notice.title} role="heading">
          {title}
        </CvnText>
        <CvnText style={paragraph}>{desc}</CvnText>
      </View>
      {redeemButtonOnClick && (
        <CvnCtaButton
          type={CvnCtaButton.type.pureBlack}
          buttonStyle={notice.button}
          buttonText={LabelStore.getLabelWithKey('giftCardDetailScreen-confirm')}
          onPress={redeemButtonOnClick}
        />
      )}
    </GiftCardModal>
  );
}

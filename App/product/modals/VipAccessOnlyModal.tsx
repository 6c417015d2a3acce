/*
 * Shows a picture with two title lines and a text over it, and offers guests a button that leads
 * to the sign-in. Whether the shopper is signed in decides the picture, the box's height, the text
 * and the button together. The modal doesn't close itself: the close button, the escape handler
 * and the sign-in all go through onClose, which the parent supplies.
 */
import type { Ref } from 'react';
import { Image, View } from 'react-native';
import { AnimationDurationDefault } from '../../core/common/AppConstants';
import { GridLayout } from '../../core/common/GridLayout';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { ModalBox } from '../../ui/boxes/ModalBox';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { getProductLabel } from '../logic/getProductLabel';
import { VipAccessOnlyModalStyleFactory } from './VipAccessOnlyModalStyleFactory';

/**
 * Chosen once, when the module loads. Each pair has to fit the sizes in
 * VipAccessOnlyModalStyleFactory, because the picture is stretched over the whole box.
 */
const PICTURES = GridLayout.isTablet
  ? {
      guest: require('../../res/images/vip-access-only-modal-bg-tablet.jpg'),
      member: require('../../res/images/vip-access-only-modal-bg-tablet-for-authenticated-user.jpg'),
    }
  : {
      guest: require('../../res/images/vip-access-only-modal-bg.jpg'),
      member: require('../../res/images/vip-access-only-modal-bg-for-authenticated-user.jpg'),
    };
const CLOSE = require('../../res/images/icon-close-white.png');

interface VipAccessOnlyModalProps extends Pick<SceneProps, 'navigator'> {
  ref: Ref<ModalBox>;
  isAuthenticated: boolean;
  /**
   * Has to do the closing itself, for example through the registry that holds the ref. After a
   * press on the sign-in button it is called late, from a timer.
   */
  onClose: () => void;
}

const getLabel = (name: string) => getProductLabel('vipAccessOnlyModal-' + name);

/** Takes the bag sheet's place while a product's sale is open to VIP members alone. */
export function VipAccessOnlyModal({
  ref,
  isAuthenticated,
  navigator,
  onClose,
}: VipAccessOnlyModalProps) {
  // The flag must be the same one that selects the picture and the button below, since the guest's
  // box is 40 taller to make room for that button.
  const table = VipAccessOnlyModalStyleFactory.getStyle(isAuthenticated);
  // Navigates first and closes after the default animation time. In the opposite order the shopper
  // would see the modal vanish and the product page return before the sign-in appears.
  const signIn = () => {
    navigator.go({ name: 'login' });
    // Out of sight, behind the sign-in.
    setTimeout(onClose, AnimationDurationDefault);
  };
  return (
    <ModalBox
      ref={ref}
      style={table.styles}
      backdropPressToClose={false}
      onEscape={onClose}
      accessibilityLabel={getLabel('titleLine2')}
    >
      <Image source={isAuthenticated ? PICTURES.member : PICTURES.guest} style={table.picture} />
      <View style={table.content}>
        <CvnText style={table.title}>{getLabel('titleLine1')}</CvnText>
        <CvnText style={table.title}>{getLabel('titleLine2')}</CvnText>
        <CvnText style={table.description}>
          {getLabel(isAuthenticated ? 'beVipDescription' : 'signInDescription')}
        </CvnText>
        {!isAuthenticated && (
          <CvnCtaButton
            buttonText={getLabel('signIn')}
            buttonStyle={table.button}
            buttonTextStyle={table.buttonText}
            onPress={signIn}
          />
        )}
      </View>
      <TouchSurface
        style={table.closeButton}
        onPress={onClose}
        role="button"
        accessibilityLabel={getAccessibilityLabel('close')}
      >
        <Image source={CLOSE} style={table.closeIcon} />
      </TouchSurface>
    </ModalBox>
  );
}

/*
 * Draws the top of the loyalty page: a picture, the programme's title and the sign-in panel it is
 * given. Phones have the panel under the picture, while tablets put it beneath the title over the
 * picture and add a back button.
 */
import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { LoyaltyStyleFactory } from './LoyaltyStyleFactory';

const PHONE_PICTURE = require('../../../res/images/membership-bg.jpg');
const TABLET_PICTURE = require('../../../res/images/membership-tablet-bg.jpg');
const BACK = require('../../../res/images/loyalty-white-back.png');

interface LoyaltyHeaderProps {
  /** Tablets have no bar here, so the header carries their way back. */
  onBack: () => void;
  /**
   * May be false, as for a signed-in member, in which case React draws nothing in its place.
   */
  signInPanel: ReactNode;
}

export function LoyaltyHeader({ onBack, signInPanel }: LoyaltyHeaderProps) {
  const { header, text } = LoyaltyStyleFactory.getStyle();
  // Built before the branch, so both layouts show the same title.
  const titleBlock = (
    <View style={header.titleBlock}>
      <CvnText style={text.title} role="heading">
        {LabelStore.getLabelWithKey('LoyaltyScreen-corvaneRewards')}
      </CvnText>
      <CvnText style={text.subTitle}>
        {LabelStore.getLabelWithKey('LoyaltyScreen-subTitle')}
      </CvnText>
    </View>
  );
  // This branch leaves onBack unused, because a phone has its way back in the bar.
  if (!GridLayout.isTablet) {
    return (
      <>
        <View style={header.phone}>
          <Image source={PHONE_PICTURE} style={header.picture} />
          {titleBlock}
        </View>
        {signInPanel}
      </>
    );
  }
  // The picture comes first, since later siblings are drawn above earlier ones where they overlap;
  // placed last, it could cover the button and the texts.
  return (
    <View style={header.tablet}>
      <Image source={TABLET_PICTURE} style={header.picture} />
      <TouchSurface
        style={header.back}
        role="button"
        accessibilityLabel={getAccessibilityLabel('back')}
        onPress={onBack}
      >
        <Image source={BACK} />
      </TouchSurface>
      <View style={header.tabletColumn}>
        {titleBlock}
        {signInPanel}
      </View>
    </View>
  );
}

/*
 * Asks for a redemption in one box that changes its text and buttons between two steps. The caller
 * owns the step: onConfirm should move it to 'confirmation', and only YES in that second step
 * calls onRedeem. Closing the box and pressing NO both go to onCancel.
 */
import { useLayoutEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { CtaModal } from '../../../ui/boxes/CtaModal';
import { HighlightButtonStyleFactory } from '../../../ui/buttons/HighlightButtonStyleFactory';
import { shieldLastTap } from '../../../ui/buttons/TapShield';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { getGiftingLabel } from '../logic/giveawayLabels';
import { ReferralStyleFactory } from './ReferralStyleFactory';

const ICON = require('../../../res/images/icon-offer-submitted.png');

export type RedeemStep = 'request' | 'confirmation';

interface RedeemModalProps {
  /** Closed without one. */
  step?: RedeemStep;
  onConfirm: () => void;
  onRedeem: () => void;
  onCancel: () => void;
}

/** A redemption can't be reversed, so it is confirmed twice. */
export function RedeemModal({ step, onConfirm, onRedeem, onCancel }: RedeemModalProps) {
  const { tabBar, tabBarCell, tabBarCellText } = HighlightButtonStyleFactory.getStyle();
  const { redeem } = ReferralStyleFactory.getStyle();
  // Completes a label key from its ending: 'Detail' becomes redeemModalRequestDetail.
  const label = (name: string) => getGiftingLabel('redeemModalRequest' + name, 0);
  // A fill also switches the text to its active style, so CONFIRM and YES stand out while NO stays
  // plain.
  const renderButton = (name: string, onPress: () => void, fill?: StyleProp<ViewStyle>) => (
    <TouchSurface style={[tabBarCell.styles, fill]} role="button" onPress={onPress}>
      <CvnText style={fill ? tabBarCellText.active.styles : tabBarCellText.styles}>
        {label(name)}
      </CvnText>
    </TouchSurface>
  );
  // False for a closed box too, so each opening begins with CONFIRM. When it flips, the layout
  // effect below runs before the new buttons are painted, and a quick second tap on CONFIRM is
  // kept from landing on YES.
  const isLastStep = step === 'confirmation';
  // YES appears where CONFIRM stood.
  useLayoutEffect(() => shieldLastTap(), [isLastStep]);

  return (
    <CtaModal
      isOpen={step !== undefined}
      img={ICON}
      title={getGiftingLabel('chartActionRedeemInStore')}
      messages={label(isLastStep ? 'ConfirmationDetail' : 'Detail')}
      onClosePress={onCancel}
      // The box's own button would close it between the steps.
      buttonComponent={
        <View style={[tabBar.styles, redeem.bar]}>
          {/* CONFIRM turns into NO, so that the keyboard's focus stays in the box. */}
          {isLastStep
            ? renderButton('ConfirmationActionLeft', onCancel)
            : renderButton('Action', onConfirm, tabBarCell.active.styles)}
          {isLastStep && renderButton('ConfirmationActionRight', onRedeem, redeem.yes)}
        </View>
      }
    />
  );
}

/*
 * Folds the form for a gift card code into a bar on the credit page. Redeeming is left to the flow
 * that is passed on to the form; the card itself remembers just whether it is folded, to choose
 * the margin below it.
 */
import { useState } from 'react';
import { useWindowSize } from '../../../core/common/windowSize';
import { LabelStore } from '../../../localisation/LabelStore';
import { ToggleBar } from '../../../ui/folding/ToggleBar';
import { RedeemCodeForm } from '../../giftCards/components/RedeemCodeForm';
import type { RedeemFlow } from '../../giftCards/logic/RedeemFlow';
import { CreditStyleFactory } from './CreditStyleFactory';

/** "HAVE AN E-GIFT CARD?", which opens to the field of its code. */
export function RedeemCard({ flow, onHelpPress }: { flow: RedeemFlow; onHelpPress: () => void }) {
  // The value from onToggle is stored as it comes, so true has to mean folded there too. Folded
  // and open give 19 and 20 below on a phone, 58 and 30 on a tablet.
  const [isCollapsed, setCollapsed] = useState(true);
  // The width is needed for the tablet, where the side margins are a share of it.
  const { redeem, redeemCard } = CreditStyleFactory.getStyle(useWindowSize().width);
  return (
    <ToggleBar
      title={LabelStore.getLabelWithKey('cartScreen-giftCard-fieldTitle')}
      desc={LabelStore.getLabelWithKey('cartScreen-giftCard-fieldDesc')}
      isShowDescWhenToggled={false}
      containerContentStyle={[
        redeemCard.styles,
        isCollapsed ? redeemCard._closed : redeemCard._open,
      ]}
      touchableStyle={redeem.touchable}
      headerStyle={redeem.header}
      detailStyle={redeem.form}
      onToggle={setCollapsed}
      fieldComponent={<RedeemCodeForm flow={flow} onHelpPress={onHelpPress} />}
    />
  );
}

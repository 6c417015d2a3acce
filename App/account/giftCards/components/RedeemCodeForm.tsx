import { useSyncExternalStore } from 'react';
import { LabelStore } from '../../../localisation/LabelStore';
import type { RedeemFlow } from '../logic/RedeemFlow';
import { GiftCardCodeForm } from './GiftCardCodeForm';

interface RedeemCodeFormProps {
  flow: RedeemFlow;
  /** Opens the screen's `GiftCardToolTipModal`. */
  onHelpPress: () => void;
  /** One of `CvnCtaButton.type`, black unless given. */
  buttonType?: number;
}

/** The code field and REDEEM NOW of the bag and the credits. */
export function RedeemCodeForm({ flow, onHelpPress, buttonType }: RedeemCodeFormProps) {
  const { giftCode, errorGiftCode } = useSyncExternalStore(flow.subscribe, flow.getState);
  return (
    <GiftCardCodeForm
      code={giftCode}
      error={errorGiftCode}
      placeholder={LabelStore.getLabelWithKey('cartScreen-giftCard-fieldPlaceholder')}
      buttonText={LabelStore.getLabelWithKey('cartScreen-giftCard-fieldAction')}
      buttonType={buttonType}
      onChangeText={flow.changeCode}
      onPress={flow.check}
      onClickImage={onHelpPress}
    />
  );
}

/*
 * Draws the black checkout button of the bag, with the number of items in brackets after its
 * label.
 */
import { getNumber } from '../../../core/common/getNumber';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { BagStyleFactory } from './BagStyleFactory';

export function CheckoutButton({
  itemCount,
  onPress,
}: {
  itemCount?: number;
  onPress: () => void;
}) {
  const count = getNumber(itemCount);
  // Only counts above 1 take the plural label: 3 gives "(3 …items)", while 1 and 0 use the
  // singular key.
  const unit = LabelStore.getLabelWithKey(count > 1 ? 'cartScreen-items' : 'cartScreen-item');
  return (
    <CvnCtaButton
      type={CvnCtaButton.type.black}
      buttonText={`${LabelStore.getLabelWithKey('cartScreen-checkout')} (${count} ${unit})`}
      buttonStyle={BagStyleFactory.getStyle().checkoutButton}
      onPress={onPress}
    />
  );
}

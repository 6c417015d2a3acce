/*
 * Draws a minus button, the current quantity and a plus button in a row, with an out-of-stock
 * message below when the product isn't available. It keeps no quantity itself: a press calls onAdd
 * or onSub, and the new number comes back as currValue.
 */
import { View } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { getProductLabel } from '../logic/getProductLabel';
import { QuantityButtonStyleFactory } from './QuantityButtonStyleFactory';

interface QuantityButtonProps {
  currValue: number;
  maxValue: number;
  /**
   * Decides only about the message. The buttons follow the numbers alone.
   */
  isAvailable: boolean;
  /**
   * Receives the limit that the button was drawn with, so the handler can hold the quantity to the
   * same one.
   */
  onAdd: (maxValue: number) => void;
  onSub: () => void;
}

interface StepProps {
  name: 'increase' | 'decrease';
  isDisabled: boolean;
  onPress: () => void;
}

/**
 * Draws its sign from thin bars instead of a character: one lying bar makes the minus, and an
 * upright one across it the plus.
 */
function Step({ name, isDisabled, onPress }: StepProps) {
  const { button } = QuantityButtonStyleFactory.getStyle();
  // Is false for an enabled button, which a style array skips, so that the bars keep their black.
  const colour = isDisabled && button.disabledStroke;
  return (
    <TouchSurface
      style={[button.styles, isDisabled && button._disabled]}
      disabled={isDisabled}
      onPress={onPress}
      role="button"
      accessibilityLabel={getAccessibilityLabel(name)}
    >
      <View style={[button.across, colour]} />
      {name === 'increase' && <View style={[button.upright, colour]} />}
    </TouchSurface>
  );
}

/** Steps the quantity between 1 and what is in stock. */
export function QuantityButton({
  currValue,
  maxValue,
  isAvailable,
  onAdd,
  onSub,
}: QuantityButtonProps) {
  const { row, value, outOfStock } = QuantityButtonStyleFactory.getStyle();
  return (
    <>
      <View style={row}>
        <Step name="decrease" isDisabled={currValue <= 1} onPress={onSub} />
        <View style={value.styles} aria-live="polite">
          <CvnText style={value.text}>{currValue}</CvnText>
        </View>
        <Step name="increase" isDisabled={currValue >= maxValue} onPress={() => onAdd(maxValue)} />
      </View>
      {!isAvailable && (
        <CvnText style={outOfStock}>{getProductLabel('modalMessage-outOfStock')}</CvnText>
      )}
    </>
  );
}

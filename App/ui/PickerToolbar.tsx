/*
 * Draws a cancel button, an empty title space and a done button in a row, and hands each press
 * straight to the caller's callback. It keeps no choice itself, so the caller has to apply or drop
 * it.
 */
import { Pressable, View } from 'react-native';
import { LabelStore } from '../localisation/LabelStore';
import { CvnText } from './CvnText';
import { PickerStyleFactory } from './PickerStyleFactory';

interface PickerToolbarProps {
  onCancel: () => void;
  onDone: () => void;
}

/** CANCEL and DONE above a wheel. */
export function PickerToolbar({ onCancel, onDone }: PickerToolbarProps) {
  const { toolbar } = PickerStyleFactory.getPickerStyle();
  // Both buttons differ only in label, callback and the extra style of the last one.
  const renderButton = (labelKey: string, onPress: () => void, isLast: boolean) => (
    <Pressable
      style={({ pressed }) => [
        toolbar.button.styles,
        isLast && toolbar.button._last,
        pressed && toolbar.button._pressed,
      ]}
      onPress={onPress}
      role="button"
    >
      <CvnText style={toolbar.button.text}>{LabelStore.getLabelWithKey(labelKey)}</CvnText>
    </Pressable>
  );
  return (
    <View style={toolbar.styles}>
      {renderButton('common-cancel', onCancel, false)}
      <View style={toolbar.title} />
      {renderButton('common-done', onDone, true)}
    </View>
  );
}

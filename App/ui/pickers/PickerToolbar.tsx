/*
 * Draws the bar that CvnPicker and DateChooser put above their wheels. It keeps no state and
 * closes nothing itself: a press only calls the handler it was given, and the owner decides what
 * follows.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../text/CvnText';
import { PickerStyleFactory } from './PickerStyleFactory';
import { TouchSurface } from '../buttons/TouchSurface';

interface PickerToolbarProps {
  style?: StyleProp<ViewStyle>;
  onCancel: () => void;
  onDone: () => void;
}

/** CANCEL and DONE above a wheel. */
export function PickerToolbar({ style, onCancel, onDone }: PickerToolbarProps) {
  const { toolbar } = PickerStyleFactory.getPickerStyle();
  // The empty title between the two buttons pushes them apart, and the last one aligns its label
  // to the right edge.
  const renderButton = (labelKey: string, onPress: () => void, isLast: boolean) => (
    <TouchSurface
      style={[toolbar.button.styles, isLast && toolbar.button._last]}
      onPress={onPress}
      role="button"
    >
      <CvnText style={toolbar.button.text}>{LabelStore.getLabelWithKey(labelKey)}</CvnText>
    </TouchSurface>
  );
  return (
    <View style={[toolbar.styles, style]}>
      {renderButton('common-cancel', onCancel, false)}
      <View style={toolbar.title} />
      {renderButton('common-done', onDone, true)}
    </View>
  );
}

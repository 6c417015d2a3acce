/*
 * Draws a bar with a black button across it, and leaves both the press and the disabled state to
 * its owner.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { SubmitBarStyleFactory } from './SubmitBarStyleFactory';

interface SubmitBarProps {
  text: string;
  onPress: () => void;
  isDisabled?: boolean;
  /**
   * Comes last in the style list, so it wins over the bar's own values.
   */
  style?: StyleProp<ViewStyle>;
}

/** The one button under a form. */
export function SubmitBar({ text, onPress, isDisabled, style }: SubmitBarProps) {
  const table = SubmitBarStyleFactory.getStyle();
  return (
    <View style={[table.styles, style]}>
      <CvnCtaButton
        type={CvnCtaButton.type.black}
        buttonText={text}
        buttonDisabled={isDisabled}
        buttonStyle={[table.button, isDisabled && table._disabled]}
        onPress={onPress}
      />
    </View>
  );
}

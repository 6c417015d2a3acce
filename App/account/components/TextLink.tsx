import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { AccountStyleFactory } from './AccountStyleFactory';

interface TextLinkProps {
  text: string;
  onPress: () => void;
  /** In place of the grey, underlined look. */
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A few words to press, with room for a finger above and below. */
export function TextLink({ text, onPress, textStyle, style }: TextLinkProps) {
  const { link } = AccountStyleFactory.getStyle();
  return (
    <TouchSurface style={[link.styles, style]} onPress={onPress} role="button">
      <CvnText style={textStyle ?? link.text}>{text}</CvnText>
    </TouchSurface>
  );
}

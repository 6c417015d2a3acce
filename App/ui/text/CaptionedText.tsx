/*
 * Draws a translated caption and its value as one text, so that both wrap together.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { Colors, Texts } from '../../core/common/styleTokens';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from './CvnText';

interface CaptionedTextProps {
  labelKey: string;
  value?: string;
  style?: StyleProp<TextStyle>;
}

/** "Size: M", with the caption in grey. */
export function CaptionedText({ labelKey, value, style }: CaptionedTextProps) {
  // Grey comes after `style`, so a caller can change the font but not the caption's colour.
  return (
    <CvnText style={[Texts.Lato_13_400, { lineHeight: 18 }, style, Colors.grey]}>
      {LabelStore.getLabelWithKey(labelKey)}: <CvnText style={Colors.black}>{value}</CvnText>
    </CvnText>
  );
}

import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Colors, Texts } from '../../core/common/styleTokens';
import { CvnText } from '../text/CvnText';

/** A failure in red, among the rows that it concerns. */
export function FailureLine({ text, style }: { text?: string; style?: StyleProp<TextStyle> }) {
  return text ? (
    <CvnText style={[styles.line, style]} role="alert">
      {text}
    </CvnText>
  ) : null;
}

const styles = StyleSheet.create({ line: { ...Texts.Lato_12_400, ...Colors.red } });

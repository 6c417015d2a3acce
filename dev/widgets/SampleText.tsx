import type { TextProps } from 'react-native';
import { Colors, Texts } from '../../App/core/common/styleTokens';
import { CvnText } from '../../App/ui/text/CvnText';

/** What a sample holds, in the letters of a page's plain text. */
export function SampleText({ style, ...props }: TextProps) {
  return <CvnText {...props} style={[Colors.black, Texts.Lato_14_400, style]} />;
}

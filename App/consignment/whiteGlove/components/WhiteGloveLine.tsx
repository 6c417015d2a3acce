/*
 * Draws a line, a word in a circle and a second line, with styles from the shared table.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { WhiteGloveCommonStyleFactory } from './WhiteGloveCommonStyleFactory';

interface WhiteGloveLineProps {
  /** In place of the word OR. */
  text?: string;
  containerExtraStyle?: StyleProp<ViewStyle>;
  lineExtraStyle?: StyleProp<ViewStyle>;
}

/** The OR between two choices. */
export function WhiteGloveLine({ text, containerExtraStyle, lineExtraStyle }: WhiteGloveLineProps) {
  // `text` is tested with `??`, so an empty string leaves the circle empty and just a missing text
  // brings the label. `lineExtraStyle` goes to both line halves, which keeps them alike.
  const { divider } = WhiteGloveCommonStyleFactory.getStyle();
  return (
    <View style={[divider.styles, containerExtraStyle]}>
      <View style={[divider.line, lineExtraStyle]} />
      <View style={divider.circle}>
        <CvnText style={divider.text}>
          {text ?? LabelStore.getLabelWithKey('SalesDetailScreen-Or')}
        </CvnText>
      </View>
      <View style={[divider.line, lineExtraStyle]} />
    </View>
  );
}

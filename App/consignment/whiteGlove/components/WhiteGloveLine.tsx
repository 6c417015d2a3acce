import { type StyleProp, View, type ViewStyle } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { WhiteGloveCommonStyleFactory } from './WhiteGloveCommonStyleFactory';

interface WhiteGloveLineProps {
  containerExtraStyle?: StyleProp<ViewStyle>;
  lineExtraStyle?: StyleProp<ViewStyle>;
}

/** The OR between two choices. */
export function WhiteGloveLine({ containerExtraStyle, lineExtraStyle }: WhiteGloveLineProps) {
  const { divider } = WhiteGloveCommonStyleFactory.getStyle();
  return (
    <View style={[divider.styles, containerExtraStyle]}>
      <View style={[divider.line, lineExtraStyle]} />
      <View style={divider.circle}>
        <CvnText style={divider.text}>{LabelStore.getLabelWithKey('SalesDetailScreen-Or')}</CvnText>
      </View>
      <View style={[divider.line, lineExtraStyle]} />
    </View>
  );
}

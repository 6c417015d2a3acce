/*
 * Turns the current country's `orBox` entries into a column of centred texts and dividers. The
 * order of the entries in the content is the order on screen.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { getCountry } from '../../../core/store/StoreAccessors';
import { CvnText } from '../../../ui/text/CvnText';
import { getWhiteGloveContent } from '../logic/whiteGloveContent';
import { WhiteGloveCommonStyleFactory } from './WhiteGloveCommonStyleFactory';
import { WhiteGloveLine } from './WhiteGloveLine';

interface WhiteGloveOrBoxProps {
  lineContainerExtraStyle?: StyleProp<ViewStyle>;
  lineExtraStyle?: StyleProp<ViewStyle>;
}

/** The conditions that qualify a seller of the current country. */
export function WhiteGloveOrBox({ lineContainerExtraStyle, lineExtraStyle }: WhiteGloveOrBoxProps) {
  const { orBox, text } = WhiteGloveCommonStyleFactory.getStyle();
  // A country without an entry renders nothing, not even the box.
  const entries = getWhiteGloveContent().orBox[getCountry()];
  if (!entries) {
    return null;
  }
  // An entry of type `line` becomes a divider with its default word, and its `value` is ignored;
  // entries of other types show their `value` as text. Both extra styles reach just the dividers.
  return (
    <View style={orBox}>
      {entries.map(({ type, value }, index) =>
        type === 'line' ? (
          <WhiteGloveLine
            key={index}
            containerExtraStyle={lineContainerExtraStyle}
            lineExtraStyle={lineExtraStyle}
          />
        ) : (
          <CvnText key={index} style={text.centred}>
            {value}
          </CvnText>
        ),
      )}
    </View>
  );
}

/*
 * Draws two small pieces for the sell pages, a white title row and a black call-to-action button.
 * Both accept a missing text and pass it through getText before it is shown, and both take their
 * box from SellLandingStyleFactory, so changes there reach them together.
 */
import { View } from 'react-native';
import { getText } from '../../../core/common/getText';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { SellLandingStyleFactory } from './SellLandingStyleFactory';

export function TitleRow({ title }: { title?: string }) {
  const { heading, centred } = SellStyleFactory.getStyle().text;
  return (
    <View style={SellLandingStyleFactory.getStyle().titleRow}>
      <CvnText style={[heading, centred]}>{getText(title)}</CvnText>
    </View>
  );
}

export function LandingButton({ text, onPress }: { text?: string; onPress: () => void }) {
  return (
    <CvnCtaButton
      type={CvnCtaButton.type.black}
      buttonStyle={SellLandingStyleFactory.getStyle().button}
      buttonText={getText(text)}
      onPress={onPress}
    />
  );
}

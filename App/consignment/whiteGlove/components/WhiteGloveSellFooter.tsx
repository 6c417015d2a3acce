/*
 * Shows a closing picture and, where the country's content has an invitation to the form, that
 * text with a button that opens it. The text decides for both: without it the button is left out
 * too and the picture stands alone.
 */
import { Image, View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { getCountry } from '../../../core/store/StoreAccessors';
import { LabelStore } from '../../../localisation/LabelStore';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { openRequestForm } from '../logic/openRequestForm';
import { getWhiteGloveContent } from '../logic/whiteGloveContent';
import { WhiteGloveCommonStyleFactory } from './WhiteGloveCommonStyleFactory';

/**
 * Chosen once, when the module loads. The bundler resolves `require` from literal paths, so both
 * are written out in full and cannot be assembled from a variable.
 */
const PICTURE = GridLayout.isTablet
  ? require('../../../res/images/whitegloves-footer-tablet.jpg')
  : require('../../../res/images/startselling.jpg');

/** Closes an information page with the invitation to the form. */
export function WhiteGloveSellFooter({ navigator }: { navigator: NavigationDelegate }) {
  const { footer, text } = WhiteGloveCommonStyleFactory.getStyle();
  const country = getCountry();
  // Some countries may have no `form` entry, and the optional access turns that into no
  // invitation. The same field supplies the fallback text in `WhiteGloveContact`, so a change in
  // the content shows in both places.
  const invitation = getWhiteGloveContent().form[country]?.fillForm;
  return (
    <View>
      <Image source={PICTURE} style={footer.picture} />
      {!!invitation && (
        <View style={footer.invitation}>
          <CvnText style={[text.centred, { marginHorizontal: country === 'TW' ? 10 : 30 }]}>
            {invitation}
          </CvnText>
          <CvnCtaButton
            type={CvnCtaButton.type.black}
            smallStyle
            buttonText={LabelStore.getLabelWithKey('WhiteGloveScreen-startSelling')}
            buttonStyle={footer.button}
            onPress={() => openRequestForm(navigator)}
          />
        </View>
      )}
    </View>
  );
}

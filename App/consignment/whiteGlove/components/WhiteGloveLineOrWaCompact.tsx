/*
 * Offers a single messenger beside a short encouragement, with the start button below when the
 * caller allows it. WhatsApp is tried first and LINE is the fallback, so a country that has both
 * shows WhatsApp. Opening the form is left to `onButtonSubmit`, which is why no navigator is
 * needed here.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { getCountry } from '../../../core/store/StoreAccessors';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { findWhatsAppContact } from '../logic/whatsAppContact';
import { getWhiteGloveContent } from '../logic/whiteGloveContent';
import { LineLink, StartSellingButton, WhatsAppLink } from './ContactControls';
import { WhiteGloveCommonStyleFactory } from './WhiteGloveCommonStyleFactory';

interface WhiteGloveLineOrWaCompactProps {
  styleContact?: StyleProp<ViewStyle>;
  styleButton?: StyleProp<ViewStyle>;
  /** A WhatsApp number in place of the country's. */
  contactWaText?: string;
  buttonText?: string;
  /**
   * There is no default, so leaving it out hides the button, whereas `WhiteGloveContact` treats a
   * missing value as true.
   */
  isCanSubmit?: boolean;
  /** The caller opens the form. */
  onButtonSubmit?: () => void;
}

/** The team's one messenger in a row, over the start button. */
export function WhiteGloveLineOrWaCompact({
  styleContact,
  styleButton,
  contactWaText,
  buttonText,
  isCanSubmit,
  onButtonSubmit,
}: WhiteGloveLineOrWaCompactProps) {
  const { contact, text } = WhiteGloveCommonStyleFactory.getStyle();
  const country = getCountry();
  const whatsApp = findWhatsAppContact('WhiteGloveScreen-whatsappWhiteGloveText', contactWaText);
  // The empty string stands for a country without LINE; it keeps the type a plain string for
  // `LineLink` and still counts as absent in the test below.
  const lineUrl = getWhiteGloveContent().line[country] ?? '';
  // With no messenger the whole block goes, the start button included, even if `isCanSubmit` is
  // true. Past this point `lineUrl` is not empty whenever `whatsApp` is missing.
  if (!whatsApp && !lineUrl) {
    return null;
  }
  return (
    <View style={contact.compactBlock}>
      <View style={[contact.compact, styleContact]}>
        {whatsApp ? <WhatsAppLink contact={whatsApp} /> : <LineLink url={lineUrl} />}
        <CvnText style={text.body}>
          {LabelStore.getLabelWithKey('WhiteGloveScreen-WACompactEncouragement')}
        </CvnText>
      </View>
      {isCanSubmit && country !== 'TW' && (
        <StartSellingButton text={buttonText} style={styleButton} onPress={onButtonSubmit} />
      )}
    </View>
  );
}

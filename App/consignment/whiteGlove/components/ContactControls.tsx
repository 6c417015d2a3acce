/*
 * Provides the small controls through which a seller gets in touch: a WhatsApp number, a LINE logo
 * and the button that starts selling. The two links hand their address to goToExternalLink,
 * whereas the button leaves its action to the caller. All three take their look from the shared
 * white-glove styles.
 */
import { Image, type StyleProp, type ViewStyle } from 'react-native';
import { getText } from '../../../core/common/getText';
import { goToExternalLink } from '../../../core/utils/links';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import type { WhatsAppContact } from '../logic/whatsAppContact';
import { WhiteGloveCommonStyleFactory } from './WhiteGloveCommonStyleFactory';

const WHATSAPP_ICON = require('../../../res/images/whatsapp_icon_large.png');
const LINE_LOGO = require('../../../res/images/line-icon-tw.png');

/**
 * A contact without a url still shows its number, but the surface is disabled. The check inside
 * onPress also narrows the type, so goToExternalLink receives a real address.
 */
export function WhatsAppLink({ contact: { shownNumber, url } }: { contact: WhatsAppContact }) {
  const { contact, text } = WhiteGloveCommonStyleFactory.getStyle();
  return (
    <TouchSurface
      style={contact.row}
      disabled={!url}
      onPress={() => url && void goToExternalLink(url)}
      role="link"
      accessibilityLabel={'WhatsApp ' + shownNumber}
    >
      <Image source={WHATSAPP_ICON} />
      <CvnText style={text.bold}>{shownNumber}</CvnText>
    </TouchSurface>
  );
}

/**
 * Here the url is required, so a caller with no LINE address has to leave the component out.
 */
export function LineLink({ url }: { url: string }) {
  const { contact } = WhiteGloveCommonStyleFactory.getStyle();
  return (
    <TouchSurface onPress={() => void goToExternalLink(url)} role="link" accessibilityLabel="LINE">
      <Image source={LINE_LOGO} style={contact.lineLogo} resizeMode="contain" />
    </TouchSurface>
  );
}

interface StartSellingButtonProps {
  text?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/**
 * Text that getText finds empty gives way to the standard sell label, so the button keeps a
 * caption. The caller's style comes last and can override the shared one, which fixes a width of
 * 240 on tablets and sets nothing on phones.
 */
export function StartSellingButton({ text, style, onPress }: StartSellingButtonProps) {
  return (
    <CvnCtaButton
      type={CvnCtaButton.type.pureBlack}
      smallStyle
      buttonText={getText(text) || LabelStore.getLabelWithKey('WhiteGloveScreen-sellAction')}
      buttonStyle={[WhiteGloveCommonStyleFactory.getStyle().contact.button, style]}
      onPress={onPress}
    />
  );
}

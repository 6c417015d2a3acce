/*
 * Draws the block through which a seller reaches the team: a heading, the messengers, then an
 * invitation and a button leading to the request form. It holds no state; each render reads the
 * current country and looks up that country's entries in the white-glove content, and a channel
 * without an entry is left out. `sellCatalogMode` swaps the message key for WhatsApp, lets WeChat
 * in and shuts the form part out. A tap on the button runs the caller's callback and then
 * `openRequestForm` with the navigator.
 */
import type { ReactNode } from 'react';
import { Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { getText } from '../../../core/common/getText';
import { getCountry } from '../../../core/store/StoreAccessors';
import { LabelStore } from '../../../localisation/LabelStore';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { CvnText } from '../../../ui/text/CvnText';
import { openRequestForm } from '../logic/openRequestForm';
import { findWhatsAppContact } from '../logic/whatsAppContact';
import { getWhiteGloveContent } from '../logic/whiteGloveContent';
import { LineLink, StartSellingButton, WhatsAppLink } from './ContactControls';
import { WhiteGloveCommonStyleFactory } from './WhiteGloveCommonStyleFactory';
import { WhiteGloveLine } from './WhiteGloveLine';

const WECHAT_ICON = require('../../../res/images/wechat_icon_small.png');

interface WhiteGloveContactProps {
  navigator: NavigationDelegate;
  /**
   * An empty or absent title falls back to the "get started now" label.
   */
  titleText?: string;
  /** A WhatsApp number in place of the country's; the sell catalogue keeps the country's. */
  contactWaText?: string;
  encouragementText?: string;
  buttonText?: string;
  /**
   * False takes away the invitation, the button and the divider that follows WhatsApp; the
   * messengers stay.
   */
  isCanSubmit?: boolean;
  /** Messengers only, WeChat among them, and no way to the form. */
  sellCatalogMode?: boolean;
  /** Called before the form opens. */
  onButtonSubmit?: () => void;
  lineContainerExtraStyle?: StyleProp<ViewStyle>;
  lineExtraStyle?: StyleProp<ViewStyle>;
}

function Channel({ headingKey, children }: { headingKey: string; children: ReactNode }) {
  const { contact, text } = WhiteGloveCommonStyleFactory.getStyle();
  return (
    <View style={contact.channel}>
      <CvnText style={text.centred}>{LabelStore.getLabelWithKey(headingKey)}</CvnText>
      {children}
    </View>
  );
}

/**
 * The id is plain selectable text with no link behind it, so copying it is how a user takes it
 * along. It is nested in the label's text so that both wrap as one paragraph.
 */
function WeChatId({ id }: { id: string }) {
  const { contact, text } = WhiteGloveCommonStyleFactory.getStyle();
  return (
    <View style={contact.row}>
      <Image source={WECHAT_ICON} />
      <CvnText style={text.body} selectable>
        {LabelStore.getLabelWithKey('sellbackCatalogListingScreen-wechatId')}{' '}
        <CvnText style={text.bold}>{id}</CvnText>
      </CvnText>
    </View>
  );
}

/** All the ways to the white-glove team that the current country has. */
export function WhiteGloveContact({
  navigator,
  titleText,
  contactWaText,
  encouragementText,
  buttonText,
  isCanSubmit = true,
  sellCatalogMode = false,
  onButtonSubmit,
  lineContainerExtraStyle,
  lineExtraStyle,
}: WhiteGloveContactProps) {
  const { contact, text } = WhiteGloveCommonStyleFactory.getStyle();
  const country = getCountry();
  const content = getWhiteGloveContent();
  const lineUrl = content.line[country];
  // This may be false, undefined or an empty string, hence the `!!` where it is used: React Native
  // does not accept a bare string, even an empty one, directly inside a `View`.
  const weChatId = sellCatalogMode && content.wechat[country];
  // `contactWaText` goes in on the second branch alone, so a number given together with
  // `sellCatalogMode` has no effect.
  const whatsApp = sellCatalogMode
    ? findWhatsAppContact('sellCatalogLandingScreen-whatsappMsg')
    : findWhatsAppContact('WhiteGloveScreen-whatsappWhiteGloveText', contactWaText);
  const whatsAppHeading =
    country === 'MY' && !sellCatalogMode
      ? 'WhiteGloveScreen-getStartedInstantly'
      : 'WhiteGloveScreen-findWhatsapp';
  // Taiwan gets neither invitation nor button, whatever the caller passes. Australia passes this
  // test but is excluded again at the button, so there the invitation can stand without it.
  const invitesToForm = isCanSubmit && !sellCatalogMode && country !== 'TW';
  // The caller's text wins if it is not empty; otherwise the country's own `fillForm` is used, and
  // a country without a `form` entry shows no invitation.
  const invitation =
    invitesToForm && (getText(encouragementText) || content.form[country]?.fillForm);
  // One element serves two places below, which React allows because elements are mere
  // descriptions. A given `lineExtraStyle` replaces `contact.dividerLine` and is not merged with
  // it.
  const divider = (
    <WhiteGloveLine
      containerExtraStyle={lineContainerExtraStyle}
      lineExtraStyle={lineExtraStyle ?? contact.dividerLine}
    />
  );

  // The callback runs first and is not awaited; if it throws, the form does not open.
  const start = () => {
    onButtonSubmit?.();
    openRequestForm(navigator);
  };

  return (
    <View style={contact.styles}>
      <CvnText style={text.heading} role="heading">
        {getText(titleText) || LabelStore.getLabelWithKey('WhiteGloveScreen-getStartedNow')}
      </CvnText>
      {!!lineUrl && (
        <Channel headingKey="WhiteGloveScreen-findLine">
          <LineLink url={lineUrl} />
        </Channel>
      )}
      {whatsApp && (
        <Channel headingKey={whatsAppHeading}>
          <WhatsAppLink contact={whatsApp} />
        </Channel>
      )}
      {whatsApp && isCanSubmit && country !== 'AU' && divider}
      {!!weChatId && (
        <>
          {divider}
          <WeChatId id={weChatId} />
        </>
      )}
      {!!invitation && <CvnText style={text.centred}>{invitation}</CvnText>}
      {invitesToForm && country !== 'AU' && (
        <StartSellingButton text={buttonText} onPress={start} />
      )}
    </View>
  );
}

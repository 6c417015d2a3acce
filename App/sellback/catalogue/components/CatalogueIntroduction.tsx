/*
 * Draws the top of the sell catalogue: a banner, then a title, steps and a footer from the landing
 * content, with an invitation to get in touch between the steps and the footer. Each part of the
 * content may be missing and is then left out, so the banner can stand alone. The invitation
 * doesn't depend on the content; it comes from `getInvitation` and is drawn by `Contact`.
 */
import { Image, View } from 'react-native';
import { getText } from '../../../core/common/getText';
import { GridLayout } from '../../../core/common/GridLayout';
import type { SellCatalogLandingData } from '../../../core/common/types/SellLanding';
import { FeatureFlags } from '../../../core/store/FeatureFlags';
import { getCountry } from '../../../core/store/StoreAccessors';
import { openContact } from '../../../core/utils/openContact';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { Banner } from '../../components/Banner';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { getRecords } from '../../logic/readSellRecords';
import { getInvitation, type Invitation } from '../logic/getInvitation';
import { SellCatalogueStyleFactory } from './SellCatalogueStyleFactory';

/**
 * Chosen once, when the module loads, and not again at a render.
 */
const BANNER = GridLayout.isTablet
  ? require('../../../res/images/sellcatalog-header-tablet.jpg')
  : require('../../../res/images/sellcatalog-header.jpg');
const WHATSAPP = require('../../../res/images/whatsapp_icon.png');
const LINE = require('../../../res/images/line_icon.png');
const WECHAT = require('../../../res/images/wechat_icon_small.png');

/** How selling through the catalogue works, and whom to ask. */
export function CatalogueIntroduction({ content }: { content?: SellCatalogLandingData }) {
  const { header } = SellCatalogueStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  const title = getText(content?.title1);
  const steps = getRecords(content?.steps);
  const footer = getText(content?.footer1);
  const invitation = getInvitation();
  // Title and footer use a conditional with null instead of `&&`: an empty text would otherwise
  // end up directly in a `View`, where React Native accepts no strings.
  return (
    <View style={header.styles}>
      <Banner source={BANNER} size={header.banner} />
      <View style={header.frame}>
        {title ? <CvnText style={header.title}>{title}</CvnText> : null}
        {steps.length > 0 && (
          <View style={header.steps}>
            {steps.map((step, index) => (
              <View key={index} style={header.step}>
                <CvnText style={header.stepTitle}>{getText(step.title)}</CvnText>
                <CvnText style={[text.small, text.centred]}>{getText(step.description)}</CvnText>
              </View>
            ))}
          </View>
        )}
        {invitation && <Contact {...invitation} />}
        {footer ? <CvnText style={header.footer}>{footer}</CvnText> : null}
      </View>
    </View>
  );
}

/**
 * Offers one messaging channel as a link and, where the feature flag allows it for the country, a
 * list of WeChat ids. Those ids open nothing; they are selectable text for the reader to copy.
 */
function Contact({ text2, contactType, contact, weChat }: Invitation) {
  const { header } = SellCatalogueStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  // Settles icon and name together: anything other than WhatsApp gets the Line icon and its type
  // in capitals, so `Line` reads "LINE" while `WhatsApp` keeps its spelling.
  const isWhatsApp = contactType === 'WhatsApp';
  const open = () => {
    // The type is tested again because the look alone treats every other type as Line. With an
    // empty contact or another type, a press does nothing.
    if (contact && (isWhatsApp || contactType === 'Line')) {
      void openContact(contactType, contact);
    }
  };
  return (
    <View style={header.contact}>
      <CvnText style={[text.normal, text.centred]}>{text2}</CvnText>
      <View style={header.channels}>
        <TouchSurface style={header.channel} onPress={open} role="link">
          <Image source={isWhatsApp ? WHATSAPP : LINE} />
          <CvnText style={[text.bold, header.channelName]}>
            {isWhatsApp ? contactType : contactType.toUpperCase()}
          </CvnText>
        </TouchSurface>
        {FeatureFlags.isShowWeChat(getCountry(), weChat) && (
          <View>
            {weChat.map(({ Value }, index) => (
              <View key={index} style={header.channel}>
                <Image source={WECHAT} />
                <CvnText style={text.normal} selectable>
                  <CvnText style={text.bold}>
                    {LabelStore.getLabelWithKey('sellbackCatalogListingScreen-wechatId')}
                  </CvnText>{' '}
                  {Value}
                </CvnText>
              </View>
            ))}
          </View>
        )}
      </View>
    </View>
  );
}

/*
 * Draws what a shopper could get for a piece in the sell catalogue: the heading, a tagged "up to"
 * price, a sentence whose middle part links to the sell-back screen, and an optional box of chat
 * contacts. A signed-in shopper goes straight to that screen, others by way of login. The contact
 * box appears only when the caller asks for it and the store holds an invitation with product
 * details, whose fields are spread into the box as props.
 */
import { Image, View } from 'react-native';
import { getText } from '../../core/common/getText';
import type { SellCatalogueInvitation } from '../../core/common/types/Configuration';
import type { Product } from '../../core/common/types/Product';
import { getCountry, getSellBackCatalogMessage } from '../../core/store/StoreAccessors';
import { getWeChatContact } from '../../core/utils/links';
import { decorateNumberWithoutCurrency } from '../../core/utils/money';
import { openContact } from '../../core/utils/openContact';
import { LabelStore } from '../../localisation/LabelStore';
import { mapUrlToScreenProps } from '../../shell/routes/mapUrlToScreenProps';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { getProductLabel } from '../logic/getProductLabel';
import { ContentStyleFactory } from './ContentStyleFactory';
import { ProductHeading } from './ProductHeading';

const RED_DOLLAR = require('../../res/images/dollar-red.png');
const WHATSAPP = require('../../res/images/whatsapp_icon.png');
const LINE = require('../../res/images/line_icon.png');
const WECHAT = require('../../res/images/wechat_icon_small.png');

interface CatalogueInfoProps extends Pick<SceneProps, 'navigator'> {
  product: Product;
  isAuthenticated: boolean;
  showSellCatalogInfo?: boolean;
}

/**
 * Offers one pressable contact and, below it, a row for each WeChat contact, whose id can be
 * selected as text because no press opens anything there.
 */
function ContactBox({
  Text1,
  Text2,
  ContactType,
  ContactValue,
  Contacts,
}: SellCatalogueInvitation) {
  const { catalogue, bold, underlined } = ContentStyleFactory.getStyle();
  const type = getText(ContactType);
  // Decides icon and wording together: 'WhatsApp' keeps its spelling, while another type gets the
  // Line icon and capitals, so 'Line' reads 'LINE'.
  const isWhatsApp = type === 'WhatsApp';
  const open = () => {
    // The comparison is exact, case included; without a value, or with another type, a press does
    // nothing.
    if (ContactValue && (isWhatsApp || type === 'Line')) {
      void openContact(type, getText(ContactValue));
    }
  };
  return (
    <View style={catalogue.contactBox}>
      <CvnText style={catalogue.contactText}>{getText(Text1)}</CvnText>
      <TouchSurface style={catalogue.contact} onPress={open} role="link">
        <CvnText style={catalogue.contactText}>{getText(Text2)}</CvnText>
        <View style={catalogue.contactRow}>
          <Image source={isWhatsApp ? WHATSAPP : LINE} />
          <CvnText style={[catalogue.contactText, bold, underlined]}>
            {isWhatsApp ? type : type.toLocaleUpperCase()}
          </CvnText>
        </View>
      </TouchSurface>
      {getWeChatContact(Contacts)?.map(({ Value }, index) => (
        <View key={index} style={catalogue.contactRow}>
          <Image source={WECHAT} />
          <CvnText style={catalogue.contactText} selectable>
            {`${LabelStore.getLabelWithKey('sellbackCatalogListingScreen-wechatId')} ${getText(Value)}`}
          </CvnText>
        </View>
      ))}
    </View>
  );
}

/** In the sell catalogue: what we would pay for the piece, and whom to ask about it. */
export function CatalogueInfo({
  product,
  navigator,
  isAuthenticated,
  showSellCatalogInfo,
}: CatalogueInfoProps) {
  const { block, catalogue, underlined } = ContentStyleFactory.getStyle();
  // Falsy when the flag is off, without reading the store, or when the message or its details are
  // missing; the box is then not drawn.
  const invitation = showSellCatalogInfo && getSellBackCatalogMessage()?.ProductDetails;

  const openSellBack = () => {
    const route = mapUrlToScreenProps('/sell/sellback', { countryIsoCode: getCountry() });
    // Without a route for the address the press is ignored.
    if (route) {
      navigator.goWhenSettled(route);
    }
  };
  // Hands openSellBack to the login screen as onLoginSuccess, so that the shopper can go on to the
  // screen first asked for.
  const signInFirst = () => navigator.go({ name: 'login', onLoginSuccess: openSellBack });

  return (
    <>
      <View style={[block, catalogue.heading]}>
        <ProductHeading product={product} navigator={navigator} />
        <View style={catalogue.priceRow}>
          <View style={catalogue.tag}>
            <CvnText style={catalogue.tagText}>{LabelStore.getLabelWithKey('common-sell')}</CvnText>
          </View>
          <CvnText style={catalogue.upTo}>{getProductLabel('upTo') + '  '}</CvnText>
          <Image source={RED_DOLLAR} style={catalogue.dollar} />
          <CvnText style={catalogue.price}>
            {decorateNumberWithoutCurrency(product.SellbackCataloguePrice)}
          </CvnText>
        </View>
      </View>
      <View style={catalogue.info}>
        <CvnText style={catalogue.paragraph}>
          {getProductLabel('sellToUsInfoStart')}{' '}
          <CvnText
            style={underlined}
            onPress={isAuthenticated ? openSellBack : signInFirst}
            role="link"
          >
            {getProductLabel('sellToUsInfoLink')}
          </CvnText>{' '}
          {getProductLabel('sellToUsInfoEnd')}
        </CvnText>
        {invitation ? <ContactBox {...invitation} /> : null}
      </View>
    </>
  );
}

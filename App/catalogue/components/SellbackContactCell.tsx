import { Component } from 'react';
import { Image, Linking, Platform, Pressable, View } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import type { ProductListItem } from '../../core/common/types/Product';
import { settings } from '../../core/platform/settings';
import { getCountry, getSellBackCatalogMessage } from '../../core/store/StoreAccessors';
import { getWeChatContact, getWhatsAppUrl, goToExternalLink } from '../../core/utils/links';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/CvnText';
import { TouchSurface } from '../../ui/TouchSurface';
import { SellbackContactCellStyleFactory } from './SellbackContactCellStyleFactory';

interface SellbackContactCellProps {
  item: ProductListItem;
  itemWidth: number;
  /** All of the grid's entries stand in its first row. */
  isOnFirstRow: boolean;
  /** The entries fill their rows. */
  isTotalProductEven: boolean;
}

const { isTablet } = GridLayout;

const ICONS = {
  whatsApp: isTablet
    ? require('../../res/images/whatsapp_icon_large.png')
    : require('../../res/images/whatsapp_icon.png'),
  line: isTablet
    ? require('../../res/images/line_icon_large.png')
    : require('../../res/images/line_icon.png'),
  weChat: isTablet
    ? require('../../res/images/wechat_icon.png')
    : require('../../res/images/wechat_icon_small.png'),
};

async function openLine(id: string) {
  // Browsers believe that they can open every link, so they get LINE's web page at once.
  const isOpened =
    Platform.OS !== 'web' && (await goToExternalLink(settings.chat.lineProfileUrl + id));
  if (!isOpened) {
    await Linking.openURL(settings.chat.lineWebUrl);
  }
}

/** Closes the sell-back catalogue: whoever didn't find their bag can ask us about it. */
export class SellbackContactCell extends Component<SellbackContactCellProps> {
  private message = getSellBackCatalogMessage()?.ProductListing;

  private openContact = () => {
    const { ContactType, ContactValue } = this.message ?? {};
    if (!ContactValue) {
      return;
    }
    if (ContactType === 'WhatsApp') {
      const text = LabelStore.getLabelWithKey('sellCatalogLandingScreen-whatsappMsg');
      const url = getWhatsAppUrl(getCountry(), ContactValue, text, true);
      if (url) {
        goToExternalLink(url);
      }
    } else if (ContactType === 'Line') {
      openLine(ContactValue).catch(() => undefined);
    }
  };

  override render() {
    const { item, itemWidth, isOnFirstRow, isTotalProductEven } = this.props;
    const { message } = this;
    const table = SellbackContactCellStyleFactory.getStyle();
    const size = { width: itemWidth, height: Math.floor(itemWidth) + table.extraHeight };
    if (!item.Title) {
      return <View style={size} />;
    }
    if (!message) {
      return <View style={[table.blank, size]} />;
    }
    const isBesideProduct = !isTablet && !isOnFirstRow && isTotalProductEven;
    const isWhatsApp = message.ContactType === 'WhatsApp';
    return (
      <TouchSurface
        style={[table.styles, size, isBesideProduct && table.besideProduct]}
        onPress={this.openContact}
        role="link"
      >
        <CvnText style={table.heading}>{message.Text1}</CvnText>
        <View style={table.rule} />
        <CvnText style={table.text}>{message.Text2}</CvnText>
        <View style={table.contact}>
          <Image source={isWhatsApp ? ICONS.whatsApp : ICONS.line} />
          <CvnText style={table.contactName}>
            {isWhatsApp ? 'WhatsApp' : message.ContactType?.toLocaleUpperCase()}
          </CvnText>
        </View>
        {getWeChatContact(message.Contacts)?.map(({ Value }, index) => (
          // Takes taps, so that they don't open the other contact.
          <Pressable key={index} style={table.weChat} accessible={false} onPress={() => undefined}>
            <View style={table.contact}>
              <Image source={ICONS.weChat} />
              <CvnText style={table.weChatTitle}>
                {LabelStore.getLabelWithKey('sellbackCatalogListingScreen-wechatId')}
              </CvnText>
            </View>
            <CvnText style={table.weChatId}>{Value ?? ''}</CvnText>
          </Pressable>
        ))}
      </TouchSurface>
    );
  }
}

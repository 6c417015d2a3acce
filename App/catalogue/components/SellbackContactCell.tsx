/*
 * Draws the tile that invites shoppers to get in touch from the sell-back grid. Its texts and
 * contact come from the catalogue message, read once when the cell is created, so the picture and
 * the tap handler work on the same object. Rendering falls through three cases of the same size:
 * an entry without a title leaves a bare space, a missing message leaves a white blank, and
 * otherwise a tappable card shows the main contact with the WeChat ones beneath it.
 */
import { Component } from 'react';
import { Image, View } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import type { ProductListItem } from '../../core/common/types/Product';
import { getSellBackCatalogMessage } from '../../core/store/StoreAccessors';
import { getWeChatContact } from '../../core/utils/links';
import { openContact } from '../../core/utils/openContact';
import { LabelStore } from '../../localisation/LabelStore';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { SellbackContactCellStyleFactory } from './SellbackContactCellStyleFactory';

interface SellbackContactCellProps {
  item: ProductListItem;
  itemWidth: number;
  /** All of the grid's entries stand in its first row. */
  isOnFirstRow: boolean;
}

/**
 * Read once as the module loads, so the icons below are chosen for the whole run of the app and
 * not at each render.
 */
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

/** Closes the sell-back catalogue: whoever didn't find their bag can ask us about it. */
export class SellbackContactCell extends Component<SellbackContactCellProps> {
  /**
   * Undefined when there is no sell-back message. A message that arrives after the cell was
   * created doesn't reach it, as nothing here subscribes to the store.
   */
  private message = getSellBackCatalogMessage()?.ProductListing;

  private openContact = () => {
    // The empty object lets the destructuring work without a message. A card that lacks either the
    // type or the value is still drawn, but tapping it does nothing.
    const { ContactType, ContactValue } = this.message ?? {};
    if (ContactType && ContactValue) {
      void openContact(ContactType, ContactValue);
    }
  };

  override render() {
    const { item, itemWidth, isOnFirstRow } = this.props;
    const { message } = this;
    const table = SellbackContactCellStyleFactory.getStyle();
    // The height follows the width, with the part under the picture added: a width of 180.5 gives
    // 180 + 93 = 273. All three results below take this size, so the cell fills the same room
    // whichever is drawn.
    const size = { width: itemWidth, height: Math.floor(itemWidth) + table.extraHeight };
    // Comes before the check of the message: an entry without a title stays transparent even when
    // there is a message to show.
    if (!item.Title) {
      return <View style={size} />;
    }
    if (!message) {
      return <View style={[table.blank, size]} />;
    }
    // Whatever isn't WhatsApp gets the LINE icon and its own type in capitals, so "Line" is shown
    // as "LINE". The comparison is exact and minds upper and lower case.
    const isWhatsApp = message.ContactType === 'WhatsApp';
    return (
      <TouchSurface
        activeStyle={null}
        style={[table.styles, size, !isOnFirstRow && table.belowRow]}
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
          <TouchSurface
            activeStyle={null}
            key={index}
            style={table.weChat}
            accessible={false}
            onPress={() => undefined}
          >
            <View style={table.contact}>
              <Image source={ICONS.weChat} />
              <CvnText style={table.weChatTitle}>
                {LabelStore.getLabelWithKey('sellbackCatalogListingScreen-wechatId')}
              </CvnText>
            </View>
            <CvnText style={table.weChatId}>{Value ?? ''}</CvnText>
          </TouchSurface>
        ))}
      </TouchSurface>
    );
  }
}

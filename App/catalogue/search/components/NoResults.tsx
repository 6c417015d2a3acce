/*
 * Two pages for a search without matches, both drawn by EmptyView under the same picture. The
 * shop's page takes its words from the labels and offers a button whose action the caller
 * supplies. The sell catalogue's page takes them from the store's configuration, with a label for
 * a missing start, and shows a way to make contact when that is fully configured.
 */
import { getText } from '../../../core/common/getText';
import { Colors } from '../../../core/common/styleTokens';
import { getSellBackCatalogMessage } from '../../../core/store/StoreAccessors';
import { getWeChatContact } from '../../../core/utils/links';
import { LabelStore } from '../../../localisation/LabelStore';
import { EmptyView } from '../../../ui/states/EmptyView';

const SAD_BAG = require('../../../res/images/icon-sad-shopping-bag.png');

export function NoResults({ onSearchAgain }: { onSearchAgain: () => void }) {
  return (
    <EmptyView
      image={SAD_BAG}
      title={LabelStore.getLabelWithKey('searchScreen-searchNotFoundTitle')}
      description={[
        LabelStore.getLabelWithKey('searchScreen-searchNotFoundContent1'),
        LabelStore.getLabelWithKey('searchScreen-searchNotFoundContent2'),
      ]}
      button={{
        text: LabelStore.getLabelWithKey('searchScreen-searchAgain'),
        onPress: onSearchAgain,
      }}
    />
  );
}

/** What the catalogue doesn't list may still be bought: the seller is invited to ask. */
export function NoSellCatalogueResults() {
  const message = getSellBackCatalogMessage()?.ProductListing;
  // The names follow the order of the array, with the contact's value between the two texts.
  const [text1, link, end] = [message?.Text1, message?.ContactValue, message?.Text2].map(getText);
  // The line break belongs to the configured text alone: "Hello" becomes "Hello\n", while the
  // label is used as it is.
  const start = text1
    ? text1 + '\n'
    : LabelStore.getLabelWithKey('sellbackCatalogListingScreen-noContentDescStart');
  // A link without an end text gives a description and no descriptionEnd; with both present the
  // description is left out and the three parts take its place.
  return (
    <EmptyView
      style={Colors._white}
      image={SAD_BAG}
      title={LabelStore.getLabelWithKey('sellbackCatalogListingScreen-noContentTitle')}
      // The contact line shows only when it is complete.
      description={link && end ? undefined : start}
      descriptionStart={start}
      descriptionLink={link || undefined}
      descriptionEnd={end || undefined}
      contactType={getText(message?.ContactType)}
      wechatContact={getWeChatContact(message?.Contacts)}
    />
  );
}

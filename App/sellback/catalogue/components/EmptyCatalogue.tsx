/*
 * Fills the shared empty view with the texts and contact details that getInvitation reads from the
 * configuration. Without an invitation the empty object stands in, so every field is undefined and
 * the page still has its translated title and opening text.
 */
import { LabelStore } from '../../../localisation/LabelStore';
import { EmptyView } from '../../../ui/states/EmptyView';
import { getInvitation } from '../logic/getInvitation';

/** The catalogue has nothing that fits: the seller is invited to ask. */
export function EmptyCatalogue() {
  const { text1, text2, contactType, contact, weChat } = getInvitation() ?? {};
  const start = text1
    ? text1 + '\n'
    : LabelStore.getLabelWithKey('sellbackCatalogListingScreen-noContentDescStart');
  // The single description gives way only when both the contact and the text after it are there.
  // An empty string counts as missing, here and in the props below.
  const hasContactLine = contact && text2;
  return (
    <EmptyView
      image={require('../../../res/images/icon-sad-shopping-bag.png')}
      title={LabelStore.getLabelWithKey('sellbackCatalogListingScreen-noContentTitle')}
      description={hasContactLine ? undefined : start}
      descriptionStart={start}
      descriptionLink={contact || undefined}
      descriptionEnd={text2 || undefined}
      contactType={contactType}
      wechatContact={weChat}
    />
  );
}

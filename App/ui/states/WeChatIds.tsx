/*
 * Lists WeChat accounts, each as an icon with a caption and the id below it. The id is selectable,
 * so that it can be copied into the messenger.
 */
import { Image, View } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { LabelStore } from '../../localisation/LabelStore';
import { ContactLineStyleFactory } from './ContactLineStyleFactory';
import { CvnText } from '../text/CvnText';

/**
 * Chosen once, when the module loads, so a later change of `isTablet` doesn't swap the picture.
 */
const ICON = GridLayout.isTablet
  ? require('../../res/images/wechat_icon.png')
  : require('../../res/images/wechat_icon_small.png');

interface WeChatIdsProps {
  /**
   * An entry without a `Value` still draws its icon and caption, over an empty id.
   */
  contacts: readonly { Value?: string }[];
}

/** Accounts to add by hand: the messenger offers no link to them. */
export function WeChatIds({ contacts }: WeChatIdsProps) {
  const { wechat } = ContactLineStyleFactory.getStyle();
  return contacts.map((contact, index) => (
    <View key={index} style={wechat.styles}>
      <View style={wechat.row.styles}>
        <Image source={ICON} />
        <CvnText style={wechat.label.styles}>
          {LabelStore.getLabelWithKey('sellbackCatalogListingScreen-wechatId')}
        </CvnText>
      </View>
      <CvnText style={wechat.id.styles} selectable>
        {contact.Value ?? ''}
      </CvnText>
    </View>
  ));
}

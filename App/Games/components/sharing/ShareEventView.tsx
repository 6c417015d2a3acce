/*
 * Gathers the means to spread an invitation: a header, a row that copies the link, a ruled title
 * and the share buttons. Each part is left out when its text is missing or empty, and the buttons
 * need the link and both messages. The only state is whether the link was copied, which the copy
 * row reports and shows.
 */
import { useState } from 'react';
import { Platform, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { ShareEventViewTracking } from '../../../core/common/AppConstants';
import { getCountry } from '../../../core/store/StoreAccessors';
import { CvnText } from '../../../ui/text/CvnText';
import { CopyLinkRow } from './CopyLinkRow';
import { RuledTitle } from './RuledTitle';
import { ShareButtonRow, type ShareTarget } from './ShareButtonRow';
import { SharingStyleFactory } from './SharingStyleFactory';

interface ShareEventViewProps {
  containerStyle?: StyleProp<ViewStyle>;
  headerTitle?: string;
  shareLink?: string;
  shareMessage?: string;
  /** For WhatsApp alone. */
  shareMessageWa?: string;
  separatorTitle?: string;
  actCopyTextStyle?: StyleProp<TextStyle>;
}

/**
 * The country decides before the platform does, so China gets the same list on iOS and Android. It
 * runs at each render that shows the buttons, and so follows the current store and platform.
 */
function getTargets(): ShareTarget[] {
  if (getCountry() === 'CN') {
    return ['weibo', 'wechat', 'qq', 'email', 'moreInGrey'];
  }
  // The lists differ by 'instagram', which is left out on iOS.
  return Platform.OS === 'ios'
    ? ['facebook', 'whatsapp', 'email', 'moreInGrey']
    : ['facebook', 'whatsapp', 'instagram', 'email', 'moreInGrey'];
}

/** Spreads a player's invitation link: friends who follow it earn the player further rounds. */
export function ShareEventView({
  containerStyle,
  headerTitle,
  shareLink,
  shareMessage,
  shareMessageWa,
  separatorTitle,
  actCopyTextStyle,
}: ShareEventViewProps) {
  // Turns true at the first successful copy and stays so while the view is mounted; a new mount
  // starts at false.
  const [clipboardCopied, setClipboardCopied] = useState(false);
  return (
    <View style={containerStyle}>
      {headerTitle ? (
        <CvnText style={SharingStyleFactory.getStyle().header}>{headerTitle}</CvnText>
      ) : null}
      {shareLink ? (
        <CopyLinkRow
          link={shareLink}
          isCopied={clipboardCopied}
          onCopy={() => setClipboardCopied(true)}
          textStyle={actCopyTextStyle}
        />
      ) : null}
      {separatorTitle ? <RuledTitle title={separatorTitle} /> : null}
      {shareLink && shareMessage && shareMessageWa ? (
        <ShareButtonRow
          targets={getTargets()}
          source={ShareEventViewTracking.source}
          url={shareLink}
          message={shareMessage}
          whatsAppMessage={shareMessageWa}
        />
      ) : null}
    </View>
  );
}

/*
 * Offers the member's invitation link for copying and for sharing through several channels. The
 * copy row and the share buttons receive the same link, built once per render from the campaign
 * and the locale. Whether it counts as copied is the caller's state, changed through onCopy.
 */
import { View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { useWindowSize } from '../../../core/common/windowSize';
import { CopyLinkRow } from '../../../Games/components/sharing/CopyLinkRow';
import { RuledTitle } from '../../../Games/components/sharing/RuledTitle';
import { ShareButtonRow } from '../../../Games/components/sharing/ShareButtonRow';
import type { Campaign } from '../../../Games/logic/readCampaign';
import { CvnText } from '../../../ui/text/CvnText';
import { SeparatorBand } from '../../components/SeparatorBand';
import { getGiftingLabel, getReferralLabel } from '../logic/giveawayLabels';
import { buildInvitationLink, canStillWin } from '../logic/giveawayRules';
import { ReferralStyleFactory } from './ReferralStyleFactory';

interface InvitationBlockProps {
  campaign: Campaign;
  locale?: string;
  isCopied: boolean;
  onCopy: () => void;
}

/** The member's own link, for as long as sharing it is of any use. */
export function InvitationBlock({ campaign, locale, isCopied, onCopy }: InvitationBlockProps) {
  // The hook has to run before the early return below, since React needs the same hooks in each
  // render.
  const table = ReferralStyleFactory.getStyle(useWindowSize().width);
  // Either reason is enough: the campaign has closed, or this member can't win any more. Tablets
  // still get a band in the block's place, phones nothing.
  if (!campaign.isAvailable || !canStillWin(campaign)) {
    return GridLayout.isTablet ? <SeparatorBand /> : null;
  }
  // With 50 and 300, the WhatsApp message receives both amounts, the message for the other targets
  // only the cap of 300.
  const { initialReward, cap } = campaign;
  const link = buildInvitationLink(campaign, locale);
  return (
    <>
      <View style={table.block}>
        <View style={table.column}>
          <CvnText style={table.boldText}>
            {getGiftingLabel('loginRegisInfoTitleTop', initialReward, cap)}
          </CvnText>
          <CvnText style={table.greyText}>
            {getGiftingLabel('inviteInfoTitleBot', initialReward)}
          </CvnText>
          <CopyLinkRow link={link} isCopied={isCopied} onCopy={onCopy} cellStyle={table.copyCell} />
          <RuledTitle title={getReferralLabel('shareTo')} />
          <ShareButtonRow
            targets={['facebook', 'whatsapp', 'twitter', 'more']}
            source="referral"
            url={link}
            message={getReferralLabel('shareMessageOthers', cap)}
            whatsAppMessage={getReferralLabel('shareMessageWhatsApp', initialReward, cap)}
          />
        </View>
      </View>
      <SeparatorBand />
    </>
  );
}

/*
 * Draws one campaign as a row with a tick box, and under it the message of a failed attempt. The
 * row holds no state: the tick follows the campaign's Applied value, and a press hands the whole
 * campaign to the caller.
 */
import { View } from 'react-native';
import { getText } from '../../../../core/common/getText';
import type { AppliedCampaign } from '../../../../core/common/types/Basket';
import { decorateNumber } from '../../../../core/utils/money';
import { TickBox } from '../../../../ui/inputs/TickBox';
import { CvnText } from '../../../../ui/text/CvnText';
import { BagStyleFactory } from '../BagStyleFactory';
import { HelpIcon } from './HelpIcon';

interface ReferralRowProps {
  campaign: AppliedCampaign;
  /** Why the server wouldn't apply it. */
  error: string;
  onPress: (campaign: AppliedCampaign) => void;
  onHelpPress: () => void;
}

/** What the member has won in a campaign, to be taken off the bag. */
export function ReferralRow({ campaign, error, onPress, onHelpPress }: ReferralRowProps) {
  const table = BagStyleFactory.getStyle().summary.row;
  // An applied campaign keeps its row even at an amount of 0, so that it can be unticked; one not
  // applied disappears at 0. The error stands outside that condition and shows without the row
  // too.
  const isTicked = Boolean(campaign.Applied);
  const name = getText(campaign.Name);
  // Stands in brackets after the name while merely on offer, and with a minus at the row's end
  // once applied.
  const amount = decorateNumber(campaign.Amount);
  return (
    <>
      {(isTicked || Number(campaign.Amount) !== 0) && (
        <View style={table.styles}>
          <TickBox isTicked={isTicked} label={name} onPress={() => onPress(campaign)} />
          <CvnText style={table.label} numberOfLines={1} onPress={() => onPress(campaign)}>
            {name}
          </CvnText>
          {!isTicked && <CvnText style={table.amount}>{` (${amount})`}</CvnText>}
          <HelpIcon topic={name} onPress={onHelpPress} />
          <View style={table.gap} />
          {isTicked && <CvnText style={table.amount}>{`-${amount}`}</CvnText>}
        </View>
      )}
      {!isTicked && error !== '' && (
        <CvnText style={table.error} role="alert">
          {error}
        </CvnText>
      )}
    </>
  );
}

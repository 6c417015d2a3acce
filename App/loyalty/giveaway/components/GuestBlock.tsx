/*
 * Tells a guest what the giveaway offers and puts the two ways in, login and registration, below
 * it. It holds no state: the amounts come from the campaign, and the presses go to the caller.
 */
import { View } from 'react-native';
import { useWindowSize } from '../../../core/common/windowSize';
import type { Campaign } from '../../../Games/logic/readCampaign';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { getGiftingLabel } from '../logic/giveawayLabels';
import { ButtonRow } from './ButtonRow';
import { ReferralStyleFactory } from './ReferralStyleFactory';

interface GuestBlockProps {
  campaign: Campaign;
  onSignIn: () => void;
  onRegister: () => void;
}

/**
 * Capitals are made here from the shared login labels, by the rules of the device's locale.
 */
const getCapitals = (key: string) => LabelStore.getLabelWithKey(key).toLocaleUpperCase();

export function GuestBlock({ campaign, onSignIn, onRegister }: GuestBlockProps) {
  const table = ReferralStyleFactory.getStyle(useWindowSize().width);
  // With an initial reward of 50 and a cap of 300, the bold sentence receives both numbers, the
  // plain one only the 50.
  const { initialReward, cap } = campaign;
  return (
    <View style={table.block}>
      <CvnText style={[table.text, table.column]}>
        <CvnText style={table.bold}>
          {getGiftingLabel('loginRegisInfoTitleTop', initialReward, cap)}
        </CvnText>
        {'\n\n'}
        <CvnText>{getGiftingLabel('loginRegisInfoTitleBot', initialReward)}</CvnText>
      </CvnText>
      <ButtonRow
        buttons={[
          { type: 'white', text: getCapitals('loginScreen-Login'), onPress: onSignIn },
          { type: 'gold', text: getCapitals('loginScreen-register'), onPress: onRegister },
        ]}
      />
    </View>
  );
}

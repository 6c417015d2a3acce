/*
 * Tells the visitor that no campaign is running and leaves a single button, which hands over to
 * onShop; the block keeps no state and takes its texts from the labels and its looks from the
 * shared style table.
 */
import { View } from 'react-native';
import { CvnText } from '../../../ui/text/CvnText';
import { getGiftingLabel, getReferralLabel } from '../logic/giveawayLabels';
import { ButtonRow } from './ButtonRow';
import { ReferralStyleFactory } from './ReferralStyleFactory';

export function TooLateBlock({ onShop }: { onShop: () => void }) {
  const table = ReferralStyleFactory.getStyle();
  return (
    <View style={table.block}>
      <CvnText style={table.title}>{getReferralLabel('youAreJustALittleTooLate')}</CvnText>
      <CvnText style={table.text}>{getReferralLabel('noCampaignIsRunning')}</CvnText>
      <ButtonRow
        buttons={[
          { type: 'gold', text: getGiftingLabel('chartActionStartShopping'), onPress: onShop },
        ]}
      />
    </View>
  );
}

/*
 * Invites a visitor who isn't signed in, naming the campaign's cap and offering to sign in or
 * register. The label's text and the formatted cap go through `emphasiseValues`, whose runs let
 * the amount stand out within the sentence. Both buttons only report to the parent, which does the
 * navigation.
 */
import { View } from 'react-native';
import { decorateNumber } from '../../../core/utils/money';
import { LabelStore } from '../../../localisation/LabelStore';
import { emphasiseValues } from '../../logic/emphasis';
import { CampaignBanner } from '../CampaignBanner';
import { EmphasisedText } from '../EmphasisedText';
import { GameButton } from '../GameButton';
import { GameStyleFactory } from '../GameStyleFactory';

interface GuestPageProps {
  /**
   * Formatted with the currency before it enters the text: 200 appears as "SGD 200" in a Singapore
   * store.
   */
  cap: number;
  onSignIn: () => void;
  onRegister: () => void;
}

export function GuestPage({ cap, onSignIn, onRegister }: GuestPageProps) {
  const { paragraph, emphasis, buttons } = GameStyleFactory.getStyle();
  const invitation = LabelStore.getLabelWithKey('gameHomeScreen-guest-titleAndInfo');
  return (
    <>
      <CampaignBanner />
      <EmphasisedText
        runs={emphasiseValues(invitation, [decorateNumber(cap)])}
        style={paragraph}
        emphasisStyle={emphasis}
      />
      <View style={buttons}>
        <GameButton labelKey="gameHomeScreen-guest-signIn" onPress={onSignIn} />
        <GameButton labelKey="gameHomeScreen-guest-signUp" isOutline onPress={onRegister} />
      </View>
    </>
  );
}

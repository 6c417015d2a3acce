/*
 * Draws two halves with a slanted line between them, one inviting a visitor to sign up and the
 * other a member to sign in. Both halves come from one local renderer and differ in their label
 * keys and in the callback their button runs.
 */
import { View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { labelsOf } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { LoyaltyStyleFactory } from './LoyaltyStyleFactory';

interface LoyaltySignInPanelProps {
  onSignUp: () => void;
  onSignIn: () => void;
}

const label = labelsOf('LoyaltyScreen-');

export function LoyaltySignInPanel({ onSignUp, onSignIn }: LoyaltySignInPanelProps) {
  const { panel, text } = LoyaltyStyleFactory.getStyle();
  const { isTablet } = GridLayout;
  // Takes label keys, not texts, and looks them up itself. It is called as a plain function rather
  // than used as a component, so a new function at each render does not remount the halves.
  const renderHalf = (lead: string, question: string, action: string, onPress: () => void) => (
    <View style={panel.half}>
      <CvnText style={text.subTitle}>{label(lead)}</CvnText>
      <CvnText style={[text.subTitle, text._bold, text._italic]}>{label(question)}</CvnText>
      <CvnCtaButton
        type={CvnCtaButton.type.white}
        buttonText={label(action)}
        buttonStyle={panel.button}
        buttonTextStyle={text.button}
        onPress={onPress}
      />
    </View>
  );
  return (
    <View style={[panel.styles, !isTablet && panel._phone]}>
      {renderHalf('readyFor', 'yourRewards', 'signup', onSignUp)}
      <View style={[panel.line, { height: isTablet ? 110 : 100 }]} />
      {renderHalf('alreadyA', 'corvaneMember', 'signin', onSignIn)}
    </View>
  );
}

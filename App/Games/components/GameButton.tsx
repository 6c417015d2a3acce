/*
 * Draws the game's button for a label key, white by default or gold with an outline.
 */
import { useWindowSize } from '../../core/common/windowSize';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { GameStyleFactory } from './GameStyleFactory';

interface GameButtonProps {
  labelKey: string;
  isOutline?: boolean;
  onPress: () => void;
}

export function GameButton({ labelKey, isOutline, onPress }: GameButtonProps) {
  // The width comes from a hook, so the styles are looked up again when the window changes size.
  const table = GameStyleFactory.getStyle(useWindowSize().width);
  return (
    <CvnCtaButton
      type={isOutline ? CvnCtaButton.type.gold : CvnCtaButton.type.white}
      buttonText={LabelStore.getLabelWithKey(labelKey)}
      buttonStyle={[table.button, isOutline && table.outlineButton]}
      buttonTextStyle={isOutline ? table.outlineButtonText : table.buttonText}
      onPress={onPress}
    />
  );
}

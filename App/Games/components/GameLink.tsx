/*
 * Draws a text as a pressable button without a box, in the accent colour unless the caller gives
 * another. The colour stands after `linkText` in the style list, so it wins over a colour set
 * there.
 */
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { GameColors } from './GameColors';
import { GameStyleFactory } from './GameStyleFactory';

interface GameLinkProps {
  text: string;
  color?: string;
  onPress?: () => void;
}

/** The lesser action, under a button. */
export function GameLink({ text, color = GameColors.accent, onPress }: GameLinkProps) {
  const { link, linkText } = GameStyleFactory.getStyle();
  return (
    <TouchSurface style={link} role="button" onPress={onPress}>
      <CvnText style={[linkText, { color }]}>{text}</CvnText>
    </TouchSurface>
  );
}

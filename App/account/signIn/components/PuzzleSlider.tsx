/*
 * Draws the captcha's puzzle piece as the thumb of the native slider, with both tracks made clear.
 * The slider itself keeps the position during the drag, and the caller hears only where the piece
 * was let go.
 */
import Slider from '@react-native-community/slider';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import { CAPTCHA_SCALE } from '../logic/captchaRules';
import { CaptchaStyleFactory } from './CaptchaStyleFactory';

export interface PuzzleSliderProps {
  /**
   * Given on the captcha's scale from 0 to 10, not in pixels, as is the position handed to
   * `onRelease`.
   */
  startPosition: number;
  disabled: boolean;
  onRelease: (position: number) => void;
}

/** The system's slider, of which only the thumb can be seen. */
export function PuzzleSlider({ startPosition, disabled, onRelease }: PuzzleSliderProps) {
  const style = CaptchaStyleFactory.getStyle();
  return (
    <Slider
      style={style.slider}
      value={startPosition}
      maximumValue={CAPTCHA_SCALE}
      disabled={disabled}
      thumbImage={require('../../../res/images/captcha/puzzle-piece.png')}
      minimumTrackTintColor={style.clear}
      maximumTrackTintColor={style.clear}
      onSlidingComplete={onRelease}
      accessibilityLabel={getAccessibilityLabel('puzzlePiece')}
    />
  );
}

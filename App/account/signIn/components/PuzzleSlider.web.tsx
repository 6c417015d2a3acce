/*
 * Draws the captcha's piece in a box and turns pointer positions and key presses into a position
 * on the captcha's scale. The position lives in state while the piece moves, and the caller gets
 * it only on release or Enter.
 */
import { useState } from 'react';
import { type GestureResponderEvent, Image, View } from 'react-native';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import { CAPTCHA_SCALE } from '../logic/captchaRules';
import { CaptchaStyleFactory } from './CaptchaStyleFactory';
import type { PuzzleSliderProps } from './PuzzleSlider';

const { box, piece } = CaptchaStyleFactory.getStyle();
/**
 * How far the left edge of the piece can move before its right edge meets the end of the box.
 */
const TRAVEL = box.width - piece.width;
/**
 * In units of the scale, so a hundred presses cross it from 0 to 10.
 */
const KEY_STEPS: Record<string, number | undefined> = { ArrowLeft: -0.1, ArrowRight: 0.1 };

const keepOnScale = (position: number) => Math.min(CAPTCHA_SCALE, Math.max(0, position));

function readPosition({ nativeEvent }: GestureResponderEvent): number {
  // Half a piece is taken off so that its middle sits under the pointer. With a box 300 wide and a
  // piece 50 wide, a pointer at 150 would give (150 - 25) / 250 * 10 = 5.
  return keepOnScale(((nativeEvent.locationX - piece.width / 2) / TRAVEL) * CAPTCHA_SCALE);
}

/**
 * In browsers the slider package draws every thumb 20 wide and hears no keys. Here the piece follows
 * the pointer or the arrow keys, and Enter lets go of it.
 */
export function PuzzleSlider({ startPosition, disabled, onRelease }: PuzzleSliderProps) {
  const [position, setPosition] = useState(startPosition);
  const follow = (event: GestureResponderEvent) => setPosition(readPosition(event));
  const keys = {
    onKeyDown: ({ key }: { key: string }) => {
      if (key === 'Enter') {
        onRelease(position);
      } else {
        // A key without a step adds 0 and so leaves the piece where it is.
        setPosition((current) => keepOnScale(current + (KEY_STEPS[key] ?? 0)));
      }
    },
  };
  return (
    <View
      style={[box, !disabled && { cursor: 'pointer' }]}
      role="slider"
      tabIndex={0}
      accessibilityLabel={getAccessibilityLabel('puzzlePiece')}
      aria-valuemin={0}
      aria-valuemax={CAPTCHA_SCALE}
      aria-valuenow={Number(position.toFixed(2))}
      aria-disabled={disabled}
      onStartShouldSetResponder={() => !disabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={follow}
      onResponderMove={follow}
      onResponderRelease={(event) => {
        follow(event);
        // Read from the event again, because the state set by `follow` can't be seen before the
        // next drawing.
        onRelease(readPosition(event));
      }}
      {...(!disabled && keys)}
    >
      <View style={[piece, { left: (position / CAPTCHA_SCALE) * TRAVEL }]}>
        <Image source={require('../../../res/images/captcha/puzzle-piece.png')} />
      </View>
    </View>
  );
}

/*
 * Shows the watch's seconds and milliseconds in the middle of the dial, or nothing at all while
 * the digits are hidden or blinked away.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { padWithZero } from '../../../core/utils/texts';
import { CvnText } from '../../../ui/text/CvnText';
import type { Entities } from '../engine/entities';
import { centreOn, PlayFieldStyleFactory } from '../PlayFieldStyleFactory';

/**
 * `advanceWatch` puts a new object in `value` each time; memo compares by identity, so a reading
 * changed in place would not be redrawn.
 */
type DigitProps = Pick<Entities['digit'], 'position' | 'value' | 'isVisible'>;

/**
 * Twice the ring's radius of 120, so the row is centred within the beads.
 */
const DIAL = { width: 240, height: 240 };

/** The watch's reading: "03:045". */
export const Digit = memo(function Digit({ position, value, isVisible }: DigitProps) {
  if (!isVisible) {
    return null;
  }
  const { digit } = PlayFieldStyleFactory.getStyle();
  return (
    <View style={[digit.row, centreOn(position, DIAL)]} role="timer">
      <CvnText style={digit.seconds}>{padWithZero(value.second, 2)}</CvnText>
      <CvnText style={digit.colon}>:</CvnText>
      <CvnText style={digit.milliseconds}>{padWithZero(value.millisecond, 3)}</CvnText>
    </View>
  );
});

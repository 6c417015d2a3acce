/*
 * Draws a question mark as a button, with a touch area reaching 10 beyond its edges. Its spoken
 * label joins the general help text and the topic, because the picture alone gives a screen reader
 * nothing to read.
 */
import { Image } from 'react-native';
import { getAccessibilityLabel } from '../../../../localisation/accessibilityLabels';
import { TouchSurface } from '../../../../ui/buttons/TouchSurface';
import { BagStyleFactory } from '../BagStyleFactory';

const QUESTION_MARK = require('../../../../res/images/iconquestiongrey.png');

/** `topic` tells the summary's question marks apart for screen readers. */
export function HelpIcon({ topic, onPress }: { topic: string; onPress: () => void }) {
  const table = BagStyleFactory.getStyle().summary.help;
  return (
    <TouchSurface
      style={table.styles}
      hitSlop={10}
      onPress={onPress}
      role="button"
      accessibilityLabel={`${getAccessibilityLabel('help')}, ${topic}`}
    >
      <Image source={QUESTION_MARK} style={table.image} />
    </TouchSurface>
  );
}

import type { ReactNode, Ref } from 'react';
import { Image, View } from 'react-native';
import { HighlightBoxStyleFactory } from './HighlightBoxStyleFactory';

const GOLD_TICK = require('../../res/images/icon-tick-circle-gold.png');
const RED_TICK = require('../../res/images/icon-tick-circle-red.png');

interface HighlightBoxProps {
  highlight?: boolean;
  /** Something is wrong with the chosen option. */
  highlightError?: boolean;
  /** Of an option that isn't chosen. */
  borderWidth?: number;
  children?: ReactNode;
  /** For scrolling to the option. */
  ref?: Ref<View>;
}

/** Frames one option of a list, with a tick on the chosen one. Presses are the option's own. */
export function HighlightBox({
  highlight,
  highlightError,
  borderWidth = 2,
  children,
  ref,
}: HighlightBoxProps) {
  const table = HighlightBoxStyleFactory.getStyle();
  const variant = highlightError ? table.frame._error : table.frame._highlight;
  return (
    <View ref={ref} style={table.styles}>
      <View style={[table.frame.styles, { borderWidth }, highlight && variant]}>{children}</View>
      {highlight && (
        <Image source={highlightError ? RED_TICK : GOLD_TICK} style={table.image.styles} />
      )}
    </View>
  );
}

import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { useWindowSize } from '../../core/common/windowSize';
import { DIAL_HEIGHT_SHARE } from '../playField/engine/entities';

const PICTURE = require('../assets/timer-stop-placeholder.png');
const LARGEST = 360;
const MARGIN = 16;

interface TimerFaceProps {
  /** As wide as a phone allows, unless given. */
  size?: number;
  /** For a text that runs over the beads. */
  isDimmed?: boolean;
  children: ReactNode;
}

/** The stopped watch with a text on its face. On tablets it stands where the game's dial does. */
export function TimerFace({ size, isDimmed, children }: TimerFaceProps) {
  const { width, height } = useWindowSize();
  const side = size ?? Math.min(LARGEST, width - 55);
  const top = GridLayout.isTablet ? DIAL_HEIGHT_SHARE * height - side / 2 : 0;
  return (
    <View
      style={{
        minHeight: side,
        marginTop: Math.max(MARGIN, top),
        alignSelf: 'stretch',
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Image
        source={PICTURE}
        style={{ position: 'absolute', width: side, height: side, opacity: isDimmed ? 0.25 : 1 }}
      />
      {children}
    </View>
  );
}

/*
 * Draws the 60 beads around the watch from one number, the level that Update raises. `getBeadMode`
 * turns a bead's index and the level into a mode, and MODES gives that mode's picture and size.
 * Each bead is memoised on plain values, so a new level redraws only the beads whose mode changes.
 */
import { memo } from 'react';
import { Image, View } from 'react-native';
import type { Entities, Point } from '../engine/entities';
import { centreOn, PlayFieldStyleFactory } from '../PlayFieldStyleFactory';

const BEAD_COUNT = 60;
const FIRST_RED_BEAD = 43;
const RADIUS = 120;

const MODES = {
  off: { source: require('../../assets/neon-off.png'), size: 14 },
  lit: { source: require('../../assets/neon-on.png'), size: 14 },
  glowing: { source: require('../../assets/neon-glow.png'), size: 44 },
  redLit: { source: require('../../assets/neon-red-on.png'), size: 14 },
  redGlowing: { source: require('../../assets/neon-red-glow.png'), size: 44 },
};

type BeadMode = keyof typeof MODES;

/**
 * Beads below the level are lit, the one at the level glows, the rest are off. At level 43 bead 42
 * is lit and bead 43 glows red; from level 60 on nothing glows.
 */
export function getBeadMode(index: number, level: number): BeadMode {
  const isRed = index >= FIRST_RED_BEAD;
  if (index < level) {
    return isRed ? 'redLit' : 'lit';
  }
  // Bead 0 is left out, or the ring would glow before the watch has started.
  if (index === level && index !== 0) {
    return isRed ? 'redGlowing' : 'glowing';
  }
  return 'off';
}

const Bead = memo(function Bead({ x, y, mode }: Point & { mode: BeadMode }) {
  const { source, size } = MODES[mode];
  const place = centreOn({ x, y }, { width: size, height: size });
  return <Image source={source} style={place} fadeDuration={0} />;
});

/** The ring around the watch, which fills clockwise from the top. */
export const Beads = memo(function Beads({ position, level }: Entities['beads']) {
  return (
    <View style={PlayFieldStyleFactory.getStyle().layer} aria-hidden>
      {Array.from({ length: BEAD_COUNT }, (_bead, index) => {
        // The quarter turn back puts bead 0 at the top: index 0 gives -90°, index 15 gives 0°, the
        // right-hand side. As y grows downwards, rising angles run clockwise.
        const angle = 2 * Math.PI * (index / BEAD_COUNT - 1 / 4);
        return (
          <Bead
            key={index}
            x={position.x + RADIUS * Math.cos(angle)}
            y={position.y + RADIUS * Math.sin(angle)}
            mode={getBeadMode(index, level)}
          />
        );
      })}
    </View>
  );
});

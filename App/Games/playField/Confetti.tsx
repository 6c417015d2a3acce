/*
 * Draws a shower of coloured pieces that fall, drift and spin once. A single animated value runs
 * from 0 to 1, and each piece derives its own movement from it through its random span. The
 * component is memoised and takes no props, so the redrawing of the play field in each frame
 * passes it by.
 */
import { memo, useEffect, useState } from 'react';
import { Animated, Easing, Platform, View } from 'react-native';
import { Colors } from '../../core/common/styleTokens';
import { useWindowSize } from '../../core/common/windowSize';
import { GameColors } from '../components/GameColors';
import { PlayFieldStyleFactory } from './PlayFieldStyleFactory';

const COUNT = 48;
const DURATION_MS = 4500;
const COLORS = [GameColors.accent, GameColors.spent, GameColors.light, Colors.lightGold.color];

const between = (least: number, most: number) => least + Math.random() * (most - least);

/**
 * A span of 0.2 to 0.8 lets a piece fall from 900 to 3600 ms. The two ranges don't overlap, so a
 * span always ascends, as interpolate requires.
 */
const scatter = () =>
  Array.from({ length: COUNT }, (_piece, index) => ({
    backgroundColor: COLORS[index % COLORS.length],
    widthShare: Math.random(),
    /** The part of the shower during which the piece falls. */
    span: [between(0, 0.35), between(0.7, 1)],
    drift: between(-60, 60),
    spin: between(-900, 900),
  }));

/** One shower, from the moment that it is drawn. Touches go through it. */
export const Confetti = memo(function Confetti() {
  const { width, height } = useWindowSize();
  // Scattered once and kept: new random values at a redraw would make the pieces jump.
  const [pieces] = useState(scatter);
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const shower = Animated.timing(progress, {
      toValue: 1,
      duration: DURATION_MS,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    shower.start();
    return () => shower.stop();
  }, [progress]);

  const { layer, confetto } = PlayFieldStyleFactory.getStyle();
  return (
    <View style={layer} testID="confetti">
      {pieces.map(({ backgroundColor, widthShare, span, drift, spin }, index) => {
        // Clamping holds a piece at its start before its span and at its end after it.
        const follow = (outputRange: number[] | string[]) =>
          progress.interpolate({ inputRange: span, outputRange, extrapolate: 'clamp' });
        // The turn comes last, since turning first would tilt the directions of the drift and the
        // fall.
        const transform = [
          { translateX: follow([0, drift]) },
          { translateY: follow([0, height + 40]) },
          { rotate: follow(['0deg', `${spin}deg`]) },
        ];
        return (
          <Animated.View
            key={index}
            style={[confetto, { backgroundColor, left: widthShare * width, transform }]}
          />
        );
      })}
    </View>
  );
});

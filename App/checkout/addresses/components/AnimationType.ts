/*
 * Fades views in or through a change over 200 ms; without a `delete` entry, removal isn't
 * animated.
 */
import { LayoutAnimation, type LayoutAnimationConfig } from 'react-native';

const fade = { type: LayoutAnimation.Types.linear, property: LayoutAnimation.Properties.opacity };

export const AnimationType = {
  CustomLayoutLinear: { duration: 200, create: fade, update: fade },
} satisfies Record<string, LayoutAnimationConfig>;

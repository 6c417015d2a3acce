/*
 * Fills the play field's layer with the flashing's colour; a new round has none yet, so the ground
 * colour is the default.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { GameColors } from '../../components/GameColors';
import type { Entities } from '../engine/entities';
import { PlayFieldStyleFactory } from '../PlayFieldStyleFactory';

export const Background = memo(function Background({
  backgroundColor = GameColors.ground,
}: Entities['background']) {
  return <View style={[PlayFieldStyleFactory.getStyle().layer, { backgroundColor }]} />;
});

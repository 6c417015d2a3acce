/*
 * Shows a title above a heart and a count such as " x3". The count picks the look: at 0 the heart
 * is the faded picture and the number takes its own style, otherwise the bright heart is used. The
 * caller's styles come last in each list, so they override the table's.
 */
import { memo } from 'react';
import { Image, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { CvnText } from '../../ui/text/CvnText';
import type { Point, Size } from '../playField/engine/entities';
import { centreOn } from '../playField/PlayFieldStyleFactory';
import { GameLifeStyleFactory } from './GameLifeStyleFactory';

const HEART = require('../assets/icon-heart-cyan.png');
const FADED_HEART = require('../assets/icon-heart-cyan-blurred.png');

interface GameLifeViewProps {
  /** The box's centre on the play field. In a column, `containerStyle` makes the box relative. */
  position?: Point;
  /**
   * Takes effect only together with `position`; with one of the two missing, the box isn't centred
   * on a point.
   */
  size?: Size;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  lifeStyle?: StyleProp<TextStyle>;
  gameLifeTitle: string;
  /**
   * Left out, it counts as 0, so the faded heart and " x0" appear.
   */
  gameLife?: number;
}

/** The rounds that a player has left. */
export const GameLifeView = memo(function GameLifeView({
  position,
  size,
  containerStyle,
  titleStyle,
  lifeStyle,
  gameLifeTitle,
  gameLife = 0,
}: GameLifeViewProps) {
  const table = GameLifeStyleFactory.getStyle();
  return (
    <View style={[table.box, position && size && centreOn(position, size), containerStyle]}>
      <CvnText style={[table.title, titleStyle]}>{gameLifeTitle}</CvnText>
      <View style={table.row}>
        <Image source={gameLife === 0 ? FADED_HEART : HEART} style={table.heart} />
        <CvnText style={[table.count, gameLife === 0 && table.noCount, lifeStyle]}>
          {` x${gameLife}`}
        </CvnText>
      </View>
    </View>
  );
});

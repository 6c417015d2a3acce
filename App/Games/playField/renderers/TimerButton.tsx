/*
 * Draws the start and stop button from what the engine keeps. `mode` picks the word and a pair of
 * pictures, and `isPressed` picks one of that pair. Nothing here changes the state or answers a
 * press.
 */
import { memo } from 'react';
import { Image, View } from 'react-native';
import { CvnText } from '../../../ui/text/CvnText';
import type { Entities } from '../engine/entities';
import { BUTTON_STATE } from '../engine/gameCodes';
import { centreOn, PlayFieldStyleFactory } from '../PlayFieldStyleFactory';

type TimerButtonProps = Pick<Entities['toggleButton'], 'position' | 'size' | 'mode'> & {
  /**
   * Comes from the caller: the entity keeps only its last touch, not a flag for this.
   */
  isPressed: boolean;
};

/** The words on the watch's button are the same in every language. */
const START = {
  text: 'START',
  up: require('../../assets/button-play.png'),
  down: require('../../assets/button-play-pressed.png'),
};
const STOP = {
  text: 'STOP',
  up: require('../../assets/button-stop.png'),
  down: require('../../assets/button-stop-pressed.png'),
};

/**
 * A disabled button uses the pressed picture for both positions, so it stays down whether touched
 * or not. Each BUTTON_STATE needs an entry, as the lookup below has no fallback.
 */
const LOOKS = {
  [BUTTON_STATE.PLAY_ACTIVE]: START,
  [BUTTON_STATE.PLAY_DISABLE]: { ...START, up: START.down },
  [BUTTON_STATE.STOP_ACTIVE]: STOP,
  [BUTTON_STATE.STOP_DISABLE]: { ...STOP, up: STOP.down },
};

/** Only a picture of the button: the play field takes the touches, frame by frame. */
export const TimerButton = memo(function TimerButton({
  position,
  size,
  mode,
  isPressed,
}: TimerButtonProps) {
  const { button } = PlayFieldStyleFactory.getStyle();
  const { text, up, down } = LOOKS[mode];
  return (
    <View style={[button.box, centreOn(position, size)]} accessible role="button" tabIndex={0}>
      <Image source={isPressed ? down : up} style={button.image} fadeDuration={0} />
      <CvnText style={[button.text, { fontSize: size.font }]}>{text}</CvnText>
    </View>
  );
});

/*
 * Joins the frame loop, the sounds and the drawing of a round. Touches and keys are queued in the
 * loop, whose systems change the entities; each frame is then drawn from those entities, and its
 * events go to the sounds and on to the parent. The round lives in the loop's entities rather than
 * in React state, which holds only the confetti. Pausing stops both loop and sounds, and a reset
 * replaces the entities.
 */
import { Component, createRef } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { getWindowSize } from '../../core/common/windowSize';
import { pressOnce } from '../../ui/buttons/TapShield';
import { GameLifeView } from '../components/GameLifeView';
import { Confetti } from './Confetti';
import { Click } from './engine/Click';
import { buildEntities, type RoundInputs, takePlaces, type TouchRecord } from './engine/entities';
import { FrameLoop } from './engine/FrameLoop';
import { GAME_EVENTS, type GameEvent, type GameEventType } from './engine/gameCodes';
import { Update } from './engine/Update';
import { GameSounds } from './GameSounds';
import { PlayFieldStyleFactory } from './PlayFieldStyleFactory';
import { Background } from './renderers/Background';
import { Beads } from './renderers/Beads';
import { Digit } from './renderers/Digit';
import { Footer } from './renderers/Footer';
import { TimerButton } from './renderers/TimerButton';

interface GameViewProps extends RoundInputs {
  isMuted: boolean;
  isPaused: boolean;
  /** Turning true, it clears the round away; only then does the field take up its other inputs. */
  isReset: boolean;
  onGameStatusChange: (type: GameEventType, time?: number) => void;
}

/** The play field: one round of the stop-watch at a time. It knows nothing of the server. */
export class GameView extends Component<GameViewProps, { hasConfetti: boolean }> {
  override state = { hasConfetti: false };

  private field = createRef<View>();
  /**
   * Where the field begins on the page; undefined until the first measurement.
   */
  private top?: number;
  private sounds?: GameSounds;
  /**
   * The systems run in this order, so Click acts on the entities as Update has left them in the
   * same frame.
   */
  private loop = new FrameLoop(this.buildEntities(), {
    systems: [Update, Click],
    // The entities are changed in place, which React can't notice by itself.
    draw: () => this.forceUpdate(),
    onEvent: (event) => this.handleEvent(event),
  });

  override componentDidMount() {
    this.sounds = new GameSounds();
    this.sounds.setMuted(this.props.isMuted);
    if (!this.props.isPaused) {
      this.loop.start();
    }
  }

  override componentDidUpdate(prevProps: GameViewProps) {
    const { isMuted, isPaused, isReset } = this.props;
    if (isMuted !== prevProps.isMuted) {
      this.sounds?.setMuted(isMuted);
    }
    if (isPaused && !prevProps.isPaused) {
      // Touches still waiting are dropped, and none are taken up until the loop starts again.
      this.loop.stop();
      this.sounds?.pause();
    } else if (!isPaused && prevProps.isPaused) {
      this.loop.start();
      this.sounds?.resume();
    }
    // Stopping the sounds also makes an ending that still waits for the ticking resolve to false,
    // so confetti of the old round can't appear in the new one. The entities are built from the
    // props of this update.
    if (isReset && !prevProps.isReset) {
      this.sounds?.stop();
      this.setState({ hasConfetti: false });
      this.loop.swap(this.buildEntities());
    }
  }

  override componentWillUnmount() {
    this.loop.stop();
    this.sounds?.release();
  }

  private buildEntities() {
    return buildEntities({ ...getWindowSize(), top: this.top }, this.props);
  }

  private handleEvent({ type, time }: GameEvent) {
    if (type === GAME_EVENTS.TIMER_START) {
      this.sounds?.startTicking();
    } else if (type === GAME_EVENTS.TIMER_STOP) {
      // The confetti waits until the ticking has stopped, and stays away if the round was cleared
      // meanwhile.
      void this.sounds?.end('winning').then((hasConfetti) => this.setState({ hasConfetti }));
    } else if (type === GAME_EVENTS.TIMER_TIMES_UP) {
      void this.sounds?.end('timesUp');
    }
    // The parent hears of the event at once, without waiting for the sounds.
    this.props.onGameStatusChange(type, time);
  }

  /** Bars and notches differ in height, and browsers resize: touches must meet what is drawn. */
  private measure = () =>
    this.field.current?.measure((_x, _y, _width, _height, _pageX, pageY) => {
      // A round may be running, so its entities stay in the loop and only take their places from a
      // newly built set.
      this.top = pageY;
      takePlaces(this.loop.entities, this.buildEntities());
    });

  /** Browsers report the mouse in the same way as a finger. */
  private recordTouches =
    (type: TouchRecord['type']) =>
    ({ nativeEvent }: GestureResponderEvent) =>
      nativeEvent.changedTouches.forEach(({ pageX, pageY }) =>
        this.loop.addTouch({ type, event: { pageX: pageX - getWindowSize().left, pageY } }),
      );

  private endTouches = (event: GestureResponderEvent) =>
    pressOnce(event, () => this.recordTouches('end')(event));

  /** Keys come from the button, which alone can take the focus. */
  private tapByKey = ({ key, repeat }: { key: string; repeat: boolean }) => {
    // A key that is held down repeats; counting the repeats would start the watch and stop it
    // again.
    if ((key === 'Enter' || key === ' ') && !repeat) {
      const { position, appBarHeight } = this.loop.entities.toggleButton;
      // Click subtracts the bar's height from pageY, so it is added here to hit the button's exact
      // centre. An "end" is enough, because the button acts on that alone.
      const event = { pageX: position.x, pageY: position.y + appBarHeight };
      this.loop.addTouch({ type: 'end', event });
    }
  };

  private inputHandlers = {
    onStartShouldSetResponder: () => true,
    // Once a touch has begun here, no other view may take it over, or its end would go missing.
    onResponderTerminationRequest: () => false,
    onResponderStart: this.recordTouches('start'),
    onResponderEnd: this.endTouches,
    onKeyDown: this.tapByKey,
  };

  override render() {
    // Read anew at each drawing, because a reset puts other entities into the loop.
    const { background, beads, digit, toggleButton, footer, gameLifeView } = this.loop.entities;
    return (
      <View
        ref={this.field}
        testID="playField"
        style={PlayFieldStyleFactory.getStyle().field}
        onLayout={this.measure}
        {...this.inputHandlers}
      >
        <Background {...background} />
        <Beads {...beads} />
        <Digit position={digit.position} value={digit.value} isVisible={digit.isVisible} />
        <TimerButton
          position={toggleButton.position}
          size={toggleButton.size}
          mode={toggleButton.mode}
          isPressed={toggleButton.touch?.type === 'start'}
        />
        <Footer {...footer} />
        <GameLifeView {...gameLifeView} />
        {this.state.hasConfetti && <Confetti />}
      </View>
    );
  }
}

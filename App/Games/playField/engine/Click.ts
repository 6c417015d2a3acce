/*
 * Applies a frame's touches to the button. Each start or end is tested against the button's box,
 * and an end inside it moves the round on according to the button's mode.
 */
import { endRound, type Entities, type TouchRecord } from './entities';
import type { Frame, System } from './FrameLoop';
import { BUTTON_STATE, GAME_EVENTS } from './gameCodes';

function isOnButton({ toggleButton }: Entities, { event }: TouchRecord): boolean {
  const { position, size, appBarHeight } = toggleButton;
  // Touches are measured from the top of the page, the button from below the bar. The edges don't
  // count: a button 100 wide at x 180 is hit between 130 and 230, exclusive.
  return (
    Math.abs(event.pageX - position.x) < size.width / 2 &&
    Math.abs(event.pageY - appBarHeight - position.y) < size.height / 2
  );
}

function release(entities: Entities, dispatch: Frame['dispatch']) {
  const { toggleButton, digit } = entities;
  // Any other mode ignores the tap.
  switch (toggleButton.mode) {
    case BUTTON_STATE.PLAY_ACTIVE:
      toggleButton.mode = BUTTON_STATE.STOP_ACTIVE;
      digit.isCounting = true;
      dispatch({ type: GAME_EVENTS.TIMER_START });
      break;
    case BUTTON_STATE.PLAY_DISABLE:
      dispatch({ type: GAME_EVENTS.TIMER_DISABLE });
      break;
    case BUTTON_STATE.STOP_ACTIVE:
      dispatch({ type: GAME_EVENTS.TIMER_STOP, time: endRound(entities) });
      break;
  }
}

/** What the finger does: the button acts where a touch ends, wherever it began. */
export const Click: System = (entities, { touches, dispatch }) => {
  const { toggleButton } = entities;
  for (const touch of touches.filter(({ type }) => type !== 'move')) {
    const isEnd = touch.type === 'end';
    const isHit = isOnButton(entities, touch);
    // An end outside also replaces the recorded touch, or the button would go on looking pressed.
    if (isHit || (isEnd && toggleButton.touch)) {
      toggleButton.touch = touch;
    }
    if (isHit && isEnd) {
      release(entities, dispatch);
    }
  }
  return entities;
};

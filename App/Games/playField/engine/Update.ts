import { GameColors } from '../../components/GameColors';
import { endRound, type Entities } from './entities';
import type { Frame, System } from './FrameLoop';
import { GAME_EVENTS, SECONDS_DURATION } from './gameCodes';

/** From this second on the digits are hidden and the ground flashes. */
const BLIND_SECOND = 7;
const LAST_LEVEL = 61;
const BEAD_MS = (1000 * SECONDS_DURATION) / LAST_LEVEL;
const SLOWEST_FLASH_MS = 300;
const BLINK_MS = 500;

/** The flashing goes on from round to round where it stood. */
const flash = { elapsed: 0, isLitNext: true };

/** What a frame brings beyond the full second is dropped: the watch is a little slow. */
function advanceWatch({ digit }: Entities, delta: number) {
  let { second } = digit.value;
  let millisecond = digit.tickTimer + (second <= SECONDS_DURATION ? delta : 0);
  if (millisecond >= 1000) {
    second += 1;
    millisecond = 0;
    digit.isVisible &&= second < BLIND_SECOND;
  }
  digit.value = { second, millisecond };
  digit.tickTimer = millisecond;
}

function advanceBeads({ digit, beads }: Entities, delta: number) {
  digit.tickBead += delta;
  if (digit.tickBead >= BEAD_MS) {
    beads.level = Math.min(LAST_LEVEL, beads.level + 1);
    digit.tickBead = 0;
  }
}

/** Faster with every second. */
function advanceFlash({ digit, background }: Entities, delta: number) {
  flash.elapsed += delta;
  const blindSeconds = digit.value.second - BLIND_SECOND + 1;
  if (blindSeconds > 0 && flash.elapsed >= SLOWEST_FLASH_MS / blindSeconds) {
    background.backgroundColor = flash.isLitNext ? GameColors.bar : GameColors.ground;
    flash.isLitNext = !flash.isLitNext;
    flash.elapsed = 0;
  }
}

function count(entities: Entities, { time: { delta }, dispatch }: Frame) {
  advanceWatch(entities, delta);
  const { second, millisecond } = entities.digit.value;
  // A reading of exactly 10:000 is the perfect one, and can still be stopped.
  if (second >= SECONDS_DURATION && millisecond > 0) {
    dispatch({ type: GAME_EVENTS.TIMER_TIMES_UP, time: endRound(entities) });
  }
  advanceBeads(entities, delta);
  advanceFlash(entities, delta);
}

function blink({ digit }: Entities, delta: number) {
  digit.tickTimer += delta;
  if (digit.tickTimer >= BLINK_MS) {
    digit.isVisible = !digit.isVisible;
    digit.tickTimer = 0;
  }
}

/** What time does: the watch, the ring and the flashing; after the round, the blinking. */
export const Update: System = (entities, frame) => {
  if (entities.digit.isCounting) {
    count(entities, frame);
  } else if (entities.digit.isHit) {
    blink(entities, frame.time.delta);
  }
  return entities;
};

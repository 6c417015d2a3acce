import { Platform } from 'react-native';
import { GameColors } from '../../components/GameColors';
import { BUTTON_STATE, type ButtonState } from './gameCodes';

export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

export interface TouchRecord {
  type: 'start' | 'move' | 'end';
  event: { pageX: number; pageY: number };
}

/** All that a round consists of. The systems change it in place. */
export interface Entities {
  background: { backgroundColor?: string };
  /** `level`: how many beads the watch has passed. */
  beads: { position: Point; level: number };
  digit: {
    position: Point;
    value: { second: number; millisecond: number };
    isVisible: boolean;
    /** The round has ended. */
    isHit: boolean;
    isCounting: boolean;
    /** Milliseconds since the last bead. */
    tickBead: number;
    /** Milliseconds of the running second; after the round, since the last blink. */
    tickTimer: number;
  };
  toggleButton: {
    position: Point;
    size: Size & { font: number };
    mode: ButtonState;
    /** How far below the top of the page the play field begins. */
    appBarHeight: number;
    touch?: TouchRecord;
  };
  footer: { size: Size; footerText: string };
  gameLifeView: { position: Point; size: Size; gameLifeTitle: string; gameLife?: number };
}

export interface RoundInputs {
  /** Rounds left. */
  gameLife?: number;
  /** The player has won every prize of the campaign. */
  isHasGetAll: boolean;
  footerText: string;
  gameLifeTitle: string;
}

export interface FieldBounds extends Size {
  /** Where the play field begins on the page, once that has been measured. */
  top?: number;
}

/** The dial's centre, as a share of the window's height. */
export const DIAL_HEIGHT_SHARE = 0.24;

export function buildEntities(
  { width, height, top = Platform.OS === 'ios' ? 64 : 20 }: FieldBounds,
  { gameLife, isHasGetAll, footerText, gameLifeTitle }: RoundInputs,
): Entities {
  const at = (heightShare: number) => ({ x: width / 2, y: heightShare * height });
  return {
    background: {},
    beads: { position: at(DIAL_HEIGHT_SHARE), level: 0 },
    digit: {
      position: at(DIAL_HEIGHT_SHARE),
      value: { second: 0, millisecond: 0 },
      isVisible: true,
      isHit: false,
      isCounting: false,
      tickBead: 0,
      tickTimer: 0,
    },
    toggleButton: {
      position: at(0.56),
      size: { height: 80, width: 75, font: 14 },
      mode: gameLife === 0 || isHasGetAll ? BUTTON_STATE.PLAY_DISABLE : BUTTON_STATE.PLAY_ACTIVE,
      appBarHeight: top,
    },
    footer: { size: { height: 44, width }, footerText },
    gameLifeView: { position: at(0.72), size: { height: 79, width: 205 }, gameLifeTitle, gameLife },
  };
}

/** Moves a round to the places of another one, as when the window changes; the round goes on. */
export function takePlaces(entities: Entities, model: Entities): void {
  for (const name of ['beads', 'digit', 'toggleButton', 'gameLifeView'] as const) {
    entities[name].position = model[name].position;
  }
  entities.toggleButton.appBarHeight = model.toggleButton.appBarHeight;
  entities.footer.size = model.footer.size;
}

/** Gives the watch's last reading in milliseconds. */
export function endRound({ toggleButton, digit, background }: Entities): number {
  toggleButton.mode = BUTTON_STATE.STOP_DISABLE;
  digit.isCounting = false;
  digit.isHit = true;
  background.backgroundColor = GameColors.ground;
  return 1000 * digit.value.second + digit.value.millisecond;
}

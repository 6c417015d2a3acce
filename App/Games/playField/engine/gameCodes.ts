export const SECONDS_DURATION = 10;

export const GAME_EVENTS = {
  TIMER_START: 1,
  TIMER_STOP: 2,
  TIMER_TIMES_UP: 3,
  /** The start button was tapped while there is nothing left to play for. */
  TIMER_DISABLE: 4,
} as const;

export const BUTTON_STATE = {
  PLAY_ACTIVE: 0,
  PLAY_DISABLE: 1,
  STOP_ACTIVE: 2,
  STOP_DISABLE: 3,
} as const;

export type GameEventType = (typeof GAME_EVENTS)[keyof typeof GAME_EVENTS];
export type ButtonState = (typeof BUTTON_STATE)[keyof typeof BUTTON_STATE];

export interface GameEvent {
  type: GameEventType;
  /** The watch's reading in milliseconds, for the events that end a round. */
  time?: number;
}

import type { Entities, TouchRecord } from './entities';
import type { GameEvent } from './gameCodes';

export interface Frame {
  /** Milliseconds since the frame before; 0 after a start or a swap. */
  time: { delta: number };
  touches: readonly TouchRecord[];
  dispatch: (event: GameEvent) => void;
}

export type System = (entities: Entities, frame: Frame) => Entities;

interface FrameLoopOptions {
  systems: readonly System[];
  draw: () => void;
  /** Hears each event after the frame that dispatched it. */
  onEvent: (event: GameEvent) => void;
}

/** Runs the systems over the entities once in every animation frame. */
export class FrameLoop {
  private request?: number;
  private lastStamp?: number;
  private touches: TouchRecord[] = [];

  constructor(
    public entities: Entities,
    private readonly options: FrameLoopOptions,
  ) {}

  start() {
    this.request ??= requestAnimationFrame(this.runFrame);
  }

  /** The time until the next start doesn't count. */
  stop() {
    if (this.request !== undefined) {
      cancelAnimationFrame(this.request);
    }
    this.request = undefined;
    this.forgetLastFrame();
  }

  swap(entities: Entities) {
    this.entities = entities;
    this.forgetLastFrame();
    this.options.draw();
  }

  addTouch(touch: TouchRecord) {
    if (this.request !== undefined) {
      this.touches.push(touch);
    }
  }

  private forgetLastFrame() {
    this.lastStamp = undefined;
    this.touches = [];
  }

  private runFrame = (exactStamp: number) => {
    this.request = requestAnimationFrame(this.runFrame);
    // The watch counts whole milliseconds. Rounding the stamps, not the deltas, adds up no error.
    const stamp = Math.round(exactStamp);
    const events: GameEvent[] = [];
    const frame: Frame = {
      time: { delta: stamp - (this.lastStamp ?? stamp) },
      touches: this.touches.splice(0),
      dispatch: (event) => events.push(event),
    };
    this.lastStamp = stamp;
    const { systems, draw, onEvent } = this.options;
    this.entities = systems.reduce((entities, system) => system(entities, frame), this.entities);
    draw();
    events.forEach((event) => onEvent(event));
  };
}

import { loadSound, type Sound } from '../../core/platform/sound';

/** The ticking, and the two sounds with which a round can end. */
export class GameSounds {
  private readonly ticking = loadSound(require('../../res/sounds/tick_tock.mp3'), { loops: true });
  private readonly endings = {
    timesUp: loadSound(require('../../res/sounds/times_up.wav')),
    winning: loadSound(require('../../res/sounds/winning.wav')),
  };
  private readonly all = [this.ticking, ...Object.values(this.endings)];
  private paused: Sound[] = [];
  private round = 0;

  setMuted(isMuted: boolean) {
    this.all.forEach((sound) => sound.setMuted(isMuted));
  }

  startTicking() {
    this.ticking.play();
  }

  /** The ending follows the ticking, unless the round has been cleared away meanwhile: false. */
  async end(ending: 'timesUp' | 'winning'): Promise<boolean> {
    const { round } = this;
    await this.ticking.stop();
    if (round === this.round) {
      this.endings[ending].play();
    }
    return round === this.round;
  }

  pause() {
    this.paused = this.all.filter((sound) => sound.isPlaying());
    this.paused.forEach((sound) => sound.pause());
  }

  resume() {
    this.paused.splice(0).forEach((sound) => sound.play());
  }

  stop() {
    this.round += 1;
    this.paused = [];
    this.all.forEach((sound) => void sound.stop());
  }

  release() {
    this.round += 1;
    this.all.forEach((sound) => sound.release());
  }
}

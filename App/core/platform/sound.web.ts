import type { Sound } from './sound';

/** In browsers a resource is its address. */
export function loadSound(resource: string, { loops = false } = {}): Sound {
  const audio = new Audio(resource);
  audio.loop = loops;
  return {
    isPlaying: () => !audio.paused,
    // Refused when the file didn't come, or when a pause overtakes the start.
    play: () => void audio.play().catch(() => undefined),
    pause: () => audio.pause(),
    async stop() {
      audio.pause();
      audio.currentTime = 0;
    },
    setMuted(isMuted) {
      audio.volume = isMuted ? 0 : 1;
      // Browsers on iOS leave the volume to the device's buttons.
      audio.muted = isMuted;
    },
    release() {
      audio.pause();
      audio.removeAttribute('src');
      audio.load();
    },
  };
}

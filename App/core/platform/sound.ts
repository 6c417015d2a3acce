import { createAudioPlayer } from 'expo-audio';

/** A sound of the app's resources. One that doesn't load stays silent, and nobody is told. */
export interface Sound {
  isPlaying(): boolean;
  play(): void;
  pause(): void;
  /** Completes when the sound is back at its beginning. */
  stop(): Promise<void>;
  /** Holds for a sound that is still loading, too. */
  setMuted(isMuted: boolean): void;
  release(): void;
}

export function loadSound(resource: number, { loops = false } = {}): Sound {
  const player = createAudioPlayer(resource);
  player.loop = loops;
  let volume = 1;
  const loading = player.addListener('playbackStatusUpdate', ({ isLoaded }) => {
    if (isLoaded) {
      player.volume = volume;
      loading.remove();
    }
  });
  return {
    isPlaying: () => player.playing,
    play: () => player.play(),
    pause: () => player.pause(),
    stop() {
      player.pause();
      return player.seekTo(0).catch(() => undefined);
    },
    setMuted(isMuted) {
      volume = isMuted ? 0 : 1;
      player.volume = volume;
    },
    release() {
      loading.remove();
      player.pause();
      player.remove();
    },
  };
}

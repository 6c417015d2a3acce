import { BackHandler } from 'react-native';

/** The listener says whether it has used the press up; the system leaves the app otherwise. */
export function addBackListener(listener: () => boolean): { remove: () => void } {
  return BackHandler.addEventListener('hardwareBackPress', listener);
}

/** A phone's web views keep their history to themselves. */
export function dropFrameHistory(): void {}

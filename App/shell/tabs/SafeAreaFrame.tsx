import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { Keyboard, Platform, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { leaveSidesFree } from '../../core/common/windowSize';
import { StatusBarStyle } from '../routes/StatusBarStyle';

interface SafeAreaFrameProps {
  routeName: string;
  isSignedIn: boolean;
  children: ReactNode;
}

/** Android draws apps from edge to edge and leaves it to them to make room for the keyboard. */
function useAndroidKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (Platform.OS !== 'android') {
      return undefined;
    }
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', (event) => setHeight(event.endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => setHeight(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return height;
}

/**
 * Keeps the app clear of notches and system bars, in the colours of the route shown. iPhones
 * without a notch have none to clear: their navigation bars reach under the status bar.
 */
export function SafeAreaFrame({ routeName, isSignedIn, children }: SafeAreaFrameProps) {
  const insets = useSafeAreaInsets();
  useLayoutEffect(() => leaveSidesFree(insets), [insets]);
  const keyboardHeight = useAndroidKeyboardHeight();
  const reachesUnderStatusBar = Platform.OS === 'ios' && insets.bottom === 0;
  return (
    <View style={{ flex: 1, backgroundColor: StatusBarStyle.iosStatusBarColor(routeName) }}>
      <View
        style={{
          position: 'absolute',
          bottom: 0,
          left: 0,
          right: 0,
          height: 100,
          backgroundColor: StatusBarStyle.iosSafeAreaColor(routeName, isSignedIn),
        }}
      />
      <View
        style={{
          flex: 1,
          paddingTop: reachesUnderStatusBar ? 0 : insets.top,
          paddingBottom: insets.bottom + keyboardHeight,
          paddingLeft: insets.left,
          paddingRight: insets.right,
        }}
      >
        {children}
      </View>
    </View>
  );
}

import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StatusBarStyle } from '../routes/StatusBarStyle';

interface SafeAreaFrameProps {
  routeName: string;
  isSignedIn: boolean;
  children: ReactNode;
}

/**
 * Keeps the app clear of notches and system bars, in the colours of the route shown. iPhones
 * without a notch have none to clear: their navigation bars reach under the status bar.
 */
export function SafeAreaFrame({ routeName, isSignedIn, children }: SafeAreaFrameProps) {
  const insets = useSafeAreaInsets();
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
          paddingBottom: insets.bottom,
          paddingLeft: insets.left,
          paddingRight: insets.right,
        }}
      >
        {children}
      </View>
    </View>
  );
}

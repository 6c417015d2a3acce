import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/** What every app made with these tools has to load before it can show anything. */
registerRootComponent(() => (
  <SafeAreaProvider>
    <Text>Home</Text>
  </SafeAreaProvider>
));

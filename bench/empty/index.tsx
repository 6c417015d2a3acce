/*
 * Registers a root that nests one stack inside one tab and hides the headers and the tab bar, so a
 * single text is drawn while both navigators still do their work.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

const Home = () => <Text>Home</Text>;
/**
 * The tab's component is itself a navigator; it belongs to the container around the tabs and needs
 * none of its own.
 */
const HomeTab = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name="home" component={Home} />
  </Stack.Navigator>
);

/** What an app made with these tools usually starts with: tabs, a stack and one text. */
registerRootComponent(() => (
  <NavigationContainer>
    <Tabs.Navigator screenOptions={{ headerShown: false, tabBarStyle: { display: 'none' } }}>
      <Tabs.Screen name="tab" component={HomeTab} />
    </Tabs.Navigator>
  </NavigationContainer>
));

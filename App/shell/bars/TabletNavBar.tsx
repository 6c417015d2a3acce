import { Image, StyleSheet, View } from 'react-native';
import { Colors, NavBarHeight } from '../../core/common/styleTokens';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { MainMenuBar } from '../menu/MainMenuBar';
import type { RouteProps } from '../routes/RouteProps';
import { isRootRoute } from '../routes/routeTests';
import type { NavigationDelegate } from '../stack/NavigationDelegate';

interface TabletNavBarProps {
  /** The listing on screen. */
  route: RouteProps;
  routes: RouteProps[];
  navDelegate: NavigationDelegate;
  goBack: () => void;
  gotoSearchScreen: () => void;
}

/** The bar that a tab's listings share on tablets, with the main menu as its title. */
export function TabletNavBar({
  route,
  routes,
  navDelegate,
  goBack,
  gotoSearchScreen,
}: TabletNavBarProps) {
  return (
    <View style={styles.bar}>
      <View style={styles.side}>
        {!isRootRoute(routes, route.name) && (
          <TouchSurface
            style={styles.button}
            role="button"
            accessibilityLabel={getAccessibilityLabel('back')}
            onPress={goBack}
          >
            <Image source={require('../../res/images/icon-nav-back-light.png')} />
          </TouchSurface>
        )}
      </View>
      <View style={styles.title}>
        <MainMenuBar titleUrl={route.url} navigator={navDelegate} />
      </View>
      <View style={styles.side}>
        <TouchSurface
          style={styles.button}
          role="button"
          accessibilityLabel={getAccessibilityLabel('search')}
          onPress={gotoSearchScreen}
        >
          <Image source={require('../../res/images/icon-nav-search.png')} />
        </TouchSurface>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...Colors._pureBlack,
    flexDirection: 'row',
    alignItems: 'flex-end',
    height: NavBarHeight,
  },
  side: { width: 52, height: 40 },
  button: { width: 52, height: 44, alignItems: 'center', justifyContent: 'center', top: -2 },
  title: { flex: 1, alignItems: 'center' },
});

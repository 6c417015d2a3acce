/*
 * Shows the explanation of sell back with a button that leads on to the hub. The button prefers a
 * hub that is already open, and only without one does the login status from the store decide where
 * it goes.
 */
import { connect } from 'react-redux';
import { AuthStatus } from '../../core/store/AuthStatus';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { buildHubRoute } from '../logic/sellRoutes';
import { SellBackInfoContent } from './components/SellBackInfoContent';

const select = ({ profile }: RootState) => ({
  isLoggedIn: AuthStatus.isAuthenticated(profile.data),
});

/** Explains sell back, and leads to the hub. */
class SellBackInfo extends Screen<ScreenProps<'sellBackInfo', typeof select>>('sellBackInfo') {
  /**
   * The search for an open hub comes first because opening a new one would leave two among the
   * routes. With an open hub the login status plays no part; without one, a guest gets the login
   * screen in place of the hub.
   */
  private goSellBack = () => {
    const { navigator, isLoggedIn } = this.props;
    const hub = buildHubRoute();
    const openHub = navigator.getPopToRoute(hub);
    if (openHub) {
      navigator.popToRoute(openHub);
    } else {
      navigator.go(isLoggedIn ? hub : { name: 'login' });
    }
  };

  override render() {
    const { navigator } = this.props;
    const navBar = NavBarFactory.create('sellBackInfo', {
      title: LabelStore.getLabelWithKey('SellBackInfo-title'),
      onBackPress: navigator.back,
      navigator,
    });
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBar}>
        <SellBackInfoContent navigator={navigator} onGoSellBack={this.goSellBack} />
      </NavScene>
    );
  }
}

export const SellBackInfoScreen = connect(select)(SellBackInfo);

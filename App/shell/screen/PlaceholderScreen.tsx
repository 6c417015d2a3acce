/*
 * Draws the route's name in the middle of an otherwise empty `NavScene`, with a navigation bar
 * that leads back unless the route is the root of its stack.
 */
import { View } from 'react-native';
import { CvnText } from '../../ui/text/CvnText';
import { NavBarFactory } from '../bars/NavBarFactory';
import { NavScene } from './NavScene';
import type { RouteName } from '../routes/RouteProps';
import { isRootRoute } from '../routes/routeTests';
import type { SceneProps } from './SceneProps';
import { Screen } from './Screen';

/** Stands for a screen that isn't built yet and shows the name of its route. */
export class PlaceholderScreen extends Screen<
  SceneProps & { name: RouteName; customTitle?: string }
>('home') {
  /**
   * Created once per instance, from the props and the stack at that moment: later changes to
   * either don't alter the title or the back button. With the routes home and cart, a cart
   * placeholder gets `navigator.back`, and a home one gets no handler.
   */
  private navBarBuilder = NavBarFactory.create('', {
    title: this.props.customTitle,
    onBackPress: isRootRoute(this.props.navigator.getCurrentRoutes(), this.props.name)
      ? undefined
      : this.props.navigator.back,
  });

  override render() {
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={this.navBarBuilder}>
        <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
          <CvnText>{this.props.name}</CvnText>
        </View>
      </NavScene>
    );
  }
}

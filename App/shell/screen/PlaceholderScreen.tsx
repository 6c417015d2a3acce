import { View } from 'react-native';
import { CvnText } from '../../ui/text/CvnText';
import { NavBarFactory } from '../bars/NavBarFactory';
import { NavScene } from './NavScene';
import type { RouteProps } from '../routes/RouteProps';
import { isRootRoute } from '../routes/routeTests';
import { Screen } from './Screen';

/** Stands for a screen that isn't built yet and shows the name of its route. */
export class PlaceholderScreen extends Screen<RouteProps>('placeholder') {
  private navBarBuilder = NavBarFactory.create('', {
    title: this.props.customTitle ?? this.props.title,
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

import { NavBarFactory } from '../bars/NavBarFactory';
import type { RouteName } from '../routes/RouteProps';
import { NavScene } from '../screen/NavScene';
import type { SceneProps } from '../screen/SceneProps';
import { Screen } from '../screen/Screen';
import { LabelStore } from '../../localisation/LabelStore';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';

/** `notLoaded`: the screen's code could not be fetched, as when the connection is lost. */
export type StandInReason = 'loading' | 'notLoaded' | 'broken';

interface SceneStandInProps extends SceneProps {
  name: RouteName;
  reason: StandInReason;
  onTryAgain: () => void;
}

/** Holds the place of a screen that can't be shown, with a way back and its route's tab bar. */
export class SceneStandIn extends Screen<SceneStandInProps>('genericLink') {
  private navBarBuilder = NavBarFactory.create('', {
    onBackPress: this.props.navigator.isRootScreen() ? undefined : this.props.navigator.back,
  });

  override render() {
    const { reason, onTryAgain } = this.props;
    const noNetwork = LabelStore.getLabelWithKey(
      'productDetailScreen-modalMessage-NoNetworkMessage',
    );
    return (
      <NavScene navBarBuilder={this.navBarBuilder}>
        {reason === 'loading' ? (
          <LoadingIndicator visible />
        ) : (
          <LoadFailureView
            message={reason === 'notLoaded' ? noNetwork : undefined}
            onTryAgain={onTryAgain}
          />
        )}
      </NavScene>
    );
  }
}

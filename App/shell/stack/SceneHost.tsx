import { Component } from 'react';
import { useSelector } from 'react-redux';
import { afterFrame } from '../../core/common/afterFrame';
import { bugsnagError } from '../../core/platform/reporting';
import type { RootState } from '../../core/store/types';
import type { RouteProps } from '../routes/RouteProps';
import type { SceneProps } from '../screen/SceneProps';
import { type SceneFailure, SceneFailureView } from './SceneFailureView';
import { findLoadedScene, loadScene, type Scene } from './sceneRegistry';

interface SceneHostProps {
  route: RouteProps;
  sceneProps: SceneProps;
  /** The screen stands on the page, with all that contains it, and can hear its focus. */
  onMount: () => void;
  onUnmount: () => void;
}

interface SceneHostState {
  scene: Scene | null;
  failure: SceneFailure | null;
}

/**
 * Draws the screen of a route, loading its code when it is opened for the first time. A screen that
 * fails to draw itself, as on data that makes no sense, takes no other screen with it.
 */
export class SceneHost extends Component<SceneHostProps, SceneHostState> {
  override state: SceneHostState = {
    scene: findLoadedScene(this.props.route.name),
    failure: null,
  };
  private isGone = false;
  private callOffReport?: () => void;

  static getDerivedStateFromError(): Partial<SceneHostState> {
    return { failure: 'broken' };
  }

  override componentDidMount() {
    if (this.state.scene) {
      this.reportMount();
    } else {
      void this.load();
    }
  }

  override shouldComponentUpdate(_props: SceneHostProps, state: SceneHostState) {
    return state !== this.state;
  }

  override componentDidCatch(error: Error) {
    bugsnagError(error, 'Screen ' + this.props.route.name, 'warning');
    this.reportUnmount();
  }

  override componentWillUnmount() {
    this.isGone = true;
    this.reportUnmount();
  }

  /** The page is shown first and hears of its focus then, which is when most pages set to work. */
  private reportMount = () => {
    this.callOffReport = afterFrame(this.props.onMount);
  };

  private reportUnmount() {
    this.callOffReport?.();
    this.props.onUnmount();
  }

  private load = async () => {
    this.setState({ failure: null });
    try {
      const scene = await loadScene(this.props.route.name);
      if (!this.isGone) {
        this.setState({ scene }, this.reportMount);
      }
    } catch {
      if (!this.isGone) {
        this.setState({ failure: 'notLoaded' });
      }
    }
  };

  override render() {
    const { route, sceneProps } = this.props;
    const { scene, failure } = this.state;
    if (failure) {
      return (
        <SceneFailureView
          failure={failure}
          onTryAgain={this.load}
          onBack={sceneProps.navigator.isRootScreen() ? undefined : sceneProps.navigator.back}
        />
      );
    }
    return scene && <TranslatedScene scene={scene} route={route} sceneProps={sceneProps} />;
  }
}

/** Hands every screen the current label table, so that a change of language redraws it. */
function TranslatedScene({
  scene: Scene,
  route,
  sceneProps,
}: Pick<SceneHostProps, 'route' | 'sceneProps'> & { scene: Scene }) {
  const labels = useSelector(({ label }: RootState) => label.data);
  return <Scene {...route} {...sceneProps} labels={labels} />;
}

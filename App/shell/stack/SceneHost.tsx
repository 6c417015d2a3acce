import { Component, type ComponentType } from 'react';
import type { RouteProps } from '../routes/RouteProps';
import type { SceneProps } from '../SceneProps';
import { SceneNotLoaded } from './SceneNotLoaded';
import { findLoadedScene, loadScene } from './sceneRegistry';

interface SceneHostProps {
  route: RouteProps;
  sceneProps: SceneProps;
  /** The screen stands on the page, with all that contains it, and can hear its focus. */
  onMount: () => void;
  onUnmount: () => void;
}

interface SceneHostState {
  scene: ComponentType<RouteProps & SceneProps> | null;
  hasFailed: boolean;
}

/** Draws the screen of a route, loading its code when it is opened for the first time. */
export class SceneHost extends Component<SceneHostProps, SceneHostState> {
  override state: SceneHostState = {
    scene: findLoadedScene(this.props.route.name),
    hasFailed: false,
  };
  private isMounted = false;

  override componentDidMount() {
    this.isMounted = true;
    if (this.state.scene) {
      queueMicrotask(this.props.onMount);
    } else {
      this.load();
    }
  }

  override shouldComponentUpdate(_props: SceneHostProps, state: SceneHostState) {
    return state !== this.state;
  }

  override componentWillUnmount() {
    this.isMounted = false;
    this.props.onUnmount();
  }

  private load = async () => {
    this.setState({ hasFailed: false });
    try {
      const scene = await loadScene(this.props.route.name);
      if (this.isMounted) {
        this.setState({ scene }, () => queueMicrotask(this.props.onMount));
      }
    } catch {
      if (this.isMounted) {
        this.setState({ hasFailed: true });
      }
    }
  };

  override render() {
    const { route, sceneProps } = this.props;
    const { scene: Scene, hasFailed } = this.state;
    if (Scene) {
      return <Scene {...route} {...sceneProps} />;
    }
    return hasFailed ? (
      <SceneNotLoaded onTryAgain={this.load} onBack={sceneProps.navigator.back} />
    ) : null;
  }
}

import { Component, useMemo } from 'react';
import { Provider, useSelector, useStore } from 'react-redux';
import { afterFrame } from '../../core/common/afterFrame';
import { isOwnFault, reportFault } from '../../core/common/reportFault';
import { restartIfOnline } from '../../core/platform/overTheAir';
import type { AppAction, RootState } from '../../core/store/types';
import type { RouteProps } from '../routes/RouteProps';
import type { SceneProps } from '../screen/SceneProps';
import { buildSceneStore } from './buildSceneStore';
import { SceneStandIn, type StandInReason } from './SceneStandIn';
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
  standIn: StandInReason | null;
}

/** Code that comes sooner than this is not worth a spinner. */
const PATIENCE_MS = 150;

const getShown = ({ scene, standIn }: SceneHostState) => (standIn ? SceneStandIn : scene);

/**
 * Draws the screen of a route, loading its code when it is opened for the first time. A screen that
 * fails to draw itself, as on data that makes no sense, takes no other screen with it.
 */
export class SceneHost extends Component<SceneHostProps, SceneHostState> {
  override state: SceneHostState = {
    scene: findLoadedScene(this.props.route.name),
    standIn: null,
  };
  private isGone = false;
  private patience?: ReturnType<typeof setTimeout>;
  private callOffReport?: () => void;

  static getDerivedStateFromError(): Partial<SceneHostState> {
    return { standIn: 'broken' };
  }

  override componentDidMount() {
    if (getShown(this.state)) {
      this.reportMount();
    } else {
      this.patience = setTimeout(() => this.setState({ standIn: 'loading' }), PATIENCE_MS);
      void this.load();
    }
  }

  override shouldComponentUpdate(_props: SceneHostProps, state: SceneHostState) {
    return state !== this.state;
  }

  override componentDidUpdate(_props: SceneHostProps, prevState: SceneHostState) {
    if (getShown(prevState) !== getShown(this.state)) {
      this.reportUnmount();
      this.reportMount();
    }
  }

  override componentDidCatch(error: Error) {
    reportFault('Screen ' + this.props.route.name, error);
  }

  override componentWillUnmount() {
    this.isGone = true;
    clearTimeout(this.patience);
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

  /** Tells whether the screen's code is there. */
  private async load(): Promise<boolean> {
    const { name } = this.props.route;
    let scene: Scene | null = null;
    let standIn: StandInReason | null = null;
    try {
      scene = await loadScene(name);
    } catch (error) {
      reportFault('Screen ' + name, error);
      standIn = isOwnFault(error) ? 'broken' : 'notLoaded';
    }
    clearTimeout(this.patience);
    if (!this.isGone) {
      this.setState({ scene, standIn });
    }
    return scene !== null;
  }

  private tryAgain = async () => {
    this.setState({ standIn: 'loading' });
    const isLoaded = await this.load();
    // Online and yet not to be had: a newer release has taken the place of this one's files.
    if (!isLoaded && !this.isGone) {
      await restartIfOnline();
    }
  };

  override render() {
    const { route, sceneProps } = this.props;
    const { scene, standIn } = this.state;
    if (standIn) {
      return (
        <SceneStandIn
          {...sceneProps}
          name={route.name}
          reason={standIn}
          onTryAgain={this.tryAgain}
        />
      );
    }
    return scene && <ConnectedScene scene={scene} route={route} sceneProps={sceneProps} />;
  }
}

/** Hands every screen its own store, and the current label table, whose change redraws it. */
function ConnectedScene({
  scene: Scene,
  route,
  sceneProps,
}: Pick<SceneHostProps, 'route' | 'sceneProps'> & { scene: Scene }) {
  const store = useStore<RootState, AppAction>();
  const { ownRoute } = sceneProps;
  const sceneStore = useMemo(() => buildSceneStore(store, ownRoute), [store, ownRoute]);
  const labels = useSelector(({ label }: RootState) => label.data);
  return (
    <Provider store={sceneStore}>
      <Scene {...route} {...sceneProps} labels={labels} />
    </Provider>
  );
}

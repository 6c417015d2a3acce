import { Component } from 'react';
import { CvnEffect } from '../../ui/layout/CvnEffect';
import type { RouteName } from '../routes/RouteProps';
import type { NavScene } from './NavScene';
import type { SceneProps, ScreenInstance } from './SceneProps';

type BaseClass<Props, State> = new (props: Props) => Component<Props, State>;

function hasChanged(current: object | null, next: object | null): boolean {
  const values = { ...current } as Record<string, unknown>;
  const nextValues = { ...next } as Record<string, unknown>;
  return Object.keys({ ...values, ...nextValues }).some(
    (name) => values[name] !== nextValues[name],
  );
}

/**
 * Makes the base class of a screen. It enters and leaves its tab's list of mounted screens, holds
 * back redrawing while an operation runs or while the screen is covered, and scrolls to the top
 * when the tab is tapped again. Screens may define `componentDidFirstFocus`, `componentDidFocus`,
 * `onLeave` and `componentDidChangeProps`.
 */
export function Screen<
  Props extends SceneProps & { name: RouteName },
  State extends object = object,
>(screenName: Props['name'], Base: BaseClass<Props, State> = Component) {
  return class ScreenBase extends Base implements ScreenInstance {
    navScene: NavScene | null = null;
    /** Closed while an operation runs: store updates alone then don't redraw the screen. */
    _shouldPropsUpdateComponent = true;
    _isStale = false;
    _reportedProps = this.props;

    /**
     * Hears every change of the screen's props, also while the screen is covered or an operation
     * runs, when `componentDidUpdate` hears nothing.
     */
    componentDidChangeProps?(prevProps: Readonly<Props>): void;

    setNavScene = (navScene: NavScene | null) => {
      this.navScene = navScene;
    };

    _reportProps = () => {
      const prevProps = this._reportedProps;
      this._reportedProps = this.props;
      if (hasChanged(prevProps, this.props)) {
        this.componentDidChangeProps?.(prevProps);
      }
    };

    override componentDidMount() {
      super.componentDidMount?.();
      this.props.pushMountedScreen?.(screenName, this);
    }

    override shouldComponentUpdate(
      nextProps: Readonly<Props>,
      nextState: Readonly<State>,
      nextContext: unknown,
    ): boolean {
      if (this.componentDidChangeProps) {
        // React hands over the new props even where it draws nothing, but only after this answer.
        void Promise.resolve().then(this._reportProps);
      }
      if (super.shouldComponentUpdate?.(nextProps, nextState, nextContext) === false) {
        return false;
      }
      if (hasChanged(this.state, nextState)) {
        return true;
      }
      // A covered screen draws its changes when it is uncovered.
      this._isStale = !this._shouldPropsUpdateComponent || !this._isOnTop();
      return !this._isStale;
    }

    override componentDidUpdate(
      prevProps: Readonly<Props>,
      prevState: Readonly<State>,
      snapshot?: unknown,
    ) {
      super.componentDidUpdate?.(prevProps, prevState, snapshot);
      this._reportProps();
      if (this._isActiveScene()) {
        CvnEffect.registerAnimation(screenName, this.props, this.state, prevProps, prevState);
      }
    }

    override componentWillUnmount() {
      super.componentWillUnmount?.();
      this.props.popMountedScreen?.(this);
    }

    /** Runs an operation whose store updates should redraw the screen once, at its end. */
    async forbidReRenderByPropsUpdate<Result>(
      operation: () => Promise<Result> | Result,
    ): Promise<Result> {
      this._shouldPropsUpdateComponent = false;
      try {
        return await operation();
      } finally {
        this._shouldPropsUpdateComponent = true;
        if (this._isOnTop()) {
          this.redrawIfStale();
        }
      }
    }

    redrawIfStale() {
      if (this._isStale && this._shouldPropsUpdateComponent) {
        this._isStale = false;
        this.forceUpdate();
      }
    }

    _scrollToTopWhenTabReselected(): boolean {
      const isScrolled = (this.navScene?._getPositionY() ?? 0) > 0;
      if (isScrolled) {
        this.navScene?._scrollToTop();
      }
      return isScrolled;
    }

    _isActiveScene(): boolean {
      return this.props.isActiveScene?.(this) ?? false;
    }

    /** Active, whether the app itself is in the foreground or not. */
    _isOnTop(): boolean {
      return this.props.isActiveScene?.(this, false) ?? true;
    }
  };
}

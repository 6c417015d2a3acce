import { Component, useEffect, useMemo, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { NavBarHeight } from '../../core/common/styleTokens';
import { useWindowSize } from '../../core/common/windowSize';
import { rememberKeyboardFocus } from '../../core/platform/keyboardFocus';
import { Layer } from './Layer';
import type { RouteProps } from '../routes/RouteProps';
import type { TransitionName } from './stackRules';
import type { TabStack } from './TabStack';

const TRANSITION_MS = 250;

interface StackViewProps {
  stack: TabStack;
  renderScene: (route: RouteProps) => ReactNode;
  /** Whether a route leaves room for the bar that the tablet's listings share. */
  hasGlobalBar: (route: RouteProps) => boolean;
  renderGlobalBar: (route: RouteProps) => ReactNode;
}

/** What belongs to a route's record, wherever it stands in the stack. */
interface Scene {
  key: string;
  /** 0 is outside the screen, 1 in its place. */
  position: Animated.Value;
}

const scenes = new WeakMap<RouteProps, Scene>();
let nextKey = 1;

function getScene(route: RouteProps): Scene {
  const scene = scenes.get(route) ?? {
    key: `${route.name}-${nextKey++}`,
    position: new Animated.Value(1),
  };
  scenes.set(route, scene);
  return scene;
}

/** Draws a tab's stack: every scene stays mounted, and only what can be seen is shown. */
export class StackView extends Component<StackViewProps> {
  private shownTransition: TabStack['transition'] = null;
  /** A page that still slides in when the next one comes leaves some of this one to be seen. */
  private stillSeen?: RouteProps;

  override componentDidMount() {
    this.props.stack.setDraw((whenDrawn) => {
      this.showNewTransition();
      this.setState({}, whenDrawn);
    });
  }

  override componentWillUnmount() {
    this.props.stack.setDraw((whenDrawn) => whenDrawn());
  }

  private showNewTransition() {
    const { stack } = this.props;
    const { transition } = stack;
    if (transition === this.shownTransition) {
      return;
    }
    const wasMoving = this.shownTransition?.route;
    this.shownTransition = transition;
    const routes = stack.getCurrentRoutes();
    const isOvertaken = wasMoving && wasMoving !== transition?.route;
    this.stillSeen = isOvertaken ? routes[routes.indexOf(wasMoving) - 1] : undefined;
    if (wasMoving && !routes.includes(wasMoving)) {
      scenes.delete(wasMoving);
    }
    if (!transition) {
      return;
    }
    const { position } = getScene(transition.route);
    // A page that is sent back while it slides in turns round where it stands, and one that the next
    // page overtakes slides on: put in its place, it would have its buttons where it was stopped.
    if (!transition.isLeaving && transition.route !== wasMoving) {
      position.setValue(0);
    }
    Animated.timing(position, {
      toValue: transition.isLeaving ? 0 : 1,
      duration: TRANSITION_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    }).start(({ finished }) => {
      if (finished && stack.transition === transition) {
        stack.endTransition();
      }
    });
  }

  override render() {
    const { stack, renderScene, hasGlobalBar, renderGlobalBar } = this.props;
    const { transition } = stack;
    const shown = transition
      ? [transition.route, stack.getRouteBeneath(), this.stillSeen]
      : [stack.getTopRoute()];
    const listing = shown.find((route) => route && hasGlobalBar(route));

    return (
      <View style={styles.fill}>
        {listing && renderGlobalBar(listing)}
        {/* Over the bar, so that a page without it covers it as it slides in. */}
        <View style={[StyleSheet.absoluteFill, styles.scenes]} pointerEvents="box-none">
          {stack.getCurrentRoutes().map((route) => (
            <Card
              key={getScene(route).key}
              isShown={shown.includes(route)}
              top={hasGlobalBar(route) ? NavBarHeight : 0}
              motion={stack.getTransitionName(route)}
              isArriving={route === transition?.route && !transition.isLeaving}
              position={getScene(route).position}
            >
              {renderScene(route)}
            </Card>
          ))}
          {/* A second tap must not reach the page that the first one has left. */}
          {transition && <View style={styles.shield} collapsable={false} />}
        </View>
      </View>
    );
  }
}

interface CardProps {
  isShown: boolean;
  isArriving: boolean;
  top: number;
  motion: TransitionName;
  position: Animated.Value;
  children: ReactNode;
}

function Card({ isShown, isArriving, top, motion, position, children }: CardProps) {
  // Back on the page beneath, the keys go on from what opened this one.
  const [returnFocus] = useState(rememberKeyboardFocus);
  useEffect(() => returnFocus, [returnFocus]);

  const { width, height } = useWindowSize();
  // Once the system has moved a view, it heeds no plain number there: the page keeps its value.
  const transform = useMemo(() => {
    const outside = { fromRight: width, fromLeft: -width, fromBottom: height };
    const offset = position.interpolate({ inputRange: [0, 1], outputRange: [outside[motion], 0] });
    return [motion === 'fromBottom' ? { translateY: offset } : { translateX: offset }];
  }, [position, motion, width, height]);
  return (
    <Layer isShown={isShown} style={{ top, zIndex: isArriving ? 2 : 0, transform }}>
      {children}
    </Layer>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  shield: { ...StyleSheet.absoluteFill, zIndex: 1 },
  // Browsers scroll what is only hidden, to reach a sheet that is still sliding in, and stay there.
  scenes: { overflow: Platform.OS === 'web' ? 'clip' : 'hidden' } as ViewStyle,
});

import { Component, useEffect, useState, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  Platform,
  StyleSheet,
  View,
  type ViewStyle,
  useWindowDimensions,
} from 'react-native';
import { NavBarHeight } from '../../core/common/styleTokens';
import { rememberKeyboardFocus } from '../../core/platform/keyboardFocus';
import { Layer } from './Layer';
import type { RouteProps } from '../routes/RouteProps';
import type { TransitionName } from './stackRules';
import type { TabStack } from './TabStack';

const TRANSITION_MS = 280;

interface StackViewProps {
  stack: TabStack;
  renderScene: (route: RouteProps) => ReactNode;
  /** Whether a route leaves room for the bar that the tablet's listings share. */
  hasGlobalBar: (route: RouteProps) => boolean;
  renderGlobalBar: (route: RouteProps) => ReactNode;
}

const keys = new WeakMap<RouteProps, string>();
let nextKey = 1;

/** The same record keeps its key, and so its scene, wherever it stands in the stack. */
function getKey(route: RouteProps): string {
  const key = keys.get(route) ?? `${route.name}-${nextKey++}`;
  keys.set(route, key);
  return key;
}

/** Draws a tab's stack: every scene stays mounted, and only what can be seen is shown. */
export class StackView extends Component<StackViewProps> {
  /** Where the moving scene stands: 0 is outside the screen, 1 in its place. */
  private position = new Animated.Value(1);
  private shownTransition: TabStack['transition'] = null;

  override componentDidMount() {
    this.props.stack.setDraw((whenDrawn) => {
      this.showNewTransition();
      this.setState({}, whenDrawn);
    });
  }

  override componentWillUnmount() {
    this.position.stopAnimation();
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
    this.position.stopAnimation();
    if (!transition) {
      return;
    }
    // A page that is sent back while it slides in turns round where it stands.
    if (transition.route !== wasMoving) {
      // A value stops when the page that it moved lets go of it, so each page has its own.
      this.position = new Animated.Value(transition.isLeaving ? 1 : 0);
    }
    Animated.timing(this.position, {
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
    const shown = transition ? [transition.route, stack.getRouteBeneath()] : [stack.getTopRoute()];
    const listing = shown.find((route) => route && hasGlobalBar(route));

    return (
      <View style={styles.fill}>
        {listing && renderGlobalBar(listing)}
        {/* Over the bar, so that a page without it covers it as it slides in. */}
        <View style={[StyleSheet.absoluteFill, styles.scenes]} pointerEvents="box-none">
          {stack.getCurrentRoutes().map((route) => (
            <Card
              key={getKey(route)}
              isShown={shown.includes(route)}
              top={hasGlobalBar(route) ? NavBarHeight : 0}
              motion={route === transition?.route ? transition.name : null}
              isArriving={route === transition?.route && !transition.isLeaving}
              position={this.position}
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
  motion: TransitionName | null;
  position: Animated.Value;
  children: ReactNode;
}

function Card({ isShown, isArriving, top, motion, position, children }: CardProps) {
  // Back on the page beneath, the keys go on from what opened this one.
  const [returnFocus] = useState(rememberKeyboardFocus);
  useEffect(() => returnFocus, [returnFocus]);

  const { width, height } = useWindowDimensions();
  const outside = { fromRight: width, fromLeft: -width, fromBottom: height };
  const offset = motion
    ? position.interpolate({ inputRange: [0, 1], outputRange: [outside[motion], 0] })
    : 0;
  const transform = motion === 'fromBottom' ? { translateY: offset } : { translateX: offset };
  return (
    <Layer isShown={isShown} style={{ top, zIndex: isArriving ? 2 : 0, transform: [transform] }}>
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

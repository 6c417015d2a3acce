/*
 * Sets up what a screen needs from its tab: a real stack, navigator and scene store, with mocks
 * for the shell's services. The route is pushed before the screen is rendered, so the screen is on
 * top from its first draw. The result joins the render queries with the scene's props, and tests
 * use its `navigator` to cover and uncover the screen.
 */
import { act } from '@testing-library/react-native';
import { createElement, type JSXElementConstructor } from 'react';
import { createTestStore } from '../../core/testing/createTestStore';
import { renderWithStore } from '../../core/testing/render';
import type { RouteProps } from '../routes/RouteProps';
import { buildSceneStore } from '../stack/buildSceneStore';
import { NavigationDelegate } from '../stack/NavigationDelegate';
import { OwnRoute } from '../stack/OwnRoute';
import type { Scene as AnyScene } from '../stack/sceneRegistry';
import { buildResetStack } from '../stack/stackRules';
import { TabStack } from '../stack/TabStack';
import { reportFocus } from './reportFocus';
import type { SceneProps, ScreenInstance } from './SceneProps';

/**
 * Draws a screen as its tab would, on top of the home page of a real stack. Other screens are not
 * drawn: what the screen opens shows in `getRoutes()`, and covers it until `navigator.back()`.
 */
export function renderScreen<Route extends RouteProps>(
  Scene: JSXElementConstructor<NoInfer<Route> & SceneProps>,
  route: Route,
  testStore = createTestStore(),
) {
  const stack = new TabStack(
    { name: 'home' },
    {
      chooseTransition: () => 'fromRight',
      onWillFocus: () => undefined,
      onDidFocus: () => undefined,
      isSelected: () => true,
    },
  );
  // Completes each move as soon as the stack asks for a drawing, since no transition runs here. It
  // must be set before the push below, which relies on it.
  stack.setDraw((whenDrawn) => {
    stack.completeMove();
    whenDrawn();
  });
  stack.push(route);

  // Filled when the screen reports itself as mounted. Until then the empty object lets `focus`
  // look for hooks and find none.
  let instance: ScreenInstance = {};
  // Reads the routes when it is called, not now, so a reset starts from the stack as the test has
  // left it.
  const navigator = new NavigationDelegate(stack).overrideRouteStackOn((from, to) => {
    const routes = stack.getCurrentRoutes();
    return buildResetStack(from, to, {
      initialRoute: routes[0],
      routes,
      isSellCatalogShown: true,
    });
  });
  const ownRoute = new OwnRoute(navigator, route);
  const store = buildSceneStore(testStore.store, ownRoute);
  const sceneProps: SceneProps = {
    navigator,
    ownRoute,
    switchTab: jest.fn(),
    showTab: jest.fn(),
    routing: { handleDeepLink: jest.fn() },
    // Compares the route object itself, not its name: another route on top makes the screen
    // inactive, even one of the same name. It gives the same answer whether the foreground is
    // asked about or not.
    isActiveScene: () => stack.getTopRoute() === route,
    pushMountedScreen: (_name: string, mounted: ScreenInstance) => (instance = mounted),
    popMountedScreen: () => undefined,
  };
  return {
    ...renderWithStore(createElement(Scene as AnyScene, { ...route, ...sceneProps }), {
      ...testStore,
      store,
    }),
    ...sceneProps,
    getRoutes: () => stack.getCurrentRoutes(),
    // Nothing here reports a focus by itself, so a test calls this after rendering or after going
    // back. The stale screen is redrawn before its focus hooks are reported, and the async `act`
    // lets settled promises take effect.
    focus: () =>
      act(async () => {
        instance.redrawIfStale?.();
        reportFocus(instance);
      }),
  };
}

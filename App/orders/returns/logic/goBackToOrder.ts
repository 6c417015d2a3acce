import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';

/** Closes the whole wizard. A tablet that came by a link has the phone's order page below it. */
export function goBackToOrder(navigator: NavigationDelegate): void {
  const order = navigator
    .getCurrentRoutes()
    .reverse()
    .find(({ name }) => name === 'order' || name === 'orderDetail');
  if (order) {
    navigator.go(order);
  } else {
    navigator.back();
  }
}

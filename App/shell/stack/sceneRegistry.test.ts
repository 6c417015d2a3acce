/*
 * Checks the number of distinct route names and loads each one's screen through the real loader,
 * so that a wrong path or export fails under its route's name.
 */
import type { RouteName } from '../routes/RouteProps';
import { ScreenNames } from '../routes/ScreenNames';
import { loadScene } from './sceneRegistry';

/** Names without a screen, which no route carries. */
const UNUSED = ['homeEx', 'albums'];

const routes = Object.values(ScreenNames).filter(
  (name): name is RouteName => !UNUSED.includes(name),
);

test('there are 82 routes', () => {
  expect(new Set(routes).size).toBe(82);
});

test.each(routes)('%s has a screen', async (name) => {
  expect(await loadScene(name)).toBeTruthy();
});

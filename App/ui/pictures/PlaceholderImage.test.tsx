/*
 * Under fake timers, loads one picture and then a second in the same component, counting the nodes
 * that are drawn.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PlaceholderImage } from './PlaceholderImage';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const PLACEHOLDER = { uri: 'placeholder' };
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('the placeholder gives way half a second after each picture has loaded', () => {
  const draw = (uri: string) => (
    <PlaceholderImage testID="image" source={{ uri }} placeHolderImageSource={PLACEHOLDER} />
  );
  const { rerender } = render(draw('one'));
  // Placeholder and picture carry the same testID: two nodes mean that the placeholder is still
  // there, one that it is gone.
  const count = () => screen.getAllByTestId('image', { includeHiddenElements: true }).length;
  const load = () =>
    fireEvent(screen.getAllByTestId('image', { includeHiddenElements: true }).at(-1)!, 'load', {
      nativeEvent: { source: {} },
    });

  // The delay counts from the load event, so waiting alone changes nothing.
  pass(5000);
  expect(count()).toBe(2);
  load();
  pass(499);
  expect(count()).toBe(2);
  pass(1);
  expect(count()).toBe(1);

  // A list reuses the cell for another product.
  rerender(draw('two'));
  expect(count()).toBe(2);
  load();
  pass(500);
  expect(count()).toBe(1);
});

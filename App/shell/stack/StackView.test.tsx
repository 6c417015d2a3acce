import { act, render, screen } from '@testing-library/react-native';
import { Animated, Dimensions, StyleSheet } from 'react-native';
import { CvnText } from '../../ui/text/CvnText';
import type { RouteProps } from '../routes/RouteProps';
import { Layer } from './Layer';
import { StackView } from './StackView';
import { TabStack } from './TabStack';

const route = (name: string) => ({ name }) as RouteProps;

/** What moves a page sideways: the system drives it, and heeds nothing else from then on. */
interface Offset {
  __getValue: () => number;
}

test('a page whose slide-in is interrupted comes to its place, by the value that moved it', () => {
  // The tests' own animations are over at once: here arrivals stay under way.
  jest.spyOn(Animated, 'timing').mockImplementation((position, { toValue }) => {
    const start = () => toValue === 0 && (position as Animated.Value).setValue(0);
    return { start } as unknown as Animated.CompositeAnimation;
  });
  const { width } = Dimensions.get('window');
  const stack = new TabStack(route('home'), {
    chooseTransition: () => 'fromRight',
    onWillFocus: () => {},
    onDidFocus: () => {},
    isSelected: () => true,
  });
  render(
    <StackView
      stack={stack}
      renderScene={({ name }) => <CvnText>{name}</CvnText>}
      hasGlobalBar={() => false}
      renderGlobalBar={() => null}
    />,
  );
  const getOffsets = () =>
    screen.UNSAFE_getAllByType(Layer).map(({ props }) => {
      const { transform } = StyleSheet.flatten(props.style) as { transform: object[] };
      return (transform[0] as { translateX: Offset }).translateX;
    });
  const getPlaces = () => getOffsets().map((offset) => offset.__getValue());

  act(() => stack.push(route('product')));
  expect(getPlaces()).toEqual([0, width]);
  const [, product] = getOffsets();

  act(() => stack.push(route('login')));
  expect(getPlaces()).toEqual([0, 0, width]);
  expect(getOffsets()[1]).toBe(product);

  act(() => stack.resetTo([...stack.getCurrentRoutes()]));
  expect(getPlaces()).toEqual([0, 0, 0]);

  // A record that has left may come again without a slide.
  const login = stack.getTopRoute();
  act(() => stack.pop());
  act(() => stack.endTransition());
  expect(getPlaces()).toEqual([0, 0]);
  act(() => stack.replace(login));
  expect(getPlaces()).toEqual([0, 0]);
});

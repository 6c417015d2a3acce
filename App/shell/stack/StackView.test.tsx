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

test('a page that the next one overtakes slides on to its place, by the value that moves it', () => {
  // The tests' own animations are over at once: these end when they are told to.
  const slides: (() => void)[] = [];
  jest.spyOn(Animated, 'timing').mockImplementation((position, { toValue }) => {
    const start = (onEnd?: Animated.EndCallback) =>
      slides.push(() => {
        (position as Animated.Value).setValue(toValue as number);
        onEnd?.({ finished: true });
      });
    return { start } as unknown as Animated.CompositeAnimation;
  });
  const endSlide = () => act(() => slides.shift()!());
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
  const getLayers = () => screen.UNSAFE_getAllByType(Layer).map(({ props }) => props);
  const getOffsets = () =>
    getLayers().map(({ style }) => {
      const { transform } = StyleSheet.flatten(style) as { transform: object[] };
      return (transform[0] as { translateX: Offset }).translateX;
    });
  const getPlaces = () => getOffsets().map((offset) => offset.__getValue());
  const getShown = () => getLayers().map(({ isShown }) => isShown);

  act(() => stack.push(route('product')));
  const [, product] = getOffsets();
  act(() => stack.push(route('login')));
  expect(getPlaces()).toEqual([0, width, width]);
  expect(getShown()).toEqual([true, true, true]);
  expect(getOffsets()[1]).toBe(product);

  endSlide();
  expect(getPlaces()).toEqual([0, 0, width]);
  expect(stack.transition).not.toBeNull();
  endSlide();
  expect(getPlaces()).toEqual([0, 0, 0]);
  expect(getShown()).toEqual([false, false, true]);

  // A record that has left may come again without a slide.
  const login = stack.getTopRoute();
  act(() => stack.pop());
  endSlide();
  expect(getPlaces()).toEqual([0, 0]);
  act(() => stack.replace(login));
  expect(getPlaces()).toEqual([0, 0]);

  // Sent back to the root while it slides in, a page uncovers that and no other.
  act(() => stack.push(route('search')));
  act(() => stack.popToRoute(stack.getCurrentRoutes()[0]));
  expect(getShown()).toEqual([true, false, true]);
});

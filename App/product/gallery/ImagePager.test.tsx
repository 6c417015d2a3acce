/*
 * Checks that ImagePager drops a press right after a drag's release but takes a later one, even
 * with the clock set back.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { ImagePager } from './ImagePager';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the click that ends a drag opens nothing, and the next tap does on any clock', () => {
  const onPagePress = jest.fn();
  render(
    <ImagePager width={300} height={400} onPagePress={onPagePress}>
      <Text>Front</Text>
      <Text>Back</Text>
    </ImagePager>,
  );
  const drag = screen.UNSAFE_getAllByType(View).find(({ props }) => props.onResponderRelease);
  act(() => drag?.props.onResponderRelease({}));
  fireEvent.press(screen.getByText('Front'));
  expect(onPagePress).not.toHaveBeenCalled();

  // An hour back, the drag's end lies in the future; a plain difference would be negative and
  // block the tap.
  jest.setSystemTime(Date.now() - 3600_000);
  fireEvent.press(screen.getByText('Front'));
  expect(onPagePress).toHaveBeenCalledWith(0);
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { Carousel } from './Carousel';

const SECOND = 1000;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function draw(count: number, autoplay = true) {
  const build = (isOn: boolean) => (
    <Carousel
      width={300}
      height={100}
      autoplay={isOn}
      paginationNumber
      prevButton={<Text>{'<'}</Text>}
      nextButton={<Text>{'>'}</Text>}
    >
      {Array.from({ length: count }, (_, index) => (
        <Text key={index}>{`page ${index}`}</Text>
      ))}
    </Carousel>
  );
  const { rerender } = render(build(autoplay));
  const scrollTo = jest.fn(({ x }: { x: number }) =>
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
      nativeEvent: { contentOffset: { x, y: 0 } },
    }),
  );
  screen.UNSAFE_getByType(ScrollView).instance.scrollTo = scrollTo;
  return { scrollTo, setAutoplay: (isOn: boolean) => rerender(build(isOn)) };
}

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('turns its pages every six seconds, round and round, while it is seen', () => {
  const { setAutoplay } = draw(3);
  wait(5.9 * SECOND);
  expect(screen.getByText('1/3')).toBeTruthy();
  wait(0.2 * SECOND);
  expect(screen.getByText('2/3')).toBeTruthy();
  wait(6 * SECOND);
  expect(screen.getByText('3/3')).toBeTruthy();
  wait(7 * SECOND);
  expect(screen.getByText('1/3')).toBeTruthy();

  setAutoplay(false);
  wait(30 * SECOND);
  expect(screen.getByText('1/3')).toBeTruthy();
  setAutoplay(true);
  wait(6.1 * SECOND);
  expect(screen.getByText('2/3')).toBeTruthy();
});

test('a page that was turned to by hand stays for its full time', () => {
  draw(3);
  wait(5 * SECOND);
  fireEvent.press(screen.getByText('>'));
  expect(screen.getByText('2/3')).toBeTruthy();
  wait(5 * SECOND);
  expect(screen.getByText('2/3')).toBeTruthy();
  fireEvent.press(screen.getByText('<'));
  fireEvent.press(screen.getByText('<'));
  wait(SECOND);
  expect(screen.getByText('3/3')).toBeTruthy();
});

test('a single page has nothing to turn to', () => {
  const { scrollTo } = draw(1);
  wait(20 * SECOND);
  expect(scrollTo).not.toHaveBeenCalled();
  expect(screen.queryByText('1/1')).toBeNull();
});

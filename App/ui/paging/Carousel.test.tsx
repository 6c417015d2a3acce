/*
 * Checks when the carousel turns its pages: by its timer, by its buttons, and not while a finger
 * is down. Fake timers drive everything, and the carousel sits inside a PressSensor beside another
 * text, so that touches outside it can be simulated. The page number on the screen and the calls
 * of scrollTo show what happened.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, Platform, ScrollView, Text } from 'react-native';
import { PressSensor } from '../../shell/tabs/PressSensor';
import { Carousel } from './Carousel';

const SECOND = 1000;

beforeEach(() => {
  jest.useFakeTimers();
  // In tests animations end at once, and a finger could never come down during one.
  jest.spyOn(Animated, 'timing').mockImplementation((_value, { duration }) => {
    // The end is reported after the full duration, even after a stop, which does nothing here.
    const start = (onEnd?: Animated.EndCallback) =>
      void setTimeout(() => onEnd?.({ finished: true }), duration);
    return { start, stop: () => undefined, reset: () => undefined };
  });
});
afterEach(() => {
  // This also puts back the platform that a test replaced.
  jest.restoreAllMocks();
  jest.useRealTimers();
});

function draw(count: number, autoplay = true) {
  const build = (isOn: boolean) => (
    <PressSensor>
      <Text>elsewhere</Text>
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
    </PressSensor>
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

/**
 * Timers that fire here update state, hence the act.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

// Pages turn at six seconds, plus a fade of 0.2 on iOS: 5.9 still shows the first page, 6.1 plus
// the fade the second. The third is followed by the first again.
test.each([
  ['android', 0],
  ['ios', 0.2 * SECOND],
] as const)('on %s pages turn every six seconds, round and round, while seen', (platform, fade) => {
  jest.replaceProperty(Platform, 'OS', platform);
  const { setAutoplay } = draw(3);
  wait(5.9 * SECOND);
  expect(screen.getByText('1/3')).toBeTruthy();
  wait(0.2 * SECOND + fade);
  expect(screen.getByText('2/3')).toBeTruthy();
  wait(6 * SECOND + fade);
  expect(screen.getByText('3/3')).toBeTruthy();
  wait(7 * SECOND);
  expect(screen.getByText('1/3')).toBeTruthy();

  setAutoplay(false);
  wait(30 * SECOND);
  expect(screen.getByText('1/3')).toBeTruthy();
  // Switching on again starts a full period, whatever time passed while it was off.
  setAutoplay(true);
  wait(6.1 * SECOND + fade);
  expect(screen.getByText('2/3')).toBeTruthy();
});

// The last column counts the animations started by the end of the touch: none when the finger is
// down before the six seconds are over, two when the fade had begun. In neither case does the page
// turn.
test.each([
  ['before the page fades', 5.9, 0],
  ['while it fades', 6.1, 2],
])('on iPhones a finger that comes down %s keeps its press', (_name, seconds, fades) => {
  const { scrollTo } = draw(3);
  wait(seconds * SECOND);
  fireEvent(screen.getByText('elsewhere'), 'touchStart');
  wait(7 * SECOND);
  expect(scrollTo).not.toHaveBeenCalled();
  expect(Animated.timing).toHaveBeenCalledTimes(fades);
  fireEvent(screen.getByText('elsewhere'), 'touchEnd');
  // After the finger lifts, a new period and its fade fit into 6.3 seconds, giving one turn to the
  // second page at x 300.
  wait(6.3 * SECOND);
  expect(scrollTo.mock.calls).toEqual([[{ x: 300, animated: false }]]);
});

test('a page that was turned to by hand stays for its full time', () => {
  draw(3);
  wait(5 * SECOND);
  fireEvent.press(screen.getByText('>'));
  expect(screen.getByText('2/3')).toBeTruthy();
  // Ten seconds have now passed since the start, so the page would have turned at six had the
  // press not restarted the period.
  wait(5 * SECOND);
  expect(screen.getByText('2/3')).toBeTruthy();
  fireEvent.press(screen.getByText('<'));
  // The second step back goes from the first page round to the last.
  fireEvent.press(screen.getByText('<'));
  wait(SECOND);
  expect(screen.getByText('3/3')).toBeTruthy();
});

test('a single page has nothing to turn to', () => {
  const { scrollTo } = draw(1);
  // Long enough for three turns, had there been a second page.
  wait(20 * SECOND);
  expect(scrollTo).not.toHaveBeenCalled();
  expect(screen.queryByText('1/1')).toBeNull();
});

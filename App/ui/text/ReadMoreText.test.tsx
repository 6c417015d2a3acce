/*
 * Checks when a text gets its toggle and how many lines it keeps, with the native measuring
 * replaced by arithmetic on line counts. Each test sets the height, renders, and then passes the
 * two frames in which the component measures itself whole and clamped. Asserted any earlier, the
 * text would still be unclamped and without a toggle.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CvnText } from './CvnText';
import { ReadMoreText } from './ReadMoreText';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** The drawn text is as high as its lines, up to its limit. */
function drawWithLines(lines: number) {
  jest.spyOn(CvnText.prototype, 'measure').mockImplementation(function (this: CvnText, callback) {
    // Five lines give 100 without a limit and 60 under a limit of 3, and that difference brings
    // the toggle. Two lines give 40 both times.
    callback(0, 0, 300, 20 * Math.min(lines, this.props.numberOfLines ?? Infinity), 0, 0);
  });
}

/** The text is measured twice, a frame apart, with a drawing in between. */
function passFrames() {
  act(() => jest.advanceTimersByTime(100));
  // The second frame is only asked for once the clamped text is drawn, which happens as the first
  // `act` returns.
  act(() => jest.advanceTimersByTime(100));
}

test.each([
  ['two lines fit', 2, {}, null, 3],
  ['five lines are clamped', 5, {}, 'See More', 3],
  [
    'one line starts expanded when asked to',
    1,
    { isSpreadAllDescription: true },
    'See Less',
    undefined,
  ],
  ['without a toggle it stays clamped', 5, { shouldShowSeeMoreButton: false }, null, 3],
])('%s', (_rule, lines, props, toggle, limit) => {
  drawWithLines(lines);
  render(<ReadMoreText {...props}>Text</ReadMoreText>);
  passFrames();
  expect(screen.queryByText(/^See/)?.props.children ?? null).toBe(toggle);
  expect(screen.getByText('Text').props.numberOfLines).toBe(limit);
});

test('the toggle expands and clamps', () => {
  drawWithLines(5);
  const onPress = jest.fn();
  render(<ReadMoreText onPress={onPress}>Text</ReadMoreText>);
  passFrames();
  fireEvent.press(screen.getByText('See More'));
  expect(screen.getByText('Text').props.numberOfLines).toBeUndefined();
  fireEvent.press(screen.getByText('See Less'));
  expect(onPress.mock.calls).toEqual([[true], [false]]);
});

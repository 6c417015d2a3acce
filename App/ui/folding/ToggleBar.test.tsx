/*
 * Checks the two folding components by what a user sees and what the callbacks receive. Each table
 * row renders a component with some props, looks whether the detail is visible, presses the title
 * and looks again. The last test covers which headers are exposed as buttons.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CvnText } from '../text/CvnText';
import { ToggleBar } from './ToggleBar';
import { ToggleItem } from './ToggleItem';

/**
 * `queryByText` gives null for a missing text where `getByText` would throw, so hidden content can
 * be asserted too.
 */
const isShown = (text: string) => screen.queryByText(text) !== null;

// The columns are the props, whether the notes show at first, the expected callback calls, and
// whether the notes show after one press.
test.each([
  // The section's "isOpen" seeds the collapsed flag: its name says the opposite.
  [{}, false, [[false]], true],
  [{ isOpen: true }, false, [[false]], true],
  [{ isOpen: false }, true, [[true]], false],
  [{ isShowToggle: false }, true, [[true]], true],
  [{ disabled: true }, false, [], false],
  [{ isDisabled: true }, false, [['disabled']], false],
])('a section with %j', (props, isExpandedFirst, calls, isExpandedAfterPress) => {
  // Both callbacks write to one log, so a call to the wrong one fails the test as well.
  const log: unknown[][] = [];
  render(
    <ToggleBar
      title="GIFT CARD"
      notes="Notes"
      onToggle={(isCollapsed) => log.push([isCollapsed])}
      onToggleDisabled={() => log.push(['disabled'])}
      {...props}
    />,
  );
  expect(isShown('Notes')).toBe(isExpandedFirst);
  fireEvent.press(screen.getByText('GIFT CARD'));
  expect(log).toEqual(calls);
  expect(isShown('Notes')).toBe(isExpandedAfterPress);
});

test.each([
  [{}, false, true],
  [{ openToggle: true }, true, false],
  [{ disallowToggle: true }, false, false],
])('a row with %j', (props, isOpenFirst, isOpenAfterPress) => {
  const onToggle = jest.fn();
  const detail = <CvnText>Detail</CvnText>;
  render(<ToggleItem title="Total" index={2} detail={detail} onToggle={onToggle} {...props} />);
  expect(isShown('Detail')).toBe(isOpenFirst);
  // The title was given as "Total"; the row turns it into capitals by default.
  fireEvent.press(screen.getByText('TOTAL'));
  // The report is the opposite of the first state even with `disallowToggle`, where the row itself
  // stays shut.
  expect(onToggle.mock.calls).toEqual([[!isOpenFirst, 2]]);
  expect(isShown('Detail')).toBe(isOpenAfterPress);
});

test('a header is a button with whatever it holds, unless that can be pressed or it does nothing', () => {
  const title = (text: string) => <CvnText>{text}</CvnText>;
  render(
    <>
      <ToggleBar titleComponent={title('Bar')} />
      <ToggleBar titleComponent={title('Bar with a link')} hasPressableTitle />
      <ToggleItem titleComponent={title('Row')} />
      <ToggleItem titleComponent={title('Row with a link')} hasPressableTitle />
      <ToggleItem title="Fixed row" disallowToggle />
    </>,
  );
  // Five headers but two buttons: the pair with `hasPressableTitle` and the fixed row without
  // `onToggle` have no such role.
  expect(screen.getAllByRole('button')).toHaveLength(2);
  expect(screen.getByRole('button', { name: 'Bar' })).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Row' })).toBeTruthy();
});

/*
 * Drives the slider with simulated touches, keys and accessibility actions and checks the values
 * it reports. `PriceBand` stands in for a real caller: it keeps the value in state and feeds it
 * back, without which the thumb would not move between events.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { CvnSlider } from './CvnSlider';

/**
 * Shared by the tests in this module, so `renderBand` clears it before each render.
 */
const onRelease = jest.fn();

/** 220 wide with a thumb of 20: a hundred units on 200 points. */
function PriceBand({ disabled }: { disabled?: boolean }) {
  const [value, setValue] = useState(500);
  const release = (next: number) => {
    setValue(next);
    onRelease(next);
  };
  return (
    <CvnSlider
      value={value}
      minimumValue={500}
      maximumValue={600}
      keyStep={30}
      thumb={<View />}
      thumbWidth={20}
      disabled={disabled}
      onSlide={setValue}
      onRelease={release}
      accessibilityLabel="Price"
    />
  );
}

const getSlider = () => screen.getByLabelText('Price');
/**
 * The host view may carry the value under either prop, so the one that is present is read.
 */
const getValue = () =>
  getSlider().props['aria-valuenow'] ?? getSlider().props.accessibilityValue.now;

/**
 * The slider starts away from the page's edge, so mixing up page and slider coordinates would give
 * wrong values.
 */
const LEFT = 40;

/**
 * A finger at a place of the slider. Android measures `locationX` from the view that lies under the
 * finger: that is the slider only when the finger comes down.
 */
const touch = (event: string, x = 0) =>
  fireEvent(getSlider(), event, {
    nativeEvent: { pageX: LEFT + x, locationX: event === 'responderGrant' ? x : x % 50 },
  });

function renderBand(disabled?: boolean) {
  onRelease.mockClear();
  render(<PriceBand disabled={disabled} />);
  // No real layout happens in the test. Without this event the slider would take its width as 0.
  fireEvent(getSlider(), 'layout', { nativeEvent: { layout: { width: 220 } } });
}

test('the middle of the thumb follows the finger, to both ends and no further', () => {
  renderBand();
  touch('responderGrant', 10);
  // At 60 the share is (60 - 10) / 200 = 0.25, hence 525; at 111 it is 0.505, hence 550.5. Both 0
  // and 400 fall outside the range and are held at its ends.
  const seen = [0, 10, 60, 111, 210, 400].map((x) => {
    touch('responderMove', x);
    return getValue();
  });
  expect(seen).toEqual([500, 500, 525, 550.5, 600, 600]);
  expect(onRelease).not.toHaveBeenCalled();
  touch('responderRelease', 110);
  expect(onRelease.mock.calls).toEqual([[550]]);
});

test('a finger that the system takes away has let go where the thumb is', () => {
  renderBand();
  touch('responderGrant', 60);
  // This event carries the place 0, which would read as 500. The expected 525 shows that the last
  // value counts and not the event's position.
  touch('responderTerminate');
  expect(onRelease.mock.calls).toEqual([[525]]);
});

test("keys and a screen reader's swipes move the thumb by steps, unless it is disabled", () => {
  const swipe = (actionName: string) =>
    fireEvent(getSlider(), 'accessibilityAction', { nativeEvent: { actionName } });
  // The handler calls `preventDefault` for arrow keys, so the fake event has to supply it.
  const press = (key: string) => fireEvent(getSlider(), 'keyDown', { key, preventDefault() {} });
  renderBand();
  press('ArrowRight');
  press('Tab');
  swipe('increment');
  press('ArrowUp');
  press('ArrowUp');
  swipe('decrement');
  // Tab adds nothing, the second ArrowUp would reach 620 and stops at 600, and the step down
  // starts from there.
  expect(onRelease.mock.calls).toEqual([[530], [560], [590], [600], [570]]);

  renderBand(true);
  press('ArrowRight');
  swipe('increment');
  expect(onRelease).not.toHaveBeenCalled();
  // A disabled slider doesn't even ask for the touch, so the finger stays free for a scroll view
  // around it.
  expect(getSlider().props.onStartShouldSetResponder).toBeUndefined();
});

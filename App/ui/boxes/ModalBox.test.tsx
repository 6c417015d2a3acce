/*
 * Opens and closes ModalBox, alone or inside AlertModal, by refs, props and presses, and checks
 * what is drawn and what the caller is told. Fake timers let the waiting times pass at once. One
 * test replaces `Animated.timing` to decide itself when an animation ends, and the last group
 * replaces the keyboard and the measuring of the layer, so that the room left for the keyboard can
 * be reckoned in exact numbers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import {
  Animated,
  Keyboard,
  type KeyboardMetrics,
  StyleSheet,
  TextInput,
  View,
} from 'react-native';
import { AlertModal } from './AlertModal';
import { CvnText } from '../text/CvnText';
import { ModalBox } from './ModalBox';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Inside `act`, so that what the timers change is drawn before the next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const isShown = (text: string) => screen.queryByText(text) !== null;

test('tells once that it has opened and once that it has closed', () => {
  const notices: string[] = [];
  const box = createRef<ModalBox>();
  const props = {
    ref: box,
    animationDuration: 200,
    onOpened: () => notices.push('opened'),
    onClosed: () => notices.push('closed'),
    children: <CvnText>content</CvnText>,
  };
  const { rerender } = render(<ModalBox {...props} isOpen={false} />);
  expect(isShown('content')).toBe(false);

  rerender(<ModalBox {...props} isOpen />);
  // The prop has already begun the opening, so this second request must be ignored and not bring a
  // second notice.
  act(() => box.current?.open());
  pass(1000);
  expect(notices).toEqual(['opened']);

  act(() => box.current?.close());
  // The same for closing: the ref has begun it, and the prop only catches up.
  rerender(<ModalBox {...props} isOpen={false} />);
  pass(1000);
  expect(notices).toEqual(['opened', 'closed']);
  expect(isShown('content')).toBe(false);
});

test('a box that is opened again on its way out has not closed', () => {
  // Tests skip animations, so this one ends them by hand, as the toolkit would.
  let end: Animated.EndCallback | undefined;
  jest.spyOn(Animated, 'timing').mockImplementation(
    () =>
      ({
        start: (onEnd: Animated.EndCallback) => {
          // Starting an animation on a value stops the one before it, which then reports
          // `finished: false`. ModalBox must not take that for the end of its closing.
          end?.({ finished: false });
          end = onEnd;
        },
      }) as Animated.CompositeAnimation,
  );
  const finish = () =>
    act(() => {
      const onEnd = end;
      // Cleared before the call, so that an animation started by the callback would not be lost.
      end = undefined;
      onEnd?.({ finished: true });
    });
  const onClosed = jest.fn();
  const box = createRef<ModalBox>();
  render(
    <ModalBox ref={box} isOpen onClosed={onClosed}>
      <CvnText>content</CvnText>
    </ModalBox>,
  );
  finish();
  act(() => box.current?.close());
  act(() => box.current?.open());
  // Ends the second opening. The closing was already cut short when that opening started, so
  // `onClosed` must stay silent.
  finish();
  expect(onClosed).not.toHaveBeenCalled();
  expect(isShown('content')).toBe(true);
  act(() => box.current?.close());
  // This closing runs to its end, which shows that the silence above came from the interruption
  // and not from a lost callback.
  finish();
  expect(onClosed).toHaveBeenCalledTimes(1);
  // `Animated.timing` is shared with the tests that follow.
  jest.restoreAllMocks();
});

test('a notice closes itself after its time, or earlier by a tap', () => {
  const onClosed = jest.fn();
  const modal = createRef<AlertModal>();
  render(<AlertModal ref={modal} text="ADDED" autoCloseDuration={2500} onClosed={onClosed} />);

  act(() => modal.current?.open());
  // The 2500 ms count from the end of the opening, not from the call of `open`, so the notice
  // still stands here. The next 1000 leave time for the closing.
  pass(2500);
  expect(isShown('ADDED')).toBe(true);
  pass(1000);
  expect(isShown('ADDED')).toBe(false);

  act(() => modal.current?.open());
  pass(1000);
  fireEvent.press(screen.getByText('ADDED'));
  // Goes well past the automatic closing, whose timer the tap must have cleared: two openings give
  // two notices, not three.
  pass(5000);
  expect(onClosed).toHaveBeenCalledTimes(2);
});

test('a dialog that is not touched to close goes by its close button alone', () => {
  const onClosed = jest.fn();
  render(
    <AlertModal isOpen touchToClose={false} showCloseButton onClosed={onClosed}>
      <CvnText>READ ME</CvnText>
    </AlertModal>,
  );
  pass(1000);
  // Without `touchToClose` the content lies in a plain View, so this press finds no handler.
  fireEvent.press(screen.getByText('READ ME'));
  pass(1000);
  expect(onClosed).not.toHaveBeenCalled();
  fireEvent.press(screen.getByLabelText('Close'));
  pass(1000);
  expect(onClosed).toHaveBeenCalledTimes(1);
});

describe("over an iPhone's keyboard", () => {
  // Its upper edge at 500 and its height of 344 reach down to 844, the bottom of the layer as
  // measured below.
  const KEYBOARD: KeyboardMetrics = { screenX: 0, screenY: 500, width: 390, height: 344 };
  // Keeps the box's listeners by event name, so that `announce` can call them as the system would.
  const listeners: Record<string, ((event: object) => void) | undefined> = {};
  const announce = (event: string) =>
    act(() => listeners[event]?.({ endCoordinates: KEYBOARD, duration: 250, easing: 'keyboard' }));

  beforeEach(() => {
    jest.spyOn(Keyboard, 'addListener').mockImplementation((event, listener) => {
      listeners[event] = listener as (event: object) => void;
      return { remove: () => delete listeners[event] } as never;
    });
    jest
      .spyOn(View.prototype as View, 'measureInWindow')
      .mockImplementation((tell) => tell(0, 0, 390, 844));
  });
  afterEach(() => jest.restoreAllMocks());

  const openBox = () =>
    render(
      <ModalBox isOpen position="bottom">
        <CvnText>content</CvnText>
      </ModalBox>,
    );
  // The root is the box's layer, whose bottom padding is the room kept for the keyboard.
  const getRoom = () => StyleSheet.flatten(screen.root.props.style).paddingBottom;

  test('rises and falls with the keyboard, not after it', () => {
    openBox();
    announce('keyboardWillShow');
    // The layer ends at 0 + 844 and the keyboard begins at 500, which leaves 344 to clear.
    expect(getRoom()).toBe(344);
    announce('keyboardWillHide');
    expect(getRoom()).toBe(0);
  });

  test.each([
    ['above a keyboard that stays', {}, 344],
    ['at the edge when the keyboard has been sent away', null, 0],
  ])('opens %s', (_name, field, room) => {
    // The keyboard has its measures in both cases, and the focused field alone decides: an object
    // gives 344, null gives 0.
    jest.spyOn(Keyboard, 'metrics').mockReturnValue(KEYBOARD);
    jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field as never);
    openBox();
    expect(getRoom()).toBe(room);
  });
});

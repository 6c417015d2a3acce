/*
 * Opens the picker through its ref, works it by its visible rows and buttons, and checks what it
 * reports. The callbacks from renderPicker and the PICKER_DOWN listener write to one list,
 * notices, which is emptied before each test, so a single comparison also proves the order between
 * them. Timers are faked, so open() and press() run them out before the next step.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { GlobalAppEmitter, GlobalAppEvent } from '../../core/store/GlobalAppEmitter';
import { CvnPicker } from './CvnPicker';
import { PickerField } from './PickerField';

jest.useFakeTimers();

const picker = createRef<CvnPicker>();
const entries = ['Monday', 'Tuesday', 'Wednesday'];
/** What others are told, in order. */
let notices: unknown[][];

beforeEach(() => {
  notices = [];
});

function renderPicker(props = {}) {
  const onPickerDone = (values: string[]) => notices.push(['done', ...values]);
  const showTab = (isShown: boolean) => notices.push(['tab bar', isShown]);
  const all = { pickerData: entries, selectedValue: 'Tuesday', onPickerDone, showTab, ...props };
  return render(<CvnPicker ref={picker} {...all} />);
}

function open() {
  // Needs renderPicker first, which fills the ref; without a mounted picker the optional call does
  // nothing.
  act(() => {
    picker.current?.show();
    jest.runAllTimers();
  });
}

function press(text: string) {
  fireEvent.press(screen.getByText(text));
  act(() => jest.runAllTimers());
}

const getSelected = () => screen.queryAllByRole('option', { selected: true });

it('tells the tab bar, then the caller, then every field that a choice was made', () => {
  const subscription = GlobalAppEmitter.addListener(GlobalAppEvent.PICKER_DOWN, () =>
    notices.push(['PICKER_DOWN']),
  );
  renderPicker();
  open();
  press('Wednesday');
  press('DONE');
  open();
  press('CANCEL');
  open();
  // Closing from outside skips finish(), so unlike CANCEL it sends no PICKER_DOWN, and the list
  // ends with the tab bar.
  act(() => picker.current?.hide());
  subscription.remove();
  expect(notices).toEqual([
    ['tab bar', false],
    ['tab bar', true],
    ['done', 'Wednesday'],
    ['PICKER_DOWN'],
    ['tab bar', false],
    ['tab bar', true],
    ['PICKER_DOWN'],
    ['tab bar', false],
    ['tab bar', true],
  ]);
});

it('gives the tab bar back when its page drops it, if it was open', () => {
  // This one was never opened, so it never hid the tab bar and has nothing to give back.
  renderPicker().unmount();
  expect(notices).toEqual([]);
  const { unmount } = renderPicker();
  open();
  unmount();
  expect(notices).toEqual([
    ['tab bar', false],
    ['tab bar', true],
  ]);
});

it('opens where the last choice was confirmed, whatever was turned or given since', () => {
  const { rerender } = renderPicker();
  open();
  // This turns the wheel to Monday, but CANCEL leaves the confirmed entry at Tuesday.
  press('Monday');
  press('CANCEL');
  rerender(
    <CvnPicker ref={picker} pickerData={entries} selectedValue="Monday" onPickerDone={jest.fn()} />,
  );
  open();
  expect(getSelected()).toHaveLength(1);
  expect(getSelected()[0]).toHaveTextContent('Tuesday');
});

it('chooses the entry that it shows when the selected one is missing', () => {
  // A value that isn't among the entries gives indexOf -1, which is raised to 0, so DONE reports
  // Monday without a turn.
  renderPicker({ selectedValue: '' });
  open();
  press('DONE');
  expect(notices).toContainEqual(['done', 'Monday']);
});

it('ends the editing look of every picker field', () => {
  const isEdited = (hint: string) => {
    const field = screen.getByRole('button', { name: hint });
    return JSON.stringify(field.props.style).includes('#222222');
  };
  render(
    <>
      <PickerField hint="Day" onPress={jest.fn()} isError />
      <PickerField hint="Time" onPress={jest.fn()} />
      <PickerField hint="Idle" />
    </>,
  );
  // Idle has no onPress, so its press never starts the editing look.
  ['Day', 'Time', 'Idle'].forEach((hint) => fireEvent.press(screen.getByText(hint)));
  expect(['Day', 'Time', 'Idle'].map(isEdited)).toEqual([true, true, false]);
  act(() => GlobalAppEmitter.emit(GlobalAppEvent.PICKER_DOWN));
  expect(['Day', 'Time', 'Idle'].map(isEdited)).toEqual([false, false, false]);
});

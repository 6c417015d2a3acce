/*
 * Checks the text input, the titled field around it and the error message by rendering them and
 * firing events as a user would cause them. Most tests go through the small helpers, which find
 * the input by its label and read the text from its value prop.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CvnTextField } from './CvnTextField';
import { CvnTextInput, type CvnTextInputProps } from './CvnTextInput';
import { ErrorMessage } from './ErrorMessage';
import type { Failure } from '../boxes/failureMessages';

/**
 * The label is the placeholder given by renderField, which the input uses as its name when it has
 * no accessibilityLabel.
 */
const getField = () => screen.getByLabelText('Field');
const type = (text: string) => fireEvent.changeText(getField(), text);
const getText = () => getField().props.value;
const renderField = (props: CvnTextInputProps) =>
  render(<CvnTextInput placeholder="Field" {...props} />);

// Any string controls the field, so with '' the typed "Bea" is replaced by '' again. Null and
// undefined leave the typed text alone.
test.each([
  ['the empty text', '', ''],
  ['a text', 'Ann', 'Ann'],
  ['null', null, 'Bea'],
  ['no value', undefined, 'Bea'],
])('%s as value leaves the field with what it should', (_name, value, shown) => {
  renderField({ value });
  type('Bea');
  expect(getText()).toBe(shown);
});

// SHOW needs a text and the focus, and changeText alone doesn't focus, hence the separate event.
// Emptying the field masks it again, so "other" is hidden although "secret" had been shown.
it('shows a password only until the field is emptied', () => {
  renderField({ type: 'password' });
  type('secret');
  expect(screen.queryByText('SHOW')).toBeNull();
  fireEvent(getField(), 'focus');
  fireEvent.press(screen.getByText('SHOW'));
  expect(getField().props.secureTextEntry).toBe(false);
  type('');
  expect(screen.queryByText('HIDE')).toBeNull();
  type('other');
  expect(getField().props.secureTextEntry).toBe(true);
});

it('leaves it to the system to focus the field, which brings the keyboard along', () => {
  renderField({ autoFocus: true });
  expect(getField().props.autoFocus).toBe(true);
});

// The clear button shows without focus here thanks to showDeleteButtonEvenBlur. It goes with the
// text, so no button is left at the end.
it('reports a cleared text once', () => {
  const onChangeText = jest.fn();
  renderField({ onChangeText, showDeleteButtonEvenBlur: true });
  type('Ann');
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(onChangeText.mock.calls).toEqual([['Ann'], ['']]);
  expect(getText()).toBe('');
  expect(screen.queryByRole('button')).toBeNull();
});

// The event climbs from the title to the accessory's onLayout. The inset becomes 90 + 4 for the
// gap, plus 30 for the clear button's room: 124.
it('ends a long text before what stands behind it', () => {
  renderField({ value: 'Ann', showExtraRightImage: true, extraImage: 1, extraImageTitle: 'VISA' });
  fireEvent(screen.getByText('VISA'), 'layout', { nativeEvent: { layout: { width: 90 } } });
  const { paddingRight } = StyleSheet.flatten(getField().props.style);
  expect(paddingRight).toBeGreaterThan(90);
});

// The pattern isn't global, so only the leading blank of ' Ann  ' goes and 'Ann  ' is reported.
// Leaving the field trims both ends, whatever the pattern says.
test.each([
  ['as typed', {}, ' Ann  ', ' Ann  '],
  ['without the blanks around it', { returnTrimmedText: true }, 'Ann', 'Ann'],
  [
    'without the first match of a pattern',
    { returnTrimmedText: true, reForTrimText: /^\s+|\s{2,}$/ },
    'Ann  ',
    'Ann',
  ],
])('reports the text %s, and shows it trimmed after editing', (_name, props, reported, shown) => {
  const onChangeText = jest.fn();
  renderField({ onChangeText, ...props });
  fireEvent(getField(), 'focus');
  type(' Ann  ');
  expect(onChangeText).toHaveBeenCalledWith(reported);
  expect(getText()).toBe(' Ann  ');
  // The handler reads relatedTarget from nativeEvent, so the event must carry one, even an empty
  // one.
  fireEvent(getField(), 'blur', { nativeEvent: {} });
  expect(getText()).toBe(shown);
});

// Each submit moves one step on: the first swaps the title and so the input, whose "Ann" is lost;
// the second makes the field read only.
it('starts anew when the title changes, and can be read only', () => {
  function Form() {
    const [step, setStep] = useState(0);
    const input = { placeholder: 'Field', onSubmitEditing: () => setStep(step + 1) };
    // Undefined until the last step, so the first two inputs keep their own text, and losing it
    // proves a new mount.
    const value = step === 2 ? 'Read' : undefined;
    return (
      <CvnTextField
        title={step === 0 ? 'Old' : 'New'}
        textInputProps={{ ...input, value, editable: step < 2 }}
      />
    );
  }
  render(<Form />);
  fireEvent.changeText(screen.getByLabelText('Old'), 'Ann');
  fireEvent(screen.getByLabelText('Old'), 'submitEditing');
  expect(screen.getByLabelText('New').props.value).toBe('');
  fireEvent(screen.getByLabelText('New'), 'submitEditing');
  expect(screen.queryByPlaceholderText('Field')).toBeNull();
  expect(screen.getByText('Read')).toBeTruthy();
});

/**
 * The entries for email stand around the one for name, so both the filter and the order can be
 * seen.
 */
const envelope = {
  Errors: [
    { Code: '1', Field: 'email', Message: 'Too short' },
    { Code: '2', Field: 'name', Message: 'No name' },
    { Code: '3', Field: 'email', Message: 'No domain' },
  ],
};

// The last column tells whether the container is drawn: a failure of another field keeps its place
// without any line, while null takes none.
test.each<[string, Failure, string | undefined, string[], boolean]>([
  ["one field's entries", envelope, 'email', ['Too short', 'No domain'], true],
  ['every entry', envelope, undefined, ['Too short', 'No name', 'No domain'], true],
  ['nothing of another field, in its place', envelope, 'phone', [], true],
  ['a text', 'Wrong', 'email', ['Wrong'], true],
  ['the error before the message', { error: 'A', message: 'B' }, undefined, ['A'], true],
  ['the message', { message: 'B' }, undefined, ['B'], true],
  ['no general failure under a field', { message: 'B' }, 'email', [], true],
  ['nothing for a status', { status: 500 }, undefined, [], false],
  ['nothing for the empty text', '', undefined, [], false],
  ['nothing for null', null, undefined, [], false],
])('shows %s', (_name, error, fieldName, messages, hasPlace) => {
  render(<ErrorMessage error={error} fieldName={fieldName} containerStyle={{ marginTop: 9 }} />);
  // The pattern matches any text that isn't empty, so an unexpected line would fail the test too.
  const lines = screen.queryAllByText(/./).map((line) => line.props.children);
  expect(lines).toEqual(messages);
  // The margin serves as a mark of the container, which has no text to be found by when there are
  // no messages.
  expect(JSON.stringify(screen.toJSON()).includes('marginTop')).toBe(hasPlace);
});

/*
 * Drives CtaModal through its ref and reads the drawn texts, to check which messages an opening
 * shows and which handler its button calls. The table covers the choice between a basket and an
 * error and the order of their messages; the tests after it cover what one opening leaves behind
 * for the next. CtaModal's default duration of 0 opens and closes the box at once, so no timers
 * are needed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { LabelStore } from '../../localisation/LabelStore';
import { CtaModal } from './CtaModal';
import type { Failure } from './failureMessages';

/**
 * The empty string, the empty boutique and the empty item must add no message.
 */
const basket = {
  ValidationMessages: ['A'],
  Boutiques: [{}, { Items: [{ ValidationMessages: ['B', ''] }, {}] }],
};

function setUp(onCtaPress?: () => void) {
  const modal = createRef<CtaModal>();
  render(<CtaModal ref={modal} buttonText="OK" onCtaPress={onCtaPress} />);
  return modal;
}

/**
 * Drops the button and the default title, which leaves the messages in the order in which they are
 * drawn.
 */
const getTexts = () =>
  screen
    .queryAllByText(/./)
    .map((text) => text.props.children)
    .filter((text) => text !== 'OK' && text !== 'OOPS!');

test.each<[string, { data?: typeof basket | object; error?: Failure }, string[]]>([
  ['a bag, then its lines', { data: basket }, ['A', 'B']],
  ['the bag although there is an error', { data: basket, error: 'X' }, ['A', 'B']],
  ['nothing for a sound bag, even with an error', { data: {}, error: 'X' }, []],
  [
    'each entry of the error list',
    {
      error: {
        Errors: [
          { Code: '1', Message: 'X' },
          { Code: '2', Message: 'Y' },
        ],
        message: 'Z',
      },
    },
    ['X', 'Y'],
  ],
  ['the error before the message', { error: { error: 'E', message: 'M' } }, ['E']],
  [
    'a lost connection',
    { error: { message: 'Network request failed' } },
    ['Network request failed'],
  ],
  ['a plain text', { error: 'X' }, ['X']],
  ['nothing for a status alone', { error: { status: 400 } }, []],
])('lists %s', (_rule, options, messages) => {
  const modal = setUp();
  act(() => modal.current?.open(options));
  expect(getTexts()).toEqual(messages);
  // An open box draws its button even without messages, so this tells a closed box from an empty
  // one.
  expect(screen.queryByText('OK') !== null).toBe(messages.length > 0);
});

test('each opening shows only what it was given', () => {
  const modal = setUp();
  act(() => modal.current?.openWithHintTextAndMessage('Payment failed', 'Declined'));
  expect(getTexts()).toEqual(['Payment failed', 'Declined']);
  act(() => modal.current?.close());
  // CtaModal stays mounted while its box is closed, so the former hint would come back if the
  // opening didn't replace it.
  act(() => modal.current?.open({ error: 'Sold out' }));
  expect(getTexts()).toEqual(['Sold out']);
  act(() => modal.current?.close());
  act(() => modal.current?.openWithCustomCtaPress(() => {}));
  expect(getTexts()).toEqual([]);
});

test('a handler holds until another one comes, even if nothing opened', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const modal = setUp(first);
  act(() => modal.current?.open({ error: 'X' }));
  fireEvent.press(screen.getByText('OK'));
  expect(screen.queryByText('OK')).toBeNull();

  // Without data or error there is no message and the box stays closed, yet `second` takes the
  // next press.
  act(() => modal.current?.open({ onCtaPress: second }));
  expect(screen.queryByText('OK')).toBeNull();
  act(() => modal.current?.open({ error: 'X' }));
  fireEvent.press(screen.getByText('OK'));
  expect([first, second].map((handler) => handler.mock.calls.length)).toEqual([1, 1]);
});

test('the title follows the language', () => {
  const table = LabelStore.getLabel();
  const modal = setUp();
  LabelStore.setLabel({ 'common-noTitle': '哎呀！' }, 'zh-cht');
  act(() => modal.current?.open({ error: 'X' }));
  expect(screen.getByText('哎呀！')).toBeTruthy();
  // The store outlives the test, so the former table has to go back.
  LabelStore.setLabel(table, 'en');
});

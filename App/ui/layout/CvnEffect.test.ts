/*
 * Checks which preset, if any, an update of a screen hands to LayoutAnimation. Each row describes
 * one change of props or state, and the test compares the complete list of calls, so an extra
 * animation fails it too.
 */
import { LayoutAnimation } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { CvnEffect } from './CvnEffect';

const { bounce, fade } = CvnEffect;
const items = (itemCount: number) => ({ cart: { itemCount } });

// Rows put each value beside its previous one, while registerAnimation takes props and state first
// and then both previous ones.
test.each([
  ['an item leaves the bag', 'cart', items(1), items(2), {}, {}, false, bounce],
  ['an item comes into the bag', 'cart', items(2), items(1), {}, {}, false, null],
  ['the bag comes up', 'cart', items(0), {}, {}, {}, false, null],
  [
    'another payment group',
    'checkout',
    {},
    {},
    { choice: { selectedGroup: 1 } },
    { choice: { selectedGroup: 2 } },
    false,
    bounce,
  ],
  [
    'first focus on a phone',
    'eventDetail',
    {},
    {},
    { focused: true },
    { focused: false },
    false,
    fade,
  ],
  [
    'first focus on a tablet',
    'eventDetail',
    {},
    {},
    { focused: true },
    { focused: false },
    true,
    null,
  ],
  ['another screen', 'home', items(1), items(2), { focused: true }, {}, false, null],
])('%s', (_case, name, props, prevProps, state, prevState, isTablet, preset) => {
  // Spying again returns the same spy, so the calls of earlier rows are cleared.
  const configure = jest.spyOn(LayoutAnimation, 'configureNext').mockClear();
  GridLayout.isTablet = isTablet;
  CvnEffect.registerAnimation(name, props, state, prevProps, prevState);
  // The flag is shared, so it is put back for the next row.
  GridLayout.isTablet = false;
  expect(configure.mock.calls).toEqual(preset ? [[preset]] : []);
});

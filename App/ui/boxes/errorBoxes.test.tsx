/*
 * Checks that an error box counts as in view only while it is open, untitled and in the visible
 * scene, by drawing it so and then changing one of these.
 */
import { render } from '@testing-library/react-native';
import { CtaModal } from './CtaModal';
import { IsInViewContext, isErrorBoxInView } from './errorBoxes';

const draw = (isInView: boolean, box: { isOpen: boolean; title?: string }) => (
  <IsInViewContext value={isInView}>
    <CtaModal messages="Sold out" {...box} />
  </IsInViewContext>
);

test.each([
  ['is left open in another tab', draw(false, { isOpen: true })],
  ['is closed', draw(true, { isOpen: false })],
  ['turns into a question', draw(true, { isOpen: true, title: 'REMOVE CARD' })],
])('an error box no longer silences the shell once it %s', (_name, next) => {
  const { rerender } = render(draw(true, { isOpen: true }));
  // Without this check, a box that was never counted would pass as well.
  expect(isErrorBoxInView()).toBe(true);
  rerender(next);
  expect(isErrorBoxInView()).toBe(false);
});

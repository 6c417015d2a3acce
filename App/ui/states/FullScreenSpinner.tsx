/*
 * Shows a large spinner in a modal box over a dimmed scene. Neither a tap on the backdrop nor a
 * swipe closes it, so the owner must set `visible` back once the action ends, also when it fails.
 */
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { FullScreenSpinnerStyleFactory } from './FullScreenSpinnerStyleFactory';
import { ModalBox } from '../boxes/ModalBox';
import { Spinner } from './Spinner';

interface FullScreenSpinnerProps {
  /**
   * Left undefined, it counts as closed.
   */
  visible?: boolean;
  leavesTapAlone?: boolean;
}

/** Covers the scene while an action runs, so that no second one starts meanwhile. */
export function FullScreenSpinner({ visible, leavesTapAlone }: FullScreenSpinnerProps) {
  const table = FullScreenSpinnerStyleFactory.getStyle();
  return (
    <ModalBox
      isOpen={visible ?? false}
      style={table.styles}
      backdropOpacity={table.backdrop.opacity}
      animationDuration={0}
      backdropPressToClose={false}
      swipeToClose={false}
      leavesTapAlone={leavesTapAlone}
      accessibilityLabel={getAccessibilityLabel('loading')}
    >
      <Spinner size="large" color={table.spinner.color} />
    </ModalBox>
  );
}

import { Image } from 'react-native';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { ShoppingBagStyleFactory } from './ShoppingBagStyleFactory';

const TICKED = require('../../res/images/icon-checkbox-normal.png');
const EMPTY = require('../../res/images/icon-checkbox-sellback-disabled.png');

interface TickBoxProps {
  isTicked?: boolean;
  isDisabled?: boolean;
  /** The text beside the box, for screen readers. */
  label: string;
  onPress?: () => void;
}

/** Shows the tick that it is given: a press only asks for the other one. */
export function TickBox({ isTicked = false, isDisabled = false, label, onPress }: TickBoxProps) {
  const table = ShoppingBagStyleFactory.getStyle().tickBox;
  return (
    <TouchSurface
      style={[table.styles, isDisabled && table._disabled]}
      hitSlop={10}
      disabled={isDisabled}
      onPress={() => onPress?.()}
      role="checkbox"
      aria-checked={isTicked}
      accessibilityLabel={label}
    >
      <Image source={isTicked ? TICKED : EMPTY} style={table.styles} />
    </TouchSurface>
  );
}

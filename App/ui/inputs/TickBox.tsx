import { Image } from 'react-native';
import { TouchSurface } from '../buttons/TouchSurface';
import { TickBoxStyleFactory } from './TickBoxStyleFactory';

const TICKED = require('../../res/images/icon-checkbox-normal.png');
const EMPTY = require('../../res/images/icon-checkbox-sellback-disabled.png');

/** The box alone, for a row that is pressed as a whole. */
export function TickMark({ isTicked }: { isTicked?: boolean }) {
  return <Image source={isTicked ? TICKED : EMPTY} style={TickBoxStyleFactory.getStyle().styles} />;
}

interface TickBoxProps {
  isTicked?: boolean;
  isDisabled?: boolean;
  /** The text beside the box, for screen readers. */
  label: string;
  onPress?: () => void;
}

/** Shows the tick that it is given: a press only asks for the other one. */
export function TickBox({ isTicked = false, isDisabled = false, label, onPress }: TickBoxProps) {
  const table = TickBoxStyleFactory.getStyle();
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
      <TickMark isTicked={isTicked} />
    </TouchSurface>
  );
}

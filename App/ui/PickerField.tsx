import type { Ref } from 'react';
import { Image, Pressable, type View } from 'react-native';
import { CvnText } from './CvnText';
import { PickerFieldStyleFactory } from './PickerFieldStyleFactory';
import { usePickerField } from './usePickerField';

const ARROW = require('../res/images/arrow-small-down.png');

interface PickerFieldProps {
  /** The current choice, or what to choose. */
  hint?: string;
  onPress?: () => void;
  isError?: boolean;
  /** The field's title, said before its hint. */
  accessibilityLabel?: string;
  /** For scrolling to the field. */
  ref?: Ref<View>;
}

/** The picker field of checkout and collections, which can be in error. */
export function PickerField({ hint, onPress, isError, accessibilityLabel, ref }: PickerFieldProps) {
  const [isEditing, startEditing] = usePickerField();
  const table = PickerFieldStyleFactory.getStyle();
  const press = () => {
    if (onPress) {
      onPress();
      startEditing();
    }
  };
  return (
    <Pressable
      ref={ref}
      style={({ pressed }) => [
        table.styles,
        isError && table._error.styles,
        isEditing && table._editing.styles,
        pressed && table._pressed,
      ]}
      onPress={press}
      role="button"
      aria-label={accessibilityLabel && [accessibilityLabel, hint].filter(Boolean).join(', ')}
    >
      <CvnText style={table.text.styles} numberOfLines={1}>
        {hint}
      </CvnText>
      <Image source={ARROW} style={table.image.styles} resizeMode="center" />
    </Pressable>
  );
}

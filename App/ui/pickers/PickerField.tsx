import type { Ref } from 'react';
import { Image, View } from 'react-native';
import { buildFieldName } from '../inputs/buildFieldName';
import { CvnText } from '../text/CvnText';
import { PickerFieldStyleFactory } from './PickerFieldStyleFactory';
import { TouchSurface } from '../buttons/TouchSurface';
import { usePickerField } from './usePickerField';

const ARROW = require('../../res/images/arrow-small-down.png');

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
    <TouchSurface
      ref={ref}
      style={[table.styles, isError && table._error.styles, isEditing && table._editing.styles]}
      onPress={press}
      role="button"
      accessibilityLabel={buildFieldName(accessibilityLabel, hint)}
    >
      <CvnText style={table.text.styles} numberOfLines={1}>
        {hint}
      </CvnText>
      <View style={table.image.styles}>
        <Image source={ARROW} />
      </View>
    </TouchSurface>
  );
}

/*
 * Shows a choice as a button that looks like a field, with one line of text and an arrow. A press
 * goes to the owner, who opens the picker, while the state from usePickerField gives the field its
 * editing look.
 */
import type { Ref } from 'react';
import {
  Image,
  Keyboard,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type View,
  type ViewStyle,
} from 'react-native';
import { buildFieldName } from './buildFieldName';
import { CvnText } from '../text/CvnText';
import { CvnTouchableFieldStyleFactory } from './CvnTouchableFieldStyleFactory';
import { TouchSurface } from '../buttons/TouchSurface';
import { usePickerField } from '../pickers/usePickerField';

const ARROW = require('../../res/images/arrow-small-down.png');

interface CvnTouchableFieldProps {
  /** The current choice, or what to choose. */
  text?: string;
  onPress?: () => void;
  source?: ImageSourcePropType;
  /**
   * Blocks the press and wins over the editing look.
   */
  disabled?: boolean;
  /**
   * Set to false, a press leaves an open keyboard where it is.
   */
  dismissKeyboard?: boolean;
  /**
   * Comes last in the style list, so it overrides the disabled and editing looks too.
   */
  inputFieldStyle?: StyleProp<ViewStyle>;
  inputTextStyle?: StyleProp<TextStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** The field's title, said before its text. */
  accessibilityLabel?: string;
  /** For scrolling to the field. */
  ref?: Ref<View>;
}

/** A field that opens a picker instead of being typed into. */
export function CvnTouchableField({
  text,
  onPress,
  source = ARROW,
  disabled = false,
  dismissKeyboard = true,
  inputFieldStyle,
  inputTextStyle,
  imageStyle,
  accessibilityLabel,
  ref,
}: CvnTouchableFieldProps) {
  const [isEditing, startEditing] = usePickerField();
  const table = CvnTouchableFieldStyleFactory.getStyle();
  // The keyboard is sent away first, so that it doesn't stand in the way of what onPress opens.
  // Editing starts even when there is no onPress.
  const press = () => {
    if (dismissKeyboard) {
      Keyboard.dismiss();
    }
    onPress?.();
    startEditing();
  };
  return (
    <TouchSurface
      ref={ref}
      style={[
        table.styles,
        disabled ? table._disabled.styles : isEditing && table._editing.styles,
        inputFieldStyle,
      ]}
      activeStyle={table._active.styles}
      disabled={disabled}
      onPress={press}
      role="button"
      accessibilityLabel={buildFieldName(accessibilityLabel, text)}
    >
      <CvnText
        style={[table.text.styles, disabled && table.text._disabled, inputTextStyle]}
        numberOfLines={1}
      >
        {text}
      </CvnText>
      <Image
        source={source}
        style={[table.image.styles, disabled && table.image._disabled, imageStyle]}
      />
    </TouchSurface>
  );
}

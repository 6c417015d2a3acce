/*
 * Draws a date field above a time field, each with its title, its current text and, after a failed
 * check, an error line. Pressing a field only calls the parent's handler, as the pickers are drawn
 * elsewhere. `SlotFields` turns the flags into texts, and `SlotField` draws one field from them.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { PickerField } from '../../../ui/pickers/PickerField';
import { CvnText } from '../../../ui/text/CvnText';
import { OptionViewStyleFactory } from './OptionViewStyleFactory';

const { getLabelWithKey } = LabelStore;

export interface SlotProps {
  /** The choice, or the placeholder. */
  date?: string;
  time?: string;
  /**
   * Expected to open the picker; the field doesn't change the date itself.
   */
  onDatePress?: () => void;
  onTimePress?: () => void;
  isDateError?: boolean;
  isTimeError?: boolean;
  /** Said instead of "Please select a date". */
  dateErrorMessage?: string | null;
  /**
   * Goes to the field that is pressed, not to the error line below it.
   */
  getDateTogglePickerRef?: Ref<View>;
  getTimeTogglePickerRef?: Ref<View>;
}

interface SlotFieldProps {
  title: string;
  hint?: string;
  onPress?: () => void;
  /**
   * One value drives both the field's error look and the line below; undefined or an empty text
   * turns both off.
   */
  error?: string;
  ref?: Ref<View>;
}

function SlotField({ title, hint, onPress, error, ref }: SlotFieldProps) {
  const table = OptionViewStyleFactory.getStyle();
  return (
    <View style={table.field}>
      <CvnText style={table.title}>{title}</CvnText>
      <PickerField
        ref={ref}
        hint={hint}
        onPress={onPress}
        isError={Boolean(error)}
        accessibilityLabel={title}
      />
      {error ? <ErrorMessage error={error} /> : null}
    </View>
  );
}

/** The date and the time of an appointment. */
export function SlotFields(props: SlotProps & { dateTitle: string; timeTitle: string }) {
  const { getDateTogglePickerRef, getTimeTogglePickerRef } = props;
  // Null and an empty text both fall back to the label, so a raised flag always has words to show.
  const dateError =
    props.dateErrorMessage || getLabelWithKey('SellBackRequestScreen-pleaseSelectADate');
  // The time has no wording of its own to pass in.
  const timeError = getLabelWithKey('SellBackRequestScreen-pleaseSelectATime');
  return (
    <>
      <SlotField
        ref={getDateTogglePickerRef}
        title={props.dateTitle}
        hint={props.date}
        onPress={props.onDatePress}
        error={props.isDateError ? dateError : undefined}
      />
      <SlotField
        ref={getTimeTogglePickerRef}
        title={props.timeTitle}
        hint={props.time}
        onPress={props.onTimePress}
        error={props.isTimeError ? timeError : undefined}
      />
    </>
  );
}

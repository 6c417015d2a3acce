/*
 * Shows a date or a placeholder as plain text, while a DateChooser beside it takes the input. The
 * field keeps no date of its own: a choice goes straight to onDateChange and is seen only when the
 * parent passes it back as `date`. Its only state is whether the chooser has the focus, which
 * changes the look.
 */
import { useState } from 'react';
import { Image, View, type StyleProp, type TextStyle } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { CvnText } from '../text/CvnText';
import { DateChooser } from './DateChooser';
import { formatDay, type DayValue } from './formatDay';
import { PickerStyleFactory } from './PickerStyleFactory';

const ICON = require('../../res/images/icon-down-black.png');

interface CvnDatePickerProps {
  date?: DayValue;
  /** Gets the date as YYYY-MM-DD. */
  onDateChange: (date: string) => void;
  /** Shown while there is no date. */
  placeholder?: string;
  /** The placeholder's look. */
  placeholderText?: StyleProp<TextStyle>;
  minDate?: DayValue;
  maxDate?: DayValue;
  /** Names the field where its placeholder doesn't. */
  accessibilityLabel?: string;
}

/** A field for a date, which the system's date picker fills. */
export function CvnDatePicker({
  date,
  onDateChange,
  placeholder = ' ',
  placeholderText,
  minDate,
  maxDate,
  accessibilityLabel,
}: CvnDatePickerProps) {
  // Follows the chooser's focus and blur, not whether a date was chosen.
  const [isEditing, setEditing] = useState(false);
  const table = PickerStyleFactory.getDatePickerStyle();
  // Text and chooser share this one value, so they can't show different days.
  const shown = formatDay(date);
  // The icon lets touches through, so that a tap on it isn't lost to the picture. For the label,
  // `||` is needed rather than `??`: the default placeholder is a blank, which trims to nothing
  // and has to give way to the general label.
  return (
    <View style={[table.styles, isEditing && table._editing.styles]}>
      <View style={table.dateTouchBody}>
        <View style={[table.dateInput.styles, isEditing && table._editing.dateInput]}>
          <CvnText style={[table.dateInput.text, !shown && placeholderText]} numberOfLines={1}>
            {shown ?? placeholder}
          </CvnText>
        </View>
        <DateChooser
          date={shown}
          minDate={formatDay(minDate)}
          maxDate={formatDay(maxDate)}
          onChoose={onDateChange}
          onFocus={() => setEditing(true)}
          onBlur={() => setEditing(false)}
          accessibilityLabel={
            accessibilityLabel || placeholder.trim() || getAccessibilityLabel('date')
          }
        />
        <View style={[table.dateIcon.styles, { pointerEvents: 'none' }]}>
          <Image source={ICON} style={table.dateIcon.image} />
        </View>
      </View>
    </View>
  );
}

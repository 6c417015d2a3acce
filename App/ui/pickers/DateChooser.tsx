import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import dayjs from 'dayjs';
import { useState } from 'react';
import { Modal, type ModalProps, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useWindowSize } from '../../core/common/windowSize';
import { LabelStore } from '../../localisation/LabelStore';
import { formatDay } from './formatDay';
import { PickerStyleFactory } from './PickerStyleFactory';
import { PickerToolbar } from './PickerToolbar';

export interface DateChooserProps {
  /** The chosen date and its limits, as YYYY-MM-DD. */
  date?: string;
  minDate?: string;
  maxDate?: string;
  onChoose: (date: string) => void;
  onFocus: () => void;
  onBlur: () => void;
  accessibilityLabel: string;
}

const parse = (date?: string) => (date ? dayjs(date).toDate() : undefined);

/** Unless they are named, iOS turns the app upright for as long as the wheel is open. */
const ORIENTATIONS: ModalProps['supportedOrientations'] = [
  'portrait',
  'portrait-upside-down',
  'landscape',
];

/** Where the wheel or calendar starts: at the date, else as near to today as the limits allow. */
function getStart({ date, minDate, maxDate }: DateChooserProps): Date {
  const start = date ?? dayjs().format('YYYY-MM-DD');
  if (minDate && start < minDate) {
    return dayjs(minDate).toDate();
  }
  return dayjs(maxDate && start > maxDate ? maxDate : start).toDate();
}

/** Lies over a date field and opens the system's date picker. */
export function DateChooser(props: DateChooserProps) {
  const { date, onChoose, onFocus, onBlur, accessibilityLabel } = props;
  const [draft, setDraft] = useState<Date | null>(null);
  const { left } = useWindowSize();
  const minimumDate = parse(props.minDate);
  const maximumDate = parse(props.maxDate);

  const close = () => {
    setDraft(null);
    onBlur();
  };
  const confirm = (chosen: Date) => {
    close();
    onChoose(formatDay(chosen) ?? '');
  };
  const open = () => {
    onFocus();
    if (Platform.OS === 'android') {
      DateTimePickerAndroid.open({
        value: getStart(props),
        mode: 'date',
        minimumDate,
        maximumDate,
        positiveButton: { label: LabelStore.getLabelWithKey('common-done') },
        negativeButton: { label: LabelStore.getLabelWithKey('common-cancel') },
        onValueChange: (_event, chosen) => confirm(chosen),
        onDismiss: close,
      });
    } else {
      setDraft(getStart(props));
    }
  };

  return (
    <>
      <Pressable
        style={StyleSheet.absoluteFill}
        onPress={open}
        role="button"
        accessibilityLabel={accessibilityLabel}
        accessibilityValue={{ text: date }}
      />
      {draft && (
        <Modal
          transparent
          animationType="slide"
          supportedOrientations={ORIENTATIONS}
          onRequestClose={close}
        >
          <Pressable style={{ flex: 1 }} onPress={close} accessible={false} />
          {/* It lies outside the shell's frame, and so would its buttons lie under the notch. */}
          <PickerToolbar
            style={{ paddingHorizontal: left }}
            onCancel={close}
            onDone={() => confirm(draft)}
          />
          <View style={PickerStyleFactory.getDatePickerStyle().wheel}>
            <DateTimePicker
              value={draft}
              mode="date"
              display="spinner"
              themeVariant="light"
              minimumDate={minimumDate}
              maximumDate={maximumDate}
              onValueChange={(_event, chosen) => setDraft(chosen)}
            />
          </View>
        </Modal>
      )}
    </>
  );
}

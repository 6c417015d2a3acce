import type { ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { Colors } from '../../core/common/styleTokens';
import type { ApiError } from '../../core/common/types/ApiError';
import { CvnTextField } from '../../ui/inputs/CvnTextField';

interface AddressTextFieldProps extends Pick<
  ComponentProps<typeof CvnTextField>,
  | 'keyboardType'
  | 'autoCapitalize'
  | 'maxLength'
  | 'showDeleteButton'
  | 'inputFieldStyle'
  | 'inputTextStyle'
  | 'accessibilityLabel'
  | 'ref'
> {
  /** The `Field` under which `error` holds this input's message. */
  fieldName?: string;
  error?: ApiError | null;
  value?: string | null;
  onChange: (text: string) => void;
  placeholder?: string;
  multiline?: boolean;
  isTrimmed?: boolean;
  /** What trimming takes away; without it, the blanks at both ends. */
  reForTrimText?: RegExp;
  extraStyle?: StyleProp<ViewStyle>;
}

/** An input that picks its own message from what is wrong with the whole form. */
export function AddressTextField({
  fieldName,
  error,
  value,
  onChange,
  placeholder,
  multiline = false,
  isTrimmed = false,
  reForTrimText,
  extraStyle,
  ...fieldProps
}: AddressTextFieldProps) {
  const entries = getEntries(error?.Errors).filter(({ Field }) => fieldName && Field === fieldName);
  return (
    <CvnTextField
      {...fieldProps}
      inputBlockStyle={extraStyle}
      errorMsg={getText(entries.at(-1)?.Message)}
      textInputProps={{
        value,
        onChangeText: onChange,
        placeholder,
        placeholderTextColor: Colors.lightGrey.color,
        multiline,
        returnTrimmedText: isTrimmed,
        reForTrimText,
      }}
    />
  );
}

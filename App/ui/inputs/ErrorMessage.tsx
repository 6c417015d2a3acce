import type { Ref } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { getEntries } from '../../core/common/getEntries';
import { CvnText } from '../text/CvnText';
import { ErrorMessageStyleFactory } from './ErrorMessageStyleFactory';
import { getFailureMessages, type Failure } from '../boxes/failureMessages';

interface ErrorMessageProps {
  id?: string;
  /** What failed, or the message itself. */
  error?: Failure;
  /** Shows only what the server says about this field. */
  fieldName?: string;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** For scrolling to the message. */
  ref?: Ref<View>;
}

/** Null when there is no message at all, and so no need for a place. */
function getMessages(error: Failure, fieldName?: string): string[] | null {
  const messages = getFailureMessages(error || null);
  const entries = typeof error === 'object' ? error?.Errors : undefined;
  if (messages.length === 0 && !entries) {
    return null;
  }
  // A failure as a whole, such as a lost connection, is no field's fault.
  return fieldName && typeof error === 'object'
    ? getEntries(entries)
        .filter(({ Field }) => Field === fieldName)
        .map(({ Message }) => Message)
    : messages;
}

/** The red lines under a field or a section. */
export function ErrorMessage({
  id,
  error,
  fieldName,
  textStyle,
  containerStyle,
  ref,
}: ErrorMessageProps) {
  const table = ErrorMessageStyleFactory.getStyle();
  const messages = getMessages(error, fieldName);
  return (
    <View
      ref={ref}
      id={id}
      style={messages && [table.styles, containerStyle]}
      role={messages?.length ? 'alert' : undefined}
      aria-live="polite"
    >
      {messages?.map((message, index) => (
        <CvnText key={index} style={[table.text.styles, textStyle]}>
          {message}
        </CvnText>
      ))}
    </View>
  );
}

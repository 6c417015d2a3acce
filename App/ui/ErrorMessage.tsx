import type { Ref } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { CvnText } from './CvnText';
import { ErrorMessageStyleFactory } from './ErrorMessageStyleFactory';
import { getFailureMessages, type Failure } from './failureMessages';

interface ErrorMessageProps {
  /** What failed, or the message itself. */
  error?: Failure;
  /** Shows only what the server says about this field. */
  fieldName?: string;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** For scrolling to the message. */
  ref?: Ref<View>;
}

function getMessages(error: Failure, fieldName?: string): string[] {
  if (fieldName && typeof error === 'object' && error?.Errors) {
    const entries = error.Errors.filter((entry) => entry.Field === fieldName);
    return entries.map((entry) => entry.Message);
  }
  return getFailureMessages(error || null);
}

/** The red lines under a field or a section. */
export function ErrorMessage({
  error,
  fieldName,
  textStyle,
  containerStyle,
  ref,
}: ErrorMessageProps) {
  const table = ErrorMessageStyleFactory.getStyle();
  const messages = getMessages(error, fieldName);
  // A list keeps its place even when nothing in it is about this field.
  const isList = typeof error === 'object' && Boolean(error?.Errors);
  const hasPlace = isList || messages.length > 0;
  return (
    <View
      ref={ref}
      style={hasPlace && [table.styles, containerStyle]}
      role={messages.length > 0 ? 'alert' : undefined}
      aria-live="polite"
    >
      {messages.map((message, index) => (
        <CvnText key={index} style={[table.text.styles, textStyle]}>
          {message}
        </CvnText>
      ))}
    </View>
  );
}

import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';

/** The system's wheel, with a name for screen readers. */
export function Spinner(props: ActivityIndicatorProps) {
  return <ActivityIndicator accessibilityLabel={getAccessibilityLabel('loading')} {...props} />;
}

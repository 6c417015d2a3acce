import { ActivityIndicator, View, type StyleProp, type ViewStyle } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { LoadingIndicatorStyleFactory } from './LoadingIndicatorStyleFactory';

interface LoadingIndicatorProps {
  visible?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
}

/** The spinner row above what is being loaded; hidden, it takes no space. */
export function LoadingIndicator({ visible, extraStyle }: LoadingIndicatorProps) {
  if (!visible) {
    return null;
  }
  const style = LoadingIndicatorStyleFactory.getStyle();
  return (
    <View style={[style.styles, extraStyle]}>
      <ActivityIndicator
        size="small"
        color={style.spinner.color}
        style={style.spinner.styles}
        accessibilityLabel={getAccessibilityLabel('loading')}
      />
    </View>
  );
}

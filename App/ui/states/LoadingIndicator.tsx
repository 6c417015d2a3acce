import { View, type StyleProp, type ViewStyle } from 'react-native';
import { LoadingIndicatorStyleFactory } from './LoadingIndicatorStyleFactory';
import { Spinner } from './Spinner';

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
      <Spinner size="small" color={style.spinner.color} style={style.spinner.styles} />
    </View>
  );
}

import { View, type StyleProp, type ViewStyle } from 'react-native';
import { CvnText } from '../text/CvnText';
import { StatusPillStyleFactory } from './StatusPillStyleFactory';

interface StatusPillProps {
  text: string;
  /** Of the ground. */
  color: string;
  style?: StyleProp<ViewStyle>;
}

/** How an order, a shipment or a sale stands, in white on the colour of that state. */
export function StatusPill({ text, color, style }: StatusPillProps) {
  const table = StatusPillStyleFactory.getStyle();
  return (
    <View style={[table.styles, { backgroundColor: color }, style]}>
      <CvnText style={table.text}>{text}</CvnText>
    </View>
  );
}

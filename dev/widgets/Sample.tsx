import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CvnText } from '../../App/ui/text/CvnText';

interface SampleProps {
  /** What is shown, in the widget's own words. */
  name: string;
  /** The ground that the widget stands on in the app. */
  ground?: string;
  /** Up to the edges, as in a screen. */
  isWide?: boolean;
  children: ReactNode;
}

/** One widget in one state, under its name. */
export function Sample({ name, ground, isWide, children }: SampleProps) {
  return (
    <View style={styles.sample}>
      <CvnText style={styles.name}>{name}</CvnText>
      <View style={[!isWide && styles.inset, { backgroundColor: ground }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  sample: { marginTop: 16 },
  name: { fontSize: 11, color: '#1080cc', marginHorizontal: 20, marginBottom: 6 },
  inset: { marginHorizontal: 20 },
});

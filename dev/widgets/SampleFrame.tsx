import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

interface SampleFrameProps {
  /** Boxes and picker sheets, which lie over the samples. */
  overlays: ReactNode;
  children: ReactNode;
}

/** A scene's frame: its boxes fill what can be seen, wherever the samples are scrolled to. */
export function SampleFrame({ overlays, children }: SampleFrameProps) {
  return (
    <View style={StyleSheet.absoluteFill}>
      <ScrollView contentContainerStyle={{ paddingBottom: 60 }}>{children}</ScrollView>
      {overlays}
    </View>
  );
}

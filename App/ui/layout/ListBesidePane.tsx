import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../core/common/styleTokens';

interface ListBesidePaneProps {
  list: ReactNode;
  listWidth: DimensionValue;
  paneStyle?: ViewStyle;
  /** The entry that is chosen in the list. */
  children?: ReactNode;
}

/** On tablets, the one page for a list and the details that phones give a page of their own. */
export function ListBesidePane({ list, listWidth, paneStyle, children }: ListBesidePaneProps) {
  return (
    <View style={styles.row}>
      <View style={[styles.list, { width: listWidth }]}>{list}</View>
      <View style={[styles.pane, paneStyle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  list: { borderRightWidth: 1, borderColor: Colors.lineGrey.color },
  pane: { flex: 1 },
});

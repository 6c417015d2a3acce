/*
 * Draws the tabs in a row and reports which one was pressed. It keeps no state: selection,
 * visibility and the bag's count come from the parent, which has to pass a new selectedTab after
 * onPress for the icons to change.
 */
import { StyleSheet, View } from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import type { TabKey } from '../screen/SceneProps';
import { TabBarIcon } from './TabBarIcon';
import { TabBarStyleFactory } from './TabBarStyleFactory';

interface TabBarProps {
  tabs: TabKey[];
  selectedTab: TabKey;
  /**
   * A hidden bar stays mounted. It is moved below the edge, and kept from screen readers and the
   * tab key.
   */
  isShown: boolean;
  bagCount: number;
  hasRedDot: boolean;
  onPress: (tab: TabKey) => void;
}

export function TabBar({ tabs, selectedTab, isShown, bagCount, hasRedDot, onPress }: TabBarProps) {
  const style = TabBarStyleFactory.getStyle();
  // With 3 in the bag, ", 3" follows the label; with 0 the label stands alone.
  const bagLabel = getAccessibilityLabel('bag') + (bagCount > 0 ? `, ${bagCount}` : '');
  return (
    <View
      style={[styles.bar, isShown ? style._show : style._hide]}
      role="tablist"
      aria-hidden={!isShown}
    >
      <View style={[styles.shadow, style._show.shadow]} />
      {tabs.map((tab) => (
        <TouchSurface
          key={tab}
          style={styles.item}
          role="tab"
          aria-selected={tab === selectedTab}
          accessibilityLabel={tab === 'cart' ? bagLabel : getAccessibilityLabel(tab)}
          tabIndex={isShown ? 0 : -1}
          onPress={() => onPress(tab)}
        >
          <TabBarIcon
            tab={tab}
            isSelected={tab === selectedTab}
            bagCount={bagCount}
            hasRedDot={hasRedDot}
          />
        </TouchSurface>
      ))}
    </View>
  );
}

/**
 * The items share the width equally. The shadow is positioned absolutely, so it takes no share of
 * the row.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, flexDirection: 'row' },
  shadow: { position: 'absolute', top: 0, left: 0, right: 0, height: StyleSheet.hairlineWidth },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

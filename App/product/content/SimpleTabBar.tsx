import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';

interface SimpleTabBarProps<Name> {
  /** A tab without a title keeps its place and takes no press. */
  tabs: readonly { name: Name; title: string }[];
  selected: Name;
  onSelect: (name: Name) => void;
  style?: StyleProp<ViewStyle>;
  /** Of each tab's cell, and of the selected one. */
  iconStyle?: StyleProp<ViewStyle>;
  selectedIconStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  selectedStyle?: StyleProp<TextStyle>;
}

/** A row of tabs at the top of its box. */
export function SimpleTabBar<Name extends string>({
  tabs,
  selected,
  onSelect,
  ...looks
}: SimpleTabBarProps<Name>) {
  return (
    <View style={[styles.bar, looks.style]} role="tablist">
      {tabs.map(({ name, title }) =>
        title ? (
          <TouchSurface
            key={name}
            style={[styles.cell, looks.iconStyle, name === selected && looks.selectedIconStyle]}
            onPress={() => onSelect(name)}
            role="tab"
            aria-selected={name === selected}
          >
            <CvnText style={[looks.textStyle, name === selected && looks.selectedStyle]}>
              {title}
            </CvnText>
          </TouchSurface>
        ) : (
          <View key={name} style={[styles.cell, looks.iconStyle]} />
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, height: 30, flexDirection: 'row' },
  cell: { width: 100, height: 30, justifyContent: 'center', alignItems: 'center' },
});

/*
 * Draws a round black label pinned to the top left corner of whatever holds it. The caller's
 * styles come last and so win over the disc's own, which lets a caller move it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors, Texts } from '../../core/common/styleTokens';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';

interface VipExclusiveBadgeProps {
  extraStyles?: StyleProp<ViewStyle>;
}

/** The disc on pictures of products whose sale event is for VIP members. */
export function VipExclusiveBadge({ extraStyles }: VipExclusiveBadgeProps) {
  return (
    <View style={[styles.disc, extraStyles]}>
      <CvnText style={styles.text}>
        {LabelStore.getLabelWithKey('productListScreen-vipExclusive')}
      </CvnText>
    </View>
  );
}

/**
 * The radius is half of this, 26 for 52, which makes the square a circle. A caller that overrides
 * the size has to override the radius as well.
 */
const SIZE = 52;

const styles = StyleSheet.create({
  disc: {
    ...Colors._pureBlack,
    position: 'absolute',
    top: 0,
    left: 0,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    justifyContent: 'center',
    alignItems: 'center',
  },
  text: { ...Texts.Lato_10_400, ...Colors.white, textAlign: 'center' },
});

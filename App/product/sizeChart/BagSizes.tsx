/*
 * Stacks one section for each kind of bag or wallet in a fixed list, a translated heading over its
 * drawing. Each entry's `label` is both the React key and the end of the heading's label key, so
 * labels must stay unique.
 */
import { Image, View } from 'react-native';
import { useWindowSize } from '../../core/common/windowSize';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { SizeChartScreenStyleFactory } from './SizeChartScreenStyleFactory';

/** `shape` is a picture's height for its width. */
const SECTIONS = [
  { label: 'BAG', picture: require('../../res/images/bag-size.jpg'), shape: 300 / 414 },
  {
    label: 'WOMENSWALLET',
    picture: require('../../res/images/women-wallet.jpg'),
    shape: 260 / 414,
  },
  { label: 'MENSWALLET', picture: require('../../res/images/men-wallet.png'), shape: 260 / 414 },
];
/** Wider than this the drawings would blur. */
const LARGEST_WIDTH = 600;

/** How bags and wallets are measured. */
export function BagSizes() {
  const { width } = useWindowSize();
  const { bags } = SizeChartScreenStyleFactory.getStyle();
  // A window 414 wide gives the bag drawing a height of 414 * 300 / 414 = 300. At 1000 the box is
  // 1000 wide but only about 435 high, and `contain` then keeps the drawing at 600 wide, centred.
  return (
    <View style={bags.styles}>
      {SECTIONS.map(({ label, picture, shape }) => (
        <View key={label} style={bags.section}>
          <CvnText style={bags.title} role="heading">
            {LabelStore.getLabelWithKey('SizeChartScreen-' + label)}
          </CvnText>
          <Image
            source={picture}
            style={{ width, height: Math.min(width, LARGEST_WIDTH) * shape }}
            resizeMode="contain"
          />
        </View>
      ))}
    </View>
  );
}

import { View } from 'react-native';
import { Colors } from '../../../../core/common/styleTokens';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnText } from '../../../../ui/text/CvnText';
import { SalesChangePriceStyleFactory } from './SalesChangePriceStyleFactory';
import Slider from '@react-native-community/slider';

interface PriceSliderProps {
  minPrice: number;
  maxPrice: number;
  /** Where the thumb rests. */
  price: number;
  /** Where it is, also while it moves. */
  currentValue: number;
  onSlide: (value: number) => void;
  onRelease: (value: number) => void;
}

export function PriceSlider({
  minPrice,
  maxPrice,
  price,
  currentValue,
  onSlide,
  onRelease,
}: PriceSliderProps) {
  const { slider } = SalesChangePriceStyleFactory.getStyle();
  const share = maxPrice > minPrice ? (currentValue - minPrice) / (maxPrice - minPrice) : 0;
  return (
    <View>
      <CvnText style={slider.subtitle}>
        {LabelStore.getLabelWithKey('salesChangePriceScreen-subtitlePage')}
      </CvnText>
      <View style={slider.labelTrack}>
        {currentValue !== 0 && (
          <CvnText style={[slider.label, { left: `${share * 100}%` }]}>{currentValue}</CvnText>
        )}
      </View>
      <Slider
        style={slider.styles}
        minimumValue={minPrice}
        maximumValue={maxPrice}
        step={1}
        value={price}
        onValueChange={onSlide}
        onSlidingComplete={onRelease}
        minimumTrackTintColor={Colors.gold.color}
        maximumTrackTintColor={Colors.lineGrey.color}
        thumbTintColor={Colors.black.color}
        accessibilityLabel={LabelStore.getLabelWithKey(
          'salesChangePriceScreen-tableTitleSellingPrice',
        )}
      />
      <View style={slider.ends}>
        <CvnText style={slider.end}>{minPrice}</CvnText>
        <CvnText style={slider.end}>{maxPrice}</CvnText>
      </View>
    </View>
  );
}

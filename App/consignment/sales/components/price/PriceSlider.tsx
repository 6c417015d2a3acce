import Slider from '@react-native-community/slider';
import { View } from 'react-native';
import { Colors } from '../../../../core/common/styleTokens';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnText } from '../../../../ui/text/CvnText';
import { SalesChangePriceStyleFactory } from './SalesChangePriceStyleFactory';

const KEY_STEPS: Record<string, number | undefined> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
};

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
  // In browsers the slider package hears no keys.
  const keys = {
    onKeyDown: ({ key }: { key: string }) => {
      const step = KEY_STEPS[key];
      if (step) {
        onRelease(Math.max(minPrice, price + step));
      }
    },
  };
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
        tabIndex={0}
        aria-valuemin={minPrice}
        aria-valuemax={maxPrice}
        aria-valuenow={currentValue}
        {...keys}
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

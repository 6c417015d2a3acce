/*
 * Draws a price slider with the value above the thumb, a filled part of the track and the two end
 * prices. It keeps no value of its own: currentValue comes from the parent, which hears of
 * movement through onSlide and onRelease. Label and fill both take their place from the same
 * share, so they move together.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnSlider } from '../../../../ui/inputs/CvnSlider';
import { CvnText } from '../../../../ui/text/CvnText';
import { SalesChangePriceStyleFactory } from './SalesChangePriceStyleFactory';

interface PriceSliderProps {
  minPrice: number;
  maxPrice: number;
  /** Under the thumb. */
  currentValue: number;
  onSlide: (value: number) => void;
  onRelease: (value: number) => void;
}

export function PriceSlider({
  minPrice,
  maxPrice,
  currentValue,
  onSlide,
  onRelease,
}: PriceSliderProps) {
  const { slider } = SalesChangePriceStyleFactory.getStyle();
  // Where the value lies between the ends: for 100 to 300 and a value of 150 it is 50 / 200, which
  // gives 25%. With equal ends the share is 0, which avoids dividing by zero. Nothing is clamped
  // here, so the value has to lie within the ends.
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
      <CvnSlider
        style={slider.styles}
        value={currentValue}
        minimumValue={minPrice}
        maximumValue={maxPrice}
        keyStep={1}
        thumb={<View style={slider.thumb} />}
        thumbWidth={slider.thumb.width}
        onSlide={onSlide}
        onRelease={onRelease}
        accessibilityLabel={LabelStore.getLabelWithKey(
          'salesChangePriceScreen-tableTitleSellingPrice',
        )}
      >
        <View style={slider.track}>
          <View style={[slider.trackBelow, { width: `${share * 100}%` }]} />
        </View>
      </CvnSlider>
      <View style={slider.ends}>
        <CvnText style={slider.end}>{minPrice}</CvnText>
        <CvnText style={slider.end}>{maxPrice}</CvnText>
      </View>
    </View>
  );
}

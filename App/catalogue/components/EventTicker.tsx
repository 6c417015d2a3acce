/*
 * Shows an event's remaining time in columns over the right side of its picture. buildTicker
 * decides both whether the seconds are needed and what is drawn: its null stops the clock and
 * leaves nothing on the picture.
 */
import { View } from 'react-native';
import type { SaleEvent } from '../../core/common/types/Listing';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { buildTicker, getRemainingTime } from '../logic/eventClock';
import { EventTickerStyleFactory } from './EventTickerStyleFactory';
import { useSeconds } from './useSeconds';

/**
 * Paired with the columns by index, and the end of each label key: index 1 asks for
 * 'eventListingScreen-featuredEvent-min'.
 */
const CAPTIONS = ['hour', 'min', 'sec'];

/** Counts the last day of an event down, over its picture. */
export function EventTicker({ event }: { event: SaleEvent }) {
  // Asks with Date.now(), as the hook's own time isn't there yet, and stands before the early
  // return to keep the hook order.
  const now = useSeconds(buildTicker(getRemainingTime(event, Date.now())) !== null);
  const columns = buildTicker(getRemainingTime(event, now));
  if (!columns) {
    return null;
  }
  const { styles, box, column, colors } = EventTickerStyleFactory.getStyle();
  return (
    <View style={styles}>
      <View style={box}>
        {columns.map(({ value, valueColor, captionColor }, index) => (
          <View key={index} style={[column.styles, index > 0 && column.divider]}>
            <CvnText style={[column.value, colors[valueColor]]}>{value}</CvnText>
            <CvnText style={[column.caption, colors[captionColor]]}>
              {LabelStore.getLabelWithKey('eventListingScreen-featuredEvent-' + CAPTIONS[index])}
            </CvnText>
          </View>
        ))}
      </View>
    </View>
  );
}

/*
 * Draws the grouped tracking events as opened blocks, each with a day's heading above rows of
 * time, description and place.
 */
import { View } from 'react-native';
import { ToggleItem } from '../../../ui/folding/ToggleItem';
import { CvnText } from '../../../ui/text/CvnText';
import type { TrackingDays } from '../logic/groupTrackingEvents';
import { TrackOrderStyleFactory } from './TrackOrderStyleFactory';

/** A parcel's way on a phone: one block for each day. */
export function TrackingDayList({ days }: { days: TrackingDays }) {
  const { day, text } = TrackOrderStyleFactory.getStyle();
  // Spreading a Map yields its pairs in the order of insertion, so the days stay as they were
  // grouped. Headings are unique as Map keys, which makes them fit as React keys too. An empty Map
  // draws nothing.
  return [...days].map(([heading, rows]) => (
    <ToggleItem
      key={heading}
      title={heading}
      openToggle
      disallowToggle
      viewStyle={day.styles}
      titleContainerStyle={day.title}
      secondTitleContainerStyle={day.noSecondTitle}
      detail={rows.map(({ time, desc, loc }, index) => (
        <View key={index} style={day.row}>
          <CvnText style={day.time}>{time}</CvnText>
          <View style={day.event}>
            <CvnText style={text}>{desc}</CvnText>
            <CvnText style={day.place}>{loc}</CvnText>
          </View>
        </View>
      ))}
    />
  ));
}

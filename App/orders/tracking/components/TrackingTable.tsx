/*
 * Lays the events of all days out as one table under a row of headings. Headings and cells run
 * through the same column list, which keeps labels, fields and widths in line.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import type { TrackingDays } from '../logic/groupTrackingEvents';
import { TrackOrderStyleFactory } from './TrackOrderStyleFactory';

/**
 * Each pair holds the end of a label key and the field of a row. The position picks the width in
 * `table.columns`, so a further column needs a width there.
 */
const COLUMNS = [
  ['Location', 'loc'],
  ['Date', 'date_short'],
  ['LocalTime', 'time'],
  ['Activity', 'desc'],
] as const;

/** A parcel's way on a tablet: one table for all days. */
export function TrackingTable({ days }: { days: TrackingDays }) {
  // The day headings are dropped below; each row still tells its day through `date_short`.
  const { table, text, bold } = TrackOrderStyleFactory.getStyle();
  return (
    <View style={table.styles}>
      <View style={[table.row, table.header]}>
        {COLUMNS.map(([name], column) => (
          <CvnText key={name} style={[table.heading, table.columns[column]]}>
            {LabelStore.getLabelWithKey('TrackOrderScreen-' + name)}
          </CvnText>
        ))}
      </View>
      {[...days.values()].flat().map((row, index) => (
        <View key={index} style={table.row}>
          {COLUMNS.map(([, field], column) => (
            <CvnText
              key={field}
              style={[field === 'date_short' ? bold : text, table.columns[column]]}
            >
              {row[field]}
            </CvnText>
          ))}
        </View>
      ))}
    </View>
  );
}

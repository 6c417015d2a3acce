/*
 * Shows one history entry as a small table, with the date as header and titles and values in two
 * columns below. The entry's fields are first cut down to those that have a title and a value, and
 * both columns are then drawn from that one list. This keeps each title level with its value as
 * long as neither wraps onto a second line.
 */
import { View } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { SellBackSale } from '../../../core/common/types/SellBack';
import { formatSellBackHistoryDateString } from '../../../core/utils/dates';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { Credits } from '../../components/Credits';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { SellBackDetailStyleFactory } from './SellBackDetailStyleFactory';

type HistoryEntry = NonNullable<SellBackSale['History']>[number];

/**
 * Doubles as the list of what may be shown: a field of the entry without a title here is dropped.
 * A new field needs a line here to appear.
 */
const TITLES = new Map([
  ['Initiator', 'SalesDetailScreen-Initiator'],
  ['SellValue', 'SellBackItem-sellValue'],
]);

/** One entry of a sell's history. Its fields stand in the order in which the server gives them. */
export function SellBackHistoryRow({ data }: { data: HistoryEntry }) {
  const { history } = SellBackDetailStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  // An entry with Initiator 'Seller', SellValue 800 and a CreatedAt gives two fields, since
  // CreatedAt has no title and goes into the header. With a SellValue of 0 just Initiator is left,
  // because falsy values are skipped.
  const fields = Object.entries(data).flatMap(([name, value]) => {
    const titleKey = TITLES.get(name);
    return titleKey && value && getText(value) ? { name, titleKey, value } : [];
  });
  return (
    <View style={history.table}>
      <View style={history.header}>
        <CvnText style={text.bold}>{formatSellBackHistoryDateString(data.CreatedAt)}</CvnText>
      </View>
      <View style={history.columns}>
        <View style={history.titles}>
          {fields.map(({ name, titleKey }) => (
            <CvnText key={name} style={text.normal}>
              {LabelStore.getLabelWithKey(titleKey)}:
            </CvnText>
          ))}
        </View>
        <View style={history.values}>
          {fields.map(({ name, value }) =>
            name === 'SellValue' ? (
              <Credits key={name} amount={value} iconSize={14} textStyle={text.normal} />
            ) : (
              <CvnText key={name} style={text.normal}>
                {value}
              </CvnText>
            ),
          )}
        </View>
      </View>
    </View>
  );
}

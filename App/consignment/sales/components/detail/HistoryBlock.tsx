/*
 * Lists the past offers of a request, one small table for each entry, in the order in which the
 * workflow holds them. The date heads the table, and below it come the initiator and whichever
 * prices the entry has, each drawn by Line as a caption and a value.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnText } from '../../../../ui/text/CvnText';
import { formatAmount } from '../../logic/salesTexts';
import type { Workflow } from '../../logic/workflow';
import { SalesDetailStyleFactory } from '../SalesDetailStyleFactory';

/**
 * Takes a label key for the caption but finished text for the value, so amounts must be formatted
 * before they get here.
 */
function Line({ captionKey, value }: { captionKey: string; value: string }) {
  const { content } = SalesDetailStyleFactory.getStyle().historyTable;
  return (
    <View style={content.row}>
      <CvnText style={content.caption}>{LabelStore.getLabelWithKey(captionKey) + ' : '}</CvnText>
      <View style={content.separator} />
      <CvnText style={content.value}>{value}</CvnText>
    </View>
  );
}

/**
 * An entry shows a price only if it is neither missing nor 0. The take-back value depends on the
 * consignment price, not on itself: an entry with only a direct price of 600 gets the initiator
 * and one price line, one with 1000 and 750 gets the initiator and two.
 */
export function HistoryBlock({
  workflow: { history, currencyCode },
  ref,
}: {
  workflow: Workflow;
  /**
   * Goes to the outer View, so a parent can reach the whole block, for instance to measure it.
   */
  ref?: Ref<View>;
}) {
  const { panel, historyTable, text } = SalesDetailStyleFactory.getStyle();
  return (
    <View ref={ref} style={panel}>
      {history.map(({ date, initiator, consignmentPrice, takeBackValue, directPrice }, index) => (
        <View key={index} style={historyTable.styles}>
          <View style={historyTable.header.styles}>
            <CvnText style={text.bold}>{date}</CvnText>
          </View>
          <View style={historyTable.header.line} />
          <Line captionKey="SalesDetailScreen-Initiator" value={initiator.toUpperCase()} />
          {!!consignmentPrice && (
            <>
              <Line
                captionKey="SalesDetailScreen-SellingPrice"
                value={formatAmount(currencyCode, consignmentPrice)}
              />
              <Line
                captionKey="SalesDetailScreen-TakeBackValue"
                value={formatAmount(currencyCode, takeBackValue)}
              />
            </>
          )}
          {!!directPrice && (
            <Line
              captionKey="SalesDetailScreen-DirectSellHistory"
              value={formatAmount(currencyCode, directPrice)}
            />
          )}
        </View>
      ))}
    </View>
  );
}

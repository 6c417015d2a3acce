/*
 * Lays out prices in a table with a title column and a cell each for the price and the take-back
 * value. PriceTable draws the headers and takes the rows as children; SellPriceRow formats a price
 * pair and leaves the layout to PriceRow. The columns line up because headers and rows share the
 * title width and the cell style.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { SellPrice } from '../../../../core/common/types/SellRequest';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnText } from '../../../../ui/text/CvnText';
import { formatAmount } from '../../logic/salesTexts';
import { SalesChangePriceStyleFactory } from './SalesChangePriceStyleFactory';

/** Selling prices beside their take-back values. */
export function PriceTable({ headers, children }: { headers: string[]; children: ReactNode }) {
  // The empty view at the start of the header is as wide as the row titles, so the first header
  // stands over the price cell.
  const { table } = SalesChangePriceStyleFactory.getStyle();
  return (
    <View style={table.styles}>
      <View style={table.header}>
        <View style={{ width: table.title.width }} />
        {headers.map((header, column) => (
          <View key={column} style={table.cell}>
            <CvnText style={table.headerText}>{header}</CvnText>
          </View>
        ))}
      </View>
      {children}
    </View>
  );
}

export function PriceRow({
  titleKey,
  price,
  takeBackValue,
}: {
  titleKey: string;
  /**
   * A node, not a number: the row for the new price puts a text input here.
   */
  price: ReactNode;
  takeBackValue: ReactNode;
}) {
  const { table } = SalesChangePriceStyleFactory.getStyle();
  return (
    <View style={table.row}>
      <CvnText style={table.title}>{LabelStore.getLabelWithKey(titleKey)}</CvnText>
      <View style={table.cell}>{price}</View>
      <View style={table.cell}>{takeBackValue}</View>
    </View>
  );
}

export function SellPriceRow({
  titleKey,
  currencyCode,
  price,
}: {
  titleKey: string;
  currencyCode: string;
  /**
   * Without a price the row stays, and formatAmount gets undefined for both amounts.
   */
  price?: SellPrice;
}) {
  const { value } = SalesChangePriceStyleFactory.getStyle().table;
  return (
    <PriceRow
      titleKey={titleKey}
      price={<CvnText style={value}>{formatAmount(currencyCode, price?.selling_price)}</CvnText>}
      takeBackValue={
        <CvnText style={value}>{formatAmount(currencyCode, price?.take_back_value)}</CvnText>
      }
    />
  );
}

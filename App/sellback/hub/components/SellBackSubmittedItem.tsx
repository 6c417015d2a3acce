/*
 * Draws one submitted sale as a pressable row, in two shapes: a card with a product summary that
 * acts as a link, and a compact row that can be marked as the selected one. Both put the same
 * lines of number, kind, date and status inside, and both hand the sale's id to `onItemSelected`.
 * Both are memoised, so a sale that has changed must arrive as a new object: one altered in place
 * would leave the old texts on the screen.
 */
import { memo } from 'react';
import { Image, View } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { SellBackSale } from '../../../core/common/types/SellBack';
import { formatDateString } from '../../../core/utils/dates';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { CaptionedText } from '../../../ui/text/CaptionedText';
import { SellBackItemSummary } from '../../components/SellBackItemSummary';
import { SellBackType } from '../../logic/sellCodes';
import { SellBackStyleFactory } from './SellBackStyleFactory';

interface SubmittedItemProps {
  item: SellBackSale;
  onItemSelected: (id: Identifier) => void;
  isSelected?: boolean;
  /** Only makes the row draw its texts again when it changes. */
  language?: string;
}

/** Browsers let no button be selected; phones know nothing that is current. */
const CURRENT = { 'aria-current': true, accessibilityState: { selected: true } };

/**
 * A `Type` other than `sellToUs`, a missing one included, gets the sell back label and the plain
 * chip.
 */
function SaleLines({ item }: { item: SellBackSale }) {
  const { sale } = SellBackStyleFactory.getStyle();
  const isSellToUs = item.Type === SellBackType.sellToUs;
  return (
    <View style={sale.lines}>
      <View style={sale.firstLine}>
        <CvnText style={sale.number}>#{getText(item.Id)}</CvnText>
        <View style={[sale.chip.styles, isSellToUs && sale.chip.sellToUs]}>
          <CvnText style={[sale.chip.text, isSellToUs && sale.chip.sellToUsText]}>
            {LabelStore.getLabelWithKey(
              isSellToUs ? 'SellBackItem-typeSellToUs' : 'SellBackItem-typeSellBack',
            )}
          </CvnText>
        </View>
      </View>
      <CaptionedText
        labelKey="SellBackItem-dateSubmitted"
        value={formatDateString(item.CreatedAt)}
      />
      <CaptionedText labelKey="SellBackItem-status" value={item.Status} />
    </View>
  );
}

/**
 * A sale without an `Id` can still be pressed and then reports an empty string.
 */
export const SellBackSubmittedItemPhone = memo(function SellBackSubmittedItemPhone({
  item,
  onItemSelected,
}: SubmittedItemProps) {
  const { card } = SellBackStyleFactory.getStyle().sale;
  return (
    <TouchSurface style={card.styles} onPress={() => onItemSelected(item.Id ?? '')} role="link">
      <View style={card.header}>
        <SaleLines item={item} />
        <Image source={require('../../../res/images/arrow-small-right.png')} />
      </View>
      <SellBackItemSummary product={item.Item} creditAmount={item.CreditAmount} type={item.Type} />
    </TouchSurface>
  );
});

/**
 * The mark is made of three parts that go together: the row's style, the bar at its start and the
 * `CURRENT` props. When `isSelected` is false the spread adds no props at all, so an unselected
 * row carries neither accessibility mark.
 */
export const SellBackSubmittedItemTablet = memo(function SellBackSubmittedItemTablet({
  item,
  onItemSelected,
  isSelected = false,
}: SubmittedItemProps) {
  const { row } = SellBackStyleFactory.getStyle().sale;
  return (
    <TouchSurface
      style={[row.styles, isSelected && row.selected]}
      onPress={() => onItemSelected(item.Id ?? '')}
      role="button"
      {...(isSelected && CURRENT)}
    >
      {isSelected && <View style={row.bar} />}
      <SaleLines item={item} />
    </TouchSurface>
  );
});

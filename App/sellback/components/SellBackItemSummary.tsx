/*
 * Shows an item's picture, designer, title and size beside the credits paid for it. Given a sale
 * as well, it adds a block of facts below, built by SaleFacts from one Fact row for each value
 * that is present. The sale serves only that block: the credits come from creditAmount, even when
 * a sale is given.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { getText } from '../../core/common/getText';
import type { SellBackSale, SellBackSaleItem } from '../../core/common/types/SellBack';
import { formatDateString } from '../../core/utils/dates';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { SellBackType } from '../logic/sellCodes';
import { CaptionedText } from '../../ui/text/CaptionedText';
import { Credits } from './Credits';
import { ProductPicture } from './ProductPicture';
import { SellBackStatusBadge } from './SellBackStatusBadge';
import { SellStyleFactory } from './SellStyleFactory';

interface SellBackItemSummaryProps {
  /**
   * Left out, it becomes an empty object, so the layout stays and its texts are blank. The default
   * covers undefined but not null.
   */
  product?: SellBackSaleItem;
  creditAmount?: number;
  /** One of `SellBackType`. */
  type?: string;
  /**
   * Comes after the summary's own styles, so it wins where both set the same property.
   */
  viewStyle?: StyleProp<ViewStyle>;
  /** Adds the sell's number, date and status. */
  extraData?: SellBackSale;
}

/** An item with what the marketplace pays for it. */
export function SellBackItemSummary({
  product = {},
  creditAmount,
  type,
  viewStyle,
  extraData,
}: SellBackItemSummaryProps) {
  const { summary, text } = SellStyleFactory.getStyle();
  // Any type other than sellToUs, a missing one included, gets the sell back caption.
  const caption =
    type === SellBackType.sellToUs ? 'SellBackItem-sellValue' : 'SellBackItem-sellBackValue';
  return (
    <View style={[summary.styles, viewStyle]}>
      <View style={summary.product}>
        <ProductPicture url={product.ImageUrl} size={summary.picture} />
        <View style={summary.texts}>
          <CvnText style={text.designer}>{product.Designer?.Name?.toLocaleUpperCase()}</CvnText>
          <CvnText style={text.normal} numberOfLines={1}>
            {product.Title}
          </CvnText>
          {product.Variant ? (
            <CaptionedText labelKey="orderItem-size" value={product.Variant} />
          ) : null}
          <View style={summary.value}>
            <CvnText style={text.small}>{LabelStore.getLabelWithKey(caption)}</CvnText>
            <Credits amount={creditAmount} />
          </View>
        </View>
      </View>
      {extraData && <SaleFacts sale={extraData} />}
    </View>
  );
}

function SaleFacts({ sale }: { sale: SellBackSale }) {
  const { summary, text } = SellStyleFactory.getStyle();
  const { Id, SellbackId, CreatedAt, Status, Icons } = sale;
  // Without this return an empty block would still draw its top border and padding. Icons is no
  // reason to show the block, as it only colours the badge, and the badge needs a Status.
  if (!SellbackId && !CreatedAt && !Status) {
    return null;
  }
  return (
    <View style={summary.facts}>
      {SellbackId ? (
        <Fact labelKey="SellBackItem-sellBackId">
          <CvnText style={text.small}>#{getText(Id)}</CvnText>
        </Fact>
      ) : null}
      {CreatedAt ? (
        <Fact labelKey="SellBackItem-dateSubmitted">
          <CvnText style={text.small}>{formatDateString(CreatedAt)}</CvnText>
        </Fact>
      ) : null}
      {Status ? (
        <Fact labelKey="SellBackItem-status">
          <SellBackStatusBadge statusText={Status} icons={Icons} />
        </Fact>
      ) : null}
    </View>
  );
}

/**
 * The caption and the value share the width 45 to 55, so a row of 300 gives 135 and 165. The colon
 * opens the value's part, which keeps the colons of all rows in line however long the captions
 * are.
 */
function Fact({ labelKey, children }: { labelKey: string; children: ReactNode }) {
  const { summary, text, row } = SellStyleFactory.getStyle();
  return (
    <View style={row}>
      <CvnText style={[text.note, summary.caption]}>{LabelStore.getLabelWithKey(labelKey)}</CvnText>
      <View style={summary.fact}>
        <CvnText style={text.note}>: </CvnText>
        {children}
      </View>
    </View>
  );
}

/*
 * Draws one sellable item with its tick, picture, texts and offer, for bought items and catalogue
 * picks alike. It holds no state: the tick comes in as a prop, and taps go out through `onToggle`
 * and `onSell`. The offer sits under the texts on phones and in a column of its own on tablets.
 * Its dates depend on whether a later credit is announced.
 */
import { Image, View } from 'react-native';
import { SellBackButton } from '../../../checkout/components/SellBackButton';
import { GridLayout } from '../../../core/common/GridLayout';
import type { SellBackItem } from '../../../core/common/types/SellBack';
import { formatDateStringForSBGuarantee } from '../../../core/utils/dates';
import { numberWithCommas } from '../../../core/utils/money';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { CaptionedText } from '../../../ui/text/CaptionedText';
import { Credits } from '../../components/Credits';
import { ProductPicture } from '../../components/ProductPicture';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { SellBackStyleFactory } from './SellBackStyleFactory';

const TICKED = require('../../../res/images/sellback-selected.png');
const UNTICKED = require('../../../res/images/sellback-unselect.png');

interface SellBackItemRowProps {
  item: SellBackItem;
  /**
   * Passed beside the item because the two kinds keep their tick in different places: a bought
   * item on itself, a pick inside its `Item`.
   */
  isSelected: boolean;
  isForSellToCorvane?: boolean;
  /**
   * Called by the row and by its checkbox alike, so it has to switch the tick and not just set it.
   */
  onToggle: () => void;
  /** The seller wants to sell this item alone. */
  onSell: () => void;
}

/** An item that can be sold. A tap ticks it, except on its own button. */
export function SellBackItemRow(props: SellBackItemRowProps) {
  const { item, isSelected, onToggle } = props;
  // Renamed, since the props already have an `item`.
  const { item: table } = SellBackStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  // The product may be missing. The empty object then leaves all three undefined, and the row
  // still shows its tick and offer.
  const { Designer, Title, ImageUrl } = item.Item ?? {};
  return (
    // The row holds a button, so it is the tick that screen readers and keyboards get.
    <TouchSurface style={table.styles} onPress={onToggle} accessible={false} tabIndex={-1}>
      <TouchSurface
        style={table.tick}
        onPress={onToggle}
        role="checkbox"
        aria-checked={isSelected}
        accessibilityLabel={Title}
      >
        <Image source={isSelected ? TICKED : UNTICKED} />
      </TouchSurface>
      <ProductPicture url={ImageUrl} size={table.picture} />
      <View style={table.texts}>
        {item.ExtraPercentage ? (
          <View style={table.extra}>
            <CvnText style={table.extraText}>
              {`${LabelStore.getLabelWithKey('SellBackItem-extra')} ${item.ExtraPercentage}%`}
            </CvnText>
          </View>
        ) : null}
        <CvnText style={text.designer}>{Designer?.Name?.toLocaleUpperCase()}</CvnText>
        <CvnText style={text.normal}>{Title}</CvnText>
        {item.Variant ? <CaptionedText labelKey="orderItem-size" value={item.Variant} /> : null}
        {!GridLayout.isTablet && <Offer {...props} />}
      </View>
      {GridLayout.isTablet && <Offer {...props} />}
    </TouchSurface>
  );
}

/**
 * Shows the button with today's credit and below it one of two things. If both a date and an
 * amount for the next credit are there, it names them and the day on which the guarantee ends.
 * Otherwise it names only the day on which the present credit expires. A next amount of 0 counts
 * as none, so a date alone doesn't announce a change.
 */
function Offer({ item, isForSellToCorvane, onSell }: SellBackItemRowProps) {
  const { item: table } = SellBackStyleFactory.getStyle();
  const { NextCreditActiveDate, NextCreditAmount } = item;
  // The tablet style has a fixed width of 270, as it stands beside the texts. The phone style
  // stretches to the width of the texts above it.
  return (
    <View style={GridLayout.isTablet ? table.tabletOffer : table.offer}>
      <SellBackButton
        creditAmount={item.CreditAmount}
        isForSellToCorvane={isForSellToCorvane}
        buttonStyle={table.button}
        onPress={onSell}
      />
      {NextCreditActiveDate && NextCreditAmount ? (
        <>
          <View style={table.nextCredit}>
            <CvnText style={table.nextDate}>
              {LabelStore.getLabelWithKey('productDetailScreen-sellBack-after')}{' '}
              {NextCreditActiveDate}
            </CvnText>
            <Credits
              amount={numberWithCommas(NextCreditAmount)}
              icon="red"
              iconSize={14}
              textStyle={table.nextAmount}
            />
          </View>
          <Expiry
            labelKey="OrderDetailScreen-sellbackExpireDate"
            date={item.SellbackGuaranteeExpiresOn}
          />
        </>
      ) : (
        <Expiry labelKey="SellBackItem-expiresOn" date={item.CreditExpiryDate} />
      )}
    </View>
  );
}

/**
 * Leaves the whole line out when the date gives no day, so that no label stands without its value.
 */
function Expiry({ labelKey, date }: { labelKey: string; date?: string }) {
  const day = formatDateStringForSBGuarantee(date);
  return day ? (
    <CvnText style={SellBackStyleFactory.getStyle().item.expiry}>
      {`${LabelStore.getLabelWithKey(labelKey)}  ${day}`}
    </CvnText>
  ) : null;
}

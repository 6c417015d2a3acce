/*
 * Renders the money side of an order line as three independent pieces: what it saves, what it
 * earns and what is spent on it. The first two gather their entries into rows and hand them, with
 * a heading, to the shared fold, which shows the rows only after a tap. Each piece returns null
 * when it has nothing to say, so a host can place all three without checking the line first.
 * Totals are read from the line and not summed from the rows.
 */
import { useState, type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { LineItem } from '../../../core/common/types/Basket';
import { decorateNumber, numberWithCommas } from '../../../core/utils/money';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { getDiscountName, getLineCredits, getRebateName } from '../../logic/lineRules';
import { CreditAmountText } from '../CreditAmountText';
import { OrderItemStyleFactory } from '../OrderItemStyleFactory';

const ARROW_UP = require('../../../res/images/arrow-green-up.png');
const ARROW_DOWN = require('../../../res/images/arrow-green-down.png');

interface BenefitProps {
  line: LineItem;
  isBought: boolean;
}

function Folded(props: { heading: ReactNode; color: string; children: ReactNode }) {
  const table = OrderItemStyleFactory.getStyle().benefit;
  // Held in each fold, so discounts and rebates open independently, and both start closed again
  // after a remount.
  const [isOpen, setOpen] = useState(false);
  // The opened rows lie inside the touch surface too, so a tap on a detail folds it up again.
  return (
    <TouchSurface
      style={table.styles}
      onPress={() => setOpen(!isOpen)}
      role="button"
      aria-expanded={isOpen}
    >
      <View style={table.header}>
        {props.heading}
        <Image
          source={isOpen ? ARROW_UP : ARROW_DOWN}
          style={table.arrow}
          tintColor={props.color}
        />
      </View>
      {isOpen && props.children}
    </TouchSurface>
  );
}

/** What the line saves, with the discounts behind a tap. */
export function LineDiscounts({ line, isBought }: BenefitProps) {
  const table = OrderItemStyleFactory.getStyle().benefit;
  const applied = getEntries(line.Discounts);
  // Applied discounts come first, with their amount; those that don't apply follow by name alone.
  // The minus sign is written here and not taken from the amount. The index can serve as key
  // because the rows hold no state and two texts may be equal.
  const details = [
    ...applied.map((each) => `${getDiscountName(each)}: -${decorateNumber(each.Amount, true)}`),
    ...getEntries(line.NotApplicableDiscounts).map(getDiscountName),
  ].map((text, index) => (
    <CvnText key={index} style={[table.detail, table.detailRow]}>
      {text}
    </CvnText>
  ));

  // Without an applied discount there is no saving to put in a heading, so the remaining names
  // stand open. With 0 applied and 2 not applicable, two plain rows appear; with 1 and 2, a fold
  // holding three.
  if (applied.length === 0) {
    return details.length > 0 ? <View style={table.styles}>{details}</View> : null;
  }
  const heading = (
    <CvnText style={table.saving}>
      {LabelStore.getLabelWithKey(isBought ? 'orderItem-youSaved' : 'orderItem-youSave')}{' '}
      {decorateNumber(line.DiscountTotal, true)}
    </CvnText>
  );
  return (
    <Folded heading={heading} color={table.saving.color}>
      {details}
    </Folded>
  );
}

/** The credits that the line earns, with their sources behind a tap. */
export function LineRebates({ line, isBought }: BenefitProps) {
  const table = OrderItemStyleFactory.getStyle().benefit;
  const sources = getEntries(line.RebateDiscounts).map((rebate) => ({
    name: getRebateName(rebate),
    amount: rebate.Amount,
  }));
  // Loyalty credits have a field of their own, so they are appended as the last source. Number()
  // turns undefined into NaN and null into 0, and neither is above 0, so a missing award adds no
  // row.
  if (Number(line.LoyaltyCreditsAwarded) > 0) {
    const name = LabelStore.getLabelWithKey('productDetailScreen-LoyaltyCredits');
    sources.push({ name, amount: line.LoyaltyCreditsAwarded });
  }
  // The sources decide, not EarnedCreditsTotal: a total without any source shows nothing.
  if (sources.length === 0) {
    return null;
  }
  const heading = (
    <CreditAmountText
      color="green"
      textBefore={`${LabelStore.getLabelWithKey(isBought ? 'orderItem-youEarned' : 'orderItem-youEarn')} `}
      isHasSymbol
      textAfter={getText(line.EarnedCreditsTotal)}
      textStyle={table.earning}
    />
  );
  return (
    <Folded heading={heading} color={table.earning.color}>
      {sources.map(({ name, amount }, index) => (
        <CreditAmountText
          key={index}
          color="grey"
          textBefore={`${name}: `}
          isHasSymbol
          textAfter={getText(amount)}
          textStyle={table.detail}
          style={table.detailRow}
        />
      ))}
    </Folded>
  );
}

/** The credits spent on the line, or that none can be. */
export function LineCredits(props: { line: LineItem; isCreditsChecked?: boolean }) {
  const table = OrderItemStyleFactory.getStyle().benefit;
  const credits = getLineCredits(props.line, props.isCreditsChecked);
  // Only undefined hides the row. 'notApplicable' is an answer of its own and still gets printed.
  if (credits === undefined) {
    return null;
  }
  // One test steers sign, symbol and text together: an amount gets the minus and the symbol,
  // 'notApplicable' gets neither and is replaced by its label.
  const isAmount = credits !== 'notApplicable';
  return (
    <CreditAmountText
      color="grey"
      textBefore={`${LabelStore.getLabelWithKey('cartScreen-creditsApplied')}: ${isAmount ? '-' : ''}`}
      isHasSymbol={isAmount}
      textAfter={
        isAmount
          ? numberWithCommas(credits)
          : LabelStore.getLabelWithKey('cartScreen-notApplicable')
      }
      textStyle={table.detail}
      style={table.styles}
    />
  );
}

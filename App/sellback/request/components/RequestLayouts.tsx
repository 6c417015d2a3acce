/*
 * Arranges the request screen for phones in one scrolling column with a fixed bar below, and for
 * tablets in two panes. Both layouts take the same props and receive the collection and terms
 * blocks ready-made, so they decide placement and not behaviour. isSellToUs switches the item type
 * passed to the summaries and whether selling more is offered; on a phone it also moves the total.
 * Products, Total and SellButton are shared, which keeps the prices and the main action alike in
 * both.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import type { SellBackItem } from '../../../core/common/types/SellBack';
import { LabelStore } from '../../../localisation/LabelStore';
import { ActionBar } from '../../../ui/buttons/ActionBar';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { ToggleItem } from '../../../ui/folding/ToggleItem';
import { CvnSplitView } from '../../../ui/layout/CvnSplitView';
import { AwareKbScrollView } from '../../../ui/scrolling/AwareKbScrollView';
import { CvnText } from '../../../ui/text/CvnText';
import { Credits } from '../../components/Credits';
import { SellBackItemSummary } from '../../components/SellBackItemSummary';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { sumCredits } from '../../logic/readSellRecords';
import { SellBackType } from '../../logic/sellCodes';
import { SellBackRequestStyleFactory } from './SellBackRequestStyleFactory';

const { getLabelWithKey } = LabelStore;
/**
 * Label keys used by both layouts, so the two show the same button texts.
 */
const SELL_NOW = 'SellBackRequestScreen-sellBack';
const SELL_MORE = 'SellBackRequestScreen-sellMoreItems';

interface RequestLayoutProps {
  items: SellBackItem[];
  isSellToUs: boolean;
  collection: ReactNode;
  terms: ReactNode;
  /**
   * Handed on to the keyboard-aware scroll view, which asks the caller through it whether this
   * scene is the active one.
   */
  isActiveScene: () => boolean;
  onSell: () => void;
  onSellMore: () => void;
}

/**
 * When selling to us, the total sits inside the foldable summary and the bar holds two buttons.
 * Otherwise the bar itself shows the total beside the single sell button. In either case the total
 * appears once.
 */
export function PhoneRequestLayout(props: RequestLayoutProps) {
  const { items, isSellToUs, onSell, onSellMore } = props;
  const { totalRow, totalBar } = SellBackRequestStyleFactory.getStyle();
  // Two items or more take the plural label; one item, and also an empty list, takes the singular.
  const unit = items.length > 1 ? 'SellBackRequestScreen-items' : 'SellBackRequestScreen-item';
  // The bar is a sibling of the scroll view and not its child, so it stays in view while the form
  // scrolls. The fragment lets the parent lay out both directly.
  return (
    <>
      <AwareKbScrollView isActiveScene={props.isActiveScene}>
        <ToggleItem
          openToggle
          title={getLabelWithKey('SellBackRequestScreen-summary')}
          secondTitle={`${items.length} ${getLabelWithKey(unit)}`}
          detail={
            <>
              <Products items={items} isSellToUs={isSellToUs} />
              {isSellToUs && <Total items={items} style={totalRow} />}
            </>
          }
        />
        {props.collection}
        {props.terms}
      </AwareKbScrollView>
      {isSellToUs ? (
        <ActionBar
          other={{ text: getLabelWithKey(SELL_MORE), onPress: onSellMore }}
          main={{ text: getLabelWithKey(SELL_NOW), onPress: onSell }}
        />
      ) : (
        <View style={totalBar.styles}>
          <Total items={items} style={totalBar.total} hasColon />
          <SellButton style={totalBar.button} onPress={onSell} />
        </View>
      )}
    </>
  );
}

/**
 * The items and the collection block scroll on the left, while the total, terms and buttons have a
 * scroll view of their own on the right, so the sell button does not move with the form. Here the
 * total is in the right pane for both kinds of sale, and only the button for selling more depends
 * on isSellToUs.
 */
export function TabletRequestLayout(props: RequestLayoutProps) {
  const { items, isSellToUs, onSell, onSellMore } = props;
  const { leftPane, rightPane, tabletHeading, tabletCard } = SellBackRequestStyleFactory.getStyle();
  const { fill, text } = SellStyleFactory.getStyle();
  // The weights split the width 60 to 40. In the right pane, keyboardShouldPersistTaps="handled"
  // lets a tap on a button or the tick box count at once while the keyboard is open, instead of
  // merely closing it.
  return (
    <CvnSplitView style={fill}>
      <CvnSplitView.LeftView weight={60}>
        <AwareKbScrollView isActiveScene={props.isActiveScene} contentContainerStyle={leftPane}>
          <View style={tabletHeading}>
            <CvnText style={text.heading}>
              {getLabelWithKey('SellBackRequestScreen-summary').toLocaleUpperCase()}
            </CvnText>
          </View>
          <Products items={items} isSellToUs={isSellToUs} />
          {props.collection}
        </AwareKbScrollView>
      </CvnSplitView.LeftView>
      <CvnSplitView.RightView weight={40}>
        <ScrollView contentContainerStyle={rightPane} keyboardShouldPersistTaps="handled">
          <View style={tabletCard.styles}>
            <Total items={items} style={tabletCard.total} hasColon />
            {props.terms}
            <View style={tabletCard.buttons}>
              {isSellToUs && (
                <CvnCtaButton
                  buttonStyle={tabletCard.button}
                  buttonText={getLabelWithKey(SELL_MORE)}
                  onPress={onSellMore}
                />
              )}
              <SellButton style={tabletCard.button} onPress={onSell} />
            </View>
          </View>
        </ScrollView>
      </CvnSplitView.RightView>
    </CvnSplitView>
  );
}

/**
 * The type passed to each summary depends on the kind of sale, not on the item. Index keys suffice
 * while rows hold no state of their own that must follow an item when the list changes.
 */
function Products({ items, isSellToUs }: Pick<RequestLayoutProps, 'items' | 'isSellToUs'>) {
  const { products } = SellBackRequestStyleFactory.getStyle();
  return (
    <View style={products.styles}>
      {items.map(({ Item, CreditAmount }, index) => (
        <SellBackItemSummary
          key={index}
          product={Item}
          creditAmount={CreditAmount}
          type={isSellToUs ? SellBackType.sellToUs : SellBackType.sellback}
          viewStyle={products.item}
        />
      ))}
    </View>
  );
}

interface TotalProps {
  items: SellBackItem[];
  style: StyleProp<ViewStyle>;
  hasColon?: boolean;
}

/**
 * Adds up the credits of the items at each render, so repriced items change the sum without
 * further work. The caller's style sets the arrangement of label and amount, while the amount's
 * text style comes from totalBar wherever the total is shown.
 */
function Total({ items, style, hasColon }: TotalProps) {
  const { amount } = SellBackRequestStyleFactory.getStyle().totalBar;
  return (
    <View style={style}>
      <CvnText style={SellStyleFactory.getStyle().text.heading}>
        {getLabelWithKey('SellBackRequestScreen-total').toLocaleUpperCase()}
        {hasColon && ':'}
      </CvnText>
      <Credits amount={sumCredits(items)} textStyle={amount} />
    </View>
  );
}

/**
 * The black call to action that sends the request. The phone's two-button bar does not use it but
 * takes the same label key.
 */
function SellButton({ style, onPress }: { style: StyleProp<ViewStyle>; onPress: () => void }) {
  return (
    <CvnCtaButton
      type={CvnCtaButton.type.black}
      buttonStyle={style}
      buttonText={getLabelWithKey(SELL_NOW)}
      onPress={onPress}
    />
  );
}

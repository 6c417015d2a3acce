/*
 * Draws a product's ribbon as a row of left end, text band and right end. The pre-order test comes
 * first and decides alone; otherwise the item must be pre-owned and its grade must have a look in
 * the factory. Failing that, the result is an empty row of the same height or nothing at all,
 * depending on the item and on where the label stands.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { getText } from '../../core/common/getText';
import type { ProductCondition } from '../../core/common/types/Product';
import { isPreOrderProduct } from '../../core/utils/productRules';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { Picture } from '../../ui/pictures/Picture';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { ProductConditionFactory } from './ProductConditionFactory';

interface DescribedItem {
  IsPreOwned?: boolean;
  Condition?: ProductCondition | null;
  StockClassification?: string | null;
  Classification?: string | null;
}

interface ProductConditionLabelProps {
  item?: DescribedItem | null;
  /** Only the ribbon of pre-owned products can be tapped. */
  onClick?: () => void;
  style?: StyleProp<ViewStyle>;
  /** In product cells the ribbon's place stays free, so that cells line up. */
  isFromProductItem?: boolean;
}

type Look = ReturnType<typeof ProductConditionFactory.getPreOrderLook>;

/**
 * A condition given as text serves as both key and wording: 'Pristine' finds the look 'pristine'
 * and is shown as 'PRISTINE'. A record has UrlName for the key and Name for the wording. A missing
 * condition finds no look.
 */
function readGrade(condition: ProductCondition | null | undefined) {
  const isText = typeof condition === 'string';
  const key = getText(isText ? condition : condition?.UrlName);
  const text = getText(isText ? condition : condition?.Name);
  return { look: ProductConditionFactory.findGradeLook(key.toLowerCase()), text };
}

/** The ribbon that tells a pre-order, or a pre-owned product and its grade. */
export function ProductConditionLabel({
  item,
  onClick,
  style,
  isFromProductItem,
}: ProductConditionLabelProps) {
  const table = ProductConditionFactory.getStyle();
  if (!item) {
    return null;
  }
  // Returns without using onClick, which is why a pre-order ribbon can't be tapped even if a
  // handler is given.
  if (isPreOrderProduct(item)) {
    const look = ProductConditionFactory.getPreOrderLook();
    return (
      <View style={[table.styles, style]}>
        {renderRibbon(
          look,
          <CvnText style={[table.band, table.preOrder, look.band, look.text]} numberOfLines={1}>
            {LabelStore.getLabelWithKey('productListScreen-preOrder')}
          </CvnText>,
        )}
      </View>
    );
  }
  const { look, text } = readGrade(item.Condition);
  // A pre-owned item with an unlisted grade, such as 'brand-new', holds an empty place anywhere.
  // An item that isn't pre-owned does so only in a product cell, and elsewhere draws nothing.
  if (!item.IsPreOwned || !look) {
    return item.IsPreOwned || isFromProductItem ? <View style={[table.styles, style]} /> : null;
  }
  const ribbon = renderRibbon(
    look,
    <CvnText style={[table.band, table.prefix, look.band, look.text]} numberOfLines={1}>
      {LabelStore.getLabelWithKey('productListScreen-preOwned')}:{' '}
      <CvnText style={table.grade}>{text.toLocaleUpperCase()}</CvnText>
    </CvnText>,
  );
  // Without a handler a plain view is used, so that the ribbon doesn't present itself as a button.
  return onClick ? (
    <TouchSurface style={[table.styles, style]} onPress={onClick} role="button">
      {ribbon}
    </TouchSurface>
  ) : (
    <View style={[table.styles, style]}>{ribbon}</View>
  );
}

/**
 * Returns a fragment, so that the three pieces are direct children of the caller's row and line up
 * in it.
 */
function renderRibbon({ left, right }: Look, text: ReactNode) {
  const { cap } = ProductConditionFactory.getStyle();
  return (
    <>
      <Picture source={left} style={cap} />
      {text}
      <Picture source={right} style={cap} />
    </>
  );
}

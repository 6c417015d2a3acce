import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { BasketItem } from '../../../core/common/types/Basket';
import type { CheckoutBoutique } from '../../../core/common/types/Checkout';
import { FeatureFlags } from '../../../core/store/FeatureFlags';
import { getCountry } from '../../../core/store/StoreAccessors';
import { isPreOrderProduct, isVoucherOnlyBoutique } from '../../../core/utils/productRules';
import { LabelStore } from '../../../localisation/LabelStore';
import {
  DisplayMode,
  SellBackGuaranteeInfo,
} from '../../../product/components/SellBackGuaranteeInfo';
import { CvnText } from '../../../ui/text/CvnText';
import { CheckoutBoutiqueHeader } from '../../components/CheckoutBoutiqueHeader';
import { CheckoutReviewParts } from '../../components/CheckoutReviewParts';
import { CheckoutStyleFactory } from './CheckoutStyleFactory';

interface LineOptions {
  isCreditsChecked?: boolean;
  isGuaranteeFolded: boolean;
}

function Guarantee({ item, isFolded }: { item: BasketItem; isFolded: boolean }) {
  const insurance = item.SellbackInsurance;
  const isEligible = Boolean(insurance?.Applicable);
  const hasOffer = isEligible || Number(item.SellbackPrice) > 0;
  if (!hasOffer || !FeatureFlags.isShowSellBack(getCountry())) {
    return null;
  }
  const isSBGProduct = Boolean(insurance && !insurance.IsNonSellbackGuaranteeRule);
  const isCouponApplied = Boolean(insurance?.Amount);
  const iconSize = isCouponApplied ? 10 : 0;
  return (
    <SellBackGuaranteeInfo
      mode={isSBGProduct && isEligible ? DisplayMode.Default : DisplayMode.Simple}
      price={item.SellbackPrice ?? 0}
      nextPrice={item.SellbackNextPrice}
      fullPriceEffectiveDate={item.SellbackNextPriceDate}
      coupons={insurance?.Options}
      isCouponApplied={isCouponApplied}
      isEligible={isEligible}
      isSBGProduct={isSBGProduct}
      isShowReadMore={false}
      isHideDescAtStart={isFolded}
      isDisabledShowHideDesc={!isCouponApplied}
      isDisableCoupon
      isShowSelectedCouponOnly
      styleToogleable={{ icon: { width: iconSize, height: iconSize } }}
    />
  );
}

/** Pieces that are sent together, under the time that they will take. */
function Lines({ items, ...options }: LineOptions & { items: BasketItem[] }) {
  const table = CheckoutStyleFactory.getStyle();
  const isVoucherOnly = isVoucherOnlyBoutique(items);
  const time = isVoucherOnly ? '' : getText(items[0].EstimatedDelivery);
  const estimate = time ? (
    <CvnText style={table.note}>
      {`${LabelStore.getLabelWithKey('cartScreen-estimatedDelivery')}:\u00a0${time}`}
    </CvnText>
  ) : null;
  return (
    <View style={table.boutique.lines}>
      {items.map((item, index) => (
        <View key={index} style={isVoucherOnly ? table.boutique.voucherLine : table.boutique.line}>
          {index === 0 && estimate}
          <CheckoutReviewParts.Item
            item={item}
            isCreditsChecked={options.isCreditsChecked}
            estimatedDelivery={index === 0 && estimate}
          />
          <Guarantee item={item} isFolded={options.isGuaranteeFolded} />
        </View>
      ))}
    </View>
  );
}

/** A boutique's lines: those in stock first, then the pre-orders. */
export function BoutiqueLines(props: LineOptions & { boutique: CheckoutBoutique }) {
  const { Items = [] } = props.boutique;
  const regular = Items.filter((item) => !isPreOrderProduct(item));
  const preOrders = Items.filter(isPreOrderProduct);
  return (
    <>
      {regular.length > 0 && <Lines {...props} items={regular} />}
      {preOrders.length > 0 && (
        <View style={regular.length > 0 && CheckoutStyleFactory.getStyle().boutique.preOrders}>
          <Lines {...props} items={preOrders} />
        </View>
      )}
    </>
  );
}

export function BoutiqueBox(props: { boutique: CheckoutBoutique; children: ReactNode }) {
  return (
    <View style={CheckoutStyleFactory.getStyle().boutique.styles}>
      <CheckoutBoutiqueHeader boutique={props.boutique} />
      {props.children}
    </View>
  );
}

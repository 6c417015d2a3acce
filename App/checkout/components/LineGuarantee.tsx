/*
 * Decides whether a basket line shows a buy-back offer, and turns the line's sell-back fields into
 * the props of `SellBackGuaranteeInfo`. Without an offer, or with the feature off for the current
 * country, it renders nothing.
 */
import type { ComponentProps } from 'react';
import type { BasketItem } from '../../core/common/types/Basket';
import { FeatureFlags } from '../../core/store/FeatureFlags';
import { getCountry } from '../../core/store/StoreAccessors';
import { DisplayMode, SellBackGuaranteeInfo } from '../../product/components/SellBackGuaranteeInfo';

/**
 * The props besides `line` are spread last, so a caller can override any value worked out here,
 * such as `isShowReadMore`.
 */
type LineGuaranteeProps = { line: BasketItem } & ComponentProps<typeof SellBackGuaranteeInfo>;

/** What we would buy a line's piece back for, if anything. The caller says how it folds and acts. */
export function LineGuarantee({ line, ...behaviour }: LineGuaranteeProps) {
  const insurance = line.SellbackInsurance;
  const isEligible = Boolean(insurance?.Applicable);
  // An applicable insurance is enough, even without a price; otherwise the price must be above
  // zero.
  const hasOffer = isEligible || Number(line.SellbackPrice) > 0;
  if (!hasOffer || !FeatureFlags.isShowSellBack(getCountry())) {
    return null;
  }
  // Without insurance this is false; with it, only a truthy `IsNonSellbackGuaranteeRule` makes it
  // false.
  const isSBGProduct = Boolean(insurance && !insurance.IsNonSellbackGuaranteeRule);
  return (
    <SellBackGuaranteeInfo
      mode={isEligible && isSBGProduct ? DisplayMode.Default : DisplayMode.Simple}
      price={line.SellbackPrice}
      nextPrice={line.SellbackNextPrice}
      fullPriceEffectiveDate={line.SellbackNextPriceDate}
      coupons={insurance?.Options}
      isCouponApplied={Boolean(insurance?.Amount)}
      isEligible={isEligible}
      isSBGProduct={isSBGProduct}
      isShowReadMore={false}
      {...behaviour}
    />
  );
}

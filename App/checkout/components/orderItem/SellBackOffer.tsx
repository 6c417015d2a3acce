/*
 * Decides what a bought line says about selling it back, and leads to the matching screen. Missing
 * sell-back info or a country with the feature switched off ends it early; after that
 * CanBeSoldBack and Id together choose between the button to an existing request, the offer with
 * its terms, or the terms alone. The terms then pick which amounts and dates to print. Without a
 * navigator the buttons still show, but a press does nothing.
 */
import { getText } from '../../../core/common/getText';
import type { OrderLineItem, SellbackInfo } from '../../../core/common/types/Order';
import { FeatureFlags } from '../../../core/store/FeatureFlags';
import { getCountry } from '../../../core/store/StoreAccessors';
import { formatDateStringForSBGuarantee } from '../../../core/utils/dates';
import { numberWithCommas } from '../../../core/utils/money';
import { LabelStore } from '../../../localisation/LabelStore';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { CreditAmountText } from '../CreditAmountText';
import { OrderItemStyleFactory } from '../OrderItemStyleFactory';
import { SellBackButton } from '../SellBackButton';

interface SellBackOfferProps {
  line: OrderLineItem;
  navigator?: NavigationDelegate;
}

/** Under a bought piece: our offer to buy it back, or the way to the request already made. */
export function SellBackOffer({ line, navigator }: SellBackOfferProps) {
  const info = line.SellbackInfo;
  if (!info || !FeatureFlags.isShowSellBack(getCountry())) {
    return null;
  }
  // The two ids are not interchangeable: Id opens the details of a request and its presence means
  // that one exists, while SellbackId is what a new request is started with.
  const { CanBeSoldBack, Id: resourceId, SellbackId } = info;
  // No longer sellable: with an Id the way to the request remains, without one there is nothing
  // left to show.
  if (!CanBeSoldBack) {
    return resourceId ? (
      <CvnCtaButton
        smallStyle
        buttonStyle={OrderItemStyleFactory.getStyle().offer.button}
        buttonText={LabelStore.getLabelWithKey('SellBackRequestConfirmScreen-viewDetail')}
        onPress={() => navigator?.go({ name: 'sellBackDetail', resourceId })}
      />
    ) : null;
  }
  // An existing request removes the button but keeps the terms. The button is disabled for any
  // status other than 'Delivered', whereas a line without a status leaves it enabled.
  return (
    <>
      {!resourceId && (
        <SellBackButton
          creditAmount={info.CreditAmount}
          buttonDisabled={Boolean(line.Status) && line.Status !== 'Delivered'}
          onPress={() =>
            navigator?.go({ name: 'sellBackRequest', items: [{ isSelected: true, SellbackId }] })
          }
        />
      )}
      <OfferTerms info={info} />
    </>
  );
}

function OfferTerms({ info }: { info: SellbackInfo }) {
  const table = OrderItemStyleFactory.getStyle().offer;
  const { NextCreditActiveDate, NextCreditAmount, SellbackGuaranteeExpiresOn } = info;
  // The amount counts only together with its date. With a date and 50 this is 50; without a date,
  // or with an amount of 0, it is falsy and the line is dropped.
  const nextAmount = NextCreditActiveDate && NextCreditAmount;
  const renderExpiry = (labelKey: string, date: string) => (
    <CvnText style={table.expiry}>{`${LabelStore.getLabelWithKey(labelKey)}  ${date}`}</CvnText>
  );

  // The plain expiry date is a fallback, used when there is neither a next amount nor a guarantee
  // date.
  if (!nextAmount && !SellbackGuaranteeExpiresOn) {
    const expiry = getText(info.CreditExpiryDate);
    return expiry ? renderExpiry('OrderDetailScreen-expiresOn', expiry) : null;
  }
  const after = LabelStore.getLabelWithKey('productDetailScreen-sellBack-after');
  // Ternaries keep a falsy amount out of the tree: with && a 0 would be rendered as bare text,
  // which React Native refuses outside a Text.
  return (
    <>
      {nextAmount ? (
        <CreditAmountText
          color="red"
          textBefore={`${after} ${getText(NextCreditActiveDate)} `}
          isHasSymbol
          textAfter={numberWithCommas(getText(nextAmount))}
          textStyle={table.text}
          style={table.line}
        />
      ) : null}
      {SellbackGuaranteeExpiresOn
        ? renderExpiry(
            'OrderDetailScreen-sellbackExpireDate',
            formatDateStringForSBGuarantee(SellbackGuaranteeExpiresOn),
          )
        : null}
    </>
  );
}

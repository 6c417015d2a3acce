/*
 * Shows the consignment offer with a field in which the seller types a price of their own. The
 * price is held by the parent: it comes in as a number, is shown as text, and each accepted edit
 * goes back through `onChange`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { CvnTextInput } from '../../../../ui/inputs/CvnTextInput';
import { ErrorMessage } from '../../../../ui/inputs/ErrorMessage';
import { CvnText } from '../../../../ui/text/CvnText';
import type { CounterOfferParameters } from '../../../routes';
import { PriceTyping } from '../../logic/PriceTyping';
import { ConsignmentBox } from '../OfferBoxes';
import { SalesOfferStyleFactory } from './SalesOfferStyleFactory';

interface CounterOfferSectionProps {
  offer: CounterOfferParameters;
  /** None until something is typed. */
  price?: number;
  onChange: (price: number) => void;
  maxLength?: number;
  error?: string;
}

/** The consignment offer, and the field for the seller's own price. */
export function CounterOfferSection({
  offer,
  price,
  onChange,
  maxLength,
  error,
}: CounterOfferSectionProps) {
  // Made once for each mounted field and kept between renders. It stands before the early return
  // below, since hooks must run in the same order each time.
  const [typing] = useState(() => new PriceTyping());
  const { currencyCode, consignmentSellingPrice, takeBackValue } = offer;
  // Without a consignment price, or with one of 0, there is nothing to counter and the whole
  // section is left out.
  if (!consignmentSellingPrice) {
    return null;
  }
  const table = SalesOfferStyleFactory.getStyle();
  const prompt = LabelStore.getLabelWithKey('salesCounterOffer-SellingPriceField');
  const shown = String(price ?? '');

  const type = (text: string) => {
    // A cleared field is read as '0', not as an empty text. When the reading gives null or NaN the
    // parent isn't told, so `shown` stays as it was and the field keeps its former value.
    const typed = typing.read(shown, text || '0');
    if (typed !== null && !Number.isNaN(typed)) {
      onChange(typed);
    }
  };

  return (
    <View style={table.section}>
      <ConsignmentBox
        currencyCode={currencyCode}
        sellingPrice={consignmentSellingPrice}
        takeBackValue={takeBackValue}
      />
      <CvnText style={table.text}>{prompt}</CvnText>
      <View style={table.inputRow}>
        <CvnText style={table.text}>{currencyCode}</CvnText>
        <CvnTextInput
          style={table.input}
          value={shown}
          onChangeText={type}
          keyboardType="numeric"
          maxLength={maxLength}
          accessibilityLabel={prompt}
        />
      </View>
      {!!error && <ErrorMessage error={error} />}
    </View>
  );
}

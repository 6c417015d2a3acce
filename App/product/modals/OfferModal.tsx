/*
 * Shows a bottom sheet with the selling price and a numeric field, and hands the typed amount to
 * the caller when the main button is pressed. The text lives in this component's own state, while
 * the caller holds isOpen and the error and decides what follows a press. It gets a callback along
 * with the amount and calls it once the offer is accepted. Layout, scrolling and the place of the
 * buttons come from ProductSheet.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { getCurrencyCode } from '../../core/common/AppConstants';
import type { ApiError } from '../../core/common/types/ApiError';
import { decorateNumber } from '../../core/utils/money';
import { ActionBar } from '../../ui/buttons/ActionBar';
import { CvnTextField } from '../../ui/inputs/CvnTextField';
import { CvnText } from '../../ui/text/CvnText';
import { getProductLabel } from '../logic/getProductLabel';
import { ProductSheet } from './ProductSheet';
import { SheetStyleFactory } from './SheetStyleFactory';

interface OfferModalProps {
  isOpen: boolean;
  price: number;
  /**
   * Goes to two places: the field shows it as its message, and the sheet scrolls its content to
   * the end. The sheet compares by identity, so a second refusal scrolls again only if it comes as
   * a new object.
   */
  error?: ApiError;
  /** `onAccepted` empties the field; after a refusal or a cancel the amount stays. */
  onCtaConfirm: (amount: number, onAccepted: () => void) => void;
  /**
   * Serves both the cancel button and the sheet's own onClosed.
   */
  onClose: () => void;
}

const getLabel = (name: string) => getProductLabel('offerModal-' + name);

/** The shopper suggests a price, and the server decides whether it can be offered. */
export function OfferModal({ isOpen, price, error, onCtaConfirm, onClose }: OfferModalProps) {
  // Kept as text and turned into a number only on confirming. An empty field then gives 0 and
  // "1,200" gives NaN, so onCtaConfirm has to expect both.
  const [amount, setAmount] = useState('');
  const { column, section, heading, note, offer } = SheetStyleFactory.getStyle();
  // The whole text or nothing: read only up to its comma, "1,200" would offer 1.
  const confirm = () => onCtaConfirm(Number(amount), () => setAmount(''));
  return (
    <ProductSheet
      isOpen={isOpen}
      onClosed={onClose}
      accessibilityLabel={getLabel('makeOffer')}
      failure={error}
      foot={
        <ActionBar
          clickLockTime={0}
          other={{ text: getProductLabel('cancel'), onPress: onClose }}
          main={{ text: getLabel('makeOffer'), onPress: confirm }}
          isKeyboardUp
        />
      }
    >
      <View style={[column, section]}>
        <CvnText style={heading} role="heading">
          {getLabel('myOffer')}
        </CvnText>
        <CvnText style={note}>{getLabel('offerNote')}</CvnText>
        <CvnText
          style={offer.price}
        >{`${getLabel('sellingPrice')}: ${decorateNumber(price)}`}</CvnText>
        <View style={offer.row}>
          <CvnText style={offer.currency}>{getCurrencyCode()}</CvnText>
          <CvnTextField
            keyboardType="numeric"
            textInputProps={{ value: amount, onChangeText: setAmount, autoFocus: true }}
            errorMsg={error}
            inputBlockStyle={offer.field}
            accessibilityLabel={getLabel('myOffer')}
          />
        </View>
      </View>
    </ProductSheet>
  );
}

/*
 * Draws the two kinds of offer, consignment and direct sale, as boxes of the same look, and the
 * divider that can stand between them. Buttons come in as children, so the same boxes serve for
 * offers that wait for an answer and for those that are merely shown.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import type { Amount } from '../../routes';
import { WhiteGloveCommonStyleFactory } from '../../whiteGlove/components/WhiteGloveCommonStyleFactory';
import { WhiteGloveLine } from '../../whiteGlove/components/WhiteGloveLine';
import { formatAmount } from '../logic/salesTexts';
import { SalesDetailStyleFactory } from './SalesDetailStyleFactory';

interface ConsignmentBoxProps {
  currencyCode: string;
  /**
   * Both amounts may be missing; they are handed to formatAmount as they are.
   */
  sellingPrice?: Amount;
  takeBackValue?: Amount;
  /** Its button. */
  children?: ReactNode;
}

export function ConsignmentBox({
  currencyCode,
  sellingPrice,
  takeBackValue,
  children,
}: ConsignmentBoxProps) {
  // The large figure is the take-back value, not the selling price, which follows in smaller type.
  // With 1000 and 750, the 750 is the prominent one. Its asterisk points to the note below.
  const { sellOffers } = SalesDetailStyleFactory.getStyle();
  return (
    <View style={sellOffers.box}>
      <CvnText style={sellOffers.title}>
        {LabelStore.getLabelWithKey('SalesDetailScreen-Consignment').toUpperCase()}
      </CvnText>
      <CvnText style={sellOffers.price}>{formatAmount(currencyCode, takeBackValue)}*</CvnText>
      <CvnText
        style={sellOffers.sellingPrice}
      >{`${LabelStore.getLabelWithKey('SalesDetailScreen-SellingPrice')}: ${formatAmount(currencyCode, sellingPrice)}`}</CvnText>
      <CvnText style={sellOffers.note}>
        {LabelStore.getLabelWithKey('SalesDetailScreen-ConsignmentTOC')}
      </CvnText>
      {children}
    </View>
  );
}

/** Its terms are told only with a button that accepts them. */
export function DirectSellBox({ price, children }: { price: string; children?: ReactNode }) {
  const { sellOffers } = SalesDetailStyleFactory.getStyle();
  return (
    <View style={sellOffers.box}>
      <CvnText style={sellOffers.title}>
        {LabelStore.getLabelWithKey('SalesDetailScreen-DirectSell').toUpperCase()}
      </CvnText>
      <CvnText style={sellOffers.price}>{price}</CvnText>
      {!!children && (
        <CvnText style={sellOffers.note}>
          {LabelStore.getLabelWithKey('SalesDetailScreen-DirectSellTOC')}
        </CvnText>
      )}
      {children}
    </View>
  );
}

/**
 * The stretched line style comes from the white glove pages, so a change there shows here too.
 */
export function OrDivider() {
  return (
    <WhiteGloveLine lineExtraStyle={WhiteGloveCommonStyleFactory.getStyle().divider._stretched} />
  );
}

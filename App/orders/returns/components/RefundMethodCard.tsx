/*
 * Shows one refund method as a header with icon and name, above a line for each part of the amount
 * and an optional remark. The method's own name picks the header icon, while each line is judged
 * by the name of its item, so a card headed as a card payment can still contain a credits line.
 */
import { Image, View } from 'react-native';
import { getCurrencyCode } from '../../../core/common/AppConstants';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { RefundMethod } from '../../../core/common/types/Order';
import { decorateNumberWithoutCurrency } from '../../../core/utils/money';
import { CvnText } from '../../../ui/text/CvnText';
import { ReturnStyleFactory } from './ReturnStyleFactory';

const COIN = require('../../../res/images/coin.png');
const CARD = require('../../../res/images/credit-card.png');
/**
 * Takes the place of the currency code on credits lines: a credits amount has this icon before it,
 * any other amount the code and a space.
 */
const CREDITS = require('../../../res/images/dollar-black.png');

/** Store credits, or the way that the order was paid. */
const Types = { credits: 'Credits', original: 'Original' } as const;

/** One way of being refunded. Part of an order may have been paid in credits, and returns so. */
export function RefundMethodCard({ refundMethod }: { refundMethod: RefundMethod }) {
  const { refund, text, bold, note } = ReturnStyleFactory.getStyle();
  // Normalised once so that an empty or absent remark leaves no blank line under the amounts.
  const remark = getText(refundMethod.Remark);
  return (
    <View>
      <View style={refund.header}>
        <Image
          source={refundMethod.MethodName === Types.credits ? COIN : CARD}
          style={refund.icon}
          resizeMode="contain"
        />
        <CvnText style={refund.title}>{getText(refundMethod.DisplayMethodName)}</CvnText>
      </View>
      <View style={refund.body}>
        {getEntries(refundMethod.Items).map(({ MethodName, DisplayMethodName, Amount }, index) => (
          <View key={index} style={refund.line}>
            <CvnText style={text}>{getText(DisplayMethodName)}:</CvnText>
            {MethodName === Types.credits && <Image source={CREDITS} style={refund.credits} />}
            <CvnText style={text}>
              {MethodName !== Types.credits && `${getCurrencyCode()} `}
              <CvnText style={bold}>{decorateNumberWithoutCurrency(Amount)}</CvnText>
            </CvnText>
          </View>
        ))}
        {remark !== '' && <CvnText style={note}>{remark}</CvnText>}
      </View>
    </View>
  );
}

/*
 * Supplies the contents of two explanatory popups, one for a way of paying and one for the
 * security code of a card. Both hand a title and their body to InfoFrame, which draws the heading
 * and makes the body scroll. Opening and closing are left to whoever shows them.
 */
import type { ReactNode } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { CvnText } from '../../../ui/text/CvnText';
import { getPaymentLabel } from '../logic/getCheckoutLabel';
import { splitInfoText } from '../logic/splitInfoText';
import { CheckoutStyleFactory } from './CheckoutStyleFactory';

/**
 * The name serves as React key, as label key and, with 'Desc' added, as the key of the
 * description: 'AmericanExpress' also looks up 'AmericanExpressDesc'. A new entry therefore needs
 * both labels. The widths differ because the pictures do.
 */
const CARD_FAMILIES = [
  { name: 'VisaMasterCard', picture: require('../../../res/images/image-cvv.png'), width: 194 },
  { name: 'AmericanExpress', picture: require('../../../res/images/cvv-amex.png'), width: 261 },
];

/**
 * The heading stays outside the ScrollView, so it remains in view while a long text scrolls. The
 * tabIndex lets a keyboard user focus the body and scroll it.
 */
function InfoFrame({ title, children }: { title: string; children: ReactNode }) {
  const { popup } = CheckoutStyleFactory.getStyle();
  return (
    <>
      <View style={popup.title.styles}>
        <CvnText style={popup.title.text} role="heading">
          {title.toUpperCase()}
        </CvnText>
      </View>
      <ScrollView contentContainerStyle={popup.body} tabIndex={0} bounces={false}>
        {children}
      </ScrollView>
    </>
  );
}

/** What the server has to say about a way of paying, point by point. */
export function PaymentGroupInfoView({ name, info }: { name: string; info: string }) {
  const { popup } = CheckoutStyleFactory.getStyle();
  // Either part may be empty: an empty lead is left out, and a lead with no points after it goes
  // without the popup.lead style.
  const { lead, points } = splitInfoText(info);
  // Points are set in further than the lead, 38 against 27 on tablets and 25 against 15 on phones.
  const [leadMargin, pointMargin] = GridLayout.isTablet ? [27, 38] : [15, 25];
  return (
    <InfoFrame title={name}>
      {lead ? (
        <CvnText
          style={[popup.text, points.length > 0 && popup.lead, { marginHorizontal: leadMargin }]}
        >
          {lead}
        </CvnText>
      ) : null}
      {points.map((point, index) => (
        <CvnText key={index} style={[popup.text, { marginHorizontal: pointMargin }]}>
          {point}
        </CvnText>
      ))}
    </InfoFrame>
  );
}

/** Shows where on a card its security code stands. */
export function SecurityCodeInfoView() {
  const { popup, bold } = CheckoutStyleFactory.getStyle();
  return (
    <InfoFrame title={getPaymentLabel('SecurityCode')}>
      <View style={popup.codes}>
        {CARD_FAMILIES.map(({ name, picture, width }) => (
          <View key={name} style={popup.code}>
            <CvnText style={bold}>{getPaymentLabel(name)}</CvnText>
            <CvnText style={popup.description}>{getPaymentLabel(name + 'Desc')}</CvnText>
            <Image source={picture} style={[popup.picture, { width }]} resizeMode="contain" />
          </View>
        ))}
      </View>
    </InfoFrame>
  );
}

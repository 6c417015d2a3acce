/*
 * Turns a payment status into a picture, title lines and an optional hint and e-mail address, then
 * draws them centred. `describe` makes each choice, and the component draws only what it is
 * handed.
 */
import { Image, View } from 'react-native';
import { getText } from '../../../core/common/getText';
import { labelsOf } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { isUnpaid } from '../logic/paymentOutcome';
import { PaymentResultStyleFactory } from './PaymentResultStyleFactory';

interface PaymentStatusBannerProps {
  status: string;
  email?: string;
  errorCode?: string;
}

const getCaption = labelsOf('PaymentResultScreen-caption-');

/**
 * Cases leave out the keys they have no use for; these arrive as undefined and draw nothing.
 * Without an e-mail address the `&&` yields no caption either, so the buyer never reads of a
 * confirmation sent to nobody.
 */
function describe({ status, email, errorCode }: PaymentStatusBannerProps) {
  switch (status) {
    case 'PaymentTaken':
      return {
        image: require('../../../res/images/icon-offer-submitted-big-green.png'),
        titles: [getCaption('thankYou')],
        hint: getText(email) && getCaption('confirmationEmailSent'),
        email: getText(email),
      };
    case 'PaymentPartiallyTaken':
    case 'PaymentPending':
      return {
        image: require('../../../res/images/icon-offer-submitted-big.png'),
        titles: [getCaption('orderReceived'), `(${getCaption('pendingPayment')})`],
      };
    case 'FraudPending':
      return {
        image: require('../../../res/images/icon-offer-submitted-online-pending.png'),
        titles: [getCaption('processingPayment')],
        hint: getCaption('trackOrderStatus'),
      };
    // A status without a case of its own ends here too and is shown as a failure. Only here does
    // the error code count, and it changes the hint alone.
    default:
      return {
        image: require('../../../res/images/icon-offer-submitted-fail.png'),
        titles: [getCaption('oops')],
        hint: getCaption(isUnpaid(errorCode) ? 'yourOrderWasNotSuccessful' : 'somethingWentWrong'),
      };
  }
}

/** Says in a picture and a line how the order's payment stands. */
export function PaymentStatusBanner(props: PaymentStatusBannerProps) {
  // The titles also serve as React keys, so those of one case must differ from each other.
  const { image, titles, hint, email } = describe(props);
  const { banner, text, bold } = PaymentResultStyleFactory.getStyle();
  return (
    <View style={banner.styles}>
      <Image source={image} style={banner.image} resizeMode="contain" />
      {titles.map((title) => (
        <CvnText key={title} style={banner.title} role="heading">
          {title}
        </CvnText>
      ))}
      {hint ? <CvnText style={[text, banner.hint]}>{hint}</CvnText> : null}
      {email ? <CvnText style={bold}>{email}</CvnText> : null}
    </View>
  );
}

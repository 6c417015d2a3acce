/*
 * Draws a row to tick for each policy that applies: the returns policy in every case, the layby
 * terms and the US notice on condition. It holds no state: ticks come from tickedPolicies, errors
 * from marks, and presses go to the handlers.
 */
import { View } from 'react-native';
import { settings } from '../../../core/platform/settings';
import { goToExternalLink } from '../../../core/utils/links';
import { CheckoutReviewParts } from '../../components/CheckoutReviewParts';
import { getCheckoutLabel } from '../logic/getCheckoutLabel';
import { isLayby } from '../logic/paymentChoice';
import { hasUSNotice } from '../logic/readCheckout';
import type { Policy } from '../logic/stepChecks';
import type { CheckoutPageProps } from './CheckoutPageProps';
import { CheckoutStyleFactory } from './CheckoutStyleFactory';

/** What the shopper agrees to by ordering. */
export function Policies(props: CheckoutPageProps) {
  const { checkout, choice, tickedPolicies, marks, handlers } = props;
  // The policy's key ties the tick, the toggle and the error together. 'layby' reads its error
  // from marks.laybyPolicyConfirm, so renaming a key means renaming its mark.
  const renderPolicy = (policy: Policy, text: string, link: string, onPressLink: () => void) => (
    <CheckoutReviewParts.PolicyView
      isSelected={tickedPolicies.includes(policy)}
      onPress={() => handlers.togglePolicy(policy)}
      text={text}
      linkText={getCheckoutLabel(link)}
      onPressLink={onPressLink}
      error={marks[`${policy}PolicyConfirm`]}
    />
  );
  const agreed = getCheckoutLabel('readAgreed');
  // Returns a function, so the route opens on the press and not while rendering.
  const browse = (title: string, shortUri: string) => () =>
    handlers.open({ name: 'browseScreen', title: getCheckoutLabel(title), shortUri });
  // The first two links open inside the app by route, the US one through goToExternalLink. The
  // space added to the US text keeps it apart from the link that follows.
  return (
    <View style={CheckoutStyleFactory.getStyle().policies}>
      {isLayby(choice) &&
        renderPolicy('layby', agreed, 'laybyTermsConditions', browse('laybyTerms', '/layby'))}
      {renderPolicy(
        'corvane',
        agreed,
        'returnsRefundsPolicy',
        browse('returnPolicy', '/faq#faq_returns'),
      )}
      {hasUSNotice(checkout) &&
        renderPolicy(
          'USExtra',
          getCheckoutLabel('USPaymentLiner') + ' ',
          'USPaymentLinerLink',
          () => void goToExternalLink(settings.payment.customsHelpUrl),
        )}
    </View>
  );
}

/*
 * Builds the card with the bag's total, its price breakdown and the credits it will earn. The
 * basket and callbacks come in from the screen, and the reductions are nested inside PriceSummary,
 * so they appear among the prices. On tablets the card also has a heading and the checkout button,
 * and its details can't be folded away. It keeps no state and leaves every change to the
 * callbacks.
 */
import { View } from 'react-native';
import { getEntries } from '../../../../core/common/getEntries';
import { getNumber } from '../../../../core/common/getNumber';
import { GridLayout } from '../../../../core/common/GridLayout';
import type { AppliedCampaign, Basket } from '../../../../core/common/types/Basket';
import { decorateNumber } from '../../../../core/utils/money';
import { labelsOf, LabelStore } from '../../../../localisation/LabelStore';
import { TouchSurface } from '../../../../ui/buttons/TouchSurface';
import { ToggleItem } from '../../../../ui/folding/ToggleItem';
import { CvnText } from '../../../../ui/text/CvnText';
import { CreditsEarnedView } from '../../../components/CreditsEarnedView';
import { PriceSummary } from '../../../components/PriceSummary';
import { getCodedDiscount, getDiscounts } from '../../logic/bagRules';
import { BagStyleFactory } from '../BagStyleFactory';
import { CheckoutButton } from '../CheckoutButton';
import { CreditsRow } from './CreditsRow';
import { HelpIcon } from './HelpIcon';
import { ReferralRow } from './ReferralRow';

interface SummaryCardProps {
  basket: Basket;
  isSignedIn: boolean;
  /**
   * Goes on to ReferralRow, which shows it only while the campaign isn't applied.
   */
  referralError: string;
  onCampaignPress: (campaign: AppliedCampaign) => void;
  onCampaignHelpPress: () => void;
  onCreditsChange: (isWanted: boolean) => void;
  onCreditsHelpPress: () => void;
  onSignInPress: () => void;
  onCouponPress: () => void;
  onShippingHelpPress: () => void;
  onCheckoutPress: () => void;
}

const getLabel = labelsOf('cartScreen-');

/**
 * Chooses what stands among the prices: a guest gets a single link to sign in, a member the
 * campaign and credits rows. It takes the card's whole props because it passes on most of the
 * callbacks.
 */
function Reductions(props: SummaryCardProps) {
  const table = BagStyleFactory.getStyle().summary.row;
  if (!props.isSignedIn) {
    return (
      <TouchSurface style={table.styles} onPress={props.onSignInPress} role="button">
        <CvnText style={table.signIn}>{getLabel('loginToUseCouponsAndCredits')}</CvnText>
      </TouchSurface>
    );
  }
  // Only the first campaign is offered, even if the basket lists more. With an empty list this is
  // undefined and the referral row is left out, while the credits row still shows.
  const campaign = getEntries(props.basket.AppliedCampaigns).at(0);
  return (
    <>
      {campaign && (
        <ReferralRow
          campaign={campaign}
          error={props.referralError}
          onPress={props.onCampaignPress}
          onHelpPress={props.onCampaignHelpPress}
        />
      )}
      <CreditsRow
        basket={props.basket}
        onChange={props.onCreditsChange}
        onHelpPress={props.onCreditsHelpPress}
      />
    </>
  );
}

/** The total, and above it how it comes about. */
export function SummaryCard(props: SummaryCardProps) {
  const { basket } = props;
  const { summary: table, _tabletCard } = BagStyleFactory.getStyle();
  // Decides between two layouts: without a tablet there is no heading or checkout button here, and
  // the price details can be folded.
  const { isTablet } = GridLayout;
  // Decides about the footer as well as filling it. At 0 a phone gets no footer at all, whereas a
  // tablet keeps it for the checkout button alone; at 15 both show the earned credits.
  const earned = getNumber(basket.Totals?.EarnedCreditsTotal);
  return (
    <View style={[table.styles, isTablet && _tabletCard]}>
      {isTablet && (
        <CvnText style={table.heading} role="heading">
          {LabelStore.getLabelWithKey('checkoutScreen-SUMMARY')}
        </CvnText>
      )}
      <ToggleItem
        title={getLabel('total')}
        secondTitle={decorateNumber(basket.Totals?.Total, true)}
        openToggle
        disallowToggle={isTablet}
        detailAboveTitle
        detailViewStyle={table.details}
        touchableStyle={[table.total, isTablet && table._tabletTotal]}
        detail={
          <PriceSummary
            isFromCart
            order={basket.Totals}
            discounts={getDiscounts(basket)}
            currentAppliedDiscount={getCodedDiscount(basket)}
            shouldDisplayHaveACoupon={props.isSignedIn}
            onDiscountClicked={props.onCouponPress}
            shippingHelp={
              <HelpIcon topic={getLabel('shipping')} onPress={props.onShippingHelpPress} />
            }
          >
            <Reductions {...props} />
          </PriceSummary>
        }
      />
      {(earned !== 0 || isTablet) && (
        <View style={table.footer}>
          {earned !== 0 && <CreditsEarnedView rebatesTotal={earned} />}
          {isTablet && (
            <CheckoutButton itemCount={basket.ItemCount} onPress={props.onCheckoutPress} />
          )}
        </View>
      )}
    </View>
  );
}

/*
 * Lays out the checkout in two ways from the same sections and props. The phone page shows the
 * sections of the current step above a fixed button bar, while the tablet page shows contact,
 * payment and items together beside a summary card. Neither keeps state: values come down in the
 * props, which are spread whole into most sections, and presses go back through the handlers. The
 * sections read the step themselves to decide what can be edited.
 */
import { Keyboard, Pressable, ScrollView, View } from 'react-native';
import { getText } from '../../../core/common/getText';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { ToggleItem } from '../../../ui/folding/ToggleItem';
import { AwareKbScrollView } from '../../../ui/scrolling/AwareKbScrollView';
import { CheckoutReviewParts } from '../../components/CheckoutReviewParts';
import { getCheckoutLabel } from '../logic/getCheckoutLabel';
import { takesDeliveryWishes } from '../logic/readCheckout';
import { BoutiqueBox, BoutiqueLines } from './BoutiqueBox';
import { type CheckoutPageProps, getChangeHandler } from './CheckoutPageProps';
import { CheckoutStyleFactory } from './CheckoutStyleFactory';
import { BillingSection, EmailSection, ShippingSection } from './contactSections';
import { DeliveryBlock } from './DeliveryBlock';
import { ChosenPaymentSection } from './payment/ChosenPaymentSection';
import { PaymentSection } from './payment/PaymentSection';
import { Policies } from './Policies';
import { Section } from './sectionParts';
import { TotalsRow } from './TotalsRow';

/**
 * A function and not a flag, so the scroll view can ask at the moment it needs to know.
 */
type PageProps = CheckoutPageProps & { isActiveScene: () => boolean };

/**
 * Looked up by step, so a new step needs a label here and a case in StepSections.
 */
const CONTINUE_LABELS = {
  Shipping: 'continueToPayment',
  Payment: 'continueToReview',
  Review: 'confirmAndPay',
};

/** Whoever forgot a tick on the review step can press again at once. */
const REVIEW_LOCK_MS = 100;

/**
 * The label and picture follow pays, the click lock follows step. With pays set during 'Payment',
 * the button reads confirmAndPay and shows the lock picture, but clickLockTime stays unset.
 */
function ContinueButton({ step, handlers, pays }: CheckoutPageProps & { pays: boolean }) {
  return (
    <CvnCtaButton
      type={CvnCtaButton.type.black}
      buttonText={getCheckoutLabel(CONTINUE_LABELS[pays ? 'Review' : step])}
      buttonImage={pays ? 'lock' : '-'}
      buttonStyle={CheckoutStyleFactory.getStyle().continue.button}
      clickLockTime={step === 'Review' ? REVIEW_LOCK_MS : undefined}
      onPress={handlers.proceed}
    />
  );
}

function ItemsRow({ checkout, step, isVoucher, isCreditsChecked }: CheckoutPageProps) {
  const { ItemCount = 0, Boutiques = [] } = checkout;
  // Starts unfolded only on the review of an order that isn't a voucher. The same flag, turned
  // round, folds the guarantee within the lines, so an open row shows it in full. One item reads
  // as "1" with the 'item' label, two as "2" with 'items'.
  const isOpen = step === 'Review' && !isVoucher;
  return (
    <ToggleItem
      title={getCheckoutLabel('SUMMARY')}
      secondTitle={`${getText(ItemCount)} ${getCheckoutLabel(ItemCount > 1 ? 'items' : 'item')}`}
      openToggle={isOpen}
      detailViewStyle={CheckoutStyleFactory.getStyle().boxes}
      detail={Boutiques.map((boutique, index) => (
        <BoutiqueBox key={index} boutique={boutique}>
          <BoutiqueLines
            boutique={boutique}
            isCreditsChecked={isCreditsChecked}
            isGuaranteeFolded={!isOpen}
          />
        </BoutiqueBox>
      ))}
    />
  );
}

function DeliverySection(props: CheckoutPageProps) {
  const { checkout, step, instructions, handlers } = props;
  // Boutiques that take no delivery wishes are left out, and if none remain the whole section
  // goes, so no heading stands over an empty box. The boxes are keyed by BoutiqueId so that the
  // remarks held in DeliveryBlock follow their boutique and not its position.
  const boutiques = checkout.Boutiques?.filter(takesDeliveryWishes) ?? [];
  return boutiques.length === 0 ? null : (
    <Section
      title={getCheckoutLabel('deliveryDetails')}
      onChangePress={getChangeHandler(props, 'Shipping')}
    >
      <View style={CheckoutStyleFactory.getStyle().boxes}>
        {boutiques.map((boutique) => (
          <BoutiqueBox key={getText(boutique.BoutiqueId)} boutique={boutique}>
            <DeliveryBlock
              boutique={boutique}
              instructions={instructions}
              onTimePress={step === 'Review' ? undefined : handlers.pickTime}
            />
          </BoutiqueBox>
        ))}
      </View>
    </Section>
  );
}

function StepSections(props: CheckoutPageProps) {
  // Each case sets the order on screen for one step.
  switch (props.step) {
    case 'Shipping':
      return (
        <>
          <EmailSection {...props} />
          <ShippingSection {...props} />
          <DeliverySection {...props} />
        </>
      );
    case 'Payment':
      return (
        <>
          <PaymentSection {...props} />
          <BillingSection {...props} />
        </>
      );
    // Gathers the earlier steps for checking: the chosen payment stands in for the list of ways to
    // pay, and the delivery wishes turn read-only because DeliverySection passes no onTimePress on
    // this step. Email isn't repeated, and a voucher has no shipping section. On phones the
    // policies appear only here.
    case 'Review':
      return (
        <>
          <ChosenPaymentSection {...props} />
          <BillingSection {...props} />
          {!props.isVoucher && <ShippingSection {...props} />}
          <DeliverySection {...props} />
          <Section>
            <Policies {...props} />
          </Section>
        </>
      );
  }
}

/** One step of the checkout. */
export function PhonePage(props: PageProps) {
  const { checkout, step } = props;
  const table = CheckoutStyleFactory.getStyle();
  // The total starts open on the review, and on earlier steps when there is an insurance amount to
  // explain; a missing amount or 0 leaves it folded.
  const isTotalOpen = step === 'Review' || Boolean(checkout.Totals?.SellbackInsuranceTotal);
  // The button bar sits outside the scroll view, so it stays in sight however long the step is.
  // The plain View round the totals carries the ref, since the page scrolls to views. With taps
  // handled while the keyboard is up, a press on a control isn't spent on closing the keyboard.
  return (
    <>
      <AwareKbScrollView
        isActiveScene={props.isActiveScene}
        source={AwareKbScrollView.source.Checkout}
        keyboardShouldPersistTaps="handled"
      >
        <Section>
          <ItemsRow {...props} />
          <View ref={props.anchors.totals}>
            <TotalsRow checkout={checkout} isOpen={isTotalOpen} />
          </View>
        </Section>
        <StepSections {...props} />
        <View style={table.divider} />
      </AwareKbScrollView>
      <View style={table.continue.bar}>
        <ContinueButton {...props} pays={step === 'Review'} />
      </View>
    </>
  );
}

/** All steps on one page, beside a card that stays in sight with the total and the button. */
export function TabletPage(props: PageProps) {
  // The step doesn't choose the sections here. isSelectingPaymentMethod swaps the chosen payment
  // for the full list, and a voucher drops shipping as on phones. Delivery wishes sit inside each
  // boutique's box instead of a section of their own, and pickTime is passed whatever the step.
  const { checkout, isVoucher, isCreditsChecked, instructions, handlers } = props;
  const table = CheckoutStyleFactory.getStyle();
  // The outer view fills the screen because the card is placed absolutely within it by
  // percentages. Boxes are keyed by index, so DeliveryBlock has its own BoutiqueId key and is made
  // anew when another boutique takes the position. The Pressable lets a tap on the card's bare
  // parts dismiss the keyboard; it is neither accessible nor in the tab order, so that screen
  // readers and keyboards reach the controls inside it and not the wrapper.
  return (
    <View style={{ flex: 1 }}>
      <AwareKbScrollView isActiveScene={props.isActiveScene} keyboardShouldPersistTaps="handled">
        <View style={table.tablet.column}>
          <EmailSection {...props} />
          {!isVoucher && <ShippingSection {...props} />}
          {props.isSelectingPaymentMethod ? (
            <PaymentSection {...props} />
          ) : (
            <ChosenPaymentSection {...props} />
          )}
          <BillingSection {...props} />
          <View style={table.tablet.boxes}>
            {checkout.Boutiques?.map((boutique, index) => (
              <BoutiqueBox key={index} boutique={boutique}>
                <BoutiqueLines
                  boutique={boutique}
                  isCreditsChecked={isCreditsChecked}
                  isGuaranteeFolded={false}
                />
                {takesDeliveryWishes(boutique) && (
                  <DeliveryBlock
                    key={getText(boutique.BoutiqueId)}
                    boutique={boutique}
                    instructions={instructions}
                    onTimePress={handlers.pickTime}
                  />
                )}
              </BoutiqueBox>
            ))}
          </View>
        </View>
      </AwareKbScrollView>
      <ScrollView style={table.tablet.card} keyboardShouldPersistTaps="handled" bounces={false}>
        <Pressable
          style={{ cursor: 'auto' }}
          onPress={Keyboard.dismiss}
          accessible={false}
          tabIndex={-1}
        >
          <CheckoutReviewParts.Header title={getCheckoutLabel('SUMMARY')} />
          <TotalsRow checkout={checkout} isOpen isFixed />
          <Policies {...props} />
          <View style={table.continue.inCard}>
            <ContinueButton {...props} pays />
          </View>
        </Pressable>
      </ScrollView>
    </View>
  );
}

/*
 * Mounts five message boxes, closed until needed, which the owner opens by calling this
 * component's methods through a ref. Failures go through explain, which turns them into text,
 * while ready messages go straight to a box. The box decides the way on: two lead back to the bag,
 * one to the first step, and the rest get no navigation from here. Nothing is kept in state, so
 * opening a box doesn't redraw this component.
 */
import { Component, createRef } from 'react';
import { getEntries } from '../../../core/common/getEntries';
import type { ApiError } from '../../../core/common/types/ApiError';
import { areTermsChanged } from '../../../core/store/asShown';
import { LabelStore } from '../../../localisation/LabelStore';
import { CtaModal } from '../../../ui/boxes/CtaModal';
import { getUntoldFailure } from '../../../ui/boxes/failureMessages';
import { getCheckoutLabel, getPaymentLabel } from '../logic/getCheckoutLabel';

const TRASH = require('../../../res/images/icon-trash.png');

/** In words, unless the shell has said them: a silent failure invites a second payment. */
function explain(modal: CtaModal | null, failure: ApiError) {
  // A ref is null before mounting and after unmounting; a failure arriving then is dropped without
  // an error.
  modal?.open({ error: getUntoldFailure(failure) });
}

/** What the checkout says when something has gone wrong, each with its way on. */
export class CheckoutModals extends Component<{
  onBackToBag: () => void;
  onBackToFirstStep: () => void;
}> {
  private ctaModalCheckout = createRef<CtaModal>();
  private ctaModalPayment = createRef<CtaModal>();
  private ctaModalValidation = createRef<CtaModal>();
  private confirmCheckoutErrorModal = createRef<CtaModal>();
  private ctaModalRemoveSavedCard = createRef<CtaModal>();

  showChoiceFailure = (failure: ApiError) => explain(this.ctaModalCheckout.current, failure);

  showLoadFailure = (failure: ApiError) => explain(this.ctaModalPayment.current, failure);

  /** What was entered can be corrected in the checkout; all else needs the bag. */
  showOrderFailure = (failure: ApiError) => {
    // Tested before the codes, so changed terms win even if the failure also holds a Validation
    // entry.
    if (areTermsChanged(failure)) {
      explain(this.confirmCheckoutErrorModal.current, failure);
      return;
    }
    const entries = getEntries(failure.Errors);
    // One Validation entry among several is enough: codes 'Validation' and 'Other' open the box
    // that leads to the first step. An empty list gives false and so leads back to the bag.
    const isCorrectable = entries.some(({ Code }) => Code === 'Validation');
    explain((isCorrectable ? this.ctaModalValidation : this.ctaModalPayment).current, failure);
  };

  showNotProcessed = (message: string) =>
    this.confirmCheckoutErrorModal.current?.openWithHintTextAndMessage(
      LabelStore.getLabelWithKey('PaymentScreen-YourPaymentWasNotProcessed'),
      message,
    );

  showMessage = (message: string) =>
    this.confirmCheckoutErrorModal.current?.open({ error: message });

  /**
   * The action comes with the call because this box is rendered without onCtaPress; each opening
   * can thus concern another card.
   */
  askToRemoveCard = (remove: () => void) =>
    this.ctaModalRemoveSavedCard.current?.openWithCustomCtaPress(remove);

  override render() {
    const { onBackToBag, onBackToFirstStep } = this.props;
    return (
      <>
        <CtaModal
          ref={this.ctaModalCheckout}
          buttonText={getCheckoutLabel('updateShoppingBag')}
          onCtaPress={onBackToBag}
        />
        <CtaModal
          ref={this.ctaModalPayment}
          buttonText={getCheckoutLabel('backToCart')}
          onCtaPress={onBackToBag}
        />
        <CtaModal
          ref={this.ctaModalValidation}
          buttonText={getCheckoutLabel('backToCheckout')}
          onCtaPress={onBackToFirstStep}
        />
        <CtaModal ref={this.confirmCheckoutErrorModal} buttonText={getCheckoutLabel('OK')} />
        <CtaModal
          ref={this.ctaModalRemoveSavedCard}
          img={TRASH}
          title={getPaymentLabel('RemoveCard')}
          messages={getPaymentLabel('RemoveCardConfirmation')}
          buttonText={getCheckoutLabel('OK')}
        />
      </>
    );
  }
}

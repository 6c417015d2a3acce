import { Component, createRef } from 'react';
import { getEntries } from '../../../core/common/getEntries';
import type { ApiError } from '../../../core/common/types/ApiError';
import { LabelStore } from '../../../localisation/LabelStore';
import { CtaModal } from '../../../ui/boxes/CtaModal';
import { explainFailure } from '../../../ui/boxes/failureMessages';
import { getCheckoutLabel, getPaymentLabel } from '../logic/getCheckoutLabel';

const TRASH = require('../../../res/images/icon-trash.png');

/** Always with words: a failure that shows nothing invites a second payment. */
function explain(modal: CtaModal | null, failure: unknown) {
  const Errors = explainFailure(failure).map((Message) => ({ Code: '', Message }));
  modal?.open({ error: { Errors } });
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

  showChoiceFailure = (failure: unknown) => explain(this.ctaModalCheckout.current, failure);

  showLoadFailure = (failure: unknown) => explain(this.ctaModalPayment.current, failure);

  /** What was entered can be corrected in the checkout; all else needs the bag. */
  showOrderFailure = (failure: unknown) => {
    const entries = getEntries((failure as ApiError | undefined)?.Errors);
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

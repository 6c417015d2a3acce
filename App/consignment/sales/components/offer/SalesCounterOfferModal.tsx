/*
 * Shows a counter offer in a sheet, takes a price for it and hands both to onSubmit. open() puts
 * the offer in state and then shows the sheet; edits in the section land in state as the price,
 * and the button closes the sheet before passing the pair on. The keyboard callbacks move the
 * sheet between the centre and the top of the screen.
 */
import { createRef } from 'react';
import { ScrollView } from 'react-native';
import { LabelStore } from '../../../../localisation/LabelStore';
import { FitViewHeightWithKeyboardUp } from '../../../../shell/screen/FitViewHeightWithKeyboardUp';
import type { ModalBox } from '../../../../ui/boxes/ModalBox';
import { CvnCtaButton } from '../../../../ui/buttons/CvnCtaButton';
import type { Amount, CounterOfferParameters } from '../../../routes';
import { FormSheet } from '../FormSheet';
import { CounterOfferSection } from './CounterOfferSection';
import { SalesOfferStyleFactory } from './SalesOfferStyleFactory';

const HEIGHT = 380;

type CounterOffer = CounterOfferParameters & { directSellingPrice?: Amount };

interface SalesCounterOfferModalState {
  offer?: CounterOffer;
  price?: number;
  isAtTop: boolean;
}

/** The counter offer on tablets. Its screen sends the price and tells what came of it. */
export class SalesCounterOfferModal extends FitViewHeightWithKeyboardUp<
  { onSubmit: (price: number, offer: CounterOfferParameters) => void },
  SalesCounterOfferModalState
>(HEIGHT) {
  override state: SalesCounterOfferModalState = { isAtTop: false };

  private sheet = createRef<ModalBox>();

  override keyboardDidShow() {
    const { offer } = this.state;
    // The sheet goes to the top only for an offer with both selling prices; with either one
    // missing it stays in the centre.
    this.setState({ isAtTop: Boolean(offer?.consignmentSellingPrice && offer.directSellingPrice) });
  }

  override keyboardDidHide() {
    this.setState({ isAtTop: false });
  }

  open(offer: CounterOffer) {
    // The sheet opens once the state is committed, so the section for this offer is already in it.
    // Clearing the price drops what was typed for an earlier offer.
    this.setState({ offer, price: undefined }, () => this.sheet.current?.open());
  }

  close = () => this.sheet.current?.close();

  private submit = () => {
    const { price, offer } = this.state;
    // With nothing typed, or with a price of 0, the press does nothing and the sheet stays open.
    if (price && offer) {
      this.close();
      this.props.onSubmit(price, offer);
    }
  };

  override render() {
    const { offer, price, isAtTop } = this.state;
    const title = LabelStore.getLabelWithKey('salesCounterOffer-CounterOffer');
    return (
      <FormSheet
        ref={this.sheet}
        title={title}
        height={HEIGHT}
        position={isAtTop ? 'top' : 'center'}
        animationDuration={0}
        onClose={this.close}
      >
        <ScrollView keyboardShouldPersistTaps="handled">
          {offer && (
            <CounterOfferSection
              offer={offer}
              price={price}
              onChange={(typed) => this.setState({ price: typed })}
            />
          )}
        </ScrollView>
        <CvnCtaButton
          type={CvnCtaButton.type.black}
          buttonText={title}
          buttonStyle={SalesOfferStyleFactory.getStyle().sheetButton}
          onPress={this.submit}
        />
      </FormSheet>
    );
  }
}

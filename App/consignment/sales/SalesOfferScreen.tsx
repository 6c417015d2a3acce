/*
 * Lets a seller type a selling price and sends it as a counter offer. The typed price, the field's
 * error, the failure message and any newer offer live in the component's state, while the spinner
 * follows the store. A submission first checks the price, then dispatches the request, and ends
 * either in the success box, whose closing leads back, or in the problem box, which leaves the
 * page and the price as they are.
 */
import { createRef } from 'react';
import { Keyboard } from 'react-native';
import { connect } from 'react-redux';
import { oneAtATime } from '../../core/common/oneAtATime';
import type { RootState } from '../../core/store/RootReducer';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { AlertModal } from '../../ui/boxes/AlertModal';
import { getUntoldText } from '../../ui/boxes/failureMessages';
import { ProblemModal } from '../../ui/boxes/ProblemModal';
import { AwareKbScrollView } from '../../ui/scrolling/AwareKbScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { SubmitBar } from '../components/SubmitBar';
import type { CounterOfferParameters } from '../routes';
import { CounterOfferSection } from './components/offer/CounterOfferSection';
import { SalesOfferStyleFactory } from './components/offer/SalesOfferStyleFactory';
import { sendCounterOffer } from './requests/sellRequestActions';

const MAX_DIGITS = 10;

/**
 * Boolean() also turns a request that was never made into false, so the spinner stays hidden at
 * first.
 */
const select = ({ sales }: RootState) => ({ isSending: Boolean(sales.updateRequest?.isFetching) });

type SalesOfferProps = ScreenProps<'salesOffer', typeof select>;

interface SalesOfferState {
  /** In place of the route's, which may be out of date. */
  offer?: CounterOfferParameters;
  /**
   * Undefined until something is typed, and 0 once the field holds no usable amount; the two cases
   * get different errors.
   */
  price?: number;
  consignmentError: string;
  problem: string;
}

/** The seller answers a consignment offer with a selling price; the back office judges it. */
class SalesOffer extends Screen<SalesOfferProps, SalesOfferState>('salesOffer') {
  override state: SalesOfferState = { consignmentError: '', problem: '' };

  private success = createRef<AlertModal>();

  private submit = oneAtATime(async () => {
    // The props carry the route's offer and serve until the state holds a newer one. render() uses
    // the same fallback, so the offer on show is also the one handed to the request.
    const { price, offer = this.props } = this.state;
    // Catches both undefined and 0. An untouched field asks to be filled out, 0 is called invalid,
    // and 12 goes on to the request.
    if (!price) {
      const key =
        price === 0
          ? 'SalesDetailScreen-SalesOfferErrorConsignmentFieldInvalid'
          : 'SalesDetailScreen-SalesOfferErrorFieldEmpty';
      this.setState({ consignmentError: LabelStore.getLabelWithKey(key) });
      return;
    }
    Keyboard.dismiss();
    try {
      // The callback stores the offer it is given, so the page redraws with it and the next press
      // compares against it. A rejected dispatch skips the success box and lands in the catch.
      await this.props.dispatch(
        sendCounterOffer(price, offer, (shown) => this.setState({ offer: shown })),
      );
      // The ref is null once the page is unmounted, hence the optional call.
      this.success.current?.open();
    } catch (failure) {
      this.setState({ problem: getUntoldText(failure) });
    }
  });

  override render() {
    const { navigator, isSending } = this.props;
    const { offer = this.props, price, consignmentError, problem } = this.state;
    const title = LabelStore.getLabelWithKey('salesCounterOffer-CounterOffer');
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('salesOffer', { title, onBackPress: navigator.back })}
        extraStyle={SalesOfferStyleFactory.getStyle().page}
        bottomComponents={
          <>
            <AlertModal
              ref={this.success}
              text={LabelStore.getLabelWithKey('salesCounterOffer-OfferUpdated')}
              onClosed={navigator.back}
            />
            <ProblemModal message={problem} onClose={() => this.setState({ problem: '' })} />
            <FullScreenSpinner visible={isSending} />
          </>
        }
      >
        <AwareKbScrollView isActiveScene={() => this._isActiveScene()} isKeyboardOverlapTarBar>
          <CounterOfferSection
            offer={offer}
            price={price}
            onChange={(typed) => this.setState({ price: typed, consignmentError: '' })}
            maxLength={MAX_DIGITS}
            error={consignmentError}
          />
        </AwareKbScrollView>
        <SubmitBar text={title} onPress={this.submit} />
      </NavScene>
    );
  }
}

/**
 * No second argument is given to connect, so the component receives dispatch itself as a prop,
 * which submit relies on.
 */
export const SalesOfferScreen = connect(select)(SalesOffer);

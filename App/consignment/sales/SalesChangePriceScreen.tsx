/*
 * Sends a new selling price for one sell request and tells the seller how it went. The content
 * calls back either with a price to send or to say that the input is invalid. A price goes out
 * through a store action with a spinner over the page. Success opens an alert whose closing leaves
 * the page, while a failure puts its message into state and keeps the seller where they are.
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
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { PriceFailedNotice } from './components/price/PriceFailedNotice';
import { SalesChangePriceContent } from './components/price/SalesChangePriceContent';
import { sendNewPrice } from './requests/sellRequestActions';

/**
 * The currency code is undefined while there is no profile data, and the content receives it that
 * way.
 */
const select = ({ profile }: RootState) => ({ currencyCode: profile.data?.CurrencyIsoCode });

type SalesChangePriceProps = ScreenProps<'salesChangePrice', typeof select>;

interface SalesChangePriceState {
  /**
   * True from just before the price is dispatched until it has succeeded or failed; it drives the
   * spinner.
   */
  isSending: boolean;
  problem: string;
}

/** The price review on a phone. */
class SalesChangePrice extends Screen<SalesChangePriceProps, SalesChangePriceState>(
  'salesChangePrice',
) {
  override state: SalesChangePriceState = { isSending: false, problem: '' };

  private success = createRef<AlertModal>();
  private failure = createRef<AlertModal>();

  private send = oneAtATime(async (price: number) => {
    const { dispatch, salesRequestId } = this.props;
    this.setState({ isSending: true });
    try {
      await dispatch(sendNewPrice(salesRequestId, price));
      // Reached only when the dispatch has resolved, as a rejection jumps to the catch. The page
      // is not left here: goBack runs once the seller has closed the alert.
      this.success.current?.open();
    } catch (failure) {
      this.setState({ problem: getUntoldText(failure) });
    } finally {
      // Runs after success and failure alike; without it a failed price would leave the spinner
      // over the page.
      this.setState({ isSending: false });
    }
  });

  private goBack = () => {
    // The price field may still have the focus, so the keyboard is put away before the page goes.
    Keyboard.dismiss();
    this.props.navigator.back();
  };

  override render() {
    const { currencyCode, dispatch } = this.props;
    const { isSending, problem } = this.state;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('salesChangePrice', {
          title: LabelStore.getLabelWithKey('salesChangePriceScreen-navTitle'),
          onBackPress: this.goBack,
        }).setOverlayContent(true)}
        bottomComponents={
          <>
            <AlertModal
              ref={this.success}
              text={LabelStore.getLabelWithKey('salesChangePriceScreen-alertTitleSuccess')}
              onClosed={this.goBack}
            />
            <PriceFailedNotice ref={this.failure} />
            <ProblemModal message={problem} onClose={() => this.setState({ problem: '' })} />
            <FullScreenSpinner visible={isSending} />
          </>
        }
      >
        <SalesChangePriceContent
          prices={this.props}
          currencyCode={currencyCode}
          dispatch={dispatch}
          onSubmit={this.send}
          onInvalid={() => this.failure.current?.open()}
        />
      </NavScene>
    );
  }
}

export const SalesChangePriceScreen = connect(select)(SalesChangePrice);

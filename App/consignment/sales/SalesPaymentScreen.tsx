/*
 * Gives the payout form a page of its own with a navigation bar. The route's values and the
 * profile from the store are passed on to SalesPaymentContent, which holds the form itself. The
 * boxes are drawn at the bottom of the scene, outside the content, and the two are joined by a
 * shared ref. Closing the confirmation leads back.
 */
import { createRef } from 'react';
import { connect } from 'react-redux';
import type { RootState } from '../../core/store/RootReducer';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { PayoutBoxes } from './components/payout/PayoutBoxes';
import { SalesPaymentContent } from './components/payout/SalesPaymentContent';

const select = ({ profile }: RootState) => ({ profile: profile.data });

/** The choice of the payout on a phone. */
class SalesPayment extends Screen<ScreenProps<'salesPayment', typeof select>>('salesPayment') {
  /**
   * Filled by PayoutBoxes when it mounts and handed to the content as a ref object, so the content
   * must read current at the time of use, not while it is first rendered.
   */
  private boxes = createRef<PayoutBoxes>();

  override render() {
    const {
      navigator,
      dispatch,
      profile,
      salesRequestId,
      currencyCode,
      identificationNumber,
      needRefreshDetail,
    } = this.props;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('salesPayment', {
          title: LabelStore.getLabelWithKey('salesPaymentScreen-navTitle'),
          onBackPress: navigator.back,
        })}
        bottomComponents={<PayoutBoxes ref={this.boxes} onConfirmationClosed={navigator.back} />}
      >
        <SalesPaymentContent
          salesRequestId={salesRequestId}
          currencyCode={currencyCode}
          identificationNumber={identificationNumber}
          profile={profile}
          isActiveScene={() => this._isActiveScene()}
          boxes={this.boxes}
          dispatch={dispatch}
          onDone={needRefreshDetail}
        />
      </NavScene>
    );
  }
}

export const SalesPaymentScreen = connect(select)(SalesPayment);

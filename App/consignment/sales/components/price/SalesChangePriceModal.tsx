/*
 * Puts the price form in a sheet and adds the notice for a price that can't be sent. open() stores
 * the prices and then shows the sheet; until its first call no form is rendered. A valid price
 * closes the sheet and goes on to onSubmit, while an invalid one brings up the notice and leaves
 * the sheet as it is.
 */
import { Component, createRef } from 'react';
import type { AppDispatch } from '../../../../core/store/types';
import { LabelStore } from '../../../../localisation/LabelStore';
import { type AlertModal } from '../../../../ui/boxes/AlertModal';
import type { ModalBox } from '../../../../ui/boxes/ModalBox';
import type { PriceChangeParameters } from '../../../routes';
import { FormSheet } from '../FormSheet';
import { PriceFailedNotice } from './PriceFailedNotice';
import { SalesChangePriceContent } from './SalesChangePriceContent';

const HEIGHT = 601;

interface SalesChangePriceModalProps {
  currencyCode?: string;
  dispatch: AppDispatch;
  onSubmit: (price: number) => void;
}

/** The price review on tablets. Its screen sends the price and tells what came of it. */
export class SalesChangePriceModal extends Component<
  SalesChangePriceModalProps,
  { prices?: PriceChangeParameters }
> {
  override state: { prices?: PriceChangeParameters } = {};

  private sheet = createRef<ModalBox>();
  /**
   * Rendered beside the sheet, not within it, and opened by the form's onInvalid.
   */
  private failure = createRef<AlertModal>();

  open(prices: PriceChangeParameters) {
    // Opening in the callback means that the form with these prices is already among the sheet's
    // children.
    this.setState({ prices }, () => this.sheet.current?.open());
  }

  private close = () => this.sheet.current?.close();

  private submit = (price: number) => {
    // The sheet is told to close first, so whatever the screen shows in answer to the price comes
    // after that.
    this.close();
    this.props.onSubmit(price);
  };

  override render() {
    const { currencyCode, dispatch } = this.props;
    const { prices } = this.state;
    return (
      <>
        <FormSheet
          ref={this.sheet}
          title={LabelStore.getLabelWithKey('salesChangePriceScreen-navTitle')}
          height={HEIGHT}
          onClose={this.close}
        >
          {prices && (
            <SalesChangePriceContent
              prices={prices}
              currencyCode={currencyCode}
              dispatch={dispatch}
              onSubmit={this.submit}
              onInvalid={() => this.failure.current?.open()}
            />
          )}
        </FormSheet>
        <PriceFailedNotice ref={this.failure} />
      </>
    );
  }
}

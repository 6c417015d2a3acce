/*
 * Lets the seller set a new price by typing or sliding, shows the take-back value beside it and
 * submits it when it is valid. PriceReview owns the price, its range and the quotes; what it
 * reports through onChange is copied into this component's state, from which the form is drawn.
 * Typed text passes through PriceTyping before it is entered, while a released slider enters its
 * value directly. Sending the price and telling of an invalid one are left to the parent.
 */
import { Component } from 'react';
import { Keyboard, TextInput, View } from 'react-native';
import { getText } from '../../../../core/common/getText';
import { Colors } from '../../../../core/common/styleTokens';
import { followUp } from '../../../../core/store/followUp';
import type { AppDispatch } from '../../../../core/store/types';
import { LabelStore } from '../../../../localisation/LabelStore';
import { AwareKbScrollView } from '../../../../ui/scrolling/AwareKbScrollView';
import { CvnText } from '../../../../ui/text/CvnText';
import { SubmitBar } from '../../../components/SubmitBar';
import type { PriceChangeParameters } from '../../../routes';
import { PriceReview, type PriceReviewState } from '../../logic/PriceReview';
import { PriceTyping } from '../../logic/PriceTyping';
import { formatAmount } from '../../logic/salesTexts';
import { fetchQuote } from '../../requests/sellRequestActions';
import { PriceSlider } from './PriceSlider';
import { PriceRow, PriceTable, SellPriceRow } from './PriceTable';
import { SalesChangePriceStyleFactory } from './SalesChangePriceStyleFactory';
import { Spinner } from '../../../../ui/states/Spinner';

interface SalesChangePriceContentProps {
  prices: PriceChangeParameters;
  /** The shop's currency. */
  currencyCode?: string;
  dispatch: AppDispatch;
  onSubmit: (price: number) => void;
  /** The button was pressed with a price that can't be sent. */
  onInvalid: () => void;
}

/**
 * Answers no to isActiveScene at every call, and as a constant it stays the same function from
 * render to render.
 */
const needsNoLifting = () => false;

/** The form in which a seller lowers the price of an item on sale. */
export class SalesChangePriceContent extends Component<
  SalesChangePriceContentProps,
  PriceReviewState
> {
  private typing = new PriceTyping();
  /**
   * Built once per mounted form, so the selling price and the ratio are those of the first props.
   * The quote request, by contrast, reads the request's id when it is made.
   */
  private review = new PriceReview({
    sellingPrice: this.props.prices.salesSellPrice[0]?.selling_price,
    ratio: this.props.prices.salesRationChangePrice,
    // It may fail when the new price was taken already, and its place in the table says enough.
    fetchQuote: (price) =>
      this.props.dispatch(followUp(fetchQuote(this.props.prices.salesRequestId, price))),
    onChange: (state) => this.setState(state),
  });

  /**
   * Must stand below review: class fields are initialised in order, and this one reads the
   * review's state.
   */
  override state = this.review.state;

  override componentDidMount() {
    // The form starts from the highest price of the range. This waits for mounting because the
    // review reports through setState.
    this.review.enter(this.review.maxPrice);
  }

  override componentWillUnmount() {
    this.review.stop();
  }

  /**
   * A new price of 0 shows as an empty field, so no zero stands before the next digit typed.
   */
  private getShownPrice = () => String(this.state.newPrice || '');

  private type = (text: string) => {
    // The text shown so far goes in with the new one. A null leaves the review alone, and with it
    // the value of the field.
    const price = this.typing.read(this.getShownPrice(), text);
    if (price !== null) {
      this.review.enter(price);
    }
  };

  private release = (value: number) => {
    this.typing.reset();
    // The fraction is cut off, not rounded: a thumb released at 149.8 enters 149.
    this.review.enter(Math.trunc(value));
  };

  private submit = () => {
    const price = this.review.getValidPrice();
    Keyboard.dismiss();
    if (price === undefined) {
      this.props.onInvalid();
    } else {
      this.props.onSubmit(price);
    }
  };

  private renderTable() {
    const { table } = SalesChangePriceStyleFactory.getStyle();
    // The current price is the first entry and the accept price the last. With a single entry both
    // rows show the same figures, and with none both rows are left without a price.
    const { salesSellPrice } = this.props.prices;
    // While a quote is being worked out a spinner takes the cell, so no earlier take-back value
    // stands beside the new price.
    const { isCalculating, takeBackValue } = this.state;
    const currencyCode = getText(this.props.currencyCode).toUpperCase();
    return (
      <PriceTable
        headers={[
          LabelStore.getLabelWithKey('salesChangePriceScreen-tableTitleSellingPrice') + '**',
          LabelStore.getLabelWithKey('salesChangePriceScreen-tableTitlePayout') + '*',
        ]}
      >
        <SellPriceRow
          titleKey="salesChangePriceScreen-rowTitleAcceptPrice"
          currencyCode={currencyCode}
          price={salesSellPrice.at(-1)}
        />
        <SellPriceRow
          titleKey="salesChangePriceScreen-rowTitleCurrentPrice"
          currencyCode={currencyCode}
          price={salesSellPrice[0]}
        />
        <PriceRow
          titleKey="salesChangePriceScreen-rowTitleNewPrice"
          price={
            <>
              <CvnText style={table.value}>{currencyCode}</CvnText>
              <TextInput
                style={table.field}
                value={this.getShownPrice()}
                onChangeText={this.type}
                keyboardType="numeric"
                allowFontScaling={false}
                accessibilityLabel={LabelStore.getLabelWithKey(
                  'salesChangePriceScreen-rowTitleNewPrice',
                )}
              />
            </>
          }
          takeBackValue={
            isCalculating ? (
              <Spinner size="small" color={Colors.grey.color} />
            ) : (
              <CvnText style={table.value}>{formatAmount(currencyCode, takeBackValue)}</CvnText>
            )
          }
        />
      </PriceTable>
    );
  }

  override render() {
    const { page, content, note } = SalesChangePriceStyleFactory.getStyle();
    const { minPrice, maxPrice } = this.review;
    // This places the thumb, whereas the text field shows newPrice. A drag goes to review.slide();
    // letting go runs release(), which enters a whole number.
    const { currentValue } = this.state;
    return (
      <View style={page}>
        <AwareKbScrollView
          isActiveScene={needsNoLifting}
          keyboardShouldPersistTaps="never"
          contentContainerStyle={content}
        >
          {this.renderTable()}
          <PriceSlider
            minPrice={minPrice}
            maxPrice={maxPrice}
            currentValue={currentValue}
            onSlide={(value) => this.review.slide(value)}
            onRelease={this.release}
          />
          <CvnText
            style={note}
          >{`*${LabelStore.getLabelWithKey('salesChangePriceScreen-footNote1')}\n**${LabelStore.getLabelWithKey('salesChangePriceScreen-footNote2')}`}</CvnText>
        </AwareKbScrollView>
        <SubmitBar
          text={LabelStore.getLabelWithKey('salesChangePriceScreen-buttonText')}
          onPress={this.submit}
        />
      </View>
    );
  }
}

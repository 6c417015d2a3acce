/*
 * Lets the member tick the items of a shipment to send back, give a reason for each and, for
 * several items, a number of packages. Ticks and reasons live in the row components, so the screen
 * reads them through refs whenever it needs them. Continuing validates the ticked rows, fetches
 * the refund methods for them and opens the next step with the collected data. One reason picker
 * serves all rows, and the state remembers which row it is working for.
 */
import { createRef } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';
import { getEntries } from '../../core/common/getEntries';
import { oneAtATime } from '../../core/common/oneAtATime';
import { OrderActions } from '../../core/store/OrderActions';
import type { RootState } from '../../core/store/types';
import type { ApiError } from '../../core/common/types/ApiError';
import { labelsOf } from '../../localisation/LabelStore';
import { BackIconStyle, NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { getUntoldFailure } from '../../ui/boxes/failureMessages';
import { CvnPicker } from '../../ui/pickers/CvnPicker';
import { PickerField } from '../../ui/pickers/PickerField';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { CvnText } from '../../ui/text/CvnText';
import type { RequestReturnData } from '../routes';
import { ReturnItemRow } from './components/ReturnItemRow';
import { ReturnStepCaption } from './components/ReturnStepCaption';
import { ReturnStepPage } from './components/ReturnStepPage';
import { ReturnStyleFactory } from './components/ReturnStyleFactory';
import { goBackToOrder } from './logic/goBackToOrder';
import { ReasonTable } from './logic/ReasonTable';
import { sortById } from './logic/sortById';

const getLabel = labelsOf('ReturnItemScreen-');

const select = ({ configuration }: RootState) => ({
  returnReasons: configuration.data?.ReturnReasons,
});

type ReturnItemProps = ScreenProps<'returnItem', typeof select>;

interface ReturnItemState {
  focused: boolean;
  /**
   * True only while more than one item is ticked.
   */
  showToggleNumberView: boolean;
  /**
   * Starts as the number 1, while the picker offers its counts as text; that is why the drawing
   * code wraps it in `String`.
   */
  numberOfPackages: RequestReturnData['numberOfPackages'];
  showSelectErrorMessage: boolean;
  /** Whose reason the picker shows and sets. */
  servedRow?: ReturnItemRow;
  isFetching: boolean;
  failure?: ApiError;
}

/** The first step of a return: what goes back, and why. */
class ReturnItem extends Screen<ReturnItemProps, ReturnItemState>('returnItem') {
  override state: ReturnItemState = {
    focused: false,
    showToggleNumberView: false,
    numberOfPackages: 1,
    showSelectErrorMessage: false,
    isFetching: false,
  };

  /**
   * Built once from the reasons known when the screen is created; a configuration that arrives
   * later does not change it.
   */
  private reasons = new ReasonTable(this.props.returnReasons);
  private items = getEntries(this.props.shipment.Items);
  /**
   * Built once, so each row keeps its ref across redraws, and the index is a stable key. `Id` is
   * lifted out of the item because the rows themselves are sorted by it.
   */
  private rows = this.items
    .filter(({ Returnable }) => Returnable)
    .map((item) => ({ Id: item.Id, item, ref: createRef<ReturnItemRow>() }));
  private caption = createRef<View>();
  private reasonPicker = createRef<CvnPicker>();
  private numberPicker = createRef<CvnPicker>();

  componentDidFocus() {
    this.setState({ focused: true });
  }

  /** By item id, the order in which they are checked and sent. */
  private getTickedRows(): ReturnItemRow[] {
    // A ref is null while its row is not mounted. `flatMap` drops such rows together with the
    // unticked ones: of one ticked, one unticked and one unmounted row, just the first remains.
    return sortById(this.rows).flatMap(({ ref }) => (ref.current?.isSelected() ? ref.current : []));
  }

  /**
   * Counts afresh from the rows, so a row must have changed its own tick before it calls this. The
   * error can only disappear here: with no ticks it stays as it was, with one it goes, and with
   * two the package count appears as well.
   */
  private countTicks = () => {
    const count = this.getTickedRows().length;
    this.setState(({ showSelectErrorMessage }) => ({
      showSelectErrorMessage: showSelectErrorMessage && count === 0,
      showToggleNumberView: count > 1,
    }));
  };

  /**
   * Opening has to wait for the state to be applied. A different row gives the picker a new key
   * and so a new instance, and before that the ref would still point at the one for the previous
   * row.
   */
  private showReasonPicker = (servedRow: ReturnItemRow) =>
    this.setState({ servedRow }, () => this.reasonPicker.current?.show());

  /**
   * Also wipes the failure of an earlier attempt, whatever the outcome.
   */
  private validate(ticked: ReturnItemRow[]): boolean {
    this.setState({ showSelectErrorMessage: ticked.length === 0, failure: undefined });
    if (ticked.length === 0) {
      this.navScene?._scrollToRef(this.caption.current);
      return false;
    }
    // Only the first ticked row without a reason, by item id, is marked and scrolled to; a second
    // one comes up at the next attempt. The test is strictly for null, so a reason id of 0 would
    // count as given.
    const withoutReason = ticked.find((row) => row.getReturnDetail().ReasonId === null);
    if (withoutReason) {
      withoutReason._setPickerError(true);
      this.navScene?._scrollToRef(withoutReason._getPickerRef());
    }
    return !withoutReason;
  }

  private goOn = oneAtATime(async () => {
    // Read once, so the rows that are validated are the same ones that are sent.
    const ticked = this.getTickedRows();
    if (!this.validate(ticked)) {
      return;
    }
    const { orderId: id, shipment, returnInfo, dispatch, navigator, ownRoute } = this.props;
    const merchantOrderId = shipment.MerchantOrderId ?? '';
    // Collected before the request, so the refund methods are asked for the same list of items
    // that the next step receives.
    const items = ticked.map((row) => row.getReturnDetail());
    // A count that was picked for several items means nothing for one.
    const numberOfPackages = items.length > 1 ? this.state.numberOfPackages : 1;
    const itemIds = items.map(({ ItemId }) => ItemId ?? '');
    this.setState({ isFetching: true });
    try {
      // `finally` takes the spinner away on success and failure alike, and before navigation. It
      // passes a rejection on, which then reaches the `catch` below.
      const { data: refundMethods } = await dispatch(
        OrderActions.ActionCreator.fetchRefundMethods({ id, merchantOrderId, itemIds }),
      ).finally(() => this.setState({ isFetching: false }));
      // The close button works during the wait, so the member may be gone by now. Without this
      // check, a late answer would open the next step over whatever they went to.
      if (this._isOnTop() && !ownRoute.hasLeft()) {
        const requestReturnData = { id, merchantOrderId, numberOfPackages, items };
        navigator.go({ name: 'refundMethod', returnInfo, refundMethods, requestReturnData });
      }
    } catch (reason) {
      this.setState({ failure: getUntoldFailure(reason) });
    }
  });

  override render() {
    const { navigator } = this.props;
    const { focused, showSelectErrorMessage, showToggleNumberView } = this.state;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('returnItem', {
          title: getLabel('RETURN'),
          backIconStyle: BackIconStyle.CLOSE,
          // Closing goes through `goBackToOrder`, unlike the cancel button of the page, which
          // takes a plain step back.
          onBackPress: () => goBackToOrder(navigator),
        })}
        extraStyle={ReturnStyleFactory.getStyle().page}
        bottomComponents={this.renderPickers()}
      >
        {/* The spinner covers the page but not the bar, whose close button stays in reach. */}
        <View style={{ flex: 1 }}>
          <ReturnStepPage
            focused={focused}
            isActiveScene={() => this._isActiveScene()}
            back={{ labelKey: 'ReturnItemScreen-CANCEL', onPress: navigator.back }}
            next={{ labelKey: 'ReturnItemScreen-CONTINUE', onPress: () => void this.goOn() }}
            failure={this.state.failure}
          >
            <ReturnStepCaption
              ref={this.caption}
              step={1}
              title={getLabel('SelectItems')}
              description={getLabel('SelectItemsToReturn')}
              error={showSelectErrorMessage ? getLabel('PleaseSelectAnItem') : undefined}
            />
            {this.rows.map(({ item, ref }, index) => (
              <ReturnItemRow
                key={index}
                ref={ref}
                item={item}
                reasonIdHelper={this.reasons}
                errorMessage={getLabel('PleaseSelectAReason')}
                showPicker={this.showReasonPicker}
                onItemSelected={this.countTicks}
              />
            ))}
            {showToggleNumberView && this.renderPackages()}
          </ReturnStepPage>
          <FullScreenSpinner visible={this.state.isFetching} />
        </View>
      </NavScene>
    );
  }

  /**
   * A picked count outlives this panel. Pick 3, untick down to one item, and 1 is sent; tick a
   * second item again and the panel still shows 3.
   */
  private renderPackages() {
    const table = ReturnStyleFactory.getStyle();
    return (
      <View style={table.panel}>
        <CvnText style={table.bold}>{getLabel('NumberOfPackages')}</CvnText>
        <CvnText style={table.note}>{getLabel('MoreThen1ItemSelected')}</CvnText>
        <PickerField
          hint={String(this.state.numberOfPackages)}
          onPress={() => this.numberPicker.current?.show()}
          accessibilityLabel={getLabel('NumberOfPackages')}
        />
      </View>
    );
  }

  /**
   * Until a row asks for the picker there is no `servedRow`, and the optional calls then do
   * nothing. The number picker needs no changing key, because its own picks are the only thing
   * that alters its value. For a shipment of three items it offers 1, 2 and 3.
   */
  private renderPickers() {
    const { servedRow, numberOfPackages } = this.state;
    return (
      <>
        <CvnPicker
          // A picker reads its selection only once, so each row gets one of its own.
          key={`reason-${servedRow?.props.item.Id}`}
          ref={this.reasonPicker}
          pickerData={this.reasons.descriptions}
          selectedValue={servedRow?.getReturnReason()}
          onPickerDone={([reason]) => servedRow?.setReturnReason(reason)}
        />
        <CvnPicker
          ref={this.numberPicker}
          pickerData={this.items.map((_item, index) => String(index + 1))}
          selectedValue={String(numberOfPackages)}
          onPickerDone={([count]) => this.setState({ numberOfPackages: count })}
        />
      </>
    );
  }
}

export const ReturnItemScreen = connect(select)(ReturnItem);

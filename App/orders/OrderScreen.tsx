/*
 * Shows a year's orders and the details of the chosen one side by side. A load empties both,
 * fetches the list and selects its first order; selecting an order in turn fetches its detail into
 * a store slice shared with other screens. The detail returns as a prop, and the screen accepts it
 * only for the order that is selected. Returning to the screen either loads an outdated list again
 * or reclaims the slice for the current selection. Payments and other actions go through handlers
 * to a component mounted at the bottom.
 */
import { createRef } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { inBackground } from '../core/common/inBackground';
import type { ApiError } from '../core/common/types/ApiError';
import { createLatestOnly } from '../core/common/latestOnly';
import type { OrderSummary } from '../core/common/types/Order';
import { FeatureFlags } from '../core/store/FeatureFlags';
import { OrderActions } from '../core/store/OrderActions';
import type { RootState } from '../core/store/types';
import { LabelStore } from '../localisation/LabelStore';
import { NavBarFactory } from '../shell/bars/NavBarFactory';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { ListBesidePane } from '../ui/layout/ListBesidePane';
import type { CvnPicker } from '../ui/pickers/CvnPicker';
import { AwareKbScrollView } from '../ui/scrolling/AwareKbScrollView';
import { FailureFooter } from '../ui/states/FailureFooter';
import { LoadFailureView } from '../ui/states/LoadFailureView';
import { LoadingIndicator } from '../ui/states/LoadingIndicator';
import { OrderTotal } from './components/detail/OrderTotal';
import { NoOrders } from './components/list/NoOrders';
import { SellBackPromoBanner } from './components/list/SellBackPromoBanner';
import { YearBar } from './components/list/YearBar';
import { YearPicker } from './components/list/YearPicker';
import { createOrderHandlers, OrderDetailActions } from './components/OrderDetailActions';
import { OrderDetailBody, type OrderSection } from './components/tablet/OrderDetailBody';
import { OrderDetailHeader } from './components/tablet/OrderDetailHeader';
import { OrderGridItem } from './components/tablet/OrderGridItem';
import { OrderScreenStyleFactory } from './components/tablet/OrderScreenStyleFactory';
import { isOutdated, loadOrders, type OrdersOfYear } from './logic/loadOrders';
import { OrderStatusHelper } from './logic/OrderStatusHelper';
import { getOwnDetail, reclaimDetail } from './logic/sharedDetail';

const select = ({ order, profile }: RootState) => ({
  orderDetail: order.orderDetail,
  country: profile.currentCountry?.IsoCode ?? '',
});

type OrderProps = ScreenProps<'order', typeof select>;

interface OrderState {
  focused: boolean;
  selectedYear: number;
  /** None while it is being fetched. */
  list?: OrdersOfYear;
  /**
   * Must be the very object from `list.orders`, as the list marks its selected row by comparing
   * references.
   */
  selectedOrder?: OrderSummary;
  selectedOrderDetailSection: OrderSection;
  /**
   * The last failure reported by the order actions. Choosing an order clears it, so it does not
   * appear under another one.
   */
  actionFailure?: ApiError;
}

/** On tablets a year's orders stand beside the chosen one. */
class Orders extends Screen<OrderProps, OrderState>('order') {
  override state: OrderState = {
    focused: false,
    selectedYear: new Date().getFullYear(),
    selectedOrderDetailSection: 'payment',
  };

  /**
   * Shared by all loads of this screen, so that a later one can overtake an earlier one.
   */
  private latestList = createLatestOnly();
  private yearPicker = createRef<CvnPicker>();
  private actions = createRef<OrderDetailActions>();
  /**
   * The ref is read at the time of a press, since it is still empty while the fields are being
   * set. `actions` has to be declared above, as fields are initialised in order.
   */
  private handlers = createOrderHandlers(this.props.navigator, () => this.actions.current);

  componentDidFocus() {
    const { focused, list, selectedYear, selectedOrder } = this.state;
    const { ownRoute, dispatch } = this.props;
    if (!focused) {
      AnalyticsManager.send(ANALYTICS_EVENTS.ORDER_LISTING);
    }
    // The first focus skips the check for age and loads at once. A load needs no reclaim, because
    // it ends by selecting an order and fetching its detail. If the list is still good, the
    // selection stays and just the slice is reclaimed.
    if (!focused || dispatch(isOutdated(list))) {
      void this.load(selectedYear);
    } else {
      dispatch(reclaimDetail(ownRoute, selectedOrder?.Id));
    }
  }

  override componentDidChangeProps(prevProps: OrderProps) {
    const { orderDetail, ownRoute, dispatch } = this.props;
    // Compared by reference, so changes of the country or other props end here.
    if (orderDetail === prevProps.orderDetail) {
      return;
    }
    // Reclaiming is left to the screen on top, so that a covered one does not take the slice from
    // the screen now using it. Without a selection the id is undefined.
    if (this._isOnTop()) {
      dispatch(reclaimDetail(ownRoute, this.state.selectedOrder?.Id));
    } else {
      // Whoever comes back from a payment or a return must not glimpse the order as it was.
      this.forceUpdate();
    }
  }

  /**
   * Resets the selection along with the list: an order of the old year must not stay selected
   * while another year is fetched. Reloading the same year therefore also returns to its first
   * order.
   */
  private async load(selectedYear: number) {
    this.setState({ focused: true, selectedYear, list: undefined, selectedOrder: undefined });
    // Nothing below checks the year again, so an answer overtaken by a newer choice has to be held
    // back by `latestList`; otherwise it would replace the list and select an order from the wrong
    // year.
    const list = await this.latestList(this.props.dispatch(loadOrders(selectedYear)));
    this.setState({ list });
    // Can be reached even without a list, because the component behind the ref is among the bottom
    // boxes, which are rendered in every state of the screen.
    this.actions.current?.showError(list.error);
    // An empty year or a failed load has no first order, and the selection then stays undefined.
    if (list.orders.length > 0) {
      this.selectOrder(list.orders[0]);
    }
  }

  private reload = () => void this.load(this.state.selectedYear);

  /**
   * Serves a tap on the list, the first selection after a load and the retry after a failed
   * detail. Choosing the order that is already selected therefore fetches it again and returns to
   * its default section.
   */
  private selectOrder = (selectedOrder: OrderSummary) => {
    const { Id: orderId = '', Status } = selectedOrder;
    // Opens what matters most for the status: a pending payment leads to 'payment', any other
    // status to 'summary'.
    const section = OrderStatusHelper.isPaymentPending(Status) ? 'payment' : 'summary';
    // Only once the choice stands: else the order before it would count as displaced.
    this.setState(
      { selectedOrder, selectedOrderDetailSection: section, actionFailure: undefined },
      () => {
        inBackground(this.props.dispatch(OrderActions.ActionCreator.fetchOrderDetail(orderId)));
        AnalyticsManager.send(ANALYTICS_EVENTS.ORDER_DETAIL, { orderId });
      },
    );
  };

  private selectSection = (selectedOrderDetailSection: OrderSection) =>
    this.setState({ selectedOrderDetailSection });

  private goBack = () => {
    Keyboard.dismiss();
    this.props.navigator.back();
  };

  /**
   * Matches the shared slice against the selected order, so a detail fetched for another order is
   * not passed to the pane or to the actions.
   */
  private getDetail = () => getOwnDetail(this.props.orderDetail, this.state.selectedOrder?.Id);

  override render() {
    // Three cases follow: no list yet shows the indicator across the scene, a list with orders
    // shows the selected one, and an empty list shows the notice in the pane. The year bar stays
    // in the left column even then, so another year can be picked. The retry is offered after a
    // failure alone.
    const { list } = this.state;
    const table = OrderScreenStyleFactory.getStyle();
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('order', {
          title: LabelStore.getLabelWithKey('orderListingScreen-ORDERHISTORY'),
          onBackPress: this.goBack,
        })}
        extraStyle={table.page}
        bottomComponents={this.renderBoxes()}
      >
        {list ? (
          <ListBesidePane
            list={this.renderList(list.orders)}
            listWidth={250}
            paneStyle={table.pane}
          >
            {list.orders.length > 0 ? (
              this.renderSelectedOrder()
            ) : (
              <NoOrders
                switchTab={this.props.switchTab}
                onTryAgain={list.hasFailed ? this.reload : undefined}
              />
            )}
          </ListBesidePane>
        ) : (
          <LoadingIndicator visible />
        )}
      </NavScene>
    );
  }

  /**
   * The year bar and the banner scroll along with the orders. Unlike the pane, this column has no
   * refresh control; a new load comes from the picker, the retry or a return to an outdated list.
   */
  private renderList(orders: OrderSummary[]) {
    const { navigator, country } = this.props;
    const { selectedYear, selectedOrder } = this.state;
    return (
      <ScrollView>
        <YearBar
          year={selectedYear}
          onPress={() => this.yearPicker.current?.show()}
          style={OrderScreenStyleFactory.getStyle().yearBar}
        />
        {FeatureFlags.isShowSellBack(country) && <SellBackPromoBanner navigator={navigator} />}
        {orders.map((order, index) => (
          <OrderGridItem
            key={index}
            order={order}
            isSelected={order === selectedOrder}
            onPress={this.selectOrder}
          />
        ))}
      </ScrollView>
    );
  }

  private renderSelectedOrder() {
    const { selectedOrder, selectedOrderDetailSection: section } = this.state;
    // Covers the moment in `load` between storing the list and selecting its first order, when
    // there are orders but no selection yet.
    if (!selectedOrder) {
      return null;
    }
    // No detail for this order counts as fetching, hence the default of true: right after a tap
    // the pane shows the indicator rather than an empty space. An explicit false is kept.
    const { data: order, error, isFetching = true } = this.getDetail() ?? {};
    // The header works from the summary in the list, so it appears before the detail has arrived.
    // The scroll view is keyed by section, and changing sections thus mounts a new one that starts
    // at the top. The total stands below it, outside the scrolling, and belongs to the summary
    // alone.
    return (
      <>
        <OrderDetailHeader
          order={selectedOrder}
          selectedSection={section}
          onSectionSelected={this.selectSection}
        />
        <AwareKbScrollView
          key={section}
          isActiveScene={() => this._isActiveScene()}
          isKeyboardOverlapTarBar
          contentContainerStyle={error && { flexGrow: 1 }}
        >
          <LoadingIndicator visible={isFetching} />
          {error && <LoadFailureView onTryAgain={() => this.selectOrder(selectedOrder)} />}
          {order && (
            <OrderDetailBody selectedType={section} order={order} handlers={this.handlers} />
          )}
        </AwareKbScrollView>
        <FailureFooter failure={this.state.actionFailure} />
        {order && section === 'summary' && (
          <View style={OrderScreenStyleFactory.getStyle().total}>
            <OrderTotal order={order} isOpen />
          </View>
        )}
      </>
    );
  }

  /**
   * Rendered whether or not there is a list, which keeps both refs usable during a load. The
   * actions receive the selected id at once but the order itself only when its detail is there, so
   * they have to cope with an undefined order.
   */
  private renderBoxes() {
    const { navigator, dispatch, showTab } = this.props;
    return (
      <>
        <YearPicker
          ref={this.yearPicker}
          year={this.state.selectedYear}
          onPick={(year) => void this.load(year)}
          showTab={showTab}
        />
        <OrderDetailActions
          ref={this.actions}
          orderId={this.state.selectedOrder?.Id}
          order={this.getDetail()?.data}
          dispatch={dispatch}
          navigator={navigator}
          isOnTop={() => this._isOnTop()}
          onFailure={(actionFailure) => this.setState({ actionFailure })}
        />
      </>
    );
  }
}

export const OrderScreen = connect(select)(Orders);

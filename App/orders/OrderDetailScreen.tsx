/*
 * Shows one order and lets the member act on it. The first focus starts the fetch, and the answer
 * comes back as a prop from a store slice that other screens use too, so the screen picks out its
 * own order and reclaims the slice when it returns to the top. Actions started in the sections run
 * through shared handlers to the `OrderDetailActions` component at the bottom, which reports
 * failures back into this screen's state.
 */
import { createRef } from 'react';
import { Keyboard, RefreshControl } from 'react-native';
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { getNumber } from '../core/common/getNumber';
import { inBackground } from '../core/common/inBackground';
import type { ApiError } from '../core/common/types/ApiError';
import type { Order } from '../core/common/types/Order';
import { OrderActions } from '../core/store/OrderActions';
import type { RootState } from '../core/store/types';
import { NavBarFactory } from '../shell/bars/NavBarFactory';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { ToggleItem } from '../ui/folding/ToggleItem';
import { AwareKbScrollView } from '../ui/scrolling/AwareKbScrollView';
import { FailureFooter } from '../ui/states/FailureFooter';
import { LoadFailureView } from '../ui/states/LoadFailureView';
import { LoadingIndicator } from '../ui/states/LoadingIndicator';
import { OrderBoutiquesView } from './components/detail/OrderBoutiquesView';
import { OrderDetailStyleFactory } from './components/detail/OrderDetailStyleFactory';
import { OrderHeader } from './components/detail/OrderHeader';
import { OrderPaymentSection } from './components/detail/OrderPaymentSection';
import { OrderShippingSection } from './components/detail/OrderShippingSection';
import { OrderTotal } from './components/detail/OrderTotal';
import { createOrderHandlers, OrderDetailActions } from './components/OrderDetailActions';
import { getDetailLabel } from './logic/getDetailLabel';
import { getOwnDetail, reclaimDetail } from './logic/sharedDetail';
import { OrderStatusHelper } from './logic/OrderStatusHelper';

const select = ({ order }: RootState) => ({ orderDetail: order.orderDetail });

type OrderDetailProps = ScreenProps<'orderDetail', typeof select>;

interface OrderDetailState {
  /**
   * Stays false until the first focus. Until then the slice is not read and the loading indicator
   * shows.
   */
  focused: boolean;
  actionFailure?: ApiError;
}

/** One order on a phone, with all that can be done about it. */
class OrderDetail extends Screen<OrderDetailProps, OrderDetailState>('orderDetail') {
  override state: OrderDetailState = { focused: false };

  private actions = createRef<OrderDetailActions>();
  /**
   * Takes the ref through a function because nothing is mounted yet when this field is set; the
   * handlers thus find the component at the time of a press. The navigator, in contrast, is read
   * once, here.
   */
  private handlers = createOrderHandlers(this.props.navigator, () => this.actions.current);

  componentDidFocus() {
    const { orderId, ownRoute, dispatch } = this.props;
    // The first focus loads, later ones reclaim the slice, which another order may have taken in
    // the meantime. The load is dispatched before `focused` is set, so the first render that reads
    // the slice comes after the request has been started.
    if (!this.state.focused) {
      this.load();
      this.setState({ focused: true });
      AnalyticsManager.send(ANALYTICS_EVENTS.ORDER_DETAIL, { orderId });
    } else {
      dispatch(reclaimDetail(ownRoute, orderId));
    }
  }

  override componentDidChangeProps(prevProps: OrderDetailProps) {
    const { orderDetail, orderId, ownRoute, dispatch } = this.props;
    // Before the first focus there is nothing to reclaim, and a change of other props does not
    // concern the detail. The slice is compared by reference.
    if (!this.state.focused || orderDetail === prevProps.orderDetail) {
      return;
    }
    // The slice is reclaimed only by the screen on top. If a covered screen did so too, two
    // screens showing different orders would compete for the same slice.
    if (this._isOnTop()) {
      dispatch(reclaimDetail(ownRoute, orderId));
    } else {
      // Whoever comes back from a payment or a return must not glimpse the order as it was.
      this.forceUpdate();
    }
  }

  /**
   * Serves the first focus, the pull to refresh and the retry button alike. Nothing is awaited or
   * returned: the outcome arrives through `orderDetail`.
   */
  private load = () => {
    const { orderId, dispatch } = this.props;
    inBackground(dispatch(OrderActions.ActionCreator.fetchOrderDetail(orderId)));
  };

  private goBack = () => {
    Keyboard.dismiss();
    this.props.navigator.back();
  };

  override render() {
    const { orderId, orderDetail, navigator, dispatch } = this.props;
    // Undefined means that there is no detail to show for this order yet, and is drawn like a
    // running fetch. That is also why the refresh control below can keep `refreshing` at false:
    // during a fetch the indicator takes the place of the whole scroll view.
    const detail = this.state.focused ? getOwnDetail(orderDetail, orderId) : undefined;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('orderDetail', {
          title: getDetailLabel('ORDERDETAILS'),
          onBackPress: this.goBack,
        })}
        extraStyle={OrderDetailStyleFactory.getStyle().page}
        bottomComponents={
          <OrderDetailActions
            ref={this.actions}
            orderId={orderId}
            order={detail?.data}
            dispatch={dispatch}
            navigator={navigator}
            isOnTop={() => this._isOnTop()}
            onFailure={(actionFailure) => this.setState({ actionFailure })}
          />
        }
      >
        {!detail || detail.isFetching ? (
          <LoadingIndicator visible />
        ) : (
          // Also after a failure, when there is no order in it: pulling it tries again.
          <AwareKbScrollView
            isActiveScene={() => this._isActiveScene()}
            isKeyboardOverlapTarBar
            contentContainerStyle={detail.error && { flexGrow: 1 }}
            refreshControl={<RefreshControl refreshing={false} onRefresh={this.load} />}
          >
            {detail.data ? (
              this.renderOrder(detail.data)
            ) : (
              <LoadFailureView onTryAgain={this.load} />
            )}
          </AwareKbScrollView>
        )}
        <FailureFooter failure={this.state.actionFailure} />
      </NavScene>
    );
  }

  /**
   * Called once there is data, even if the detail also carries an error. A pending payment opens
   * the payment section and leaves the summary closed; otherwise it is the other way round. An
   * order of nothing but gift vouchers has no shipping section.
   */
  private renderOrder(order: Order) {
    const isPending = OrderStatusHelper.isPaymentPending(order.Status);
    // Chooses between the singular and plural label: 3 gives the 'Items' label, while 1 and 0 both
    // give 'Item'.
    const count = getNumber(order.ItemCount);
    return (
      <>
        <OrderHeader order={order} />
        {!OrderStatusHelper.isGiftVoucherOnly(order.Boutiques) && (
          <ToggleItem
            title={getDetailLabel('Shipping')}
            detail={<OrderShippingSection order={order} />}
          />
        )}
        <ToggleItem
          title={getDetailLabel('PaymentDetails')}
          openToggle={isPending}
          detail={<OrderPaymentSection order={order} {...this.handlers} />}
        />
        <ToggleItem
          title={getDetailLabel('Summary')}
          secondTitle={`${count} ${getDetailLabel(count > 1 ? 'Items' : 'Item')}`}
          openToggle={!isPending}
          detail={<OrderBoutiquesView order={order} handlers={this.handlers} />}
          detailViewStyle={OrderDetailStyleFactory.getStyle().page}
        />
        <OrderTotal order={order} />
      </>
    );
  }
}

export const OrderDetailScreen = connect(select)(OrderDetail);

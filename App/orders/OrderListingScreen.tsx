/*
 * Lists the orders of one year and leads from there to an order or a product. Picking a year,
 * pulling the list and returning to an outdated one all end in the same load, which empties the
 * list, fetches and then stores the answer. While the list is empty of an answer the loading
 * indicator shows, and the year picker and the message box stay mounted beside it. A failed load
 * still yields a list, marked so that the screen can offer another try.
 */
import { createRef } from 'react';
import { RefreshControl, View } from 'react-native';
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { createLatestOnly } from '../core/common/latestOnly';
import type { Identifier } from '../core/common/types/Identifier';
import type { OrderSummary } from '../core/common/types/Order';
import { getWindowSize } from '../core/common/windowSize';
import { FeatureFlags } from '../core/store/FeatureFlags';
import type { RootState } from '../core/store/types';
import { LabelStore } from '../localisation/LabelStore';
import { NavBarFactory } from '../shell/bars/NavBarFactory';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { CtaModal } from '../ui/boxes/CtaModal';
import type { CvnPicker } from '../ui/pickers/CvnPicker';
import { SceneScrollView } from '../ui/scrolling/SceneScrollView';
import { LoadingIndicator } from '../ui/states/LoadingIndicator';
import { NoOrders } from './components/list/NoOrders';
import { OrderCard } from './components/list/OrderCard';
import { OrderStyleFactory } from './components/list/OrderStyleFactory';
import { SellBackPromoBanner } from './components/list/SellBackPromoBanner';
import { YearBar } from './components/list/YearBar';
import { YearPicker } from './components/list/YearPicker';
import { buildProductRoute } from './logic/buildProductRoute';
import { isOutdated, loadOrders, type OrdersOfYear } from './logic/loadOrders';

/**
 * Falls back to an empty code while no country is set, so the sell-back check below still gets a
 * string.
 */
const select = ({ profile }: RootState) => ({ country: profile.currentCountry?.IsoCode ?? '' });

type OrderListingProps = ScreenProps<'orderListing', typeof select>;

interface OrderListingState {
  focused: boolean;
  selectedYear: number;
  /** None while it is being fetched. */
  list?: OrdersOfYear;
}

/** A member's orders of one year, as cards. */
class OrderListing extends Screen<OrderListingProps, OrderListingState>('orderListing') {
  /**
   * Starts with the current year by the device's clock, read once when the screen is created.
   */
  override state: OrderListingState = { focused: false, selectedYear: new Date().getFullYear() };

  /**
   * One instance for the whole life of the screen, since loads have to be compared with each
   * other; a new one per load would know nothing of the one before.
   */
  private latestList = createLatestOnly();
  private yearPicker = createRef<CvnPicker>();
  private messageModal = createRef<CtaModal>();

  /**
   * Runs at each focus, but the visit is reported on the first alone. That first focus loads
   * without asking whether the list is outdated; later ones load again only if it is.
   */
  componentDidFocus() {
    const { focused, list } = this.state;
    if (!focused) {
      AnalyticsManager.send(ANALYTICS_EVENTS.ORDER_LISTING);
    }
    if (!focused || this.props.dispatch(isOutdated(list))) {
      this.refresh();
    }
  }

  /**
   * Clearing `list` together with setting the year keeps the old year's orders from standing under
   * the new year's heading. `focused` is set here as well, so the first load also marks the first
   * visit as done.
   */
  private async load(selectedYear: number) {
    this.setState({ focused: true, selectedYear, list: undefined });
    // A member may pick 2023 and then 2022 before the first answer is in. What follows does not
    // compare years, so it relies on `latestList` to hold back the overtaken answer.
    const list = await this.latestList(this.props.dispatch(loadOrders(selectedYear)));
    this.setState({ list });
    // Called after each completed load, with an undefined error when nothing went wrong. The box
    // is mounted outside the list, so its ref does not depend on whether orders are shown.
    this.messageModal.current?.open({ error: list.error });
  }

  /**
   * Repeats the load for the year on display. `void` marks the promise as deliberately not
   * awaited.
   */
  private refresh = () => void this.load(this.state.selectedYear);

  /**
   * A summary without an `Id` opens the detail route with an empty one, as the route is given a
   * string in any case.
   */
  private openOrder = ({ Id }: OrderSummary) =>
    this.props.navigator.go({ name: 'orderDetail', orderId: Id ?? '' });

  private openProduct = (productId: Identifier, isVoucher?: boolean) =>
    this.props.navigator.go(buildProductRoute(productId, isVoucher));

  override render() {
    const { navigator, showTab } = this.props;
    // As long as `list` is undefined the scroll view is not mounted, so each new answer starts at
    // the top.
    const { list, selectedYear } = this.state;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('orderListing', {
          title: LabelStore.getLabelWithKey('orderListingScreen-ORDERHISTORY'),
          onBackPress: navigator.back,
        })}
        extraStyle={OrderStyleFactory.getStyle().page}
        bottomComponents={
          <>
            <YearPicker
              ref={this.yearPicker}
              year={selectedYear}
              onPick={(year) => void this.load(year)}
              showTab={showTab}
            />
            <CtaModal
              ref={this.messageModal}
              buttonText={LabelStore.getLabelWithKey('common-ok')}
            />
          </>
        }
      >
        {list ? (
          <SceneScrollView
            refreshControl={<RefreshControl refreshing={false} onRefresh={this.refresh} />}
          >
            <YearBar year={selectedYear} onPress={() => this.yearPicker.current?.show()} />
            {this.renderOrders(list)}
          </SceneScrollView>
        ) : (
          <LoadingIndicator visible />
        )}
      </NavScene>
    );
  }

  /**
   * An empty list has two meanings, told apart by `hasFailed`: after a failure the retry callback
   * is passed on, while a year that simply has no orders gets none.
   */
  private renderOrders({ orders, hasFailed }: OrdersOfYear) {
    const { navigator, switchTab, country } = this.props;
    const table = OrderStyleFactory.getStyle();
    if (orders.length === 0) {
      // Pushes the notice down by a quarter of the window: 200 in a window 800 high.
      const marginTop = getWindowSize().height / 4;
      return (
        <NoOrders
          switchTab={switchTab}
          onTryAgain={hasFailed ? this.refresh : undefined}
          style={{ marginTop }}
        />
      );
    }
    // The banner and the plain gap are alternatives, so the first card keeps its distance from the
    // year bar in countries without the sell-back offer too. Cards are keyed by position, which
    // works because each load removes the old list before the new one appears.
    return (
      <>
        {FeatureFlags.isShowSellBack(country) ? (
          <SellBackPromoBanner navigator={navigator} style={table.banner._inset} />
        ) : (
          <View style={table.gap} />
        )}
        {orders.map((order, index) => (
          <OrderCard
            key={index}
            order={order}
            onPress={this.openOrder}
            onProductImagePress={this.openProduct}
          />
        ))}
      </>
    );
  }
}

export const OrderListingScreen = connect(select)(OrderListing);

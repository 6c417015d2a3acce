/*
 * Fetches a parcel's tracking events on first focus, groups them by day and shows them as a table
 * on tablets or as day blocks on phones. Focus, pulling and the retry button share one `load`.
 * `focused` and `isFetching` decide between the spinner and the page, `days` and `failure` what
 * the page says. A failed reload leaves earlier days standing.
 */
import { RefreshControl } from 'react-native';
import { connect } from 'react-redux';
import { GridLayout } from '../../core/common/GridLayout';
import { oneAtATime } from '../../core/common/oneAtATime';
import { OrderActions } from '../../core/store/OrderActions';
import type { AppDispatch } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { type Failure, getUntoldFailure } from '../../ui/boxes/failureMessages';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { FailureFooter } from '../../ui/states/FailureFooter';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { TrackingDayList } from './components/TrackingDayList';
import { TrackingTable } from './components/TrackingTable';
import { TrackOrderStyleFactory } from './components/TrackOrderStyleFactory';
import { groupTrackingEvents, type TrackingDays } from './logic/groupTrackingEvents';

type TrackOrderProps = ScreenProps<'trackOrderScreen'> & { dispatch: AppDispatch };

interface TrackOrderState {
  /** A load has come to its end. */
  focused: boolean;
  /**
   * Also true during a pull: the whole page then gives way to the spinner, which is why the
   * refresh control itself never spins.
   */
  isFetching: boolean;
  /** None until the courier has answered. */
  days?: TrackingDays;
  /**
   * Can stand beside `days` when a later load fails. The next load clears it.
   */
  failure?: Failure;
}

/** What the courier knows of a parcel. */
class TrackOrder extends Screen<TrackOrderProps, TrackOrderState>('trackOrderScreen') {
  override state: TrackOrderState = { focused: false, isFetching: false };

  componentDidFocus() {
    // Coming back to the page does not load again once a load has ended, even in failure. From
    // then on only a pull or a retry does.
    if (!this.state.focused) {
      void this.load();
    }
  }

  /**
   * Without a shipment nothing is requested, but the last `setState` still runs; otherwise the
   * spinner would never go.
   */
  private load = oneAtATime(async () => {
    const { shipment, dispatch } = this.props;
    if (shipment) {
      this.setState({ isFetching: true, failure: undefined });
      try {
        const { data } = await dispatch(
          OrderActions.ActionCreator.fetchOrderTrackingInfo({
            courier: shipment.Courier ?? '',
            trackingNumber: shipment.TrackingId ?? '',
            merchantOrderId: shipment.MerchantOrderId ?? '',
          }),
        );
        // Grouping inside the `try` means that an answer without a list of events ends as a
        // failure too, instead of leaving the spinner on.
        this.setState({ days: groupTrackingEvents(data.TrackingInfo) });
      } catch (reason) {
        // What was known stays, and the page can be pulled again.
        this.setState({ failure: getUntoldFailure(reason) });
      }
    }
    this.setState({ focused: true, isFetching: false });
  });

  override render() {
    const { focused, isFetching, days, failure } = this.state;
    // False both before any answer and for an answer without readable events. `renderEvents` tells
    // these two apart.
    const hasEvents = Boolean(days?.size);
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('trackOrderScreen', {
          title: LabelStore.getLabelWithKey('TrackOrderScreen-TrackShipment'),
          onBackPress: this.props.navigator.back,
        })}
        extraStyle={TrackOrderStyleFactory.getStyle().page}
      >
        {focused && !isFetching ? (
          <SceneScrollView
            tabIndex={0}
            contentContainerStyle={!hasEvents && { flexGrow: 1 }}
            refreshControl={<RefreshControl refreshing={false} onRefresh={this.load} />}
          >
            {this.renderEvents()}
          </SceneScrollView>
        ) : (
          <LoadingIndicator visible />
        )}
        {hasEvents && <FailureFooter failure={failure} />}
      </NavScene>
    );
  }

  private renderEvents() {
    const { days, failure } = this.state;
    // No answer has ever come. With a shipment the load has failed and can be retried; without one
    // there is nothing to ask for, and the page stays empty.
    if (!days) {
      return this.props.shipment && <LoadFailureView onTryAgain={this.load} />;
    }
    // Meant for an empty answer. If a reload fails after one, `failure` is set and the view falls
    // back to its own title and message.
    const nothingYet = LabelStore.getLabelWithKey('salesListScreen-emptyDescription');
    return (
      <>
        {GridLayout.isTablet ? <TrackingTable days={days} /> : <TrackingDayList days={days} />}
        {days.size === 0 && (
          <LoadFailureView
            isUntitled={!failure}
            message={failure ? undefined : nothingYet}
            onTryAgain={this.load}
          />
        )}
      </>
    );
  }
}

/**
 * `connect()` without a mapping subscribes to no state and only adds `dispatch` to the props.
 */
export const TrackOrderScreen = connect()(TrackOrder);

/*
 * Shows a sale event's banner above its products, and reports the event to analytics once products
 * have come. The first focus configures and builds the list, whose callbacks lead back here: a
 * failed fetch sets `error`, a completed one sends the report. `render` asks the builder for the
 * list and its refine bar only once `focused` is set, by which time `buildList` has run. Leaving
 * the screen marks it inactive but keeps the list.
 */
import { connect } from 'react-redux';
import { useWindowSize } from '../../core/common/windowSize';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { readEvent } from '../../core/api/readEvent';
import type { RootState } from '../../core/store/types';
import { NavBarFactory, type ScreenNavBar } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { EventBanner, type EventBannerProps } from '../components/EventBanner';
import { HeadedList } from '../components/HeadedList';
import { ListingNotFoundView } from '../components/ListingNotFoundView';
import { ProductListBuilder } from '../components/ProductListBuilder';
import type { ListViewData } from '../logic/ListViewData';

const select = ({ cart }: RootState) => ({ cart });

type EventDetailScreenProps = ScreenProps<'eventDetail', typeof select>;

interface EventDetailScreenState {
  /**
   * Set at the first focus and not unset on leaving: it says that the list has been built, not
   * that the screen is in front.
   */
  focused: boolean;
  /** The countdown runs only while it can be seen. */
  isActiveScene: boolean;
  /**
   * Once set it stays, and the not-found view takes the place of the banner, the list and the
   * floating button.
   */
  error: boolean;
}

/** A sale event's banner above its products. */
class EventDetail extends Screen<EventDetailScreenProps, EventDetailScreenState>('eventDetail') {
  override state: EventDetailScreenState = {
    focused: false,
    isActiveScene: true,
    error: false,
  };

  /**
   * Read once, when the screen is made; a later change of the prop isn't taken up.
   */
  private event = readEvent(this.props.event);
  private list = new ProductListBuilder();
  private navBar?: ScreenNavBar;
  /**
   * No part of the state, since nothing drawn depends on it.
   */
  private isReported = false;

  componentDidFocus() {
    if (!this.state.focused) {
      // This comes before the state changes, because the render that follows asks the list for its
      // view.
      this.buildList();
    }
    this.setState({ focused: true, isActiveScene: true });
  }

  onLeave() {
    this.setState({ isActiveScene: false });
  }

  private buildList() {
    // Given `fetchOptions` replace the default as a whole and aren't merged with it, so they have
    // to bring their own path. The default takes the event's `Url` and sorts by `Created`,
    // descending.
    const { navigator, showTab, fetchOptions, cart } = this.props;
    const { Url, Title = '' } = this.event;
    this.list
      .setScrollable(false)
      .setTabVisibility(showTab)
      .setNavigator(navigator)
      .setFetchOptions(fetchOptions ?? { path: Url, sortBy: 'Created', sortDesc: true })
      .setFloatingButton()
      .setFetchErrorCallback(() => this.setState({ error: true }))
      .setFetchCompletedCallback(this.handleCompleted)
      .setHeaded()
      .setIsEventProductListing(true)
      .setAnalyticsData({ title: 'Event - ' + Title, cart })
      .build();
  }

  private handleCompleted = ({ products }: ListViewData) => {
    if (!this.isReported) {
      // Raised before sending, so that later completed fetches add no second report. The report
      // carries the products of the first.
      this.isReported = true;
      AnalyticsManager.send(ANALYTICS_EVENTS.EVENT_DETAIL, {
        event: this.event,
        product: { Products: products },
      });
    }
  };

  /** Without a picture beneath it, a clear bar would hide its light back button. */
  private buildNavBar() {
    // The bar gets its own look only when a banner is there: EventHead too draws nothing for an
    // event without a title.
    const { focused, error } = this.state;
    const { Title } = this.event;
    return NavBarFactory.create(focused && !error && Title ? 'eventDetail' : null, {
      title: Title,
      autoHide: 300,
      prevBuilder: this.navBar,
      onBackPress: this.props.navigator.back,
    });
  }

  override render() {
    const { navigator, switchTab } = this.props;
    const { focused, error } = this.state;
    // Kept in a field because the next render passes it on as `prevBuilder`. Storing it in the
    // state would start another render from within this one.
    this.navBar = this.buildNavBar();
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={this.navBar}
        bottomComponents={this.list.getModals()}
      >
        <LoadingIndicator visible={!focused} />
        {error && (
          <ListingNotFoundView isEvent navigator={navigator} onGoHome={() => switchTab('home')} />
        )}
        {focused && !error && (
          <HeadedList
            head={<EventHead event={this.event} isActiveScene={this.state.isActiveScene} />}
            bar={this.list.getRefineBar()}
          >
            {this.list.getListView()}
          </HeadedList>
        )}
        {!error && this.list.getFloatingButton()}
      </NavScene>
    );
  }
}

/**
 * A function of its own because the class can't use the hook that follows the window's width. At a
 * width of 400 the picture is 240 high.
 */
function EventHead({ event, isActiveScene }: Pick<EventBannerProps, 'event' | 'isActiveScene'>) {
  const { width } = useWindowSize();
  return event.Title ? (
    <EventBanner
      event={event}
      displayType={EventBanner.Types.Detail}
      imageWidth={width}
      imageHeight={0.6 * width}
      isEnableCountDown={event.EventClassification !== 'FirstDibs'}
      isActiveScene={isActiveScene}
    />
  ) : null;
}

export const EventDetailScreen = connect(select)(EventDetail);

/*
 * Shows the sale events on two tabs, and leads a link on to the page of its event. The first focus
 * runs `load`, which stores the events and, for a link, calls `followLink`; that looks in the list
 * first and then asks for the page behind the link. Failures end in two places: without events a
 * full view offers to load again, while a link that fails leaves the tabs in place and puts a note
 * over them.
 */
import { connect } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { readEvent } from '../../core/api/readEvent';
import { readError } from '../../core/common/readError';
import type { SaleEvent } from '../../core/common/types/Listing';
import {
  decodeLumenTitleOrDescriptionFromAmp,
  decodeLumenTitleOrDescriptionFromLinebreak,
} from '../../core/utils/texts';
import { labelsOf, LabelStore } from '../../localisation/LabelStore';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { buildFailure } from '../../ui/boxes/failureMessages';
import { TabPager } from '../../ui/paging/TabPager';
import { EmptyView } from '../../ui/states/EmptyView';
import { FloatingFailureNote, type ListFailure } from '../../ui/states/FloatingFailureNote';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { DirectoryScene } from '../components/DirectoryScene';
import { EventBanner } from '../components/EventBanner';
import { ProductListActions } from '../requests/ProductListActions';
import { EventList } from './components/EventList';
import { EventActions } from './requests/EventActions';

type EventListingScreenProps = ScreenProps<'eventListing', () => object>;

interface EventListingScreenState {
  /**
   * Undefined before the answer and after a failure, which `isFetchingEvents` tells apart. An
   * empty array is a proper answer and gives two empty tabs.
   */
  events?: SaleEvent[];
  isFetchingEvents: boolean;
  /** The countdowns run only while they can be seen. */
  isActiveScene: boolean;
  /** Why the link led no further than here. */
  linkFailure?: ListFailure;
}

/**
 * The order of the tabs. An event whose `EventType` is neither of these appears on no tab.
 */
const TABS = [EventBanner.Category.Current, EventBanner.Category.EndingSoon];

/** How the server answers for the page of an event that is over, or never was. */
const GONE_STATUSES: unknown[] = [301, 404];

const getLabel = labelsOf('eventListingScreen-');

/** The sale events on two tabs. A link to one event comes here, and is led on to its page. */
class EventListing extends Screen<EventListingScreenProps, EventListingScreenState>(
  'eventListing',
) {
  /**
   * Fetching counts as begun from the start; otherwise the failure view would show until the first
   * focus starts the load.
   */
  override state: EventListingScreenState = { isFetchingEvents: true, isActiveScene: true };

  componentDidFocus() {
    this.setState({ isActiveScene: true });
  }

  /**
   * Runs for the first focus only, so coming back restarts the countdowns but keeps the events.
   */
  componentDidFirstFocus() {
    void this.load();
    AnalyticsManager.send(ANALYTICS_EVENTS.EVENT_LISTING);
  }

  onLeave() {
    this.setState({ isActiveScene: false });
  }

  private load = async () => {
    this.setState({ isFetchingEvents: true });
    // A failed request and an answer without a list both come out as undefined, and so lead to the
    // same failure view.
    const events = await this.props.dispatch(EventActions.ActionCreator.listEvents()).then(
      ({ data }) => data.Events,
      () => undefined,
    );
    // Stored before the link is followed, so the tabs are there to see while the linked event is
    // still being fetched.
    this.setState({ events, isFetchingEvents: false });
    if (events && this.props.isFromDeeplink && this.props.eventId) {
      void this.followLink(events);
    }
  };

  private async followLink(events: SaleEvent[]) {
    const { eventId } = this.props;
    const listed = events.find(({ Id }) => Id === eventId);
    // On a second try this takes the old note away before the new request starts.
    this.closeNote();
    try {
      // A listed event opens without another request. For an unlisted one the page is fetched, and
      // undefined means that it has no event.
      const event = listed ?? (await this.fetchLinkedEvent());
      if (!event) {
        this.tellEventIsGone();
      } else if (this._isOnTop()) {
        // Who has gone elsewhere meanwhile isn't pulled back.
        this.openEvent(event);
      }
    } catch (error) {
      // A rejected request with one of these statuses means the same as a page without an event.
      if (GONE_STATUSES.includes(readError(error).status)) {
        this.tellEventIsGone();
      } else {
        // Trying again reuses the events already loaded, so just the link is followed anew.
        this.setState({ linkFailure: { error, tryAgain: () => void this.followLink(events) } });
      }
    }
  }

  /**
   * The note gets no `tryAgain`, unlike the one for other failures.
   */
  private tellEventIsGone() {
    const message = LabelStore.getLabelWithKey('productListScreen-error-event-ended');
    this.setState({ linkFailure: { error: buildFailure([message]) } });
  }

  private closeNote = () => this.setState({ linkFailure: undefined });

  /** An event that isn't listed may still have a page. */
  private async fetchLinkedEvent(): Promise<SaleEvent | undefined> {
    const { dispatch, url } = this.props;
    // Without an address there is nothing to ask for, and the caller treats the event as gone.
    if (!url) {
      return undefined;
    }
    const { data } = await dispatch(ProductListActions.ActionCreator.fetch({ path: url }));
    const event = data.Context?.Event && readEvent(data.Context.Event);
    // The detail screen fetches its products by the event's `Url`, so the link's own address fills
    // in where the page gives none: for a link to /events/icons, that path.
    return event && { ...event, Url: event.Url ?? url };
  }

  private openEvent = (event: SaleEvent) => this.props.navigator.go({ name: 'eventDetail', event });

  /**
   * Switching alone could land on a page opened earlier in the home tab, so the callback takes
   * that tab back to its first route.
   */
  private goHome = () =>
    this.props.switchTab('home', false, ({ nextTabNavDelegate: home }) =>
      home.popToRoute(home.getCurrentRoutes()[0]),
    );

  override render() {
    const { customTitle, url, navigator } = this.props;
    const { events, isFetchingEvents, linkFailure } = this.state;
    // `||` and not `??`, so that an empty custom title falls back to the label as well.
    const title = decodeLumenTitleOrDescriptionFromLinebreak(customTitle || getLabel('EVENTS'));
    return (
      <DirectoryScene
        name="eventListing"
        title={decodeLumenTitleOrDescriptionFromAmp(title)}
        url={url}
        navigator={navigator}
        hasSearch
        sceneRef={this.setNavScene}
      >
        <LoadingIndicator visible={isFetchingEvents} />
        {events && this.renderTabs(events)}
        {/* Under its usual title it would look like a tab without events. */}
        {!events && !isFetchingEvents && <LoadFailureView isUntitled onTryAgain={this.load} />}
        <FloatingFailureNote failure={linkFailure} onClose={this.closeNote} />
      </DirectoryScene>
    );
  }

  /**
   * The contents are made anew at each render, which is how a change of `isActiveScene` reaches
   * the banners on both tabs.
   */
  private renderTabs(events: SaleEvent[]) {
    const routes = TABS.map((type, index) => ({
      key: String(index),
      title: getLabel(type),
      content: this.renderTab(events.filter(({ EventType }) => EventType === type)),
    }));
    return <TabPager navigation={{ index: 0, routes }} />;
  }

  private renderTab(events: SaleEvent[]) {
    return events.length > 0 ? (
      <EventList
        events={events}
        isActiveScene={this.state.isActiveScene}
        onEventPress={this.openEvent}
      />
    ) : (
      <EmptyView
        image={require('../../res/images/icon-sad-shopping-bag.png')}
        title={getLabel('noEventTitle')}
        description={getLabel('noEventContent')}
        button={{ text: getLabel('noEventButton'), onPress: this.goHome }}
      />
    );
  }
}

/**
 * Connected without a selector, the screen gets `dispatch` and isn't drawn again when the store
 * changes.
 */
export const EventListingScreen = connect()(EventListing);

import { connect } from 'react-redux';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import { readError } from '../core/common/readError';
import type { ApiError } from '../core/common/types/ApiError';
import type { RootState } from '../core/store/types';
import { LabelStore } from '../localisation/LabelStore';
import { NavBarFactory } from '../shell/bars/NavBarFactory';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import { Screen } from '../shell/screen/Screen';
import { FloatingButton } from './components/FloatingButton';
import { ListingNotFoundView } from './components/ListingNotFoundView';
import { ProductListBuilder } from './components/ProductListBuilder';
import { FloatingButtonRule } from './logic/FloatingButtonRule';
import type { ListViewData } from './logic/ListViewData';

const select = ({ cart }: RootState) => ({ cart });

type GenericLinkScreenProps = ScreenProps<'genericLink', typeof select>;

interface GenericLinkScreenState {
  focused: boolean;
  error: boolean;
  status?: ApiError['status'];
  showButton: boolean;
}

/** The server answers so for a sale event that is over. */
const EVENT_ENDED = 301;

/** The listing of any path that has no screen of its own. */
class GenericLink extends Screen<GenericLinkScreenProps, GenericLinkScreenState>('genericLink') {
  override state: GenericLinkScreenState = { focused: false, error: false, showButton: false };

  private list?: ProductListBuilder;
  private floatingButton = new FloatingButtonRule((showButton) => this.setState({ showButton }));
  private isReported = false;
  /** A request failed, as opposed to a listing without products: it may work the next time. */
  private canLoadAgain = false;

  componentDidFocus() {
    if (!this.state.focused) {
      this.list = this.buildList();
      this.setState({ focused: true });
    } else if (this.canLoadAgain) {
      this.canLoadAgain = false;
      this.setState({ error: false });
    }
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.floatingButton.stop();
  }

  private buildList() {
    const { navigator, showTab, fetchOptions, url, title, cart } = this.props;
    return new ProductListBuilder()
      .setScrollable(true)
      .setNavigator(navigator)
      .setTabVisibility(showTab)
      .setFetchOptions(fetchOptions ?? { path: url })
      .setFloatingButton(this.floatingButton)
      .setFetchErrorCallback(this.handleError)
      .setFetchCompletedCallback(this.handleCompleted)
      .setAnalyticsData({ title: 'Designer - ' + title, cart })
      .build();
  }

  /** Also while another screen lies on top: the outcome must be there on return. */
  private handleError = (failure?: unknown) => {
    const status = readError(failure).status;
    this.canLoadAgain = failure !== undefined && status !== EVENT_ENDED;
    this.setState({ error: true, status });
  };

  private handleCompleted = ({ products }: ListViewData) => {
    const { tracking, url } = this.props;
    if (this.isReported || !tracking || !this._isActiveScene()) {
      return;
    }
    this.isReported = true;
    if (tracking === ANALYTICS_EVENTS.DESIGNER) {
      AnalyticsManager.send(ANALYTICS_EVENTS.DESIGNER, {
        brandUrl: url,
        product: { Products: products },
      });
    }
  };

  private isFailed = () => this.state.error || Boolean(this.props.isGenericError);

  private goHome = () => this.props.switchTab('home');

  private scrollToTop = () => this.list?.scrollToTop(0);

  private buildNavBar() {
    const { navigator, title } = this.props;
    const shownTitle = this.isFailed() ? LabelStore.getLabelWithKey('common-corvane') : title;
    return NavBarFactory.create('genericLink', {
      title: shownTitle.toLocaleUpperCase(),
      navigator,
      onBackPress: navigator.back,
      autoHide: 200,
    });
  }

  override render() {
    const { focused, showButton } = this.state;
    const isFailed = this.isFailed();
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={this.buildNavBar()}>
        {focused && (isFailed ? this.renderNotFound() : this.list?.getPage())}
        {this.list?.getModals()}
        {!isFailed && showButton && <FloatingButton onPress={this.scrollToTop} />}
      </NavScene>
    );
  }

  private renderNotFound() {
    return (
      <ListingNotFoundView
        navigator={this.props.navigator}
        isEvent={this.state.status === EVENT_ENDED}
        onGoHome={this.goHome}
      />
    );
  }
}

export const GenericLinkScreen = connect(select)(GenericLink);

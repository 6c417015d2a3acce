/*
 * Shows the products behind a link, with the page title in its navigation bar. The list is set up
 * in configureList from the route's props and calls back when a fetch completes, which is where
 * the designer event is sent. A failure, found by isFailed, changes both the bar's title and the
 * content, so the two can't disagree.
 */
import { connect } from 'react-redux';
import { AnalyticsManager } from '../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../core/analytics/analyticsEvents';
import type { RootState } from '../core/store/types';
import { LabelStore } from '../localisation/LabelStore';
import { NavBarFactory } from '../shell/bars/NavBarFactory';
import { NavScene } from '../shell/screen/NavScene';
import type { ScreenProps } from '../shell/screen/SceneProps';
import type { ProductListBuilder } from './components/ProductListBuilder';
import { ListingBase } from './components/ListingBase';
import type { ListViewData } from './logic/ListViewData';

const select = ({ cart }: RootState) => ({ cart });

type GenericLinkScreenProps = ScreenProps<'genericLink', typeof select>;

/** The listing of any path that has no screen of its own. */
class GenericLink extends ListingBase<GenericLinkScreenProps>('genericLink') {
  /**
   * Set once a tracked listing has completed in the active scene, so further pages of the same
   * list aren't reported again.
   */
  private isReported = false;

  configureList(list: ProductListBuilder) {
    const { fetchOptions, url, title, cart } = this.props;
    // Fetch options from the route win; without them the link's own url becomes the path to fetch.
    return list
      .setScrollable(true)
      .setFetchOptions(fetchOptions ?? { path: url })
      .setFetchCompletedCallback(this.handleCompleted)
      .setAnalyticsData({ title: 'Designer - ' + title, cart });
  }

  private handleCompleted = ({ products }: ListViewData) => {
    const { tracking, url } = this.props;
    // A completion behind another scene leaves the flag unset, so a later one can still report.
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

  /**
   * The screen's own error comes first; the prop counts only while that is null or undefined.
   */
  private isFailed = () => Boolean(this.state.error ?? this.props.isGenericError);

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
    // The content waits for focus, but the list's modals are rendered regardless.
    const { focused, error } = this.state;
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={this.buildNavBar()}>
        {focused &&
          (this.isFailed() ? this.renderNotFound(error === 'ended') : this.list.getPage())}
        {this.list.getModals()}
      </NavScene>
    );
  }
}

export const GenericLinkScreen = connect(select)(GenericLink);

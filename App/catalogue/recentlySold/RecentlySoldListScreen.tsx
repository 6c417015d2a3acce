/*
 * Shows the grid of recently sold products under an invitation to sell that can be closed, and
 * replaces the grid by a failure view when loading fails. The list builder reports failures
 * through a callback that sets `hasFailed`, and render chooses the content from the three flags of
 * the state. Neither the invitation nor the grid is drawn before the screen has had its first
 * focus.
 */
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { RecentlySoldListBuilder } from './components/RecentlySoldListBuilder';
import { SellInvitation } from './components/SellInvitation';

interface RecentlySoldState {
  focused: boolean;
  showHeader: boolean;
  hasFailed: boolean;
}

/** What was sold for its owners lately, under an invitation to do the same. */
export class RecentlySoldListScreen extends Screen<
  ScreenProps<'recentlySoldListScreen'>,
  RecentlySoldState
>('recentlySoldListScreen') {
  override state: RecentlySoldState = { focused: false, showHeader: true, hasFailed: false };

  /**
   * Built once for each screen and not in render, so drawing again keeps the same fetch helper. A
   * call of the callback with undefined clears the failure.
   */
  private list = new RecentlySoldListBuilder(this.props.routing)
    .setFetchErrorCallback((failure) => this.setState({ hasFailed: failure !== undefined }))
    .build();

  componentDidFirstFocus() {
    AnalyticsManager.send(ANALYTICS_EVENTS.RECENTLYSOLD_LISTING);
    // Not set back anywhere, so the content stays in place after the first focus.
    this.setState({ focused: true });
  }

  override render() {
    const { navigator } = this.props;
    const { focused, showHeader, hasFailed } = this.state;
    const navBar = NavBarFactory.create('recentlySoldListScreen', {
      title: LabelStore.getLabelWithKey('homeScreen-recentlySoldCN'),
      onBackPress: navigator.back,
    });
    // Trying again only clears `hasFailed`, which mounts the grid anew. Closing the invitation is
    // remembered in the state alone, so a new screen shows it again.
    return (
      <NavScene ref={this.setNavScene} navBarBuilder={navBar}>
        {focused && showHeader && (
          <SellInvitation
            onSell={() => navigator.go({ name: 'whiteGlove' })}
            onClose={() => this.setState({ showHeader: false })}
          />
        )}
        {focused && !hasFailed && this.list.getListView()}
        {hasFailed && <LoadFailureView onTryAgain={() => this.setState({ hasFailed: false })} />}
      </NavScene>
    );
  }
}

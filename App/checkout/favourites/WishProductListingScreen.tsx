/*
 * Loads the member's favourites when the screen gains focus and shows one of five views:
 * placeholder, guest, list, failed or empty. chooseView makes that decision from the store's flags
 * and the local outcome of the load, and render derives the bar, the indicator and the body from
 * it. The builder is set up once and supplies both the list and its dialogs. The list reads the
 * entries from the store by itself, so this screen only asks whether there are any.
 */
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { oneAtATime } from '../../core/common/oneAtATime';
import { reportFault } from '../../core/common/reportFault';
import { AuthStatus } from '../../core/store/AuthStatus';
import type { RootState } from '../../core/store/types';
import { WishlistActions } from '../../core/store/WishlistActions';
import { labelsOf, LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { EmptyView, type EmptyViewButton } from '../../ui/states/EmptyView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { WishlistListBuilder } from './components/WishlistListBuilder';
import { WishlistStyleFactory } from './components/WishlistStyleFactory';

/**
 * The two wishlist flags are kept apart because they look different on screen: fetching shows the
 * loading indicator, changing shows the full-screen spinner.
 */
const select = ({ wishlist, cart, profile }: RootState) => ({
  isSignedIn: AuthStatus.isAuthenticated(profile.data),
  hasEntries: wishlist.viewData.ids.length > 0,
  isFetching: wishlist.isFetching,
  isChanging: wishlist.isLoading,
  isBagBusy: cart.isFetching,
});

type FavouritesProps = ScreenProps<'wishProductListing', typeof select>;

interface FavouritesState {
  /**
   * Set at the first focus and not reset here, so the placeholder for an unvisited screen appears
   * only once.
   */
  focused: boolean;
  /** How the present member's load has ended, once it has. */
  outcome?: 'loaded' | 'failed';
}

const getLabel = labelsOf('wishProductListingScreen-');

/** The member's favourites; guests are invited to get some. */
class Favourites extends Screen<FavouritesProps, FavouritesState>('wishProductListing') {
  override state: FavouritesState = { focused: false };

  /**
   * Runs once per instance, so switchTab and navigator are those of the first props. build must
   * come last, as it copies the settings into the list element; a setter called after it would not
   * reach the list. The active-scene check is wrapped so that it is evaluated at each call.
   */
  private list = new WishlistListBuilder()
    .setWishlistActionModalDisplay(true)
    .setSwitchTab(this.props.switchTab)
    .setNavigator(this.props.navigator)
    .setIsActiveScene(() => this._isActiveScene())
    .build(1);

  componentDidFocus() {
    // A failed load is tried again at the next focus, a successful one is not repeated.
    if (this.props.isSignedIn && this.state.outcome !== 'loaded') {
      void this.load();
    }
    // The visit is counted at the first focus only, not on each return to the screen.
    if (!this.state.focused) {
      AnalyticsManager.send(ANALYTICS_EVENTS.WISHLIST_LISTING);
      this.setState({ focused: true });
    }
  }

  /**
   * Serves both the focus and the retry button. Success and failure each record an outcome, which
   * is what ends the placeholder, and the error is reported here and not passed on, so callers
   * need no catch.
   */
  private load = oneAtATime(async () => {
    try {
      await this.props.dispatch(WishlistActions.ActionCreator.loadWishList());
      this.setState({ outcome: 'loaded' });
    } catch (error) {
      reportFault('Favourites', error);
      this.setState({ outcome: 'failed' });
    }
  });

  /** After a failed load the entries that the device holds are better than none. */
  private chooseView() {
    const { isSignedIn, hasEntries, isFetching, isChanging } = this.props;
    const { focused, outcome } = this.state;
    if (!focused) {
      return 'placeholder';
    }
    if (!isSignedIn) {
      return 'guest';
    }
    // Stands before the busy check, so that rows already shown stay mounted during a change or
    // another fetch.
    if (outcome && hasEntries) {
      return 'list';
    }
    // While something is still running, an empty store is not yet an answer. After the last entry
    // is removed, the placeholder holds until isChanging drops, and then the empty view follows.
    if (!outcome || isFetching || isChanging) {
      return 'placeholder';
    }
    return outcome === 'failed' ? 'failed' : 'empty';
  }

  override render() {
    const { navigator, isSignedIn, hasEntries, isFetching } = this.props;
    const view = this.chooseView();
    const title = getLabel('Favorites');
    const navBar =
      view === 'placeholder'
        ? NavBarFactory.create(null, { title })
        : NavBarFactory.create('wishProductListing', {
            title,
            autoHide: 200,
            navigator,
            onBackPress: navigator.back,
          });
    // A member without entries sees the indicator even before the fetch has begun. With entries at
    // hand it follows isFetching alone.
    const isWaiting = isFetching || (view === 'placeholder' && !hasEntries);
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={navBar}
        bottomComponents={isSignedIn && this.renderModals()}
      >
        <LoadingIndicator visible={isSignedIn && isWaiting} />
        {view === 'list' && this.list.getListView()}
        {view === 'failed' && <LoadFailureView onTryAgain={this.load} />}
        {view === 'empty' && this.renderInvitationToShop()}
        {view === 'guest' && this.renderInvitationToJoin()}
      </NavScene>
    );
  }

  /** In every view: the dialog also follows the move of the last entry. */
  private renderModals() {
    // A move to the bag works on the bag first and on the favourites after it, so either flag
    // keeps the spinner up.
    const { isChanging, isBagBusy } = this.props;
    return (
      <>
        {this.list.getModals()}
        <FullScreenSpinner visible={isChanging || isBagBusy} />
      </>
    );
  }

  private renderInvitationToShop() {
    return this.renderEmpty('NoWishlistDescription', [
      { text: getLabel('StartExploring'), onPress: () => this.props.switchTab('shop') },
    ]);
  }

  private renderInvitationToJoin() {
    const { navigator } = this.props;
    return this.renderEmpty('NoWishlistDescriptionWhenLogout', [
      {
        text: LabelStore.getLabelWithKey('common-register'),
        // Registering and signing in share one scene, and loginView: false is what tells them
        // apart.
        onPress: () => navigator.go({ name: 'login', loginView: false }),
      },
      {
        type: CvnCtaButton.type.white,
        text: LabelStore.getLabelWithKey('common-signin'),
        onPress: () => navigator.go({ name: 'login' }),
      },
    ]);
  }

  /**
   * The description is a label key without its prefix, while the button texts arrive already
   * translated.
   */
  private renderEmpty(description: string, buttons: EmptyViewButton[]) {
    return (
      <EmptyView
        style={WishlistStyleFactory.getStyle().empty}
        image={require('../../res/images/sad-shopping-bag.png')}
        title={getLabel('NoFavouritesYet')}
        description={getLabel(description)}
        button={buttons}
      />
    );
  }
}

/**
 * No dispatch mapping is given, so connect passes dispatch itself as a prop, which load depends
 * on.
 */
export const WishProductListingScreen = connect(select)(Favourites);

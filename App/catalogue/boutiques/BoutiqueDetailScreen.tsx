/*
 * Shows one boutique: its card as the head of a list of its products, with forms for writing to
 * it. On first focus the screen loads the boutique, reports it, sets up the list and only then
 * puts the boutique in its state, which makes the list appear. A failure of either request ends in
 * the same error flag and the not-found view. The contact form opens from the card, and a sent
 * message opens the success modal.
 */
import { createRef } from 'react';
import { connect } from 'react-redux';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { getText } from '../../core/common/getText';
import type { BoutiqueSummary } from '../../core/common/types/Listing';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory, type ScreenNavBar } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { HeadedList } from '../components/HeadedList';
import { ListingNotFoundView } from '../components/ListingNotFoundView';
import { ProductListBuilder } from '../components/ProductListBuilder';
import { ContactModal } from '../contact/components/ContactModal';
import { ContactSuccessModal } from '../contact/components/ContactSuccessModal';
import { BoutiqueItem } from './components/BoutiqueItem';
import { buildBrandRoute } from './logic/boutiqueRoutes';
import { BoutiqueActions } from './requests/BoutiqueActions';

const select = ({ cart }: RootState) => ({ cart });

type BoutiqueDetailScreenProps = ScreenProps<'boutiqueDetail', typeof select>;

interface BoutiqueDetailScreenState {
  focused: boolean;
  /**
   * Undefined until the answer arrives, and it stays so if the answer has no summary. It can be
   * set together with error, as when the boutique has no items.
   */
  boutique?: BoutiqueSummary;
  /** There is no such boutique, it has nothing to sell, or its products didn't come. */
  error: boolean;
}

/** A boutique's card above its products. */
class BoutiqueDetail extends Screen<BoutiqueDetailScreenProps, BoutiqueDetailScreenState>(
  'boutiqueDetail',
) {
  override state: BoutiqueDetailScreenState = { focused: false, error: false };

  private list = new ProductListBuilder();
  /**
   * The bar of the previous render, which the next one is built from.
   */
  private navBar?: ScreenNavBar;
  private contactModal = createRef<ContactModal>();
  private sentModal = createRef<ContactSuccessModal>();

  componentDidFirstFocus() {
    this.setState({ focused: true });
    // A rejected request and an exception thrown while handling the answer both end up here, so
    // the spinner can't stay on.
    this.load().catch(this.handleError);
  }

  /** The products of this answer are for the report only: the list asks for its own. */
  private async load() {
    const { dispatch, boutiqueUrl } = this.props;
    const { data } = await dispatch(BoutiqueActions.ActionCreator.loadBoutique(boutiqueUrl));
    const boutique = data.Context?.Boutique?.Summary;
    // Sent before the answer is judged, so a boutique that turns out to be missing or empty is
    // reported too.
    AnalyticsManager.send(ANALYTICS_EVENTS.BOUTIQUE_DETAIL, {
      boutiqueSummary: boutique,
      product: data.Products ? data : null,
    });
    // Has to come before the state change: the render that follows takes the refine bar and the
    // list view from this builder.
    this.buildList();
    // A total of 0 and a missing total both count as an error. With a summary and TotalItems 0,
    // the boutique is stored but the not-found view is shown.
    this.setState({ boutique, error: !boutique || !data.Context?.Paging?.TotalItems });
  }

  private buildList() {
    const { navigator, showTab, fetchOptions, boutiqueUrl, boutiqueName, cart } = this.props;
    // Without fetch options from the route, the products come sorted by creation date, newest
    // first.
    this.list
      .setScrollable(false)
      .setNavigator(navigator)
      .setTabVisibility(showTab)
      .setFetchOptions(fetchOptions ?? { path: boutiqueUrl, sortBy: 'Created', sortDesc: true })
      .setFloatingButton()
      .setHeaded()
      .setFetchErrorCallback(this.handleError)
      .setAnalyticsData({ title: 'Boutique - ' + boutiqueName, cart })
      .build();
  }

  /**
   * Serves the boutique's request and the list's own. It leaves the boutique in the state, so a
   * list that fails later still replaces the card and products with the not-found view.
   */
  private handleError = () => this.setState({ error: true });

  private openContactForm = () => this.contactModal.current?.open();

  private openBrand = (name: string, link: string) =>
    this.props.navigator.go(buildBrandRoute(name, link));

  /** Without a picture beneath it, a clear bar would hide its light back button. */
  private buildNavBar() {
    const { boutique, error } = this.state;
    const { navigator, boutiqueName } = this.props;
    // The route's name fills the title only while loading. Once there is an answer or an error,
    // the boutique's own name takes over. At this point navBar still holds the previous bar, since
    // render assigns the new one after this returns.
    return NavBarFactory.create(boutique && !error ? 'boutiqueDetail' : null, {
      title: boutique || error ? getText(boutique?.Name) : boutiqueName,
      autoHide: 300,
      prevBuilder: this.navBar,
      onBackPress: navigator.back,
    });
  }

  override render() {
    // Three states follow from these two: neither set means loading, error hides the list whether
    // or not there is a boutique, and a boutique without error shows it.
    const { boutique, error } = this.state;
    const { navigator, switchTab } = this.props;
    this.navBar = this.buildNavBar();
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={this.navBar}
        bottomComponents={boutique && this.renderModals(boutique)}
      >
        <LoadingIndicator visible={!boutique && !error} />
        {error && <ListingNotFoundView navigator={navigator} onGoHome={() => switchTab('home')} />}
        {boutique && !error && this.renderList(boutique)}
        {!error && this.list.getFloatingButton()}
      </NavScene>
    );
  }

  private renderList(boutique: BoutiqueSummary) {
    // The card calls onClickBoutique for its name as well as for its message button, so the name
    // opens the form even when messaging is off and the button is hidden.
    const card = (
      <BoutiqueItem
        type={BoutiqueItem.type.BoutiqueDetail}
        item={boutique}
        numberOfDescriptionLines={2}
        isSpreadAllDescription={this.props.isSpreadAllDescription}
        shouldShowMessageButton={boutique.IsMessagingEnabled === true}
        onClickBoutique={this.openContactForm}
        onClickBrand={this.openBrand}
        labels={this.props.labels}
      />
    );
    return (
      <HeadedList
        head={card}
        bar={this.list.getRefineBar()}
        onPinChange={this.list.floatingButton.set}
      >
        {this.list.getListView()}
      </HeadedList>
    );
  }

  /**
   * Called only with a boutique, because the contact form needs its Id as the reference. The
   * list's modals are rendered here too, so they also wait for the answer.
   */
  private renderModals(boutique: BoutiqueSummary) {
    const { navigator, showTab } = this.props;
    return (
      <>
        <ContactModal
          ref={this.contactModal}
          type="Other"
          title={LabelStore.getLabelWithKey('common-message')}
          refId={boutique.Id}
          sendAction="SEND_MESSAGE"
          bottomBarHeight={50}
          navigator={navigator}
          showTab={showTab}
          isActiveScene={() => this._isActiveScene()}
          submitted={() => this.sentModal.current?.open()}
        />
        <ContactSuccessModal
          ref={this.sentModal}
          title={LabelStore.getLabelWithKey('common-contactSuccessTitle')}
          description={LabelStore.getLabelWithKey('common-contactSuccessDescription')}
        />
        {this.list.getModals()}
      </>
    );
  }
}

export const BoutiqueDetailScreen = connect(select)(BoutiqueDetail);

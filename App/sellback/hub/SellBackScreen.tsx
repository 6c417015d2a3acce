/*
 * Shows what a seller can sell back, lets them tick it, and leads on to the request form. Each
 * focus loads the bought items if they are still missing, rereads the catalogue picks if they are
 * missing or flagged as changed, and lets the submitted tab retry a failed load. Ticks on bought
 * items live in this screen's state alone, while those on picks are also saved on the device,
 * where the other hub finds them. The selected tab in the state steers the header, the pager and
 * the footer together.
 */
import { createRef } from 'react';
import { ScrollView } from 'react-native';
import { connect } from 'react-redux';
import { SellBackTabView } from '../../core/common/AppConstants';
import { findNumber } from '../../core/common/getNumber';
import { GridLayout } from '../../core/common/GridLayout';
import { oneAtATime } from '../../core/common/oneAtATime';
import { readError } from '../../core/common/readError';
import { reportFault } from '../../core/common/reportFault';
import type { SellBackItem } from '../../core/common/types/SellBack';
import { DeviceStore } from '../../core/platform/DeviceStore';
import { SellBackActions } from '../../core/store/SellBackActions';
import type { AppDispatch } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { ProblemModal } from '../../ui/boxes/ProblemModal';
import type { TabPager } from '../../ui/paging/TabPager';
import { LoadFailureView } from '../../ui/states/LoadFailureView';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { buildInfoButton } from '../components/buildInfoButton';
import { SellStyleFactory } from '../components/SellStyleFactory';
import { SellBackAlertModals } from '../detail/components/SellBackAlertModals';
import {
  type CataloguePick,
  isPickSelected,
  isPriced,
  type PricedPick,
} from '../logic/CataloguePick';
import { getRecords, readSellBackItem } from '../logic/readSellRecords';
import { loadFreshPicks, readSelectedPicks, takeHubFlag } from '../logic/storedPicks';
import { HubFooter } from './components/HubFooter';
import { HubFrame } from './components/HubFrame';
import { NoItemsYet } from './components/NoItemsYet';
import { SellBackItemRow } from './components/SellBackItemRow';
import { SellBackListingTab } from './components/SellBackListingTab';
import { SubmittedTab } from './components/SubmittedTab';
import { WhatIsSellBack } from './components/WhatIsSellBack';
import { getHubTabs, type HubTab } from './logic/hubTabs';

const { MyItems, SellToCorvane } = SellBackTabView;

type SellBackScreenProps = ScreenProps<'sellBack'> & { dispatch: AppDispatch };

/**
 * The tick is laid over the server's item and is lost with the screen.
 */
type BoughtItem = SellBackItem & { isSelected?: boolean };

interface SellBackScreenState {
  selectedTab: HubTab;
  /**
   * Tells of the bought items only; the picks are still on their way while `picks` is null.
   */
  isFetching: boolean;
  /** The server has answered for a signed-in seller, well or badly. */
  hasTabs: boolean;
  /** Null until they have loaded. */
  myItems: BoughtItem[] | null;
  totalValue?: number;
  /** Null until they are read from the device. */
  picks: CataloguePick[] | null;
  /**
   * Set once the submitted tab reports sells, and never reset here. It brings the info button into
   * the navigation bar.
   */
  hasSales: boolean;
  /** Why a decision on a tablet has failed. */
  problem: string;
}

/** The hub of selling to the marketplace: bought items, catalogue picks, and what was submitted. */
class SellBack extends Screen<SellBackScreenProps, SellBackScreenState>('sellBack') {
  /**
   * Has to stand before `state`, whose initial value searches it. It is worked out once per
   * screen, so a later change of the prop adds or removes no tab.
   */
  private tabs = getHubTabs(this.props.isShowSellToCorvane);

  /**
   * A `tabView` that isn't among the tabs falls back to the bought items. Without the catalogue
   * tab `picks` starts as an empty list and not as null, because nothing would ever load it and
   * the screen would wait for good. `isFetching` starts true so that no failure shows before the
   * first load.
   */
  override state: SellBackScreenState = {
    selectedTab: this.tabs.find((tab) => tab === this.props.tabView) ?? MyItems,
    picks: this.props.isShowSellToCorvane ? null : [],
    isFetching: true,
    hasTabs: false,
    myItems: null,
    hasSales: false,
    problem: '',
  };

  private pager = createRef<TabPager>();
  /**
   * Null until the tabs are drawn, so the first focus finds no tab to retry.
   */
  private submittedTab = createRef<SubmittedTab>();
  /**
   * Filled on tablets only, since `render` mounts the modals there alone. Elsewhere a request to
   * open them does nothing.
   */
  private modals = createRef<SellBackAlertModals>();

  /**
   * Runs at each focus, so every step checks whether there is work. Bought items that have loaded
   * stay as they are, along with their ticks. An empty list counts as loaded too, because only
   * null starts a new request.
   */
  componentDidFocus() {
    if (!this.state.myItems) {
      void this.loadMyItems();
    }
    if (this.props.isShowSellToCorvane) {
      void this.refreshPicks();
    }
    this.submittedTab.current?.retryIfFailed();
  }

  /**
   * Started by a focus as well as by the button of the failure view. On failure `myItems` stays
   * null, which is what makes the next focus try again.
   */
  private loadMyItems = oneAtATime(async () => {
    this.setState({ isFetching: true });
    try {
      const { data } = await this.props.dispatch(SellBackActions.ActionCreator.listSellBackItems());
      // An answer without a list must not pass for a seller who owns nothing. The throw sends it
      // down the same path as a failed request.
      if (!Array.isArray(data.Items)) {
        throw new TypeError('The answer holds no items');
      }
      // Set in one go, so the tabs never appear with the items missing or the spinner still on.
      this.setState({
        myItems: getRecords(data.Items).map(readSellBackItem),
        totalValue: findNumber(data.TotalSellbackValue),
        isFetching: false,
        hasTabs: true,
      });
    } catch (error) {
      reportFault('Sell back', error);
      // A 401 means that nobody is signed in, so the tabs stay hidden and the failure view fills
      // the screen. After any other failure, such as a 503, the tabs show and only the page of
      // bought items offers to try again.
      this.setState({ isFetching: false, hasTabs: readError(error).status !== 401 });
    }
  });

  private async refreshPicks() {
    // Asked before the picks are looked at, so that a flag is dealt with on the first load too.
    // The argument tells from which of the two hubs the question comes.
    const isAsked = await takeHubFlag(this.props.isFromCatalog ?? false);
    if (isAsked || !this.state.picks) {
      this.setState({ picks: await loadFreshPicks(DeviceStore.saveSellToUsNeedRefreshOnListing) });
    }
  }

  /**
   * Finds the entry by identity and not by an id, so of two equal items only the tapped one
   * changes. The update works on the newest state, so quick taps on different rows don't undo each
   * other.
   */
  private toggleItem(item: BoughtItem) {
    const toggled = { ...item, isSelected: !item.isSelected };
    this.setState(({ myItems }) => ({
      myItems: myItems && myItems.map((entry) => (entry === item ? toggled : entry)),
    }));
  }

  /**
   * A pick keeps its tick inside `Item`, so both levels are copied and the old pick stays
   * untouched. The new list is built outside `setState` because the very same array is also
   * written to the device. Other picks, unpriced ones included, are kept in it.
   */
  private togglePick(pick: PricedPick) {
    const toggled = { ...pick, Item: { ...pick.Item, isSelected: !isPickSelected(pick) } };
    const picks = (this.state.picks ?? []).map((entry) => (entry === pick ? toggled : entry));
    this.setState({ picks });
    void DeviceStore.saveSellToUs(picks);
    // The flag of the other hub.
    void DeviceStore.saveSellToUsNeedRefreshOnProfile(!this.props.isFromCatalog);
  }

  /**
   * Takes ticked and unticked items alike. The footer passes the whole list, a row's button a list
   * of one that is marked as selected.
   */
  private sellItems = (items: BoughtItem[]) =>
    this.props.navigator.go({ name: 'sellBackRequest', items });

  private sellPicks = (catalogData: CataloguePick[]) =>
    this.props.navigator.go({ name: 'sellBackRequest', catalogData });

  /**
   * Bought items go to the form straight from the state. Picks are first saved and then read back
   * from the device, so the save has to be awaited or the newest tick could be missing. If no
   * selected pick comes back, the hub stays where it is.
   */
  private sellTicked = async () => {
    const { selectedTab, myItems, picks } = this.state;
    if (selectedTab === MyItems) {
      this.sellItems(myItems ?? []);
      return;
    }
    await DeviceStore.saveSellToUs(picks ?? []);
    const selected = await readSelectedPicks();
    if (selected.length > 0) {
      this.sellPicks(selected);
    }
  };

  /**
   * Counts for the footer what is ticked on the visible tab only. Unpriced picks have no row, so
   * they are left out even when ticked: of 3 ticked picks with 2 priced, it gives 2. The submitted
   * tab gives 0, which hides the footer.
   */
  private countTicked(): number {
    const { selectedTab, myItems, picks } = this.state;
    if (selectedTab === MyItems) {
      return myItems?.filter(({ isSelected }) => isSelected).length ?? 0;
    }
    return selectedTab === SellToCorvane
      ? (picks?.filter(isPriced).filter(isPickSelected).length ?? 0)
      : 0;
  }

  /**
   * Moves the pager to the page and sets the state as well, because the header and the footer
   * follow the state. The position is looked up, as it depends on which tabs there are.
   */
  private showMyItems = () => {
    this.pager.current?._swipePage(this.tabs.indexOf(MyItems));
    this.setState({ selectedTab: MyItems });
  };

  override render() {
    const { navigator } = this.props;
    // The tabs wait for two things, an answer of the server and the picks from the device. Drawing
    // them earlier would show the empty view for picks that are merely not read yet.
    const { hasTabs, picks, hasSales, problem } = this.state;
    const navBar = NavBarFactory.create('sellBack', {
      title: LabelStore.getLabelWithKey('SellBackScreen-title'),
      onBackPress: navigator.back,
      ...(hasSales && buildInfoButton(navigator)),
    });
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={navBar}
        extraStyle={SellStyleFactory.getStyle().greyPage}
        bottomComponents={
          GridLayout.isTablet && (
            <>
              <SellBackAlertModals
                ref={this.modals}
                onConfirm={(...decided) => void this.submittedTab.current?.decide(...decided)}
              />
              <ProblemModal message={problem} onClose={() => this.setState({ problem: '' })} />
            </>
          )
        }
      >
        {hasTabs && picks ? this.renderTabs() : this.renderWaiting()}
      </NavScene>
    );
  }

  /**
   * Serves the whole screen before there are tabs, and the page of bought items after that.
   * Missing picks keep the spinner up even when the request has failed, and trying again repeats
   * the request alone.
   */
  private renderWaiting() {
    const { isFetching, picks } = this.state;
    return isFetching || !picks ? (
      <LoadingIndicator visible />
    ) : (
      <LoadFailureView onTryAgain={this.loadMyItems} />
    );
  }

  private renderTabs() {
    const { selectedTab, totalValue } = this.state;
    return (
      <>
        <HubFrame tab={selectedTab} totalValue={totalValue}>
          <SellBackListingTab
            ref={this.pager}
            tabs={this.tabs}
            selectedTab={selectedTab}
            renderTab={this.renderTab}
            onRequestChangeTab={(tab) => this.setState({ selectedTab: tab })}
          />
        </HubFrame>
        <HubFooter tab={selectedTab} count={this.countTicked()} onPress={this.sellTicked} />
      </>
    );
  }

  /**
   * Called for every tab at each render of the pager's parent, not just for the visible one. That
   * is why the submitted tab can load, and be reached through its ref, while another page is in
   * front.
   */
  private renderTab = (tab: HubTab) => {
    const { navigator, switchTab, dispatch } = this.props;
    switch (tab) {
      case MyItems:
        return (
          <>
            <WhatIsSellBack onReadMore={() => navigator.go({ name: 'sellBackInfo' })} />
            {this.renderMyItems()}
          </>
        );
      case SellToCorvane:
        return this.renderPicks();
      // A decision on a tablet goes round through this screen: `onAsk` opens the modal, its
      // confirmation calls the tab's `decide`, and a failure returns by `onProblem` into the state
      // for the problem modal. `onSubmitAgain` leads back to the bought items.
      default:
        return (
          <SubmittedTab
            ref={this.submittedTab}
            navigator={navigator}
            switchTab={switchTab}
            dispatch={dispatch}
            onSalesArrived={() => this.setState({ hasSales: true })}
            onAsk={(decision, sale) => this.modals.current?.open(decision, sale)}
            onProblem={(problem) => this.setState({ problem })}
            onSubmitAgain={this.showMyItems}
          />
        );
    }
  };

  /**
   * Null and an empty list mean different things here: null is still loading or has failed, while
   * empty is a real answer that there is nothing to sell.
   */
  private renderMyItems() {
    const { myItems } = this.state;
    if (!myItems) {
      return this.renderWaiting();
    }
    if (myItems.length === 0) {
      return <NoItemsYet />;
    }
    // The index can be the key because ticking replaces an entry in its place and never moves or
    // removes one. The row's button sells a marked copy, so the tick in the list stays as it was.
    return (
      <ScrollView>
        {myItems.map((item, index) => (
          <SellBackItemRow
            key={index}
            item={item}
            isSelected={item.isSelected ?? false}
            onToggle={() => this.toggleItem(item)}
            onSell={() => this.sellItems([{ ...item, isSelected: true }])}
          />
        ))}
      </ScrollView>
    );
  }

  /** A pick shows once the request form has had it priced. */
  private renderPicks() {
    const { picks } = this.state;
    if (!picks?.length) {
      return <NoItemsYet />;
    }
    // The row gets a converted item, but the handlers get the pick itself, since `togglePick`
    // finds its entry by identity. Filtering comes before the index is taken, so the keys count
    // visible rows.
    return (
      <ScrollView>
        {picks.filter(isPriced).map((pick, index) => (
          <SellBackItemRow
            key={index}
            isForSellToCorvane
            item={readSellBackItem(pick)}
            isSelected={isPickSelected(pick)}
            onToggle={() => this.togglePick(pick)}
            onSell={() => this.sellPicks([pick])}
          />
        ))}
      </ScrollView>
    );
  }
}

/**
 * Without arguments `connect` passes in `dispatch` and doesn't subscribe to the store, so store
 * changes alone don't redraw the hub.
 */
export const SellBackScreen = connect()(SellBack);

/*
 * Lays out the page of a submitted sell: the step indicator, then the summary, details and
 * history, then extras for a sell that is paid. buildSections makes the titled contents once for
 * both layouts, and renderRows or renderTabs puts them into folding rows or a pager. Decisions
 * pass through to the host untouched, whereas submitting again is routed here, as the way to go
 * depends on the type of sell and on the screens already open. The one thing kept between renders
 * is the timer that scrolls to an opened history.
 */
import { Component, createRef, type ReactNode } from 'react';
import { type ScrollView, View } from 'react-native';
import { SellBackTabView } from '../../../core/common/AppConstants';
import { getText } from '../../../core/common/getText';
import { GridLayout } from '../../../core/common/GridLayout';
import { LabelStore } from '../../../localisation/LabelStore';
import type { SceneProps } from '../../../shell/screen/SceneProps';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { ToggleItem } from '../../../ui/folding/ToggleItem';
import { TabPager } from '../../../ui/paging/TabPager';
import { SceneScrollView } from '../../../ui/scrolling/SceneScrollView';
import { CvnText } from '../../../ui/text/CvnText';
import { SellBackItemSummary } from '../../components/SellBackItemSummary';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { SellBackType } from '../../logic/sellCodes';
import { buildHubRoute } from '../../logic/sellRoutes';
import { isPaid } from '../logic/describeSale';
import type { SaleDetail } from '../logic/SaleDetail';
import type { SaleDecision } from '../requests/saleRequests';
import { SaleDetailsBox } from './SaleDetailsBox';
import { SellBackDetailStyleFactory } from './SellBackDetailStyleFactory';
import { SellBackHistoryRow } from './SellBackHistoryRow';
import { SellBackStepIndicator } from './SellBackStepIndicator';

interface SellBackDetailProps extends Pick<SceneProps, 'navigator' | 'switchTab'> {
  /**
   * Expected in the form that buildSaleDetail gives, with the history already turned to latest
   * first; nothing is sorted again here.
   */
  sellBackDetail: SaleDetail;
  /** What a paid seller might spend the credits on. */
  wishlistStrip?: ReactNode;
  /** The host asks for confirmation and sends the request. */
  onDecide: (decision: SaleDecision) => void;
  /** For a host that is the hub itself, and needn't be opened. */
  onSubmitAgain?: () => void;
}

/** The opened history has its height by then. */
const UNFOLD_MS = 200;

const getTitle = (key: string) => LabelStore.getLabelWithKey(key).toLocaleUpperCase();

/** One submitted sell: folding rows on phones, tabs on tablets. */
export class SellBackDetail extends Component<SellBackDetailProps> {
  private scrollView = createRef<ScrollView>();
  /**
   * Holds the pending scroll, so that closing the row, opening it again or leaving the page can
   * call it off.
   */
  private scrollTimer?: ReturnType<typeof setTimeout>;

  override componentWillUnmount() {
    clearTimeout(this.scrollTimer);
  }

  /**
   * Clearing first means that a quick open and close leaves no scroll behind, and that repeated
   * opening leaves one. The wait is needed because scrollToEnd goes by the height at the time of
   * the call, and would stop short while the row is still folded.
   */
  private showHistory = (isOpen: boolean) => {
    clearTimeout(this.scrollTimer);
    if (isOpen) {
      this.scrollTimer = setTimeout(() => this.scrollView.current?.scrollToEnd(), UNFOLD_MS);
    }
  };

  /**
   * Takes one of three ways. A sell of type sellback with an id goes to the request form with that
   * item already selected. A sell of another type goes to the host's callback, if there is one.
   * The rest open the hub on its MyItems tab, including a sellback that has no id, even where the
   * host gave a callback.
   */
  private submitAgain = () => {
    const { sellBackDetail, navigator, onSubmitAgain } = this.props;
    const { Type, SellbackId } = sellBackDetail;
    const isSellBack = Type === SellBackType.sellback;
    if (isSellBack && SellbackId) {
      navigator.go({ name: 'sellBackRequest', items: [{ isSelected: true, SellbackId }] });
    } else if (!isSellBack && onSubmitAgain) {
      onSubmitAgain();
    } else {
      // An order knows nothing of the sell catalogue.
      const isFromOrder = navigator.getCurrentRoutes().some(({ name }) => name === 'orderDetail');
      const hub = buildHubRoute(SellBackTabView.MyItems);
      // The null has to follow the spread, so that it wins over a value that the hub route may
      // bring along.
      navigator.go(isFromOrder ? { ...hub, isShowSellToCorvane: null } : hub);
    }
  };

  override render() {
    const { sellBackDetail: sale, switchTab } = this.props;
    const { page, shoppingButton } = SellBackDetailStyleFactory.getStyle();
    // The shopping button stands outside the scroll view and so stays in sight while the page
    // scrolls. It and the wishlist both depend on isPaid.
    return (
      <>
        <SceneScrollView ref={this.scrollView} style={page}>
          <SellBackStepIndicator iconStatus={sale.Icons} />
          {GridLayout.isTablet ? this.renderTabs() : this.renderRows()}
          {isPaid(sale) && this.renderWishlist()}
        </SceneScrollView>
        {isPaid(sale) && (
          <CvnCtaButton
            type={CvnCtaButton.type.black}
            buttonStyle={shoppingButton}
            buttonText={LabelStore.getLabelWithKey('cartScreen-startShopping')}
            onPress={() => switchTab('shop')}
          />
        )}
      </>
    );
  }

  /**
   * Without a strip from the host the heading goes too, so that it doesn't stand over an empty
   * space.
   */
  private renderWishlist() {
    const { wishlistStrip } = this.props;
    const { wishlist } = SellBackDetailStyleFactory.getStyle();
    return (
      wishlistStrip && (
        <View style={wishlist.styles}>
          <CvnText style={[SellStyleFactory.getStyle().text.heading, wishlist.heading]}>
            {LabelStore.getLabelWithKey('wishProductListingScreen-Favorites')}
          </CvnText>
          {wishlistStrip}
        </View>
      )
    );
  }

  private renderRows() {
    // Relies on the order in which buildSections adds its entries. The third is undefined for a
    // sell without a history, and its row is then left out.
    const [summary, details, history] = this.buildSections();
    return (
      <>
        <View style={SellBackDetailStyleFactory.getStyle().gap} />
        <ToggleItem
          openToggle
          title={summary.title}
          secondTitle={'#' + getText(this.props.sellBackDetail.Id)}
          detail={summary.content}
        />
        <ToggleItem openToggle title={details.title} detail={details.content} />
        {history && (
          <ToggleItem
            openToggle
            title={history.title}
            detail={history.content}
            onToggle={this.showHistory}
          />
        )}
      </>
    );
  }

  private renderTabs() {
    const { tabletPage } = SellBackDetailStyleFactory.getStyle();
    // Each tab gets its own padded page, which the phone rows do without. The index can serve as
    // key because sections are added in a fixed order, with the optional one last.
    const routes = this.buildSections().map(({ title, content }, index) => ({
      key: String(index),
      title,
      content: <View style={tabletPage}>{content}</View>,
    }));
    // With the number of tabs as key, a history that arrives later, taking the count from 2 to 3,
    // builds a new pager, which starts again at the first tab.
    return (
      <TabPager
        // A pager keeps the tabs that it began with.
        key={routes.length}
        navigation={{ index: 0, routes }}
        parentIsScrollView
        adjustPageHeightMode={TabPager.AdjustPageHeightMode.FIT_CONTENT}
      />
    );
  }

  private buildSections() {
    const { sellBackDetail: sale, onDecide } = this.props;
    const { card, history } = SellBackDetailStyleFactory.getStyle();
    // The summary prefers the first quote: with an original amount of 1000 and a present one of
    // 800 it shows 1000, while an open offer in the details shows 800. A missing or zero original
    // falls back to CreditAmount.
    const sections = [
      {
        title: getTitle('SellBackDetailScreen-summary'),
        content: (
          <SellBackItemSummary
            product={sale.Item}
            creditAmount={sale.OriginalCreditAmount || sale.CreditAmount}
            type={sale.Type}
            extraData={sale}
            viewStyle={card}
          />
        ),
      },
      {
        title: getTitle('SellBackDetailScreen-details'),
        content: (
          <SaleDetailsBox sale={sale} onDecide={onDecide} onSubmitAgain={this.submitAgain} />
        ),
      },
    ];
    // An empty history still counts as one and gives a section without rows; just a missing one
    // leaves the section out.
    if (sale.History) {
      // A new entry comes in at the front and shifts the indexes, which does no harm as keys
      // because the rows hold no state.
      const rows = sale.History.map((data, index) => (
        <SellBackHistoryRow key={index} data={data} />
      ));
      sections.push({
        title: getTitle('common-history'),
        content: <View style={history.styles}>{rows}</View>,
      });
    }
    return sections;
  }
}

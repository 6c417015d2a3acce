/*
 * Lays out the bag and decides where the stack of summary, code field and gift card box is drawn.
 * On phones, and on tablets where `stayInSight` exists, the stack stays in the page. On other
 * tablets it starts in a floating view above the page and moves into the right column when
 * scrolling or opening the code field calls for it. The heights gathered by `renderMeasured` feed
 * that decision, and a placeholder keeps the room free while the stack floats.
 */
import { Component, createRef, type ReactNode } from 'react';
import { Animated, Platform, ScrollView, View, type LayoutChangeEvent } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { getWindowSize } from '../../../core/common/windowSize';
import { CvnSplitView } from '../../../ui/layout/CvnSplitView';
import { AwareKbScrollView } from '../../../ui/scrolling/AwareKbScrollView';
import type { ScrollEvent } from '../../../ui/scrolling/sceneScroll';
import { GAP, getDockOffset, isFloatingAt, type Heights } from '../logic/summaryDocking';
import { BagStyleFactory } from './BagStyleFactory';
import { RedeemSection } from './giftCards/RedeemSection';
import { stayInSight } from './stayInSight';

/**
 * Taken off the window height to get the room for a floating stack: a window 1000 high leaves 936
 * on iOS and 960 elsewhere.
 */
const BAR_HEIGHT = Platform.OS === 'ios' ? 64 : 40;
const DOCK_AFTER_OPENING_MS = 300;
const DOCK_AGAIN_MS = 500;

/**
 * Where `stayInSight` exists it styles the docked stack instead, so floating is ruled out there.
 */
const canFloat = () => GridLayout.isTablet && !stayInSight;

interface BagLayoutProps {
  lines: ReactNode;
  summary: ReactNode;
  /** The field of a gift code and its button, where codes can be redeemed. */
  redeemForm?: ReactNode;
  addGiftCard?: ReactNode;
  wishlist?: ReactNode;
  isActiveScene: () => boolean;
}

interface BagLayoutState {
  /**
   * Chooses between the two places for the stack. It is drawn in one of them at a time, so a
   * change mounts its parts anew.
   */
  enableFloatingSummaryCard: boolean;
  /** The stack is on the move. */
  isToggleBlocked: boolean;
  pageHeight: number;
  stackHeight: number;
}

/** Places the parts of the filled bag: in one column on phones, in two on tablets. */
export class BagLayout extends Component<BagLayoutProps, BagLayoutState> {
  override state = {
    enableFloatingSummaryCard: canFloat(),
    isToggleBlocked: false,
    pageHeight: 0,
    stackHeight: 0,
  };

  private scrollView = createRef<AwareKbScrollView>();
  /**
   * Not state, because a new height needs no drawing; it is looked up at the next scroll or
   * toggle. An entry is missing until its part has been laid out.
   */
  private measured: Heights = {};
  /** Keeps the floating stack's room in the page, without a new drawing when it changes. */
  private placeholderHeight = new Animated.Value(0);
  /** The section is made anew wherever the stack moves to. */
  private isRedeemCollapsed = true;
  private timer?: ReturnType<typeof setTimeout>;

  override componentDidUpdate() {
    if (!this.props.redeemForm) {
      this.isRedeemCollapsed = true;
    }
  }

  /**
   * Without this, a pending docking would call `setState` on a layout that is gone.
   */
  override componentWillUnmount() {
    clearTimeout(this.timer);
  }

  /**
   * A part that is no longer drawn keeps its last measurement, so it is overridden with 0: a
   * wishlist once measured at 300 must not count after it has gone. A part that is drawn but not
   * yet measured stays undefined.
   */
  private getHeights(): Heights {
    const { redeemForm, addGiftCard, wishlist } = this.props;
    return {
      ...this.measured,
      ...(!redeemForm && { redeem: 0 }),
      ...(!addGiftCard && { addGiftCard: 0 }),
      ...(!wishlist && { wishlist: 0 }),
    };
  }

  private _adjustTabletSummaryCardPosition = ({ nativeEvent }: ScrollEvent) => {
    // The present place goes into the decision too, and state is set only when the answer differs,
    // as scroll events come in quick succession.
    const wasFloating = this.state.enableFloatingSummaryCard;
    const room = getWindowSize().height - BAR_HEIGHT;
    const floats = isFloatingAt(nativeEvent.contentOffset.y, this.getHeights(), room, wasFloating);
    if (floats !== wasFloating) {
      this.setState({ enableFloatingSummaryCard: floats });
    }
  };

  /** An open field belongs into the page, which can scroll it clear of the keyboard. */
  private toggleRedeem = (isCollapsed: boolean) => {
    this.isRedeemCollapsed = isCollapsed;
    // A copy from before the section changes its height; the jump after docking uses these
    // figures, not later ones.
    const heights = this.getHeights();
    // A docked stack floats during the wait where it can, then docks again. A floating one docks
    // only when the field opens and the dock lies below the top; closing the field leaves it
    // floating.
    if (!this.state.enableFloatingSummaryCard) {
      this.dockAfter(DOCK_AGAIN_MS);
    } else if (!isCollapsed && getDockOffset(heights) > 0) {
      // Beside many lines the dock is far below: the page goes there with the stack.
      this.dockAfter(DOCK_AFTER_OPENING_MS, () =>
        this.scrollView.current?.scrollTo({ y: getDockOffset(heights), animated: false }),
      );
    }
  };

  /**
   * Works in two steps: the toggle is blocked and the stack floats if it may, then after the delay
   * it is docked and released. `onDocked` runs once the docked stack has been drawn, so the page
   * already has its new height when it scrolls.
   */
  private dockAfter(delay: number, onDocked?: () => void) {
    this.setState({ isToggleBlocked: true, enableFloatingSummaryCard: canFloat() });
    this.timer = setTimeout(
      () => this.setState({ isToggleBlocked: false, enableFloatingSummaryCard: false }, onDocked),
      delay,
    );
  }

  /**
   * Sets the animated value directly, so the placeholder follows the floating content without a
   * `setState`.
   */
  private keepRoom = (_width: number, height: number) => this.placeholderHeight.setValue(height);

  /**
   * The part's name serves as React key and as the entry in `measured`, so each part needs its
   * own. Empty content gives null and no measurement.
   */
  private renderMeasured(part: keyof Heights, content: ReactNode) {
    const keepHeight = ({ nativeEvent }: LayoutChangeEvent) => {
      this.measured[part] = nativeEvent.layout.height;
    };
    return content ? (
      <View key={part} onLayout={keepHeight}>
        {content}
      </View>
    ) : null;
  }

  private renderStack() {
    const { summary, redeemForm, addGiftCard } = this.props;
    const card = this.renderMeasured('summary', summary);
    const redeem = this.renderMeasured(
      'redeem',
      redeemForm && (
        <RedeemSection
          startsCollapsed={this.isRedeemCollapsed}
          isBlocked={this.state.isToggleBlocked}
          onToggle={this.toggleRedeem}
        >
          {redeemForm}
        </RedeemSection>
      ),
    );
    // Tablets lead with the summary, phones with the code field; the gift card box comes last on
    // both.
    const first = GridLayout.isTablet ? [card, redeem] : [redeem, card];
    return [...first, this.renderMeasured('addGiftCard', addGiftCard)];
  }

  /** A stack that is higher than the page scrolls until its foot is seen. */
  private renderStackInPage() {
    const { pageHeight, stackHeight } = this.state;
    // Zero while the stack fits, otherwise negative by the excess: a page of 800 and a stack of
    // 1000 give -200 less `GAP`. Phones don't use it.
    const top = Math.min(0, pageHeight - stackHeight - GAP);
    return (
      <View
        style={
          GridLayout.isTablet && [BagStyleFactory.getStyle().layout._docked, stayInSight?.(top)]
        }
        onLayout={({ nativeEvent }) => this.setState({ stackHeight: nativeEvent.layout.height })}
      >
        {this.renderStack()}
      </View>
    );
  }

  override render() {
    const { lines, wishlist, isActiveScene } = this.props;
    // The floating view copies the right column's share, 4 of 10: in a window 1000 wide it gets
    // 0.4 × 1000 − 18 = 382.
    const isFloating = this.state.enableFloatingSummaryCard;
    const table = BagStyleFactory.getStyle().layout;
    return (
      <View style={table.styles}>
        <AwareKbScrollView
          ref={this.scrollView}
          isActiveScene={isActiveScene}
          isKeyboardOverlapTarBar
          showsVerticalScrollIndicator={false}
          contentContainerStyle={table.content}
          onLayout={({ nativeEvent }) => this.setState({ pageHeight: nativeEvent.layout.height })}
          onScroll={canFloat() ? this._adjustTabletSummaryCardPosition : undefined}
        >
          <CvnSplitView>
            <CvnSplitView.LeftView weight={6}>
              <View style={GridLayout.isTablet && table._tabletLines}>
                {this.renderMeasured('lines', lines)}
              </View>
            </CvnSplitView.LeftView>
            <CvnSplitView.RightView weight={4} style={canFloat() && table.dock}>
              {isFloating ? (
                <Animated.View style={{ height: this.placeholderHeight }} />
              ) : (
                this.renderStackInPage()
              )}
            </CvnSplitView.RightView>
          </CvnSplitView>
          {this.renderMeasured('wishlist', wishlist)}
        </AwareKbScrollView>
        {isFloating && (
          <ScrollView
            style={[table.floating, { width: 0.4 * getWindowSize().width - 18 }]}
            contentContainerStyle={table.floatingContent}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            bounces={false}
            onContentSizeChange={this.keepRoom}
          >
            {this.renderStack()}
          </ScrollView>
        )}
      </View>
    );
  }
}

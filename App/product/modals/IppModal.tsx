/*
 * Shows instalment plans as folding rows in a box and scrolls an opened row into view. Layout and
 * scroll events write the row heights, the visible height and the offset into plain fields, so
 * measuring causes no new render. When a row opens, a timer waits for its layout and then reads
 * those fields to decide whether to scroll.
 */
import { Component, createRef, type Ref } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { getWindowSize } from '../../core/common/windowSize';
import { AlertModal } from '../../ui/boxes/AlertModal';
import { ToggleItem } from '../../ui/folding/ToggleItem';
import { FRAME_MS } from '../../ui/scrolling/sceneScroll';
import { CvnText } from '../../ui/text/CvnText';
import type { IppContent } from '../logic/buildProductViewData';
import { getProductLabel } from '../logic/getProductLabel';
import { IppModalStyleFactory } from './IppModalStyleFactory';

/** The time that an opened row needs to lay out its terms. */
const LAYOUT_MS = Platform.OS === 'android' ? 600 : 400;

interface IppModalProps {
  /**
   * Without it nothing is rendered, so the ref has no box to open either.
   */
  data?: IppContent | null;
  title?: string;
  subTitle?: string;
  getRef: Ref<AlertModal>;
  /**
   * A share of the window's height, 0.7 unless given.
   */
  maxHeightPercentage?: number;
}

/** The instalment plans, a row for each bank. The box grows with its open rows, then scrolls. */
export class IppModal extends Component<IppModalProps> {
  private list = createRef<ScrollView>();
  /**
   * Held by row index and overwritten whenever a row is laid out again, so an opened row counts
   * with its terms.
   */
  private rowHeights: number[] = [];
  private visibleHeight = 0;
  /**
   * Set back to 0 when the box closes.
   */
  private offset = 0;
  private timer?: ReturnType<typeof setTimeout>;

  override componentWillUnmount() {
    // A pending timer would otherwise run after the component is gone.
    clearTimeout(this.timer);
  }

  /**
   * An arrow property keeps its this when it is handed to the rows as onToggle.
   */
  private revealRow = (isOpen: boolean, index = 0) => {
    if (!isOpen) {
      return;
    }
    // Of two rows opened in quick succession, the later one is revealed.
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      // Heights of 50, 200 and 50 with row 1 opened give a rowEnd of 250. If 180 is visible, 70 is
      // hidden, and the list scrolls to 70.
      const rowEnd = this.rowHeights.slice(0, index + 1).reduce((sum, height) => sum + height, 0);
      const hidden = rowEnd - this.visibleHeight;
      // A list that is already scrolled that far stays put, so opening a row never moves it
      // backwards.
      if (hidden > this.offset) {
        this.list.current?.scrollTo({ y: hidden });
      }
    }, LAYOUT_MS);
  };

  override render() {
    const { data, subTitle, getRef, maxHeightPercentage = 0.7 } = this.props;
    if (!data) {
      return null;
    }
    // An empty title falls back to the label too, and the result also names the box for screen
    // readers.
    const title = this.props.title || getProductLabel('ippModal-title');
    const { width, height } = getWindowSize();
    const { plan, ...table } = IppModalStyleFactory.getStyle(width, height * maxHeightPercentage);
    return (
      <AlertModal
        ref={getRef}
        modalStyle={table.styles}
        containerContentStyle={table.content}
        closeBtnStyle={table.closeButton}
        showCloseButton
        touchToClose={false}
        swipeToClose={false}
        onClosed={() => (this.offset = 0)}
        accessibilityLabel={title}
      >
        <View style={table.titleBlock}>
          <CvnText style={table.title} role="heading">
            {title}
          </CvnText>
          {subTitle ? <CvnText style={table.subTitle}>{subTitle}</CvnText> : null}
        </View>
        <ScrollView
          ref={this.list}
          style={table.list}
          contentContainerStyle={table.listContent}
          bounces={false}
          scrollEventThrottle={FRAME_MS}
          onScroll={({ nativeEvent }) => (this.offset = nativeEvent.contentOffset.y)}
          onLayout={({ nativeEvent }) => (this.visibleHeight = nativeEvent.layout.height)}
        >
          {getEntries(data.option).map(({ bankdisplay, terms }, index) => (
            <ToggleItem
              key={index}
              index={index}
              title={getText(bankdisplay)}
              touchableStyle={plan.header}
              titleContainerStyle={plan.title}
              detailViewStyle={plan.terms}
              onToggle={this.revealRow}
              onItemLayout={(_, event) =>
                (this.rowHeights[index] = event.nativeEvent.layout.height)
              }
              detail={getEntries(terms).map((term, position) => (
                <View key={position} style={plan.term}>
                  <CvnText style={plan.number}>{`${position + 1}.`}</CvnText>
                  <CvnText style={plan.text}>{getText(term)}</CvnText>
                </View>
              ))}
            />
          ))}
        </ScrollView>
      </AlertModal>
    );
  }
}

import { Children, Component, createRef, type ReactNode } from 'react';
import { Animated, Platform, ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { LastPress } from '../../core/common/LastPress';
import { getWindowSize } from '../../core/common/windowSize';
import { hasKeyboardFocus } from '../../core/platform/keyboardFocus';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { CarouselStyleFactory } from './CarouselStyleFactory';
import { CvnText } from '../text/CvnText';
import { FRAME_MS, type ScrollEvent } from '../scrolling/sceneScroll';
import { TouchSurface } from '../buttons/TouchSurface';

interface CarouselProps {
  height: number;
  /** The window's width unless given. */
  width?: number;
  /** Off while nobody sees the carousel. */
  autoplay?: boolean;
  /** How long a page stays, in seconds. */
  autoplayTimeout?: number;
  showPagination?: boolean;
  /** "1/3" in place of the dots. */
  paginationNumber?: boolean;
  /** Distance of the dots, or of the page number, from the lower edge. */
  dotsBottom?: number;
  /** Without it there are no arrows. */
  prevButton?: ReactNode;
  nextButton?: ReactNode;
  ctrlButtonStyle?: StyleProp<ViewStyle>;
  /** For pages without links: the keyboard turns them once it can stop there. */
  isFocusable?: boolean;
  children: ReactNode;
}

interface CarouselState {
  page: number;
  /** Pages are drawn when they may come next, so that their pictures don't load for nobody. */
  lastDrawn: number;
}

const FADE_MS = 200;

/**
 * Pages side by side, turned by the finger, by arrows, or by themselves. After the last page comes
 * the first one again.
 */
export class Carousel extends Component<CarouselProps, CarouselState> {
  override state: CarouselState = { page: 0, lastDrawn: 1 };

  private frame = createRef<View>();
  private scrollView = createRef<ScrollView>();
  private opacity = new Animated.Value(1);
  private timer?: ReturnType<typeof setTimeout>;

  override componentDidMount() {
    this.startTimer();
  }

  override componentDidUpdate(prevProps: CarouselProps, prevState: CarouselState) {
    const { width, autoplay, autoplayTimeout, children } = this.props;
    const last = Math.max(0, this.countPages() - 1);
    if (this.state.page > last) {
      this.jumpTo(last);
    } else if (width !== prevProps.width) {
      this.jumpTo(this.state.page);
    }
    const isOtherRhythm =
      autoplay !== prevProps.autoplay ||
      autoplayTimeout !== prevProps.autoplayTimeout ||
      Children.count(children) !== Children.count(prevProps.children);
    if (isOtherRhythm || this.state.page !== prevState.page) {
      this.startTimer();
    }
  }

  override componentWillUnmount() {
    this.opacity.stopAnimation();
    // Last, since a fade that ends may start it.
    clearTimeout(this.timer);
  }

  private countPages = () => Children.toArray(this.props.children).length;

  private getWidth = () => this.props.width ?? getWindowSize().width;

  /** Each page, and each page touched, stays for the full time. */
  private startTimer() {
    clearTimeout(this.timer);
    const { autoplay = true, autoplayTimeout = 6 } = this.props;
    if (autoplay && this.countPages() > 1) {
      this.timer = setTimeout(this.turnByItself, autoplayTimeout * 1000);
    }
  }

  /**
   * A page that turned away would take the focused link out of sight. On iPhones React Native takes
   * any scroll for the work of a finger that is down anywhere on the page, whose press is then lost:
   * so there the next page comes in one step, and not under a finger.
   */
  private turnByItself = () => {
    const isIPhone = Platform.OS === 'ios';
    if (hasKeyboardFocus(this.frame.current) || (isIPhone && LastPress.isHeld())) {
      this.startTimer();
    } else if (isIPhone) {
      this.fadeTo((this.state.page + 1) % this.countPages(), LastPress.isHeld);
    } else {
      this.showNext();
    }
  };

  private showNext = () => this.turnTo(this.state.page + 1);

  private showPrevious = () => this.turnTo(this.state.page - 1);

  private turnTo(target: number) {
    const count = this.countPages();
    const page = (target + count) % count;
    if (page === target || count === 2) {
      this.scrollView.current?.scrollTo({ x: page * this.getWidth(), animated: true });
      this.startTimer();
    } else {
      this.fadeTo(page);
    }
  }

  /** From one end to the other: running back past all pages would look like a mistake. */
  private fadeTo(page: number, isCalledOff = () => false) {
    const fade = (toValue: number) =>
      Animated.timing(this.opacity, {
        toValue,
        duration: FADE_MS,
        useNativeDriver: Platform.OS !== 'web',
      });
    fade(0).start(() => {
      if (isCalledOff()) {
        this.startTimer();
      } else {
        this.jumpTo(page);
      }
      fade(1).start();
    });
  }

  private jumpTo(page: number) {
    this.scrollView.current?.scrollTo({ x: page * this.getWidth(), animated: false });
    this.setPage(page);
  }

  private setPage(page: number) {
    this.setState(({ lastDrawn }) => ({ page, lastDrawn: Math.max(lastDrawn, page + 1) }));
  }

  private onScroll = ({ nativeEvent }: ScrollEvent) => {
    const page = Math.round(nativeEvent.contentOffset.x / this.getWidth());
    if (page !== this.state.page && page >= 0 && page < this.countPages()) {
      this.setPage(page);
    } else {
      this.startTimer();
    }
  };

  override render() {
    const { height, showPagination = true, prevButton, children } = this.props;
    const width = this.getWidth();
    const pages = Children.toArray(children);
    const style = CarouselStyleFactory.getStyle();
    return (
      <View ref={this.frame} style={[style.frame.styles, { width, height }]}>
        <Animated.View style={{ opacity: this.opacity }}>
          <ScrollView
            ref={this.scrollView}
            tabIndex={this.props.isFocusable ? 0 : undefined}
            horizontal
            pagingEnabled
            showsHorizontalScrollIndicator={false}
            scrollEnabled={pages.length > 1}
            scrollEventThrottle={FRAME_MS}
            onScroll={this.onScroll}
            style={{ width, height }}
          >
            {pages.map((page, index) => (
              <View key={index} style={{ width, height }}>
                {index <= this.state.lastDrawn && page}
              </View>
            ))}
          </ScrollView>
        </Animated.View>
        {showPagination && pages.length > 1 && this.renderPagination(pages.length)}
        {prevButton && this.renderArrows()}
      </View>
    );
  }

  private renderPagination(count: number) {
    const { paginationNumber, dotsBottom: bottom = GridLayout.isTablet ? 20 : 25 } = this.props;
    const { dots, pageNumber } = CarouselStyleFactory.getStyle();
    if (paginationNumber) {
      return (
        <View style={[pageNumber.styles, { bottom }]}>
          <View style={pageNumber.strip}>
            <CvnText style={pageNumber.text}>{`${this.state.page + 1}/${count}`}</CvnText>
          </View>
        </View>
      );
    }
    return (
      <View style={[dots.styles, { bottom }]}>
        {Array.from({ length: count }, (_, index) => (
          <View key={index} style={index === this.state.page ? dots.activeDot : dots.dot} />
        ))}
      </View>
    );
  }

  private renderArrows() {
    const { prevButton, nextButton, ctrlButtonStyle, height } = this.props;
    const { arrows } = CarouselStyleFactory.getStyle();
    return (
      <View style={[arrows.styles, { height }, ctrlButtonStyle]}>
        <TouchSurface
          style={arrows.arrow}
          role="button"
          accessibilityLabel={getAccessibilityLabel('previous')}
          onPress={this.showPrevious}
        >
          {prevButton}
        </TouchSurface>
        <TouchSurface
          style={arrows.arrow}
          role="button"
          accessibilityLabel={getAccessibilityLabel('next')}
          onPress={this.showNext}
        >
          {nextButton}
        </TouchSurface>
      </View>
    );
  }
}

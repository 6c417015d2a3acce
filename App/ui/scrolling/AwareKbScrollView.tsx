import { Component, createRef } from 'react';
import {
  Keyboard,
  Platform,
  ScrollView,
  TextInput,
  type View,
  type KeyboardEvent,
  type LayoutChangeEvent,
  type ScrollViewProps,
} from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { getWindowSize } from '../../core/common/windowSize';
import { CoverableView } from '../boxes/sceneCover';
import {
  FIELD_MARGIN,
  getOverlap,
  getScrollBackOffset,
  getSpaceBelow,
  isCovered,
  type Frame,
} from './keyboardScroll';
import {
  SCROLL_EVENT_INTERVAL,
  SceneScrollContext,
  type SceneScroll,
  type ScrollContainer,
  type ScrollEvent,
} from './sceneScroll';

interface AwareKbScrollViewProps extends ScrollViewProps {
  /** Whether the screen around it is the one that is shown. */
  isActiveScene: () => boolean;
  /** The keyboard covers what lies below the view, as the tab bar. */
  isKeyboardOverlapTarBar?: boolean;
  /** One of `AwareKbScrollView.source`, for screens that need a rule of their own. */
  source?: number;
  /** A frame measured earlier, which holds until there is a new one. */
  scrollViewContainerLayout?: Frame;
  isMeasuredDone?: (frame: Frame) => void;
  /** Screens hand it over with the rest; nothing here needs it. */
  navigator?: unknown;
}

interface AwareKbScrollViewState {
  /** Of the part that the keyboard leaves free; null while there is no keyboard. */
  freeHeight: number | null;
}

interface Measurable {
  measure: (
    callback: (x: number, y: number, width: number, height: number, px: number, py: number) => void,
  ) => void;
}

/** The keyboard and the layout need this long until fields are where they will stay. */
const SETTLE_MS = 200;
const isIos = Platform.OS === 'ios';

function measure(view: Measurable | null | undefined): Promise<Frame | null> {
  return new Promise((resolve) => {
    if (view) {
      view.measure((x, y, width, height, px, py) => resolve({ x, y, width, height, px, py }));
    } else {
      resolve(null);
    }
  });
}

/**
 * The scroll view of every page with text fields: it keeps the focused one above the keyboard and
 * goes back when the keyboard closes. iOS lays the keyboard over the page, so the view shrinks;
 * on Android the shell makes the page smaller. Browsers bring the field into view themselves.
 */
export class AwareKbScrollView
  extends Component<AwareKbScrollViewProps, AwareKbScrollViewState>
  implements ScrollContainer
{
  static readonly source = { Checkout: 0 } as const;
  static override contextType = SceneScrollContext;

  override state: AwareKbScrollViewState = { freeHeight: null };

  private container = createRef<View>();
  private scrollView = createRef<ScrollView>();
  private frame: Frame | null = this.props.scrollViewContainerLayout ?? null;
  private measuredWidth = 0;
  private screenHeight = getWindowSize().height;
  private lastOverlap: number | null = null;
  private isAdjusted = false;
  private subscriptions: { remove: () => void }[] = [];
  private timers = new Set<ReturnType<typeof setTimeout>>();

  override componentDidMount() {
    this.getScene()?.attach(this);
    this.subscriptions = isIos
      ? [
          Keyboard.addListener('keyboardWillShow', this.shrink),
          Keyboard.addListener('keyboardDidShow', this.revealField),
          Keyboard.addListener('keyboardWillHide', this.scrollBack),
        ]
      : [Keyboard.addListener('keyboardDidShow', this.revealField)];
  }

  override componentWillUnmount() {
    this.getScene()?.detach(this);
    this.subscriptions.forEach((subscription) => subscription.remove());
    this.timers.forEach(clearTimeout);
  }

  scrollTo = (position: { x?: number; y?: number; animated?: boolean }) =>
    this.scrollView.current?.scrollTo(position);

  _scrollToTop = () => this.scrollTo({ y: 0 });

  _scrollToBottom = async () => {
    const content = await measure(this.getContent());
    if (this.frame && content && content.height >= this.frame.height) {
      this.scrollView.current?.scrollToEnd();
    }
  };

  /** Brings an element to the middle of the view; the offset moves it up from there. */
  _scrollToRef = (target: unknown, offset: unknown = 0) => {
    if (!target) {
      return;
    }
    this.wait(() => {
      const { frame } = this;
      const content = this.getContent();
      if (frame && content) {
        (target as Partial<View>).measureLayout?.(
          content,
          (_x, top) => {
            const middle = top - frame.height / 2 + Number(offset);
            this.scrollTo({ y: Math.max(0, middle) });
          },
          () => undefined,
        );
      }
    });
  };

  private getScene = () => this.context as SceneScroll | null;

  private getContent(): View | null {
    // The toolkit has it on every platform, but not in its types.
    const scrollView = this.scrollView.current as { getInnerViewRef?: () => View | null } | null;
    return scrollView?.getInnerViewRef?.() ?? null;
  }

  private wait(action: () => void) {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      action();
    }, SETTLE_MS);
    this.timers.add(timer);
  }

  /** Only the first layout tells the whole height: later ones may be the keyboard's doing. */
  private measureContainer = async ({ nativeEvent }: LayoutChangeEvent) => {
    const { source, isActiveScene, isMeasuredDone } = this.props;
    const { width } = nativeEvent.layout;
    // Turned devices and resized windows change the width, keyboards don't.
    if (width === this.measuredWidth) {
      return;
    }
    if (isIos && source === AwareKbScrollView.source.Checkout && !isActiveScene()) {
      return;
    }
    const frame = await measure(this.container.current);
    // Covered pages have no size in browsers.
    if (frame && frame.height > 0) {
      this.measuredWidth = width;
      this.screenHeight = getWindowSize().height;
      this.frame = frame;
      isMeasuredDone?.(frame);
    }
  };

  /** At its first layout a page may still be sliding in, and a phone measures it where it is. */
  private async locate() {
    const place = await measure(this.container.current);
    if (this.frame && place) {
      this.frame = { ...this.frame, px: place.px, py: place.py };
    }
  }

  private getSpaceBelow = () => getSpaceBelow(this.frame, this.screenHeight);

  private async getFieldOverlap(event: KeyboardEvent): Promise<number | null> {
    const field = await measure(TextInput.State.currentlyFocusedInput() as Measurable | null);
    if (!field) {
      return null;
    }
    const isOverTabBar = isIos && this.props.isKeyboardOverlapTarBar;
    const keyboard = event.endCoordinates.height + (isOverTabBar ? 0 : this.getSpaceBelow());
    return getOverlap(field, this.screenHeight, keyboard);
  }

  private async getPosition() {
    const content = await measure(this.getContent());
    return (
      this.frame &&
      content && {
        container: this.frame,
        offset: this.frame.py - content.py + content.y,
        contentHeight: content.height,
      }
    );
  }

  private shrink = async (event: KeyboardEvent) => {
    await this.locate();
    if (!this.frame || !this.props.isActiveScene()) {
      return;
    }
    const bottomInset = initialWindowMetrics?.insets.bottom ?? 0;
    const keyboard = event.endCoordinates.height - bottomInset;
    const covered = this.props.isKeyboardOverlapTarBar ? this.getSpaceBelow() : 0;
    this.setState({ freeHeight: this.frame.height - keyboard + covered });
  };

  private revealField = async (event: KeyboardEvent) => {
    this.lastOverlap = null;
    if (!this.frame && !this.props.isActiveScene()) {
      return;
    }
    await this.locate();
    const overlap = await this.getFieldOverlap(event);
    if (isIos) {
      const position = await this.getPosition();
      if (isCovered(overlap) && position) {
        this.isAdjusted = true;
        this.scrollTo({ y: position.offset + overlap + FIELD_MARGIN });
      }
      this.lastOverlap = overlap;
    } else if (isCovered(overlap)) {
      this.wait(async () => {
        const position = await this.getPosition();
        if (position) {
          this.scrollTo({ y: position.offset + FIELD_MARGIN });
        }
      });
    }
  };

  private scrollBack = async () => {
    this.setState({ freeHeight: null });
    const position = await this.getPosition();
    if (!position) {
      return;
    }
    const { isAdjusted, lastOverlap } = this;
    const offset = getScrollBackOffset({ ...position, isAdjusted, lastOverlap });
    if (offset !== null) {
      this.scrollTo({ y: offset });
    }
    if (position.offset + position.container.height > position.contentHeight) {
      this.isAdjusted = false;
    }
    this.lastOverlap = null;
  };

  private handleScroll = (event: ScrollEvent) => {
    this.getScene()?.onScroll(event);
    this.props.onScroll?.(event);
  };

  override render() {
    const { freeHeight } = this.state;
    return (
      <CoverableView
        ref={this.container}
        style={freeHeight === null ? { flex: 1 } : { height: freeHeight }}
        onLayout={this.measureContainer}
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          {...this.props}
          ref={this.scrollView}
          scrollEventThrottle={SCROLL_EVENT_INTERVAL}
          onScroll={this.handleScroll}
        />
      </CoverableView>
    );
  }
}

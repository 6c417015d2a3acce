import { Animated, Platform } from 'react-native';

/** Movements smaller than this near the top change nothing. */
const THRESHOLD = 6;
const HISTORY_LENGTH = 6;
const SLIDE_MS = 125;
/** Stays visible of a hidden bar on iOS, behind the status bar. */
const IOS_STRIP = 20;

interface ScrollHandlerOptions {
  /** Above this offset the bar is always shown. */
  breakpoint: number;
  /** Follows the bar's top: 0 shown, negative hidden. */
  animatedValue: Animated.Value;
  barHeight: number;
}

/** Hides a bar while the content runs down and shows it again when it runs up. */
export class ScrollHandler {
  private lastOffset = 0;
  private isHidden = false;
  private history: number[] = [];

  constructor(private options: ScrollHandlerOptions) {}

  handleScroll(offset: number) {
    if (offset < this.options.breakpoint) {
      this.setHidden(false);
    } else {
      this.history = [...this.history, offset - this.lastOffset].slice(-HISTORY_LENGTH);
      const runsDown = this.history.every((difference) => difference > 0);
      const runsUp = this.history.every((difference) => difference < 0);
      if (offset > THRESHOLD && (runsDown || runsUp)) {
        this.setHidden(runsDown);
      }
    }
    this.lastOffset = offset;
  }

  private setHidden(isHidden: boolean) {
    if (isHidden === this.isHidden) {
      return;
    }
    this.isHidden = isHidden;
    const { animatedValue, barHeight } = this.options;
    const hiddenTop = -barHeight + (Platform.OS === 'ios' ? IOS_STRIP : 0);
    Animated.timing(animatedValue, {
      toValue: isHidden ? hiddenTop : 0,
      duration: SLIDE_MS,
      useNativeDriver: false,
    }).start();
  }
}

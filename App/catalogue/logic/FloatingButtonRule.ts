import { REST_MS, type ScrollEvent } from '../../ui/scrolling/sceneScroll';

/** Scrolled down no further than this, the list's top is near enough. */
const NEAR_TOP = 100;

/**
 * Decides when the floating button shows: once its list rests below its top. A list that moves
 * leaves the button as it is.
 */
export class FloatingButtonRule {
  /** The list's last offset, for screens that bring it back there. */
  offset = 0;
  private isShown = false;
  private restTimer?: ReturnType<typeof setTimeout>;
  private onChange?: () => void;

  getIsShown = () => this.isShown;

  /** For the one button that follows the rule. Its list goes with it, and comes back at its top. */
  subscribe = (onChange: () => void) => {
    this.onChange = onChange;
    return () => {
      clearTimeout(this.restTimer);
      this.onChange = undefined;
      this.isShown = false;
    };
  };

  onScroll = ({ nativeEvent }: ScrollEvent) => {
    this.offset = nativeEvent.contentOffset.y;
    clearTimeout(this.restTimer);
    this.restTimer = setTimeout(this.decide, REST_MS);
  };

  /** The list has come to rest, or stands on the page for the first time. */
  decide = () => this.set(this.offset > NEAR_TOP);

  /** For screens with a reason of their own; it holds until the list rests again. */
  set = (isShown: boolean) => {
    this.isShown = isShown;
    this.onChange?.();
  };
}

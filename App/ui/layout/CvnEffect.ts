/*
 * Chooses and starts the animation for a screen's layout change. An update goes through
 * registerAnimation, which picks a preset by screen name and by comparing new with previous props
 * or state, then passes it to trigger. When no rule applies nothing is configured, and the layout
 * changes without animation. Callers can also use trigger directly with a preset of their choice.
 */
import { LayoutAnimation, type LayoutAnimationConfig } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';

/* Each preset animates the next layout pass only. Browsers have no such animation: they jump. */

const { Types, Properties } = LayoutAnimation;
const linearOpacity = { type: Types.linear, property: Properties.opacity };
const linearScale = { type: Types.linear, property: Properties.scaleXY };

/**
 * Entries with only an update move views that stay; fade instead covers views that appear or go.
 */
const presets = {
  bounce: { duration: 600, update: { type: Types.spring, springDamping: 0.4 } },
  linear: { duration: 300, update: linearScale },
  fade: { duration: 600, create: linearOpacity, delete: linearOpacity },
  showTabFast: { duration: 150, update: linearScale },
} satisfies Record<string, LayoutAnimationConfig>;

interface WithCart {
  cart?: { itemCount?: number } | null;
}
interface WithChoice {
  choice?: { selectedGroup?: unknown };
}
interface WithFocus {
  focused?: unknown;
}

/** An item left the bag. */
function hasFewerItems(props: WithCart, prevProps: WithCart): boolean {
  // Both bags must exist, so a bag that has just loaded never counts as a loss. A missing count is
  // 0: from 2 to 1 gives true, from 0 to nothing false.
  return (
    !!props.cart &&
    !!prevProps.cart &&
    (props.cart.itemCount ?? 0) < (prevProps.cart.itemCount ?? 0)
  );
}

/** Which preset an update of a screen deserves, if any. */
function choosePreset(
  screenName: string,
  props: object | null,
  state: object | null,
  prevProps: object | null,
  prevState: object | null,
): LayoutAnimationConfig | null {
  switch (screenName) {
    case 'cart':
      // Spreading null gives an empty object, so missing props read as no bag.
      return hasFewerItems({ ...props }, { ...prevProps }) ? presets.bounce : null;
    case 'checkout': {
      const group = (state as WithChoice | null)?.choice?.selectedGroup;
      const prevGroup = (prevState as WithChoice | null)?.choice?.selectedGroup;
      // Going from no group to a first one counts as a change too.
      return group !== prevGroup ? presets.bounce : null;
    }
    case 'eventDetail':
    case 'boutiqueDetail': {
      // Any difference counts, so losing focus fades as well as gaining it.
      const isFocusNew =
        (state as WithFocus | null)?.focused !== (prevState as WithFocus | null)?.focused;
      return isFocusNew && !GridLayout.isTablet ? presets.fade : null;
    }
    default:
      return null;
  }
}

export const CvnEffect = {
  ...presets,

  trigger(preset: LayoutAnimationConfig = presets.linear): void {
    LayoutAnimation.configureNext(preset);
  },

  /** Called after every update of the screen that is shown. */
  registerAnimation(...update: Parameters<typeof choosePreset>): void {
    const preset = choosePreset(...update);
    if (preset) {
      CvnEffect.trigger(preset);
    }
  },
};

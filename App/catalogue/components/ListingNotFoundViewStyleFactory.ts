/*
 * Holds the measures and colours of the page shown for a missing listing. Nearly all are fixed
 * when the module loads, from the tablet flag; getStyle adds the one width that follows the
 * window.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';

const { isTablet } = GridLayout;
/**
 * Part of a phone's window that the banner message may fill before it wraps.
 */
const MESSAGE_SHARE = 0.53;

const title = { ...Texts.Lato_16_900, letterSpacing: 1 } as const;

/**
 * Shared by all callers, as getStyle copies the top level only; a change to a nested record would
 * show everywhere. On a phone 414 wide the banner is 340 high and a link 140.
 */
const base = {
  styles: { ...Colors._bgGrey, flex: 1 },
  /** As wide as the window, and as high as the picture then is. */
  picture: {
    frame: { justifyContent: 'center' },
    image: { width: '100%', height: undefined },
  },
  banner: {
    ratio: { aspectRatio: isTablet ? 1024 / 400 : 414 / 340 },
    text: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      left: 0,
      paddingLeft: 30,
      justifyContent: 'center',
      alignItems: 'flex-start',
    },
    title,
    subtitle: { ...Texts.Lato_14_900, marginTop: 5 },
    message: { ...Texts.Lato_12_400, lineHeight: 17, marginTop: 10 },
    browse: Colors.black,
    event: Colors.white,
    button: { width: 146, marginTop: 25 },
  },
  events: {
    title: {
      ...title,
      ...Colors.black,
      ...Colors._white,
      paddingTop: 30,
      paddingBottom: 10,
      textAlign: 'center',
    },
  },
  link: {
    styles: { ...Colors._white, paddingTop: 0.5 },
    title: {
      ...title,
      position: 'absolute',
      right: 0,
      left: 0,
      textAlign: 'center',
    },
    ratio: { aspectRatio: isTablet ? 1024 / 240 : 414 / 140 },
  },
} as const;

export const ListingNotFoundViewStyleFactory = {
  getStyle(windowWidth: number) {
    // A phone window of 400 gives 400 * 0.53 = 212, while a tablet has 285 at any width.
    return { ...base, messageWidth: isTablet ? 285 : windowWidth * MESSAGE_SHARE };
  },
};

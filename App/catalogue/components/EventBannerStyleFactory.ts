/*
 * Holds the looks of event banners in one constant table, for the cards, the phone head and the
 * tablet head. Text styles are mostly kept apart from colours, because the same lines stand on a
 * dark shade or on a white panel. The table is put together when the module loads, so the tablet
 * check for the countdown's slant is made once.
 */
import { StyleSheet } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Shapes, TabularDigits, Texts } from '../../core/common/styleTokens';

const line = { flexDirection: 'row', alignItems: 'center' } as const;

/**
 * The countdown's fixed height of 20 keeps its line free while the text is empty, so the card
 * doesn't jump when the clock appears.
 */
const texts = {
  subTitle: { ...Texts.Lato_14_400, letterSpacing: 1, textAlign: 'center' },
  title: { ...Texts.Georgia_23_400, textAlign: 'center', marginTop: 4 },
  blurb: { ...Texts.Georgia_13_400, textAlign: 'center', marginTop: 4 },
  shopNow: { ...line, marginTop: 10, gap: 6 },
  shopNowText: { ...Texts.Lato_12_900, letterSpacing: 1 },
  countdown: {
    ...Texts.Lato_14_400,
    height: 20,
    marginTop: 5,
    textAlign: 'center',
    ...TabularDigits,
    fontStyle: GridLayout.isTablet ? 'normal' : 'italic',
  },
} as const;

/**
 * Entries with an underscore are laid over the plain styles beside them. The margin of 20 below a
 * card comes from the picture on large cards and from the panel on small ones, never from both.
 * The panel's top border is set to 0 after the general width of 1, so no line is drawn against the
 * picture. Turning the arrow by 270 degrees makes one that points down point right.
 */
const base = {
  picture: {
    styles: { ...Colors._bgGrey, overflow: 'hidden' },
    _list: { marginBottom: 20 },
  },
  /** Over the picture: the tags at its top, the texts of a large card at its bottom. */
  overlay: { styles: { ...StyleSheet.absoluteFill, justifyContent: 'space-between' } },
  strip: {
    styles: { height: 26, alignItems: 'center', justifyContent: 'center' },
    _vip: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
    text: { ...Colors.white, ...Texts.Lato_12_900, letterSpacing: 1 },
  },
  pills: {
    styles: { ...line, gap: 6, marginBottom: 8 },
    pill: Shapes.rectangleLabel,
    _vip: Colors._black,
    text: { ...Colors.white, ...Texts.Lato_12_900 },
  },
  texts,
  shade: {
    colors: ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.6)'],
    styles: { alignItems: 'center', paddingTop: 50, paddingHorizontal: 20, paddingBottom: 25 },
    /** The head of an event's page has its texts in the middle. */
    _detail: { flex: 1, justifyContent: 'center' },
    textColor: Colors.white,
  },
  panel: {
    styles: {
      ...Colors._white,
      borderColor: Colors.lineGrey.color,
      borderWidth: 1,
      borderTopWidth: 0,
      alignItems: 'center',
      minHeight: 112,
      paddingTop: 20,
      paddingHorizontal: 20,
      paddingBottom: 20,
      marginBottom: 20,
    },
    textColor: Colors.black,
    arrow: { transform: [{ rotate: '270deg' }] },
  },
  description: {
    styles: { margin: 20 },
    text: { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20, textAlign: 'center' },
  },
  /** The head of an event's page on tablets: the texts stand beside the picture. */
  tabletDetail: {
    styles: { flexDirection: 'row' },
    picture: { width: 392, height: 240 },
    texts: { flex: 1, alignItems: 'flex-start', marginHorizontal: 20, marginTop: 25 },
    title: { ...Colors.black, ...Texts.Lato_18_900, marginTop: 4 },
    subTitle: { ...Colors.black, ...texts.subTitle },
    blurb: { ...Colors.black, ...Texts.Georgia_13_400, marginTop: 4 },
    description: { marginTop: 15, alignSelf: 'stretch' },
    descriptionText: { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 },
  },
} as const;

export const EventBannerStyleFactory = {
  getStyle: () => base,
};

/*
 * Holds the bag's styles as one constant table, put together from the shared colour, shape and
 * text tokens. The constants at the top are spread into several entries, so a change to one of
 * them reaches all of those. `GAP` comes from the docking logic, which keeps the spacing drawn
 * here and the one reckoned with there the same.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';
import { GAP } from '../logic/summaryDocking';

/**
 * The base of the boutique, summary, code, gift card and wishlist cards; its top margin is what
 * sets them apart from each other.
 */
const card = { ...Colors._white, ...Shapes.topBottomGreyBorder, marginTop: GAP } as const;
/**
 * Entries that need a smaller size spread another text token after this one. The later spread
 * wins, so the order must stay.
 */
const heading = { ...Texts.Lato_14_900, ...Colors.black, letterSpacing: 1 } as const;
const text = { ...Texts.Lato_14_400, ...Colors.black } as const;
/**
 * The error row spreads red after this to replace the grey, and keeps the size and line height.
 */
const note = { ...Texts.Lato_13_400, ...Colors.grey, lineHeight: 18 } as const;
/**
 * `as const` keeps 'row' and 'center' as literal types; widened to string, they would no longer
 * fit React Native's style types.
 */
const inline = { flexDirection: 'row', alignItems: 'center' } as const;
/**
 * With the height fixed at 33, vertical padding is set to zero so that it takes no room from the
 * text.
 */
const smallButton = { height: 33, paddingTop: 0, paddingBottom: 0 } as const;

/**
 * `_tabletCard`, `_tabletLines` and `_docked` are added by the components on tablets only.
 * `floating` is limited to the full height of the layout, so a higher stack scrolls within its own
 * view.
 */
const base = {
  page: Colors._grayf4,
  /** Cards reach from edge to edge on phones only. */
  _tabletCard: Shapes.allGreyBorder,
  layout: {
    styles: { flex: 1 },
    content: { paddingBottom: GAP },
    _tabletLines: { paddingLeft: GAP },
    dock: { justifyContent: 'flex-end' },
    _docked: { paddingHorizontal: GAP },
    floating: { position: 'absolute', top: 0, right: GAP, maxHeight: '100%' },
    floatingContent: { paddingLeft: GAP / 2 },
  },
  checkoutBar: {
    ...Colors._white,
    ...Shapes.topGreyBorder,
    height: 60,
    justifyContent: 'center',
    paddingHorizontal: GAP,
  },
  checkoutButton: { height: 42 },
  boutique: {
    styles: card,
    heading: { borderTopWidth: 3, borderTopColor: Colors.black.color },
    divider: { ...Colors._lineGrey, height: 1 },
  },
  line: {
    styles: { paddingTop: GAP, paddingHorizontal: GAP },
    _last: { paddingBottom: 20 },
    estimate: { ...note, marginBottom: 9 },
    box: Shapes.allGreyBorder,
    body: { padding: 20 },
    buttons: { ...inline, columnGap: 15, marginTop: 20 },
    edit: { ...smallButton, width: 90 },
    move: { ...smallButton, ...inline, flex: 1, columnGap: 5, paddingHorizontal: 8 },
    buttonText: { ...heading, ...Texts.Lato_12_900, flexShrink: 1 },
    heart: { width: 15, height: 15 },
    guarantee: { marginTop: 0, paddingTop: 0 },
    remove: {
      styles: {
        position: 'absolute',
        top: 10,
        right: 0,
        width: 70,
        height: 40,
        alignItems: 'flex-end',
        paddingTop: 10,
        paddingRight: 15,
      },
      image: { width: 16, height: 16 },
    },
  },
  summary: {
    styles: card,
    heading: { ...heading, paddingTop: 20, paddingHorizontal: 20 },
    details: { ...Colors._white, ...Shapes.bottomGreyBorder, padding: 20 },
    total: { borderBottomWidth: 0 },
    _tabletTotal: { paddingRight: 20 },
    footer: { paddingHorizontal: 20, paddingBottom: 20, rowGap: 18 },
    help: { styles: { marginLeft: 5 }, image: { width: 16, height: 16 } },
    row: {
      styles: { ...inline, marginTop: 10 },
      label: { ...text, marginLeft: 10, flexShrink: 1 },
      _grey: Colors.grey,
      gap: { flexGrow: 1, minWidth: 3 },
      amount: text,
      error: { ...note, ...Colors.red, marginTop: 5, marginLeft: 30 },
      signIn: { ...Texts.Lato_14_900, ...Colors.gold },
    },
  },
  redeem: {
    styles: card,
    detail: { paddingHorizontal: 20, paddingBottom: 20 },
    header: { paddingVertical: 15 },
    notes: { ...note, marginTop: 12 },
  },
  addGiftCard: {
    styles: { ...card, ...inline, padding: 20 },
    image: { width: 90, height: 118, marginRight: 15 },
    texts: { flex: 1 },
    title: { ...heading, ...Texts.Lato_12_900 },
    description: { ...text, marginTop: 4 },
    value: {
      styles: {
        ...smallButton,
        ...inline,
        ...Shapes.allGreyBorder,
        paddingHorizontal: 12,
        marginTop: 12,
        maxWidth: 200,
      },
      text: { ...text, flex: 1 },
      arrow: { width: 10, height: 10 },
    },
    link: {
      styles: { alignSelf: 'flex-start', marginTop: 12 },
      text: { ...Texts.Lato_14_900, ...Colors.black, textDecorationLine: 'underline' },
    },
  },
  wishlist: { styles: card, heading: { ...heading, padding: 20 } },
} as const;

export const BagStyleFactory = {
  // Hands out the same object at every call, so style references stay equal between drawings.
  // Callers share it and must not change it.
  getStyle: () => base,
};

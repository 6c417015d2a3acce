/*
 * Supplies the shared styles of the sign-in pages. What doesn't depend on the window's width is
 * built once in base; getStyle adds the two entries that do, column and centre. Keys that start
 * with an underscore, such as _error or _onWhite, hold a variant to be laid over the plain styles
 * when that state applies.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Borders, Colors, Shapes, TabularDigits, Texts } from '../../../core/common/styleTokens';
import { getTabletSmallShrinkScale } from '../../../ui/layout/tabletScales';

const { isTablet } = GridLayout;
/**
 * Spread first, since later spreads win: title starts from it and then replaces the colour and the
 * font.
 */
const text = { ...Colors.grey, ...Texts.Lato_14_400, textAlign: 'center' } as const;
const centredRow = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  justifyContent: 'center',
  alignItems: 'center',
} as const;

/**
 * Shared by every getStyle result, because the spread there copies only the top level; changing a
 * nested object would change it for all pages. Some numbers depend on others: numberRow's
 * marginTop of -20 takes back most of subtitle's marginBottom of 24, leaving 4 between them, and
 * the corner icon ends at 20 + 10 + 22 = 52, above centre's paddingTop of 74.
 */
const base = {
  page: { ...Colors._pureBlack, flex: 1 },
  photograph: { ...Shapes.imageBehind, opacity: 0.45 },
  scrollContent: { flexGrow: 1, alignItems: 'center' },
  corner: {
    styles: { position: 'absolute', top: 0, left: 0, width: 100, height: 100, padding: 20 },
    icon: { width: 22, height: 22, marginTop: 10 },
  },
  title: { ...text, ...Colors.white, ...Texts.Lato_16_900, letterSpacing: 1 },
  subtitle: { ...text, lineHeight: 20, marginTop: 8, marginBottom: 24 },
  text,
  centredRow,
  goldLink: { ...Colors.lightGold, ...Texts.Lato_14_900 },
  field: { marginBottom: 1 },
  idleField: {
    containerStyle: { backgroundColor: 'rgba(255, 255, 255, 0.3)' },
    placeholderTextColor: Colors.lightGrey.color,
  },
  markedField: { placeholderTextColor: Colors.grey.color },
  tick: { width: 16, height: 16 },
  nameRow: { styles: { flexDirection: 'row', gap: 1 }, field: { flex: 1 } },
  countryField: {
    styles: { borderWidth: 0, alignItems: 'center' },
    _error: Colors._red4,
  },
  offers: {
    styles: { flexDirection: 'row', alignItems: 'center', paddingTop: 15, paddingBottom: 5 },
    box: {
      ...Borders.solidGrey,
      width: 20,
      height: 20,
      borderRadius: 2,
      alignItems: 'center',
      justifyContent: 'center',
    },
    _ticked: { ...Colors._gold, borderColor: Colors.gold.color },
    text: { ...text, flex: 1, textAlign: 'left', marginLeft: 10 },
  },
  errors: { marginTop: 7 },
  button: { styles: { height: 44, marginTop: 20, marginBottom: 10 }, _inactive: Colors._lightGrey },
  captcha: { styles: { alignItems: 'center', marginTop: 15, gap: 10 } },
  methods: {
    divider: { flexDirection: 'row', alignItems: 'center', height: 67, gap: 12 },
    line: { ...Colors._grey, flex: 1, height: 0.5 },
    text: { ...text, fontStyle: 'italic' },
    row: { flexDirection: 'row', minHeight: 72 },
  },
  footer: { minHeight: 50, marginHorizontal: 20, marginBottom: isTablet ? 80 : 30 },
  forgotPassword: {
    address: { ...text, ...Colors.white, ...Texts.Lato_16_400, marginBottom: 24 },
  },
  verifyMobileNumber: {
    numberRow: { ...centredRow, gap: 10, marginTop: -20, marginBottom: 14 },
    number: { ...Colors.white, ...Texts.Lato_16_400 },
    countdown: { ...text, ...TabularDigits, paddingVertical: 10 },
    _onWhite: {
      page: { alignItems: 'center', paddingTop: 30 },
      text: Colors.black,
      field: Borders.solidLightBlack,
      idleField: { placeholderTextColor: Colors.lightGrey.color },
    },
  },
} as const;

/** The pages in front of the photograph: every way in, and the way to a new password. */
export const LoginStyleFactory = {
  // On a phone the column leaves 20 on either side once centred: a window of 390 gives 390 - 40 =
  // 350. A tablet multiplies by the shrink scale instead. Without an argument the phone width
  // comes to -40 and the tablet's to 0, so callers that read column or centre have to pass the
  // window's width.
  getStyle(windowWidth = 0) {
    const width = isTablet ? windowWidth * getTabletSmallShrinkScale() : windowWidth - 40;
    return {
      ...base,
      column: { width },
      /** Centred in the room that the footer leaves, and clear of the control in the corner. */
      centre: {
        width,
        flexGrow: 1,
        justifyContent: 'center',
        paddingTop: 74,
        paddingBottom: 20,
      } as const,
    };
  },
};

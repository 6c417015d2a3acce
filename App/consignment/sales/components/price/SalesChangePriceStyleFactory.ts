/*
 * Holds the styles of the price form in one object, built when the module loads and returned as it
 * is at each call. Some entries are read as numbers too: the header spacer uses the title width,
 * and the slider is told the width of the thumb. Those sizes therefore have to stay plain numbers.
 */
import { Borders, Colors, Shapes, Texts } from '../../../../core/common/styleTokens';

const text = { ...Colors.black, ...Texts.Lato_13_400, lineHeight: 18 } as const;
/**
 * Equal flex divides the width left by the title column evenly between the cells, with 90 as the
 * least for each.
 */
const cell = {
  flex: 1,
  minWidth: 90,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 6,
} as const;

/**
 * Both tracks are inset by half of this, 10 on either side, which is where the middle of the thumb
 * stands when it touches an end. The label is 80 wide and shifted left by 40, so it centres on the
 * same point.
 */
const THUMB_SIZE = 20;

const base = {
  page: { ...Colors._white, flex: 1 },
  content: { padding: 20, gap: 20 },
  table: {
    styles: { ...Colors._grayf5, paddingHorizontal: 12 },
    header: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
    row: { ...Shapes.topGreyBorder, flexDirection: 'row', alignItems: 'center', minHeight: 64 },
    title: { ...text, width: 87 },
    cell,
    headerText: { ...text, ...Texts.Lato_12_900, textAlign: 'center' },
    value: { ...text, textAlign: 'center' },
    field: {
      ...text,
      ...Colors._white,
      ...Borders.solidGrey,
      width: 78,
      height: 34,
      borderRadius: 4,
      padding: 0,
      textAlign: 'center',
    },
  },
  slider: {
    subtitle: { ...text, ...Texts.Lato_14_400, lineHeight: 20, marginBottom: 12 },
    labelTrack: { height: 18, marginHorizontal: THUMB_SIZE / 2 },
    label: {
      ...text,
      ...Texts.Lato_13_900,
      position: 'absolute',
      width: 80,
      marginLeft: -40,
      textAlign: 'center',
    },
    styles: { height: 40 },
    track: { ...Colors._lineGrey, height: 4, borderRadius: 2, marginHorizontal: THUMB_SIZE / 2 },
    trackBelow: { ...Colors._gold, height: 4, borderRadius: 2 },
    thumb: {
      ...Colors._black,
      width: THUMB_SIZE,
      height: THUMB_SIZE,
      borderRadius: THUMB_SIZE / 2,
    },
    ends: { flexDirection: 'row', justifyContent: 'space-between' },
    end: { ...text, ...Colors.grey },
  },
  note: { ...Colors.grey, ...Texts.Lato_12_400, lineHeight: 17 },
} as const;

export const SalesChangePriceStyleFactory = {
  getStyle: () => base,
};

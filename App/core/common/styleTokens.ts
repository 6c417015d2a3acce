import { PixelRatio, Platform, type TextStyle } from 'react-native';
import { isIphoneX } from './deviceSize';

/** Style fragments: text colours first, then backgrounds, whose names begin with "_". */
export const Colors = {
  red: { color: '#ff0000' },
  red2: { color: '#ff2f2f' },
  red3: { color: '#d0021b' },
  blue: { color: '#1080cc' },
  blue4a90e2: { color: '#4a90e2' },
  gold: { color: '#987a52' },
  lightGold: { color: '#e0b276' },
  lightRed: { color: '#ff4c4c' },
  pureBlack: { color: '#000000' },
  black: { color: '#222222' },
  lightGrey: { color: '#bbbbbb' },
  grey: { color: '#888888' },
  white: { color: '#ffffff' },
  white2: { color: '#f8f8f8' },
  grey2: { color: '#fafafa' },
  green: { color: '#0aad53' },
  green2: { color: '#249f5a' },
  green3: { color: '#14ad53' },
  orange: { color: '#ff9d3f' },
  grayf4: { color: '#f4f4f4' },
  grayf32: { color: '#f3f2f3' },
  lineGrey: { color: '#dddddd' },
  bgGrey: { color: '#eeeeee' },

  _red: { backgroundColor: '#ff0000' },
  _red2: { backgroundColor: '#e34242' },
  _red3: { backgroundColor: '#ffd6d6' },
  _red4: { backgroundColor: '#ffe5e5' },
  _red5: { backgroundColor: '#fedbdb' },
  _red15: { backgroundColor: 'rgba(255, 0, 0, 0.15)' },
  _redError: { backgroundColor: '#fff0f0' },
  _gold: { backgroundColor: '#987a52' },
  _black: { backgroundColor: '#222222' },
  _pureBlack: { backgroundColor: '#000000' },
  _coralPink: { backgroundColor: '#ff5a60' },
  _lightGrey: { backgroundColor: '#bbbbbb' },
  _grey: { backgroundColor: '#888888' },
  _lineGrey: { backgroundColor: '#dddddd' },
  _bgGrey: { backgroundColor: '#eeeeee' },
  _white: { backgroundColor: '#ffffff' },
  _white2: { backgroundColor: '#f8f8f8' },
  _white3: { backgroundColor: '#f6f6f6' },
  _grey2: { backgroundColor: '#fafafa' },
  _green: { backgroundColor: '#0aad53' },
  _orange: { backgroundColor: '#ff9d3f' },
  _gray95: { backgroundColor: '#f2f2f2' },
  _grayf5: { backgroundColor: '#f5f5f5' },
  _blue: { backgroundColor: '#1080cc' },
  _blue2: { backgroundColor: '#3b579d' },
  _grayf0: { backgroundColor: '#f0f0f0' },
  _grayf4: { backgroundColor: '#f4f4f4' },
  _grayf32: { backgroundColor: '#f3f2f3' },
  _transparent: { backgroundColor: 'rgba(0, 0, 0, 0)' },
} as const;

/**
 * Very large system fonts would break the layout, so the text grows with the system's font scale
 * no further than the screen's pixel ratio. Browsers report no font scale.
 */
function limitFontSize(size: number): number {
  const fontScale = Platform.OS === 'web' ? 0 : PixelRatio.getFontScale();
  const pixelRatio = PixelRatio.get();
  return fontScale > pixelRatio ? (size * pixelRatio) / fontScale : size;
}

interface FontPreset {
  fontFamily: string;
  fontSize: number;
  fontWeight: TextStyle['fontWeight'];
}

/** One preset for each "size_weight", named prefix_size_weight. */
function buildPresets<Prefix extends string, SizeAndWeight extends string>(
  prefix: Prefix,
  fontFamily: string,
  sizesAndWeights: SizeAndWeight[],
): Record<`${Prefix}_${SizeAndWeight}`, FontPreset> {
  const presets: Record<string, FontPreset> = {};
  for (const sizeAndWeight of sizesAndWeights) {
    const [size, weight] = sizeAndWeight.split('_');
    presets[`${prefix}_${sizeAndWeight}`] = {
      fontFamily,
      fontSize: limitFontSize(Number(size)),
      fontWeight: weight as TextStyle['fontWeight'],
    };
  }
  return presets as Record<`${Prefix}_${SizeAndWeight}`, FontPreset>;
}

// prettier-ignore
const latoPresets = buildPresets('Lato', 'Lato', [
  '7_400', '8_900', '9_400', '9_900', '10_400', '10_600', '10_900', '11_400', '11_900',
  '12_400', '12_600', '12_900', '13_400', '13_900', '14_400', '14_600', '14_900',
  '15_400', '15_800', '15_900', '16_400', '16_600', '16_900', '18_400', '18_900',
  '20_400', '20_900', '22_900', '24_900', '26_900', '28_900', '30_400', '30_900',
  '36_400', '36_900',
]);

// prettier-ignore
const georgiaPresets = buildPresets('Georgia', 'Georgia', [
  '11_400', '13_400', '14_400', '14_900', '16_400', '18_400', '18_900', '20_400', '22_400',
  '23_400', '24_400', '25_400', '36_400', '48_400',
]);

export const Texts = {
  ...latoPresets,
  // The one preset that is smaller than its name: badges are laid out for size 8.
  Lato_9_400: { ...latoPresets.Lato_9_400, fontSize: limitFontSize(8) },
  ...georgiaPresets,
  ...buildPresets('SFNS_Display', 'SFNS Display', ['11_500', '14_500']),
  ...buildPresets('Quentin', 'Quentin', ['30_400', '36_400', '40_400']),
  ...buildPresets('DeVinneBT', 'DeVinne BT', ['24_400', '26_400', '30_400', '55_400', '64_400']),
};

/** Digits of one width, so that a running clock doesn't move the texts beside it. */
export const TabularDigits: TextStyle = { fontVariant: ['tabular-nums'] };

/**
 * For frames with something beyond their edge, such as a hidden bar or a sheet on its way in.
 * Browsers scroll even what hides its overflow, to show a field that takes the focus.
 */
export const Unscrollable: object = Platform.OS === 'web' ? { overflow: 'clip' } : {};

/** For what covers a page: a double click that meets no word selects the text around it. */
export const Unselectable: object = Platform.OS === 'web' ? { userSelect: 'none' } : {};

export const Borders = {
  solid: { borderWidth: 1, borderStyle: 'solid' },
  solidBlack: { borderWidth: 1, borderColor: Colors.pureBlack.color },
  solidGrey: { borderWidth: 1, borderColor: Colors.lightGrey.color },
  solidLightBlack: { borderWidth: 1, borderColor: Colors.black.color },
} as const;

const greyBorder = { borderColor: Colors.lineGrey.color };

const input = {
  ...Texts.Lato_14_400,
  ...greyBorder,
  padding: 12,
  borderWidth: 1,
  height: 45,
};

export const Shapes = {
  /**
   * An `Image` over the whole of its parent. Its size is given up for the four edges, since phones
   * take "100%" from the parent without its padding.
   */
  imageBehind: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    width: 'auto',
    height: 'auto',
  },
  rectangleLabel: {
    paddingLeft: 6,
    paddingRight: 6,
    paddingTop: 3,
    paddingBottom: 3,
    borderRadius: 2,
  },
  allGreyBorder: { ...greyBorder, borderWidth: 1 },
  topGreyBorder: { ...greyBorder, borderTopWidth: 1 },
  borderLineGrey: { ...greyBorder, borderWidth: 1 },
  bottomGreyBorder: { ...greyBorder, borderBottomWidth: 1 },
  topBottomGreyBorder: { ...greyBorder, borderBottomWidth: 1, borderTopWidth: 1 },
  noBorder: { borderWidth: 0 },
  input,
  inputFocus: { ...input, borderColor: Colors.black.color },
  linePadding: { paddingLeft: 20, paddingRight: 20, paddingTop: 15, paddingBottom: 15 },
  swiperDot: {
    basic: {
      styles: {
        width: 5,
        height: 5,
        backgroundColor: 'rgba(0, 0, 0, 0.3)',
        borderStyle: 'solid',
        borderColor: Colors.white.color,
        borderWidth: 0.3,
        borderRadius: 4,
        marginLeft: 3,
        marginRight: 3,
      },
      active: {
        width: 7,
        height: 7,
        ...Colors._pureBlack,
        borderStyle: 'solid',
        borderColor: Colors.white.color,
        borderWidth: 0.3,
        borderRadius: 6,
        marginLeft: 3,
        marginRight: 3,
      },
      /** Laid over the above in the product page's gallery. */
      pdp: { styles: { marginBottom: 4 }, active: { marginBottom: 4 } },
    },
    heroBanner: {
      styles: { backgroundColor: 'rgba(100, 100, 100, 0.3)', borderWidth: 0 },
      active: { borderColor: Colors.pureBlack.color, borderWidth: 0 },
    },
  },
} as const;

/** iOS devices without a notch draw their status bar inside the navigation bar. */
export const NavBarHeight = Platform.OS === 'ios' && !isIphoneX() ? 64 : 40;

/** The bar of the app's five tabs. */
export const TabBarHeight = 49;

/*
 * Supplies the styles of a boutique's picture, texts, chips, buttons and product blocks. Nearly
 * all of them sit in one constant object built when the module loads; getStyle adds the picture's
 * measures, which it works out anew from the window size on each call. Callers take the parts they
 * need from the merged result.
 */
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors, Texts } from '../../../core/common/styleTokens';
import { getWindowSize } from '../../../core/common/windowSize';

/**
 * Read once at load, so the tablet branches in the constant styles below stay as they were first
 * chosen.
 */
const { isTablet } = GridLayout;
const heading = { ...Texts.Lato_14_900, ...Colors.black } as const;

const base = {
  row: { ...Colors._white, marginBottom: 12 },
  texts: { ...Colors._white, padding: 20, flexGrow: 1 },
  holiday: {
    styles: {
      position: 'absolute',
      top: 0,
      right: 0,
      bottom: 0,
      left: 0,
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.6)',
    },
    text: {
      ...Texts.Lato_14_400,
      ...Colors.white,
      textAlign: 'center',
      lineHeight: 20,
      padding: 10,
      borderWidth: 1,
      borderColor: Colors.white.color,
      marginHorizontal: 80,
      marginTop: isTablet ? 0 : 20,
    },
  },
  name: {
    styles: { ...Texts.Lato_16_900, ...Colors.black, letterSpacing: 1 },
    touch: { width: 220 },
  },
  location: { ...Texts.Lato_13_400, ...Colors.grey, marginTop: 5 },
  about: { ...heading, marginTop: 20, marginBottom: 5 },
  designers: {
    heading,
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 10, marginBottom: 15 },
    chip: { ...Colors._bgGrey, paddingHorizontal: 10, paddingVertical: 7, borderRadius: 2 },
    text: { ...Texts.Lato_12_400, ...Colors.black },
  },
  button: isTablet
    ? ({ position: 'absolute', top: 20, right: 20, height: 33, paddingHorizontal: 20 } as const)
    : { height: 40 },
  arrow: {
    styles: { width: 10, height: 10 },
    _corner: { position: 'absolute', top: 27, right: 20 },
  },
  product: {
    styles: { padding: 20 },
    header: { flexDirection: 'row', alignItems: 'center' },
    headerTexts: { flex: 1 },
    button: { height: 40, marginTop: 20 },
  },
  directory: {
    styles: Colors._bgGrey,
    end: { height: 40 },
    spinner: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  },
} as const;

export const BoutiqueItemStyleFactory = {
  /** `imageSize` is what the picture is asked for in; it is drawn as wide as its pane. */
  getStyle({ hasImagePadding = false } = {}) {
    // On a tablet the picture's pane is half the window, elsewhere the full width.
    const width = getWindowSize().width / (isTablet ? 2 : 1);
    // The height follows from the full pane width, even where the padding narrows the requested
    // width. A tablet window 1000 wide gives a pane of 500, so 500 / (40 / 29) = 362.5 high and,
    // with padding, 476 wide; a phone 400 wide gives 400 by 250.
    const imageSize = {
      width: isTablet && hasImagePadding ? width - 24 : width,
      height: width / (isTablet ? 40 / 29 : 1.6),
    };
    const image = { ...Colors._bgGrey, width: '100%', height: imageSize.height } as const;
    return { ...base, imageSize, image };
  },
};

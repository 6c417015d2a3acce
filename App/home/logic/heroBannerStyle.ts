/*
 * Translates the content's words for alignment, size, font and button look into React Native
 * styles, mostly by table lookup with a fallback for missing or unknown words. Two further
 * functions replace colours for phones. The functions share constant tables and keep no state, so
 * they can be called in any order.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { getEntries } from '../../core/common/getEntries';
import type { FontAttribute } from '../../core/common/types/HomeContent';
import { Texts } from '../../core/common/styleTokens';

/* How the content editors' words for the look of a hero banner turn into styles. */

const WHITE = 'rgb(255,255,255)';
const BLACK = 'rgb(0,0,0)';

/**
 * Holds the words for both axes, so one lookup serves vertical and horizontal placement. Keys must
 * match exactly, in lower case.
 */
const ALIGNMENTS: Record<string, 'flex-start' | 'center' | 'flex-end'> = {
  top: 'flex-start',
  left: 'flex-start',
  middle: 'center',
  center: 'center',
  bottom: 'flex-end',
  right: 'flex-end',
};

export function mapCMSAlignment(alignment = '') {
  return ALIGNMENTS[alignment] ?? 'flex-start';
}

/**
 * Falls back to center, unlike mapCMSAlignment, which falls back to the start.
 */
export function mapTitleDescriptionTextAlignment(alignment?: string): TextStyle['textAlign'] {
  return alignment === 'left' || alignment === 'right' ? alignment : 'center';
}

const TEXT_SIZES: Record<string, TextStyle> = {
  small: Texts.Lato_12_400,
  medium: Texts.Lato_20_400,
  large: Texts.Lato_30_400,
};

/**
 * The fallback is a token of its own, Lato_20_900, and not the medium entry, Lato_20_400.
 */
export function mapTitleDescriptionFontSize(size = ''): TextStyle {
  return TEXT_SIZES[size] ?? Texts.Lato_20_900;
}

const BUTTON_HEIGHTS: Record<string, number> = { small: 33, medium: 38, large: 45 };

export function mapCMSButtonHeight(size = ''): number {
  return BUTTON_HEIGHTS[size] ?? BUTTON_HEIGHTS.medium;
}

const BUTTON_TEXTS: Record<string, TextStyle> = {
  small: Texts.Lato_12_900,
  medium: Texts.Lato_14_900,
  large: Texts.Lato_16_900,
};

export function mapCMSButtonFontStyles(size = '', buttonStyle?: string): TextStyle {
  return {
    ...(BUTTON_TEXTS[size] ?? BUTTON_TEXTS.medium),
    ...(buttonStyle === 'text' && { textDecorationLine: 'underline' }),
  };
}

const ATTRIBUTES: Record<FontAttribute, TextStyle> = {
  bold: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
  strike: { textDecorationLine: 'line-through' },
};

/**
 * Later attributes win. Underline and strike set the same property, so a list with both keeps the
 * one that comes last.
 */
export function mapFontAttributes(attributes?: FontAttribute[] | null): TextStyle {
  return Object.assign({}, ...getEntries(attributes).map((attribute) => ATTRIBUTES[attribute]));
}

export function mapButtonBackgroundBorder(
  buttonStyle?: string,
  color?: string,
  outlineColor?: string,
): ViewStyle {
  // The border takes outlineColor, and color is ignored.
  if (buttonStyle === 'outline') {
    return { backgroundColor: 'transparent', borderWidth: 1, borderColor: outlineColor };
  }
  if (buttonStyle === 'text') {
    return { backgroundColor: 'transparent', borderWidth: 0 };
  }
  // An empty string counts as missing here too. The border has the colour of the fill, so a filled
  // button is framed as wide as an outlined one.
  const fill = color || BLACK;
  return { backgroundColor: fill, borderWidth: 1, borderColor: fill };
}

/**
 * The colour is trimmed and lower-cased before the comparison, so hex itself must be in lower
 * case. A missing colour matches nothing.
 */
const isColor = (color: string | undefined, hex: string) => color?.trim().toLowerCase() === hex;

/** Phones show the texts on white, where the white type of the pictures would vanish. */
export function getPhoneTextColor(color?: string): string {
  return !color || isColor(color, '#ffffff') ? BLACK : color;
}

/** For the same reason a white button turns black on phones, and black type on it white. */
export function getPhoneButtonColors(color?: string, textColor?: string) {
  // Fill and text are judged separately: a white fill with text in #eeeeee turns black and keeps
  // its text colour.
  return {
    fill: !color || isColor(color, '#ffffff') ? '#000000' : color,
    text: !textColor || isColor(textColor, '#000000') ? WHITE : textColor,
  };
}

export const DEFAULT_TEXT_COLOR = WHITE;

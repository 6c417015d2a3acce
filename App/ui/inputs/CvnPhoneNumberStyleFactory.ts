/*
 * Holds the constant styles of the phone number input: title, country button, number area and the
 * look of the idle field. Nothing here depends on the window or the device's size.
 */
import { StyleSheet } from 'react-native';
import { Borders, Colors, Texts } from '../../core/common/styleTokens';

const title = { ...Texts.Lato_14_900 };
/**
 * Common to the framed and the unframed button, so that they differ in border and height alone, 47
 * against 45. A change of width here moves the start of the number field in both forms.
 */
const countryButton = {
  ...Colors._white,
  width: 98,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  paddingHorizontal: 8,
  marginRight: 1,
} as const;

const base = {
  title: {
    styles: { flexDirection: 'row', marginBottom: 7 },
    text: { ...Colors.black, ...title },
    liner: { ...Colors.grey, ...title, marginLeft: 5 },
  },
  row: { styles: { flexDirection: 'row' } },
  countryButton: {
    /** Without a frame as high as the input beside it. */
    styles: { ...countryButton, height: 45 },
    _framed: {
      styles: {
        ...countryButton,
        ...Borders.solid,
        height: 47,
        borderColor: Colors.lightGrey.color,
      },
    },
    _active: { opacity: 0.2 },
    _error: { borderColor: Colors.red.color },
    /** The hairline keeps white flags together. */
    flag: {
      marginRight: 3,
      width: 28,
      height: 21,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: Colors.lightGrey.color,
    },
    text: { ...Colors.black, ...Texts.Lato_14_400, marginRight: 2, flexShrink: 1 },
    _disabled: { text: Colors.lightGrey },
  },
  numberArea: { styles: { flexGrow: 1, flexShrink: 1, flexBasis: 0 } },
  idleInput: {
    containerStyle: { backgroundColor: 'rgba(255, 255, 255, 0.3)' },
    placeholderTextColor: Colors.lightGrey.color,
  },
} as const;

export const CvnPhoneNumberStyleFactory = {
  // Copies the top level only; the nested styles are the same objects for every caller and must be
  // treated as read-only.
  getStyle: () => ({ ...base }),
};

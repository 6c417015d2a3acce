/*
 * Makes the styles for the forms of the search box from one width and height. The two button forms
 * share a centred look, while the field fills the row and leaves space at its end for the clear
 * button, which is positioned absolutely and takes no room itself.
 */
import type { DimensionValue } from 'react-native';
import { Colors, Texts } from '../../core/common/styleTokens';

interface BoxSize {
  width: DimensionValue;
  height: DimensionValue;
}

const text = { ...Texts.Lato_14_400, marginLeft: 9 };

export const SearchBoxStyleFactory = {
  getStyle({ width, height }: BoxSize) {
    const box = {
      ...Colors._white,
      width,
      height,
      borderRadius: 5,
      flexDirection: 'row',
      alignItems: 'center',
    } as const;
    // `flexShrink` lets a long text give way, so that the icon beside it stays within the box.
    const centred = {
      styles: { ...box, justifyContent: 'center' },
      text: { ...text, ...Colors.lightGrey, flexShrink: 1 },
    } as const;
    // The clear button reaches 10 beyond the box at top and bottom: 60 high for a box of 40.
    return {
      _empty: centred,
      _justDisplay: centred,
      /** Being edited. */
      _searched: {
        styles: box,
        icon: { marginLeft: 8 },
        // Room for the clear button at its right end; Android pads fields by itself.
        text: {
          ...text,
          ...Colors.black,
          flex: 1,
          height: '100%',
          padding: 0,
          paddingRight: 20,
          marginRight: 27,
          minWidth: 0,
          // The caret shows the focus; browsers would add a frame.
          outlineStyle: 'solid',
          outlineWidth: 0,
        },
      },
      clearButton: {
        styles: {
          position: 'absolute',
          top: -10,
          right: 0,
          bottom: -10,
          width: 44,
          justifyContent: 'center',
          alignItems: 'flex-end',
        },
      },
    } as const;
  },
};

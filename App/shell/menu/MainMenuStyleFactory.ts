/*
 * Works out the measures and text styles of the main menu from its number of rows. The box and its
 * rows share ROW_HEIGHT, so four entries give a box 200 high with no gap below the last row.
 */
import { StyleSheet } from 'react-native';
import { Colors, NavBarHeight, Texts } from '../../core/common/styleTokens';

const ROW_HEIGHT = 50;
const text = { ...Colors.black, textAlign: 'center' } as const;

export const MainMenuStyleFactory = {
  getStyle(rowCount: number) {
    return {
      /** The list hangs under the navigation bar and is as high as its rows. */
      topOffset: NavBarHeight,
      styles: { height: rowCount * ROW_HEIGHT },
      row: {
        styles: {
          height: ROW_HEIGHT,
          justifyContent: 'center',
          borderBottomWidth: StyleSheet.hairlineWidth,
          borderBottomColor: Colors.lineGrey.color,
        },
        text: { ...text, ...Texts.Lato_13_400 },
        active: { ...text, ...Texts.Lato_13_900 },
      },
    } as const;
  },
};

import { Platform } from 'react-native';
import { Colors, Texts } from '../../core/common/styleTokens';

const MASK_WIDTH = 20;
/** Free after each entry. */
export const EntryGap = 20;

const text = { ...Colors.lightGrey, ...Texts.Lato_14_900 };
const mask = { position: 'absolute', top: 0, bottom: 0, width: MASK_WIDTH } as const;
/** Browsers leave an entry that takes the focus where it is, as long as a part of it shows. */
const roomForFocus: object = Platform.OS === 'web' ? { scrollPaddingInline: 100 } : {};

export const MainMenuBarStyleFactory = {
  getStyle(windowWidth: number) {
    const width = Math.min(0.8 * windowWidth, windowWidth - 104);
    return {
      styles: { width, height: Platform.OS === 'ios' ? 44 : 40, alignSelf: 'center' },
      list: { styles: roomForFocus },
      /** Lets the first and the last entry reach the middle. */
      spacer: { styles: { width: width / 2 } },
      entry: {
        styles: { justifyContent: 'center', paddingRight: EntryGap },
        text,
        active: { ...text, ...Colors.white },
      },
      leftMask: { styles: { ...mask, left: 0 } },
      rightMask: { styles: { ...mask, right: 0 } },
    } as const;
  },
};

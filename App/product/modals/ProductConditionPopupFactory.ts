/*
 * Builds the condition popup's styles for a window width: half of it on a tablet, otherwise all
 * but 24, so that a window of 390 gives a box of 366.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';

export const ProductConditionPopupFactory = {
  getStyle: (windowWidth: number) =>
    ({
      styles: {
        width: GridLayout.isTablet ? windowWidth / 2 : windowWidth - 24,
        alignItems: 'center',
        paddingVertical: 40,
        paddingHorizontal: 35,
      },
      description: {
        ...Colors.black,
        ...Texts.Lato_14_400,
        lineHeight: 20,
        textAlign: 'center',
        marginTop: 15,
      },
      closeButton: { top: 19, right: 19 },
    }) as const,
};

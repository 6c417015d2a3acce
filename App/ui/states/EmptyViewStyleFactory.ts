/*
 * Supplies the styles of an empty page: a fixed part, and two entries worked out from the window
 * width at each call.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Colors, Texts } from '../../core/common/styleTokens';
import { getTabletSmallShrinkScale } from '../layout/tabletScales';

/**
 * Shared by the description and the text above a contact, which differ in their side margins.
 */
const text = {
  ...Colors.black,
  ...Texts.Lato_14_400,
  lineHeight: 20,
  marginTop: 5,
  textAlign: 'center',
} as const;

const base = {
  styles: {
    ...Colors._bgGrey,
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'center',
    alignItems: 'center',
  },
  image: { styles: { width: 50, height: 50 } },
  title: {
    styles: {
      ...Colors.black,
      ...Texts.Lato_14_900,
      letterSpacing: 1,
      lineHeight: 20,
      // Without a text the line stays, which browsers wouldn't do by themselves.
      minHeight: 20,
      marginTop: 19,
      textAlign: 'center',
    },
  },
  descriptionLink: { styles: { ...text, marginHorizontal: 35 } },
  button: {
    styles: { marginTop: 10, height: 44, alignSelf: 'center' },
    text: { ...Colors.white, ...Texts.Lato_14_900, letterSpacing: 1 },
  },
} as const;

export const EmptyViewStyleFactory = {
  // On a phone 400 wide, the description gets side margins of 52 and the buttons a width of 360.
  // `ContactLine` can leave the width out because it reads only `descriptionLink`, which doesn't
  // depend on it.
  getStyle: (windowWidth = 0) => ({
    ...base,
    description: { ...text, marginHorizontal: 0.13 * windowWidth },
    buttonWidth: GridLayout.isTablet ? windowWidth * getTabletSmallShrinkScale() : windowWidth - 40,
  }),
};

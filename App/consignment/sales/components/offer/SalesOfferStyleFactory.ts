/*
 * Holds the styles of the offer components in one constant object. The tablet or phone form of the
 * section is settled once, when the module loads, and getStyle() returns that same object at each
 * call.
 */
import { GridLayout } from '../../../../core/common/GridLayout';
import { Borders, Colors, Shapes, Texts } from '../../../../core/common/styleTokens';

const text = { ...Colors.black, ...Texts.Lato_14_400 } as const;

const base = {
  page: Colors._bgGrey,
  section: GridLayout.isTablet
    ? { ...Colors._white, padding: 20, gap: 12 }
    : { ...Colors._white, ...Shapes.allGreyBorder, margin: 12, padding: 15, gap: 12 },
  text,
  inputRow: { ...Borders.solidGrey, flexDirection: 'row', alignItems: 'center', paddingLeft: 15 },
  input: { flex: 1, height: 43 },
  sheetButton: { height: 45 },
} as const;

export const SalesOfferStyleFactory = {
  getStyle: () => base,
};

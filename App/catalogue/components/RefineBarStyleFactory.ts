/*
 * Gives the refine bar its fixed styles: the bar itself, the sort button and the facet cells. All
 * calls of getStyle share one table.
 */
import { Colors, Texts } from '../../core/common/styleTokens';

const line = { borderColor: Colors.lineGrey.color } as const;

/**
 * Heights include borders in React Native: of the bar's 50 points its two lines take 0.5 each,
 * which leaves the 49 of a facet cell. Change them together.
 */
const base = {
  styles: {
    ...Colors._white,
    ...line,
    flexDirection: 'row',
    height: 50,
    borderTopWidth: 0.5,
    borderBottomWidth: 0.5,
  },
  sort: {
    styles: { ...line, padding: 15, justifyContent: 'center', borderRightWidth: 0.5 },
    image: { width: 20, height: 20 },
  },
  term: {
    styles: {
      ...line,
      height: 49,
      paddingHorizontal: 20,
      justifyContent: 'center',
      borderRightWidth: 0.5,
    },
    name: { ...Texts.Lato_10_900, ...Colors.grey, letterSpacing: 0.5 },
    row: { flexDirection: 'row', alignItems: 'center', marginTop: 3 },
    value: { ...Texts.Lato_13_900, ...Colors.black },
    chosenValue: Colors.gold,
    arrow: { width: 8, height: 8, marginLeft: 5 },
  },
} as const;

export const RefineBarStyleFactory = {
  getStyle: () => base,
};

/*
 * Builds the styles for arranging a return once, when the module loads, with wider margins and a
 * grey page around a white column on tablets. Because isTablet is read at that moment, the styles
 * don't follow a later change of it.
 */
import { GridLayout } from '../../../../core/common/GridLayout';
import { Colors, Shapes, Texts } from '../../../../core/common/styleTokens';

const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 } as const;
/**
 * The order of the spreads matters: the later token replaces whatever it shares with the plain
 * text.
 */
const bold = { ...text, ...Texts.Lato_14_900 } as const;
const { isTablet } = GridLayout;

const base = {
  page: isTablet ? Colors._bgGrey : Colors._white,
  column: isTablet
    ? {
        ...Colors._white,
        marginHorizontal: 154,
        marginVertical: 20,
        borderTopWidth: 3,
        borderColor: Colors.pureBlack.color,
      }
    : {},
  header: { ...Shapes.bottomGreyBorder, padding: 20, gap: 4 },
  title: { ...bold, letterSpacing: 1 },
  methods: { padding: 14 },
  text,
  bold,
  result: {
    styles: { marginHorizontal: isTablet ? 134 : 20, paddingVertical: 35, gap: 20 },
    opening: { alignItems: 'center', gap: 8 },
    picture: { width: 50, height: 50 },
    centred: { ...text, textAlign: 'center' },
    details: { ...Colors._grayf5, padding: 15, gap: 12 },
    facts: { ...Colors._white, padding: 15, gap: 14 },
    footer: { ...text, ...Colors.grey, textAlign: 'center' },
  },
} as const;

/**
 * Every call hands out the same object, so it must not be altered by those who use it.
 */
export const SalesArrangeReturnStyleFactory = {
  getStyle: () => base,
};

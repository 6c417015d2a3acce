/*
 * Styles shared by the collection option cards and their form fields.
 */
import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const text = { ...Colors.black, ...Texts.Lato_14_400, lineHeight: 20 };

/**
 * Names with an underscore inside a group are additions laid over its base style, as OptionCard
 * does with the header when selected.
 */
const base = {
  header: {
    styles: { ...Colors._white, flexDirection: 'row', alignItems: 'center', padding: 15 },
    _selected: Shapes.bottomGreyBorder,
    icon: { width: 25, height: 25, marginRight: 12 },
    title: { ...Colors.black, ...Texts.Lato_14_900, flexShrink: 1 },
  },
  body: { ...Colors._white, padding: 15, gap: 16 },
  field: { gap: 7 },
  /** The shared fields bring a margin of their own. */
  input: { marginBottom: 0 },
  remarks: { height: 100 },
  titleRow: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { ...Colors.black, ...Texts.Lato_14_900 },
  text,
  note: { ...text, ...Colors.grey },
  link: {
    styles: { alignSelf: 'flex-start', paddingVertical: 6 },
    text: { ...text, ...Colors.gold },
  },
} as const;

export const OptionViewStyleFactory = {
  // Hands out one shared object, so callers combine styles in arrays and leave it unchanged.
  getStyle: () => base,
};

/*
 * Gathers the styles of the account's form screens, built once when the module loads and shared by
 * all callers. Two base texts, plain and strong, feed most of the labels and notes.
 */
import { GridLayout } from '../../core/common/GridLayout';
import { Borders, Colors, Shapes, Texts } from '../../core/common/styleTokens';

const text = { ...Colors.black, ...Texts.Lato_14_400 };
/**
 * `strong` is this object as it is, while `title` in the table adds the gap to the field below it.
 */
const title = { ...Colors.black, ...Texts.Lato_14_900 };

/**
 * The form's lower padding is settled at load: 60 on a tablet, 30 elsewhere. The chosen radio ring
 * keeps its size of 20 and thickens its border to 6, which leaves a hole of 20 - 2 × 6 = 8.
 */
const base = {
  form: { ...Colors._white, padding: 20, paddingBottom: GridLayout.isTablet ? 60 : 30 },
  block: { marginBottom: 20 },
  title: { ...title, marginBottom: 7 },
  titleRow: { flexDirection: 'row', justifyContent: 'space-between' },
  text,
  strong: title,
  optional: { ...text, ...Colors.grey },
  note: { ...text, ...Colors.grey, lineHeight: 20, marginBottom: 10 },
  errorLine: { marginTop: 9 },
  nameRow: { styles: { flexDirection: 'row', gap: 9 }, field: { flex: 1 } },
  marker: { icon: { width: 16, height: 16 }, text: { ...Colors.orange, ...Texts.Lato_14_900 } },
  radio: {
    group: { flexDirection: 'row' },
    styles: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 44, gap: 10 },
    ring: { ...Borders.solidGrey, width: 20, height: 20, borderRadius: 10 },
    _selected: { borderWidth: 6, borderColor: Colors.black.color },
  },
  messageField: { height: 100 },
  button: { height: 44, marginBottom: 20 },
  cmsPreview: {
    ...Shapes.bottomGreyBorder,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 65,
    paddingHorizontal: 20,
  },
} as const;

/** The account's forms on white: the profile, the password, the sharing of a gift card. */
export const ProfileDetailStyleFactory = {
  getStyle: () => base,
};

import { Colors, Shapes, Texts } from '../../../../core/common/styleTokens';

const title = { ...Colors.grey, ...Texts.Lato_12_400, textAlign: 'center', marginTop: 6 } as const;

const base = {
  styles: {
    ...Colors._white,
    ...Shapes.topBottomGreyBorder,
    flexDirection: 'row',
    paddingVertical: 14,
  },
  step: { flex: 1 },
  track: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  icon: { width: 22, height: 22 },
  connector: { flex: 1, height: 2, overflow: 'hidden' },
  _solid: Colors._lightGrey,
  /** iOS dashes only a border that goes all around, so all but its top is cut away. */
  dashes: {
    height: 8,
    marginHorizontal: -2,
    borderWidth: 2,
    borderStyle: 'dotted',
    borderColor: Colors.lightGrey.color,
  },
  title,
  _reached: Colors.black,
  _current: Texts.Lato_12_900,
} as const;

export const SalesMultiStepIndicatorFactory = {
  getStyle: () => base,
};

import { Colors, Shapes, Texts } from '../../../core/common/styleTokens';

const base = {
  styles: {
    ...Colors._white,
    ...Shapes.topBottomGreyBorder,
    flexDirection: 'row',
    paddingTop: 18,
    paddingBottom: 14,
  },
  step: { flex: 1, alignItems: 'center' },
  track: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  line: { flex: 1, height: 2 },
  circle: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: Texts.Lato_12_900,
  title: { ...Texts.Lato_14_900, marginTop: 4 },
  reached: Colors.gold.color,
  ahead: Colors.lightGrey.color,
} as const;

export const MultiStepIndicatorFactory = {
  getStyle: () => base,
};

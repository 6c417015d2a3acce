import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { getSliceAngles } from '../../logic/getSliceAngles';

interface DoughnutChartProps {
  /** Width and height. */
  chart_wh: number;
  series: readonly number[];
  sliceColor: readonly string[];
  /** Covers the centre, which turns the pie into a ring. */
  doughnut?: boolean;
  /** As a share of the chart's radius. */
  coverRadius?: number;
  coverFill?: string;
  style?: StyleProp<ViewStyle>;
}

/** In two halves, because a single arc can't close a circle. */
function buildSlicePath(radius: number, from: number, to: number): string {
  const getPoint = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${radius * (1 + Math.sin(angle))} ${radius * (1 - Math.cos(angle))}`;
  };
  const arcTo = (degrees: number) => `A ${radius} ${radius} 0 0 1 ${getPoint(degrees)}`;
  return `M ${radius} ${radius} L ${getPoint(from)} ${arcTo((from + to) / 2)} ${arcTo(to)} Z`;
}

/** Slices run clockwise from the top. */
export function DoughnutChart({
  chart_wh: size,
  series,
  sliceColor,
  doughnut = false,
  coverRadius = 0.6,
  coverFill = '#FFF',
  style,
}: DoughnutChartProps) {
  const radius = size / 2;
  const angles = getSliceAngles(series);
  return (
    <View style={style} aria-hidden>
      <Svg width={size} height={size}>
        {series.map(
          (_value, index) =>
            angles[index] < angles[index + 1] && (
              <Path
                key={index}
                d={buildSlicePath(radius, angles[index], angles[index + 1])}
                fill={sliceColor[index]}
              />
            ),
        )}
        {doughnut && <Circle cx={radius} cy={radius} r={coverRadius * radius} fill={coverFill} />}
      </Svg>
    </View>
  );
}

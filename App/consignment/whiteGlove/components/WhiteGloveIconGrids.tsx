/*
 * Lists the entries of an icon grid one under another, each with its icon beside a bold title and
 * a detail, between an optional heading and an optional closing comment.
 */
import { Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { CvnText } from '../../../ui/text/CvnText';
import type { IconGrid } from '../logic/whiteGloveContent';
import { WhiteGloveCommonStyleFactory } from './WhiteGloveCommonStyleFactory';

interface WhiteGloveIconGridsProps {
  data?: IconGrid;
  title?: string;
  containerExtraStyle?: StyleProp<ViewStyle>;
  gridExtraStyle?: StyleProp<ViewStyle>;
}

/**
 * Without `data` just the title remains, inside the same container. Rows are keyed by index, which
 * suits them as long as they carry no state of their own. The two extra styles come last in their
 * arrays and so override the shared ones.
 */
export function WhiteGloveIconGrids({
  data,
  title,
  containerExtraStyle,
  gridExtraStyle,
}: WhiteGloveIconGridsProps) {
  const { grid, text } = WhiteGloveCommonStyleFactory.getStyle();
  return (
    <View style={[grid.styles, containerExtraStyle]}>
      {!!title && <CvnText style={text.heading}>{title}</CvnText>}
      {data?.items.map((item, index) => (
        <View key={index} style={[grid.row, gridExtraStyle]}>
          <Image source={item.icon} />
          <View style={grid.texts}>
            <CvnText style={text.bold}>{item.title}</CvnText>
            <CvnText style={text.body}>{item.detail}</CvnText>
          </View>
        </View>
      ))}
      {!!data?.comment && <CvnText style={grid.comment}>{data.comment}</CvnText>}
    </View>
  );
}

import { View, type ViewStyle } from 'react-native';
import { Colors } from '../../core/common/styleTokens';
import { CvnText } from '../../ui/text/CvnText';
import { StatusResultType } from '../logic/sellCodes';
import { getLatestResult, type StepResults } from '../logic/sellProgress';
import { SellStyleFactory } from './SellStyleFactory';

const COLOURS: Record<string, ViewStyle | undefined> = {
  [StatusResultType.SUCCESS]: Colors._green,
  [StatusResultType.FAILED]: Colors._red,
};

interface SellBackStatusBadgeProps {
  statusText: string;
  icons?: StepResults;
}

export function SellBackStatusBadge({ statusText, icons }: SellBackStatusBadgeProps) {
  const { badge } = SellStyleFactory.getStyle();
  return (
    <View style={[badge.styles, COLOURS[getLatestResult(icons)] ?? Colors._orange]}>
      <CvnText style={badge.text}>{statusText}</CvnText>
    </View>
  );
}

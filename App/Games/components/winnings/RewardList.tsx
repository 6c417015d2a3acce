/*
 * Lists reward lines, each a date above a box with a badge, a description, an expiry and an
 * amount. The texts arrive finished, and this component only leaves out those that are missing. A
 * line's tone picks the colours of its badge and amount from the theme's table.
 */
import { View } from 'react-native';
import { useWindowSize } from '../../../core/common/windowSize';
import { CvnText } from '../../../ui/text/CvnText';
import type { RewardLine } from '../../logic/historyTexts';
import { type WinningsTheme, WinningsStyleFactory } from './WinningsStyleFactory';

interface RewardListProps {
  lines: readonly RewardLine[];
  theme: WinningsTheme;
}

/**
 * Keys are the lines' indexes, which suits rows without state of their own.
 */
export function RewardList({ lines, theme }: RewardListProps) {
  const table = WinningsStyleFactory.getStyle(theme, useWindowSize().width);
  return (
    <View style={table.list}>
      {lines.map(({ date, badge, tone, description, expiry, amount }, index) => {
        // A line without a tone gives undefined here, and the optional reads below then leave the
        // neutral styles in place.
        const toned = tone && table.tones[tone];
        return (
          <View key={index}>
            <CvnText style={table.date}>{date}</CvnText>
            <View style={table.box}>
              <View style={table.details}>
                {badge !== undefined && (
                  <View style={[table.badge, toned?.badge]}>
                    <CvnText style={[table.badgeText, toned?.badgeText]}>{badge}</CvnText>
                  </View>
                )}
                {description ? <CvnText style={table.description}>{description}</CvnText> : null}
                {expiry ? <CvnText style={table.expiry}>{expiry}</CvnText> : null}
              </View>
              {amount ? <CvnText style={[table.amount, toned?.amount]}>{amount}</CvnText> : null}
            </View>
          </View>
        );
      })}
    </View>
  );
}

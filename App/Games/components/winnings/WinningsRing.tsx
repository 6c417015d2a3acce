/*
 * Draws a campaign's money as a ring with the available amount in the middle. The three slices add
 * up to the cap, so the full circle stands for all that can be won. The chart's centre is covered
 * in the page's colour, and a smaller disc with the text lies over it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useWindowSize } from '../../../core/common/windowSize';
import { decorateNumber } from '../../../core/utils/money';
import { CvnText } from '../../../ui/text/CvnText';
import type { Campaign } from '../../logic/readCampaign';
import { GameColors } from '../GameColors';
import { DoughnutChart } from './DoughnutChart';
import { type WinningsTheme, WinningsStyleFactory } from './WinningsStyleFactory';

interface WinningsRingProps {
  campaign: Campaign;
  theme: WinningsTheme;
  /** Small print under the amount. */
  children?: ReactNode;
}

/** What is spent, what is left to spend and what can still be won, around the amount left. */
export function WinningsRing({ campaign, theme, children }: WinningsRingProps) {
  const { ring, colors } = WinningsStyleFactory.getStyle(theme, useWindowSize().width);
  // With 50 spent, 1200 available and a cap of 2000, the slices are 50, 1200 and 750. Their order
  // must match `sliceColor`, which is paired by index.
  const { spent, available, cap } = campaign;
  return (
    <View style={ring.box}>
      <DoughnutChart
        chart_wh={ring.size}
        series={[spent, available, cap - (spent + available)]}
        sliceColor={[GameColors.spent, colors.earned, GameColors.light]}
        doughnut
        coverRadius={0.74}
        coverFill={colors.page}
      />
      <View style={ring.disc}>
        <CvnText style={ring.amount}>{decorateNumber(available)}</CvnText>
        {children}
      </View>
    </View>
  );
}

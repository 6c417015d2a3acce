import { labelsOf } from '../../localisation/LabelStore';
import type { Campaign } from './readCampaign';

export interface RoundResult {
  title: string;
  reward?: number;
  /** Rounds left; not shown when there is nothing more to win. */
  totalRetry?: number;
  isShowShare: boolean;
  shareTitle?: string;
}

export const getModalLabel = labelsOf('gameScreen-shareModal-');

/** What a player is told after a round, from the campaign as the round has left it. */
export function describeRound(isWon: boolean, campaign: Campaign): RoundResult {
  const { rewards, roundsLeft, isAllWon } = campaign;
  const reward = rewards.at(0)?.amount ?? 0;
  if (isWon && isAllWon) {
    return rewards.length === 1
      ? {
          title: getModalLabel('headerTitleWinAll'),
          reward,
          isShowShare: true,
          shareTitle: getModalLabel('headerTitleShareWinAll'),
        }
      : { title: getModalLabel('headerTitleWinAllManyAttempt'), isShowShare: true };
  }
  const hasEarnedRound = rewards.some(({ type }) => type === 'Generic');
  return {
    title: getModalLabel(isWon ? 'headerTitleWin' : 'headerTitleLose'),
    reward: isWon ? reward : undefined,
    totalRetry: roundsLeft,
    isShowShare: roundsLeft === 0 || hasEarnedRound || isAllWon,
    shareTitle: getModalLabel('headerTitleShareAgain'),
  };
}

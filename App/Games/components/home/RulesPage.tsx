/*
 * Explains the game to a player who can start it, shows the rounds left and leads to play or to
 * the score. The cap is written into the instruction first, and the finished text is then split
 * into plain and emphasised runs. The watch behind the text is dimmed so that the rules stay
 * readable.
 */
import { decorateNumber } from '../../../core/utils/money';
import { generateDynamicValue } from '../../../core/utils/texts';
import { labelsOf } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { emphasiseReadings } from '../../logic/emphasis';
import type { Campaign } from '../../logic/readCampaign';
import { EmphasisedText } from '../EmphasisedText';
import { GameButton } from '../GameButton';
import { GameLifeView } from '../GameLifeView';
import { GameLink } from '../GameLink';
import { GameStyleFactory } from '../GameStyleFactory';
import { TimerFace } from '../TimerFace';

interface RulesPageProps {
  campaign: Campaign;
  onPlay: () => void;
  onViewScore: () => void;
}

/**
 * Shortens the keys used here. `GameButton` looks its label up by itself and so needs the full
 * key.
 */
const label = labelsOf('gameHomeScreen-');

export function RulesPage({ campaign, onPlay, onViewScore }: RulesPageProps) {
  const table = GameStyleFactory.getStyle();
  // Must come before `emphasiseReadings`, which returns runs for `EmphasisedText` and no longer a
  // single string to fill in.
  const rules = generateDynamicValue(label('howToPlayInstruction'), [decorateNumber(campaign.cap)]);
  return (
    <>
      <TimerFace isDimmed>
        <CvnText style={table.rulesTitle} role="heading">
          {label('howToPlayTitle')}
        </CvnText>
        <EmphasisedText
          runs={emphasiseReadings(rules)}
          style={table.rules}
          emphasisStyle={table.emphasis}
        />
      </TimerFace>
      <GameLifeView
        containerStyle={table.rounds}
        gameLifeTitle={label('numberOfRounds')}
        gameLife={campaign.roundsLeft}
      />
      <GameButton labelKey="gameHomeScreen-playNow" onPress={onPlay} />
      <GameLink text={label('viewMyScore')} onPress={onViewScore} />
    </>
  );
}

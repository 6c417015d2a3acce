/*
 * Builds a modal sheet from optional parts: title, reward, rounds left, sharing block, two actions
 * and a close button. Each part appears only when its own prop calls for it, so one component
 * serves both a result and a plain question. The sheet holds no state: presses go to the owner's
 * callbacks, and the owner changes `isOpen`. Backdrop presses and swipes are switched off as ways
 * to close it.
 */
import { ScrollView } from 'react-native';
import { useWindowSize } from '../../core/common/windowSize';
import { decorateNumber } from '../../core/utils/money';
import { LabelStore } from '../../localisation/LabelStore';
import { ModalBox } from '../../ui/boxes/ModalBox';
import { CloseButton } from '../../ui/buttons/CloseButton';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../ui/text/CvnText';
import { buildShareTexts } from '../logic/buildShareTexts';
import type { RoundResult } from '../logic/describeRound';
import { GameColors } from './GameColors';
import { GameLifeView } from './GameLifeView';
import { GameLink } from './GameLink';
import { GameShareModalStyleFactory } from './GameShareModalStyleFactory';
import { ShareEventView } from './sharing/ShareEventView';

/**
 * All fields of a result are optional here. `reward` and `totalRetry` are compared with undefined,
 * so a reward of 0 and a count of 0 rounds are still shown.
 */
interface GameShareModalProps extends Partial<RoundResult> {
  isOpen?: boolean;
  animationDuration?: number;
  isShowCloseButton?: boolean;
  /**
   * Called without the press event. Hiding the close button leaves this callback without a caller,
   * so the owner then needs another way to end the sheet.
   */
  onClosePress?: () => void;
  /**
   * Used when `isShowShare` is set. Without a link, the sharing block leaves out its copy row and
   * its app buttons.
   */
  shareLink?: string;
  campaignHardCap?: number;
  /**
   * A missing or empty text removes the button, whatever `onCtaTopPress` holds; `ctaBotText` works
   * the same way for the link below.
   */
  ctaTopText?: string;
  onCtaTopPress?: () => void;
  ctaBotText?: string;
  onCtaBotPress?: () => void;
}

/** The sheet over the play field: a round's result, or a question. Its owner takes it away. */
export function GameShareModal({
  isOpen = false,
  animationDuration = 0,
  isShowCloseButton = true,
  onClosePress,
  title,
  reward,
  totalRetry,
  isShowShare,
  shareTitle,
  shareLink,
  campaignHardCap = 0,
  ctaTopText,
  onCtaTopPress,
  ctaBotText,
  onCtaBotPress,
}: GameShareModalProps) {
  // The width goes in as an argument because the sheet and the top button are sized from it.
  const table = GameShareModalStyleFactory.getStyle(useWindowSize().width);
  return (
    <ModalBox
      isOpen={isOpen}
      style={table.sheet}
      animationDuration={animationDuration}
      backdropPressToClose={false}
      swipeToClose={false}
      accessibilityLabel={title}
    >
      <ScrollView style={table.scroll} contentContainerStyle={table.content} bounces={false}>
        {title ? <CvnText style={table.title}>{title}</CvnText> : null}
        {reward !== undefined && <CvnText style={table.reward}>{decorateNumber(reward)}</CvnText>}
        {totalRetry !== undefined && (
          <GameLifeView
            containerStyle={table.rounds}
            titleStyle={table.roundsText}
            lifeStyle={totalRetry > 0 ? table.roundsText : table.noRoundsText}
            gameLifeTitle={LabelStore.getLabelWithKey('gameScreen-gameLifeTitle')}
            gameLife={totalRetry}
          />
        )}
        {isShowShare && (
          <ShareEventView
            containerStyle={table.share}
            headerTitle={shareTitle}
            shareLink={shareLink}
            {...buildShareTexts(campaignHardCap)}
          />
        )}
        {ctaTopText ? (
          <CvnCtaButton
            type={CvnCtaButton.type.white}
            buttonText={ctaTopText}
            buttonStyle={table.button}
            buttonTextStyle={table.buttonText}
            onPress={onCtaTopPress}
          />
        ) : null}
        {ctaBotText ? (
          <GameLink text={ctaBotText} color={GameColors.teal} onPress={onCtaBotPress} />
        ) : null}
      </ScrollView>
      {isShowCloseButton && <CloseButton style={table.close} onPress={() => onClosePress?.()} />}
    </ModalBox>
  );
}

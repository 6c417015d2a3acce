/*
 * Tells a visitor that no campaign is running and offers the way to the shop. The heading sits on
 * a stopped watch with a fixed side of 250, not one fitted to the window. The page returns a
 * fragment, so its parent lays the parts out.
 */
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { GameButton } from '../GameButton';
import { GameStyleFactory } from '../GameStyleFactory';
import { TimerFace } from '../TimerFace';

export function CampaignOverPage({ onShop }: { onShop: () => void }) {
  const { largeFaceTitle, paragraph } = GameStyleFactory.getStyle();
  return (
    <>
      <TimerFace size={250}>
        <CvnText style={largeFaceTitle} role="heading">
          {LabelStore.getLabelWithKey('gameHomeScreen-youAreJustALittleTooLate')}
        </CvnText>
      </TimerFace>
      <CvnText style={paragraph}>
        {LabelStore.getLabelWithKey('gameHomeScreen-noCampaignIsRunning')}
      </CvnText>
      <GameButton labelKey="gameHomeScreen-startShopping" onPress={onShop} />
    </>
  );
}

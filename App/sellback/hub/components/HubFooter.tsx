/*
 * Draws the bar with the button that sells the ticked items. The hub counts the ticks and decides
 * what a press does; this part only builds the text and hides itself at zero.
 */
import { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { type HubTab, TAB_TITLE_KEYS } from '../logic/hubTabs';
import { SellBackStyleFactory } from './SellBackStyleFactory';

interface HubFooterProps {
  tab: HubTab;
  count: number;
  onPress: () => void;
}

/** Sells what is ticked on a tab; with nothing ticked it isn't there. */
export function HubFooter({ tab, count, onPress }: HubFooterProps) {
  const { footer } = SellBackStyleFactory.getStyle();
  if (count === 0) {
    return null;
  }
  // Title, count and the upper-cased word make up the text, as in 'SELL BACK 1 ITEM(S)'.
  const title = LabelStore.getLabelWithKey(TAB_TITLE_KEYS[tab]);
  const items = LabelStore.getLabelWithKey('common-itemsParenthesis').toLocaleUpperCase();
  return (
    <View style={footer.styles}>
      <CvnCtaButton
        type={CvnCtaButton.type.black}
        buttonStyle={footer.button}
        buttonText={`${title} ${count} ${items}`}
        onPress={onPress}
      />
    </View>
  );
}

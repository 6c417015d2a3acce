/*
 * Draws a banner that invites the customer to sell back purchases, with a title, a 'new' tag, a
 * line about credits and a button. The button opens the sell-back page through the navigator it is
 * given. The caller's style comes after the banner's own, so it can override margins and the like.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { FeatureFlags } from '../../../core/store/FeatureFlags';
import { getCountry } from '../../../core/store/StoreAccessors';
import { LabelStore } from '../../../localisation/LabelStore';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { OrderStyleFactory } from './OrderStyleFactory';

/**
 * Taken off its object, the function is called without a 'this', so it mustn't come to rely on
 * one.
 */
const { getLabelWithKey } = LabelStore;

interface SellBackPromoBannerProps {
  navigator: NavigationDelegate;
  style?: StyleProp<ViewStyle>;
}

/** Invites members to sell back what they have bought. */
export function SellBackPromoBanner({ navigator, style }: SellBackPromoBannerProps) {
  const { banner } = OrderStyleFactory.getStyle();
  // The flag is looked up for the current country at the moment of the press, not when the banner
  // is drawn, so a country change in between is taken into account.
  const open = () =>
    navigator.go({
      name: 'sellBack',
      isShowSellToCorvane: FeatureFlags.isShowSellCatalog(getCountry()),
    });
  return (
    <View style={[banner.styles, style]}>
      <View style={banner.titleRow}>
        <CvnText style={banner.title}>{getLabelWithKey('common-sellBack')}</CvnText>
        <View style={banner.tag}>
          <CvnText style={banner.tagText}>{getLabelWithKey('common-new').toUpperCase()}</CvnText>
        </View>
      </View>
      <CvnText style={banner.text}>{getLabelWithKey('OrderDetailScreen-receiveCredits')}</CvnText>
      <CvnCtaButton
        type={CvnCtaButton.type.black}
        smallStyle
        buttonStyle={banner.button}
        buttonText={getLabelWithKey('OrderDetailScreen-sellBackNow')}
        onPress={open}
      />
    </View>
  );
}

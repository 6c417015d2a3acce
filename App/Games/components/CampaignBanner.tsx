/*
 * Shows the campaign's banner across the full width, with its own image and fixed height for
 * tablets and for phones.
 */
import { Image } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';

const PHONE = { source: require('../../res/images/social-gifting-banner.jpg'), height: 150 };
const TABLET = {
  source: require('../../res/images/social-gifting-banner-tablet.jpg'),
  height: 351,
};

export function CampaignBanner() {
  const { source, height } = GridLayout.isTablet ? TABLET : PHONE;
  return <Image source={source} style={{ width: '100%', height }} resizeMode="cover" />;
}

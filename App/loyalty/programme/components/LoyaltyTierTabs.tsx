/*
 * Lays out the loyalty tiers as a row of tabs, the selected tier's benefits as rows below it, and
 * a button at the end. The selection lives with the caller: a press reports the tier's name, and
 * the new `selectedTab` decides which benefits are listed. Each row also receives the matching
 * entry from every known tier, so that it can compare them. The button leads members to the shop
 * and others to the login route with `loginView` false.
 */
import { Image, View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { labelsOf } from '../../../localisation/LabelStore';
import type { SceneProps } from '../../../shell/screen/SceneProps';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { LoyaltyTierName } from '../logic/LoyaltyContent';
import type { Benefit, Tier } from '../logic/readLoyaltyContent';
import { BenefitRow } from './BenefitRow';
import { findTierIcon } from './loyaltyIcons';
import { getTierWidth, LoyaltyStyleFactory } from './LoyaltyStyleFactory';

interface LoyaltyTierTabsProps extends Pick<SceneProps, 'navigator' | 'switchTab'> {
  data: readonly Tier[];
  isAuthenticated: boolean;
  /** The name of the selected tier. */
  selectedTab: string;
  onTabPress: (tierName: string) => void;
  onInfoButtonPress: (benefit: Benefit) => void;
}

const label = labelsOf('LoyaltyScreen-');

/** The selected tier's benefits under a row of tabs; on tablets, beside those of the others. */
export function LoyaltyTierTabs({
  data: tiers,
  navigator,
  switchTab,
  isAuthenticated,
  selectedTab,
  onTabPress,
  onInfoButtonPress,
}: LoyaltyTierTabsProps) {
  const { tab, text, footerButton } = LoyaltyStyleFactory.getStyle();
  const { isTablet } = GridLayout;
  // An unknown tier name gives an empty list, so a selection that matches no tier shows the tabs
  // and the button without rows.
  const getBenefits = (tierName: string) =>
    tiers.find(({ Name }) => Name === tierName)?.Items ?? [];

  const renderTab = ({ Name: name, Display }: Tier, index: number) => {
    const isSelected = name === selectedTab;
    // Indexes the styles of both the tab and its title, so the two change together.
    const look = isSelected ? '_enable' : '_disabled';
    const icon = findTierIcon(name, isSelected);
    return (
      <TouchSurface
        key={index}
        style={[tab.styles, tab[look], isTablet ? { width: getTierWidth(name) } : tab._phone]}
        role="tab"
        aria-selected={isSelected}
        onPress={() => onTabPress(name)}
      >
        {icon && <Image source={icon} style={tab.icon} />}
        <CvnText style={[text.tabTitle.styles, text.tabTitle[look]]}>{Display}</CvnText>
      </TouchSurface>
    );
  };

  // Makes one column per `LoyaltyTierName`, in that order, while the tabs follow the order of
  // `data`; on tablets the two line up when `data` has the same order. With 'member' selected, the
  // row for a benefit holds that benefit itself under 'member', and under 'solitaire' and 'black'
  // whatever entry has the same `Name`, or undefined if the tier has none.
  const buildColumns = (benefit: Benefit) =>
    Object.values(LoyaltyTierName).map((tierName) => {
      const isActive = tierName === selectedTab;
      // The active tier needs no lookup. Searching by name would also give the first match to each
      // of two rows that share a name.
      const entry = isActive
        ? benefit
        : getBenefits(tierName).find(({ Name }) => Name === benefit.Name);
      return { tierName, isActive, entry };
    });

  return (
    <View>
      <View style={tab.row} role="tablist">
        {isTablet && (
          <View style={tab.heading}>
            <CvnText style={text.heading}>{label('benefits')}</CvnText>
          </View>
        )}
        {tiers.map(renderTab)}
      </View>
      {getBenefits(selectedTab).map((benefit, index) => (
        <BenefitRow
          key={index}
          benefit={benefit}
          columns={buildColumns(benefit)}
          onInfoButtonPress={onInfoButtonPress}
        />
      ))}
      <CvnCtaButton
        type={CvnCtaButton.type.black}
        buttonText={label(isAuthenticated ? 'shopNowToQualify' : 'signupNow')}
        buttonStyle={[footerButton.styles, isTablet && footerButton._tablet]}
        buttonTextStyle={text.shopNowButton}
        onPress={() =>
          isAuthenticated ? switchTab('shop') : navigator.go({ name: 'login', loginView: false })
        }
      />
    </View>
  );
}

/*
 * Lays out an information page shared by screens that differ in picture and grid. The current
 * country is read once per render and decides both which points are listed and whether the footer
 * leading to the request form appears.
 */
import { Image, type ImageSourcePropType } from 'react-native';
import { Colors } from '../../../core/common/styleTokens';
import { useWindowSize } from '../../../core/common/windowSize';
import { FeatureFlags } from '../../../core/store/FeatureFlags';
import { getCountry } from '../../../core/store/StoreAccessors';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { SceneScrollView } from '../../../ui/scrolling/SceneScrollView';
import { getWhiteGloveContent } from '../logic/whiteGloveContent';
import { WhiteGloveIconGrids } from './WhiteGloveIconGrids';
import { WhiteGloveSellFooter } from './WhiteGloveSellFooter';

/**
 * Height as a share of the window's width: a window 400 wide gives a picture 160 high.
 */
const PICTURE_PROPORTION = 0.4;

interface InformationPageProps {
  picture: ImageSourcePropType;
  /**
   * Names the entry of the content's grid that is called with the country, so a new value here
   * needs a matching function there.
   */
  grid: 'benefit' | 'howItWork';
  navigator: NavigationDelegate;
}

/** A picture and the country's points; where requests are taken, the way to the form. */
export function InformationPage({ picture, grid, navigator }: InformationPageProps) {
  const { width } = useWindowSize();
  const country = getCountry();
  return (
    <SceneScrollView style={Colors._bgGrey} tabIndex={0}>
      <Image source={picture} style={{ width, height: width * PICTURE_PROPORTION }} />
      <WhiteGloveIconGrids data={getWhiteGloveContent().grid[grid](country)} />
      {FeatureFlags.isCanSubmitWhiteGloves(country) && (
        <WhiteGloveSellFooter navigator={navigator} />
      )}
    </SceneScrollView>
  );
}

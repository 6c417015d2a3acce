/*
 * Draws the introduction, the box that leads to the seller's picks, and the refine bar, one under
 * the other. The content and the picks flag come through the context, the refine bar and the
 * callbacks as props. The introduction and the picks box share one measured view, so its height is
 * the distance from the top of the header to the refine bar.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import type { SellCatalogLandingData } from '../../../core/common/types/SellLanding';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../../ui/text/CvnText';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { CatalogueIntroduction } from './CatalogueIntroduction';
import { SellCatalogueStyleFactory } from './SellCatalogueStyleFactory';

/** A grid keeps its header as it was first drawn, so what changes reaches it past the grid. */
export const ListingHeaderContext = createContext<{
  content?: SellCatalogLandingData;
  /**
   * Left out or false, the box with the sell now button isn't drawn. When it comes or goes the
   * measured height changes, and the new offset is reported.
   */
  hasPicks?: boolean;
}>({});

interface ListingHeaderProps {
  /**
   * Drawn outside the measured view, so its own height doesn't count. An introduction of 300 and a
   * picks box of 120, margins included, report 420.
   */
  refineBar: ReactNode;
  /** Told how far down the refine bar begins. */
  onRefineBarPosition: (offset: number) => void;
  onViewPicks: () => void;
}

/** What stands above the products of the sell catalogue. */
export function ListingHeader({ refineBar, onRefineBarPosition, onViewPicks }: ListingHeaderProps) {
  const { content, hasPicks } = useContext(ListingHeaderContext);
  const { fullWidth, sellNow } = SellCatalogueStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  return (
    <View style={fullWidth}>
      <View onLayout={({ nativeEvent }) => onRefineBarPosition(nativeEvent.layout.height)}>
        <CatalogueIntroduction content={content} />
        {hasPicks && (
          <View style={sellNow.styles}>
            <CvnText style={[text.normal, text.centred]}>
              {LabelStore.getLabelWithKey('sellbackCatalogListingScreen-haveAlreadylock')}
            </CvnText>
            <CvnCtaButton
              type={CvnCtaButton.type.black}
              buttonStyle={sellNow.button}
              buttonText={LabelStore.getLabelWithKey('sellbackCatalogListingScreen-sellToUsNow')}
              onPress={onViewPicks}
            />
          </View>
        )}
      </View>
      {refineBar}
    </View>
  );
}

/*
 * Shows one sold item as a picture over its designer, title and price. The card's width is fixed
 * on a tablet and half the window on a phone, which fits the rows of two it is placed in. The
 * title is held to one line, so a long one is cut and does not make the card taller.
 */
import { View } from 'react-native';
import { getText } from '../../../../core/common/getText';
import { GridLayout } from '../../../../core/common/GridLayout';
import type { RecentlySoldItem } from '../../../../core/common/types/Product';
import { decorateNumber } from '../../../../core/utils/money';
import { LabelStore } from '../../../../localisation/LabelStore';
import { PlaceholderImage } from '../../../../ui/pictures/PlaceholderImage';
import { CvnText } from '../../../../ui/text/CvnText';
import { sizePicture } from '../../logic/sizePicture';
import { SellCardStyleFactory } from '../SellCardStyleFactory';

export function RecentlySoldCard({
  item,
  windowWidth,
}: {
  item: RecentlySoldItem;
  windowWidth: number;
}) {
  const { sold } = SellCardStyleFactory.getStyle();
  const width = GridLayout.isTablet ? 256 : windowWidth / 2;
  // The phone picture leaves 24 of the card's width free and keeps a ratio of 166 to 207: a window
  // of 380 gives a card of 190 and a picture of 166 by 207. `contain` fits the whole picture into
  // that frame without cropping.
  const picture = GridLayout.isTablet
    ? { width: 216, height: 270 }
    : { width: width - 24, height: ((width - 24) * 207) / 166 };
  // A price that is missing or zero drops the whole "sold at" line, label included.
  return (
    <View style={[sold.styles, { width }]}>
      <PlaceholderImage
        source={{ uri: sizePicture(item.ImageUrl, picture) }}
        style={picture}
        contentFit="contain"
      />
      <CvnText style={sold.designer}>{getText(item.DesignerName)}</CvnText>
      <CvnText style={sold.title} numberOfLines={1}>
        {getText(item.Title)}
      </CvnText>
      {!!item.Price && (
        <CvnText
          style={sold.price}
        >{`${LabelStore.getLabelWithKey('WhiteGloveScreen-RecentlySoldSoldAt')} ${decorateNumber(item.Price)}`}</CvnText>
      )}
    </View>
  );
}

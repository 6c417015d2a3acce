/*
 * Draws one commission band as a picture with a box of text set towards the opposite side.
 * `measureCard` derives the sizes from the window width, and the texts come from the two
 * describing functions. The picture's measurements serve both `sizePicture` and the style, so the
 * size asked for and the size drawn stay the same.
 */
import { View } from 'react-native';
import { GridLayout } from '../../../../core/common/GridLayout';
import type { WhiteGloveCommission } from '../../../../core/common/types/SellLanding';
import { PlaceholderImage } from '../../../../ui/pictures/PlaceholderImage';
import { CvnText } from '../../../../ui/text/CvnText';
import { describeCommission, describePriceBand } from '../../logic/commissionTexts';
import { choosePicture, sizePicture } from '../../logic/sizePicture';
import { SellCardStyleFactory } from '../SellCardStyleFactory';

interface CommissionCardProps {
  band: WhiteGloveCommission;
  /** The picture stands left and the box right; neighbours take turns. */
  isLeft: boolean;
  windowWidth: number;
}

/**
 * On a tablet two cards fit side by side: a window of 1000 gives a card of 460 and a picture 0.68
 * * 440 = 299.2 wide and about 373.4 high. On a phone the card takes the full width: 390 gives a
 * picture 0.58 * 360 = 208.8 wide and 261 high. An undefined `boxWidth` leaves the phone's box
 * without a set width.
 */
function measureCard(windowWidth: number) {
  if (GridLayout.isTablet) {
    const cardWidth = windowWidth / 2 - 40;
    const width = 0.68 * (cardWidth - 20);
    return {
      cardWidth,
      inset: 10,
      boxWidth: width,
      picture: { width, height: (width * 312) / 250 },
    };
  }
  const width = 0.58 * (windowWidth - 30);
  return {
    cardWidth: windowWidth,
    inset: 15,
    boxWidth: undefined,
    picture: { width, height: (width * 250) / 200 },
  };
}

/** A band of selling prices with what we keep of them. */
export function CommissionCard({ band, isLeft, windowWidth }: CommissionCardProps) {
  const { commission } = SellCardStyleFactory.getStyle();
  const { cardWidth, inset, boxWidth, picture } = measureCard(windowWidth);
  // Either text may be empty and is then skipped; if both are, the box is left out and the picture
  // stands alone.
  const prices = describePriceBand(band);
  const share = describeCommission(band);
  return (
    <View
      style={[
        commission.styles,
        {
          width: cardWidth,
          paddingHorizontal: inset,
          alignItems: isLeft ? 'flex-start' : 'flex-end',
        },
      ]}
    >
      <PlaceholderImage
        source={{ uri: sizePicture(choosePicture(band), picture) }}
        style={picture}
      />
      {!!(prices || share) && (
        <View
          style={[commission.box, { width: boxWidth }, isLeft ? { right: inset } : { left: inset }]}
        >
          {!!prices && <CvnText style={commission.price}>{prices}</CvnText>}
          {!!share && <CvnText style={commission.share}>{share}</CvnText>}
        </View>
      )}
    </View>
  );
}

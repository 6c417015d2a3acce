/*
 * Draws one way of selling as a picture with title and header laid over it, then a description and
 * a link row. The entry's name selects the image helper, the colour of the overlaid texts and
 * their place, while the sizes come from SellStyleFactory and the window's width. The card knows
 * no destination: a press on the link row calls onPress, which the caller supplies.
 */
import { Image, View } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import { Colors } from '../../core/common/styleTokens';
import { useWindowSize } from '../../core/common/windowSize';
import { resizeCdn2Image, resizeImage } from '../../core/utils/images';
import { CvnText } from '../../ui/text/CvnText';
import { PlaceholderImage } from '../../ui/pictures/PlaceholderImage';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { SellStyleFactory } from './SellStyleFactory';

/** What the content editors say about a way of selling. */
export interface SellSectionEntry {
  /** "white_glove", "sell_back" or "wardlyn". */
  name?: string;
  title?: string;
  header?: string;
  description?: string;
  /** The picture on phones and on tablets. */
  banner?: string;
  bannertablet?: string;
  /** In-app path. */
  cta_link?: string;
  cta_text?: string;
}

interface SellMethodCardProps {
  entry: SellSectionEntry;
  onPress: () => void;
}

const CROP = ';mode=crop;anchor=bottomright';

export function SellMethodCard({ entry, onPress }: SellMethodCardProps) {
  const { card, arrow } = SellStyleFactory.getStyle();
  const picture = SellStyleFactory.getPictureStyle(useWindowSize().width);
  const { width, height } = picture.image;
  const address = GridLayout.isTablet ? entry.bannertablet : entry.banner;
  // The two helpers take the size in opposite order: resizeCdn2Image height first, resizeImage
  // width first. The phone picture is square, so swapped arguments would show up on tablets alone,
  // where the height is 176.
  const image =
    entry.name === 'sell_back'
      ? resizeCdn2Image(address, height, width, CROP)
      : resizeImage(address, width, height, CROP);
  // Stands last in the style arrays of the two texts on the picture, so it wins over a colour set
  // before it.
  const color = entry.name === 'white_glove' ? Colors.white : Colors.black;
  return (
    <View style={card.styles}>
      <View>
        <PlaceholderImage
          source={{ uri: image.url }}
          style={picture.image}
          contentFit="cover"
          alt=""
        />
        <View style={[card.texts, entry.name === 'wardlyn' && card._textsAtBottom]}>
          <CvnText style={[card.title, color]}>{entry.title}</CvnText>
          <CvnText style={[card.header, picture.header, color]}>{entry.header}</CvnText>
        </View>
      </View>
      <CvnText style={card.description}>{entry.description}</CvnText>
      <TouchSurface style={card.link} role="link" onPress={onPress}>
        <CvnText style={card.linkText}>{entry.cta_text}</CvnText>
        <Image source={require('../../res/images/icon-down-black.png')} style={arrow} alt="" />
      </TouchSurface>
    </View>
  );
}

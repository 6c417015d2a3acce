/*
 * Shows the searched photo at the head of the results, cropped to fill its frame. Except on
 * tablets, a shade follows the picture as its sibling, which draws it on top.
 */
import { View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import { Picture } from '../../../ui/pictures/Picture';
import { PictureShade } from '../../components/PictureShade';
import { ImageSearchStyleFactory } from './ImageSearchStyleFactory';

/** The picture that was searched with. */
export function ImageSearchHeader({ image }: { image: string }) {
  const { picture } = ImageSearchStyleFactory.getStyle();
  return (
    <View style={picture.frame}>
      <Picture
        source={{ uri: image }}
        style={picture.styles}
        contentFit="cover"
        alt={getAccessibilityLabel('picture')}
      />
      {!GridLayout.isTablet && <PictureShade />}
    </View>
  );
}

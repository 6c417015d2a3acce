/*
 * Requests a product image for the very size it is drawn at, hands a placeholder along, and fits
 * the picture in uncropped.
 */
import { setProductImage } from '../../core/utils/images';
import { Picture } from '../../ui/pictures/Picture';

const PLACEHOLDER = require('../../res/images/placeholder.png');

interface ProductPictureProps {
  url?: string;
  size: { width: number; height: number };
}

export function ProductPicture({ url, size }: ProductPictureProps) {
  const source = setProductImage(url, size.width, size.height, PLACEHOLDER);
  return <Picture source={source} style={size} contentFit="contain" />;
}

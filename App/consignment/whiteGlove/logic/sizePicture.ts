import { getText } from '../../../core/common/getText';
import { GridLayout } from '../../../core/common/GridLayout';
import { buildResizableImageUrl, resizeImage } from '../../../core/utils/images';

export interface PictureSize {
  width: number;
  height: number;
}

/** The address of a picture of the content, at the size at which it is shown. */
export function sizePicture(address: unknown, { width, height }: PictureSize): string {
  return resizeImage(buildResizableImageUrl(getText(address)), width, height).url;
}

/** The picture made for this kind of device, else the other one. */
export function choosePicture({ image, image_tbl }: { image?: string; image_tbl?: string }) {
  return GridLayout.isTablet ? image_tbl || image : image || image_tbl;
}

/*
 * Builds the heading shared by the product page and the sell catalogue; a designer or title
 * without text takes its line away, so the heading may come out empty.
 */
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { getText } from '../../core/common/getText';
import type { Product } from '../../core/common/types/Product';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { ContentStyleFactory } from './ContentStyleFactory';

interface ProductHeadingProps extends Pick<SceneProps, 'navigator'> {
  product: Product;
}

/** The designer, whose name leads to their pieces, and the product's title. */
export function ProductHeading({ product, navigator }: ProductHeadingProps) {
  const { info } = ContentStyleFactory.getStyle();
  const designer = getText(product.Designer?.Name);
  // A title of spaces alone trims to an empty string and so leaves no blank line.
  const title = product.Title?.trim();
  // The screen opened gets the name as written; the capitals are for display only.
  const openDesigner = () =>
    navigator.go({
      name: 'genericLink',
      title: designer,
      url: getText(product.Designer?.UrlName),
      tracking: ANALYTICS_EVENTS.DESIGNER,
    });
  return (
    <>
      {designer ? (
        <TouchSurface style={info.designerLink} onPress={openDesigner} role="link">
          <CvnText style={info.designer}>{designer.toLocaleUpperCase()}</CvnText>
        </TouchSurface>
      ) : null}
      {title ? <CvnText style={info.title}>{title}</CvnText> : null}
    </>
  );
}

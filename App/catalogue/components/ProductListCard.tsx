/*
 * Draws a titled block around products that its parent hands over, with optional dividers above
 * and below it. The Redux store adds the cart, which the card passes on unused to
 * ProductListCardView along with the navigator. That view draws the row and sends the reports,
 * while the frame and the title are drawn here from one shared style table.
 */
import { Component } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';
import type { ProductListItem } from '../../core/common/types/Product';
import type { RootState } from '../../core/store/types';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { CvnText } from '../../ui/text/CvnText';
import { ScriptText } from '../../ui/text/ScriptText';
import { ProductListCardStyleFactory } from './ProductListCardStyleFactory';
import { ProductListCardView } from './ProductListCardView';

interface ProductListCardProps extends Pick<SceneProps, 'navigator'> {
  products?: ProductListItem[];
  /** Without it the card has no title. */
  titleLine1?: string;
  titleLine2?: string;
  /** Smaller titles, for a card between other blocks. */
  isRecommendation?: boolean;
  showTopDivider?: boolean;
  showBottomDivider?: boolean;
  isShowBottomBorder?: boolean;
  /** Told once that the card stands and has products. */
  dataExist?: (hasProducts: boolean) => void;
  cart: RootState['cart'];
}

/** A titled row of products that its page has already loaded. */
class Card extends Component<ProductListCardProps> {
  /**
   * Runs once per mount, and dataExist is called with true or not at all. A parent must read
   * silence as "nothing yet", since an empty list is not reported as false.
   */
  override componentDidMount() {
    const { products, dataExist } = this.props;
    if (products?.length) {
      dataExist?.(true);
    }
  }

  override render() {
    const { products = [], titleLine1, titleLine2, navigator, cart } = this.props;
    const { showTopDivider, showBottomDivider, isShowBottomBorder } = this.props;
    if (products.length === 0) {
      return null;
    }
    const { styles, divider } = ProductListCardStyleFactory.getStyle();
    // The drawn title hangs on titleLine1 alone, but the list's name in reports joins whatever
    // lines there are: "New" and "Arrivals" give "New Arrivals", and with neither it is
    // "product-list-card".
    return (
      <>
        {showTopDivider && (
          <View style={[divider.styles, divider.topBorder, divider.bottomBorder]} />
        )}
        <View style={styles}>
          {titleLine1 ? this.renderTitle() : null}
          <ProductListCardView
            products={products}
            title={[titleLine1, titleLine2].filter(Boolean).join(' ') || 'product-list-card'}
            cart={cart}
            navigator={navigator}
          />
        </View>
        {showBottomDivider && (
          <View
            style={[divider.styles, divider.topBorder, isShowBottomBorder && divider.bottomBorder]}
          />
        )}
      </>
    );
  }

  private renderTitle() {
    const { titleLine1, titleLine2, isRecommendation } = this.props;
    const { title } = ProductListCardStyleFactory.getStyle();
    // Undefined entries in a style array are skipped and later ones win, so a recommendation
    // overrides just the font and overlap.
    const small = isRecommendation ? title._recommendation : undefined;
    return (
      <View style={title.styles}>
        <View style={title.line} />
        <View style={title.texts} role="heading">
          <CvnText style={[title.first, small?.first]}>{titleLine1}</CvnText>
          {titleLine2 ? (
            <ScriptText style={[title.second, small?.second]}>{titleLine2}</ScriptText>
          ) : null}
        </View>
        <View style={title.line} />
      </View>
    );
  }
}

export const ProductListCard = connect(({ cart }: RootState) => ({ cart }))(Card);

import { PureComponent, type ReactNode } from 'react';
import { Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { getText } from '../../../core/common/getText';
import { GridLayout } from '../../../core/common/GridLayout';
import type { BoutiqueSummary } from '../../../core/common/types/Listing';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnSplitView } from '../../../ui/layout/CvnSplitView';
import { Picture } from '../../../ui/pictures/Picture';
import { CvnText } from '../../../ui/text/CvnText';
import { ReadMoreText } from '../../../ui/text/ReadMoreText';
import { PictureShade } from '../../components/PictureShade';
import { buildHolidayText, buildLocationLine, getBoutiqueLabel } from '../logic/boutiqueTexts';
import { BoutiqueItemStyleFactory } from './BoutiqueItemStyleFactory';
import { DesignerChips } from './DesignerChips';

const ARROW = require('../../../res/images/arrow-small-right.png');

const type = { BoutiqueListing: 1, BoutiqueDetail: 2, ProductDetail: 3 } as const;

interface BoutiqueItemProps {
  type?: (typeof type)[keyof typeof type];
  item: BoutiqueSummary;
  /** The card's own action; `showAll` comes from the chip that stands for further designers. */
  onClickBoutique?: (boutique: BoutiqueSummary, showAll?: boolean) => void;
  onClickBrand?: (name: string, link: string) => void;
  /** The product page's block was tapped. */
  onClickName?: () => void;
  isSpreadAllDescription?: boolean;
  numberOfDescriptionLines?: number;
  shouldShowSeeMoreButton?: boolean;
  shouldShowMessageButton: boolean;
  /** Only makes the card draw its texts again when it changes. */
  labels?: unknown;
}

/** A boutique: its row in the directory, the head of its page, or its block on a product's page. */
export class BoutiqueItem extends PureComponent<
  BoutiqueItemProps,
  { showFullDescription: boolean }
> {
  static readonly type = type;

  override state = { showFullDescription: false };

  private getType = () => this.props.type ?? type.BoutiqueListing;

  private getTable = () =>
    BoutiqueItemStyleFactory.getStyle({ hasImagePadding: this.getType() === type.ProductDetail });

  private clickBoutique = () => this.props.onClickBoutique?.(this.props.item);

  private clickMore = () => this.props.onClickBoutique?.(this.props.item, true);

  private handleToggle = (showFullDescription: boolean) => this.setState({ showFullDescription });

  override render() {
    switch (this.getType()) {
      case type.BoutiqueListing:
        return GridLayout.isTablet ? this.renderTabletRow() : this.renderPhoneRow();
      case type.BoutiqueDetail:
        return this.renderHead();
      case type.ProductDetail:
        return this.renderProductBlock();
    }
  }

  private renderPhoneRow() {
    const { item } = this.props;
    const table = this.getTable();
    return (
      <View style={table.row}>
        {this.renderPanes(
          <TouchSurface
            onPress={this.clickBoutique}
            role="link"
            accessibilityLabel={getText(item.Name)}
          >
            {this.renderImage(item.ImageUrl)}
          </TouchSurface>,
          this.renderTappableName(),
          this.renderButton('viewBoutique', table.button),
        )}
      </View>
    );
  }

  private renderTabletRow() {
    const { row, arrow } = this.getTable();
    return (
      <TouchSurface style={row} onPress={this.clickBoutique} role="link">
        {this.renderPanes(
          this.renderImage(this.props.item.ImageUrl),
          this.renderName(),
          <Image source={ARROW} style={[arrow.styles, arrow._corner]} resizeMode="contain" />,
        )}
      </TouchSurface>
    );
  }

  private renderHead() {
    const { item } = this.props;
    const { holiday, button } = this.getTable();
    const holidayText = buildHolidayText(item);
    return this.renderPanes(
      <View>
        {this.renderImage(item.AltImageUrl)}
        {!GridLayout.isTablet && <PictureShade />}
        {holidayText ? (
          <View style={holiday.styles}>
            <CvnText style={holiday.text}>{holidayText}</CvnText>
          </View>
        ) : null}
      </View>,
      this.renderTappableName(),
      this.renderButton('message', button),
    );
  }

  private renderProductBlock() {
    const { item, onClickName } = this.props;
    const { product, arrow, location } = this.getTable();
    return (
      <TouchSurface activeStyle={null} onPress={() => onClickName?.()} role="link">
        {this.renderImage(item.AltImageUrl)}
        <View style={product.styles}>
          <View style={product.header}>
            <View style={product.headerTexts}>
              {this.renderName()}
              <CvnText style={location}>{buildLocationLine(item)}</CvnText>
            </View>
            <Image source={ARROW} style={arrow.styles} resizeMode="contain" />
          </View>
          {this.renderButton('message', product.button)}
        </View>
      </TouchSurface>
    );
  }

  private renderPanes(picture: ReactNode, name: ReactNode, action: ReactNode) {
    const { item, onClickBrand, ...props } = this.props;
    const { texts, location, about } = this.getTable();
    return (
      <CvnSplitView>
        <CvnSplitView.LeftView weight={5}>{picture}</CvnSplitView.LeftView>
        <CvnSplitView.RightView weight={5}>
          <View style={texts}>
            {name}
            <CvnText style={location}>{buildLocationLine(item)}</CvnText>
            <CvnText style={about}>{getBoutiqueLabel('aboutBoutique')}:</CvnText>
            <ReadMoreText
              numberOfLines={props.numberOfDescriptionLines}
              isSpreadAllDescription={props.isSpreadAllDescription}
              shouldShowSeeMoreButton={props.shouldShowSeeMoreButton}
              alwaysShowExtraContent={this.getType() === type.BoutiqueListing}
              onPress={this.handleToggle}
              extraContent={
                <DesignerChips
                  designers={item.Designers}
                  showsAll={this.state.showFullDescription}
                  onClickBrand={onClickBrand}
                  onClickMore={this.clickMore}
                />
              }
            >
              {getText(item.Description)}
            </ReadMoreText>
            {action}
          </View>
        </CvnSplitView.RightView>
      </CvnSplitView>
    );
  }

  private renderImage(url?: string) {
    const { image, imageSize } = this.getTable();
    const [width, height] = [imageSize.width, imageSize.height].map(Math.round);
    const uri = `${getText(url)};width=${width};height=${height};quality=100`;
    return <Picture source={getText(url) ? { uri } : null} style={image} contentFit="cover" />;
  }

  private renderName() {
    const name = getText(this.props.item.Name).toLocaleUpperCase();
    return <CvnText style={this.getTable().name.styles}>{name}</CvnText>;
  }

  private renderTappableName() {
    return (
      <TouchSurface style={this.getTable().name.touch} onPress={this.clickBoutique} role="button">
        {this.renderName()}
      </TouchSurface>
    );
  }

  private renderButton(label: 'viewBoutique' | 'message', style: StyleProp<ViewStyle>) {
    return (
      this.props.shouldShowMessageButton && (
        <CvnCtaButton
          type={CvnCtaButton.type.white}
          buttonText={getBoutiqueLabel(label)}
          buttonStyle={style}
          onPress={this.clickBoutique}
        />
      )
    );
  }
}

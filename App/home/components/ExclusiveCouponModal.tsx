/*
 * Shows a list of coupons in a box that its owner opens and closes through a ref to this
 * component. Tablets lay the cards out in rows of two, phones in a single column, and both build
 * the cards with the same method. The button below the cards just calls the owner's
 * shopButtonAction.
 */
import { Component, createRef } from 'react';
import { ScrollView, View } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import type { Coupon } from '../../core/common/types/Profile';
import { formatDateCouponString } from '../../core/utils/dates';
import { labelsOf, LabelStore } from '../../localisation/LabelStore';
import { CloseButton } from '../../ui/buttons/CloseButton';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { CouponCard } from '../../ui/coupons/CouponCard';
import { ExclusiveCouponStyleFactory } from '../../ui/coupons/ExclusiveCouponStyleFactory';
import { CvnText } from '../../ui/text/CvnText';
import { ModalBox } from '../../ui/boxes/ModalBox';
import { ScriptText } from '../../ui/text/ScriptText';

interface ExclusiveCouponModalProps {
  /**
   * Undefined counts as an empty list: the box then has its title, note and button, but no cards.
   */
  exclusiveCoupons?: Coupon[];
  shopButtonAction: () => void;
}

/** Shows a member's own coupons. Only its cross closes it. */
export class ExclusiveCouponModal extends Component<ExclusiveCouponModalProps> {
  /**
   * Empty until the box is mounted, which makes open and close do nothing before that.
   */
  private box = createRef<ModalBox>();

  open = () => this.box.current?.open();
  close = () => this.box.current?.close();

  override render() {
    const { modal } = ExclusiveCouponStyleFactory.getStyle();
    const getLabel = labelsOf('cartScreen-');
    // Kept as two parts because each has its own typeface; joined with a space they name the box
    // for screen readers.
    const titleWords = [getLabel('exclusive'), LabelStore.getLabelWithKey('profileScreen-coupon')];
    return (
      <ModalBox
        ref={this.box}
        position="top"
        style={[modal.styles, modal.topMargin]}
        animationDuration={0}
        backdropPressToClose={false}
        swipeToClose={false}
        accessibilityLabel={titleWords.join(' ')}
      >
        <View style={modal.title.styles} role="heading">
          <CvnText style={modal.title.first}>{titleWords[0]}</CvnText>
          <ScriptText style={modal.title.second}>{titleWords[1]}</ScriptText>
        </View>
        {GridLayout.isTablet ? (
          <ScrollView tabIndex={0} style={{ flexGrow: 0 }}>
            {this.renderRows()}
          </ScrollView>
        ) : (
          this.renderList()
        )}
        <CvnText style={modal.info}>{getLabel('onlyOneCouponMayBeUsed')}</CvnText>
        <CvnCtaButton
          type={CvnCtaButton.type.pureBlack}
          buttonStyle={modal.button}
          buttonText={getLabel('startShopping')}
          onPress={this.props.shopButtonAction}
        />
        <CloseButton onPress={this.close} />
      </ModalBox>
    );
  }

  private renderCard = ({ Description, ExpiresOn }: Coupon, index: number) => {
    // If the date comes back as an empty text, that is passed on as the description, and the
    // "valid till" label isn't left standing without a date.
    const lastDay = formatDateCouponString(ExpiresOn);
    return (
      <CouponCard
        key={index}
        forHomeScreen
        data={Description}
        description={lastDay && `${LabelStore.getLabelWithKey('homeScreen-ValidTill')} ${lastDay}`}
        style={ExclusiveCouponStyleFactory.getStyle().modal.card}
      />
    );
  };

  private renderList() {
    const { exclusiveCoupons = [] } = this.props;
    const { list } = ExclusiveCouponStyleFactory.getStyle().modal;
    // From the third coupon on, the scroll view takes the extra _long style. flexGrow 0 keeps it
    // from stretching when the cards need less room.
    return (
      <ScrollView tabIndex={0} style={[{ flexGrow: 0 }, exclusiveCoupons.length > 2 && list._long]}>
        <View style={list.styles}>{exclusiveCoupons.map(this.renderCard)}</View>
      </ScrollView>
    );
  }

  /** Two cards in a row; an odd last one stands at the row's start, a single one in its middle. */
  private renderRows() {
    const { exclusiveCoupons = [] } = this.props;
    const { modal, widths } = ExclusiveCouponStyleFactory.getStyle();
    const { row } = modal;
    // Five coupons give Math.ceil(2.5) = 3 rows, cut at 0 to 2, 2 to 4 and 4 to 6. The last slice
    // runs past the end and simply holds one coupon.
    const rows = Array.from({ length: Math.ceil(exclusiveCoupons.length / 2) }, (_, index) =>
      exclusiveCoupons.slice(2 * index, 2 * index + 2),
    );
    // _last needs both conditions: with one coupon its row is the first, so index > 0 fails and it
    // keeps the normal row style. With three, the second row has index 1 and one card, and gets
    // it. Card keys start again at 0 in each row, which is enough because React compares keys
    // among siblings.
    return rows.map((coupons, index) => (
      <View
        key={index}
        style={[row.styles, widths.rows, index > 0 && coupons.length === 1 && row._last]}
      >
        {coupons.map(this.renderCard)}
      </View>
    ));
  }
}

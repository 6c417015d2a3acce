/*
 * Arranges pictures and text for phones and tablets. The pictures are built once as an element and
 * then placed in one spot: inside the scrolling page on phones, or in the left pane of a split
 * view on tablets. The rest of the page is the same in both cases, and the note is laid outside it
 * so that it does not scroll.
 */
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { VipExclusiveBadge } from '../../catalogue/components/VipExclusiveBadge';
import { GridLayout } from '../../core/common/GridLayout';
import { CvnSplitView } from '../../ui/layout/CvnSplitView';
import { AwareKbScrollView } from '../../ui/scrolling/AwareKbScrollView';
import { CvnText } from '../../ui/text/CvnText';
import { ProductImageSwiper } from '../gallery/ProductImageSwiper';
import { getProductLabel } from '../logic/getProductLabel';
import { ProductDetailStyleFactory } from '../ProductDetailStyleFactory';
import { ContentStyleFactory } from './ContentStyleFactory';

/**
 * Props not taken out by name in ProductPanes go on to the swiper, so a new one meant for the
 * panes must be added to that list as well.
 */
interface ProductPanesProps extends ComponentProps<typeof ProductImageSwiper> {
  hasVipBadge: boolean;
  isActiveScene: () => boolean;
  /** Lies over the foot of the page. */
  note: ReactNode;
  children: ReactNode;
}

function VoucherHeading() {
  const { voucher } = ContentStyleFactory.getStyle();
  return (
    <View style={voucher.heading}>
      <CvnText style={voucher.title}>{getProductLabel('giftCard-title')}</CvnText>
      <CvnText style={voucher.subTitle}>{getProductLabel('giftCard-description')}</CvnText>
    </View>
  );
}

/** On phones the pictures scroll away with the page; on tablets they stay beside it. */
export function ProductPanes({
  hasVipBadge,
  isActiveScene,
  note,
  children,
  ...swiper
}: ProductPanesProps) {
  const table = ProductDetailStyleFactory.getStyle();
  const { isTablet } = GridLayout;
  const pictures = (
    <>
      <ProductImageSwiper {...swiper} />
      {hasVipBadge && <VipExclusiveBadge extraStyles={table.vipBadge} />}
    </>
  );
  // isVoucher is read from the swiper's props, so one value steers both. The voucher heading comes
  // before the pictures on phones and opens the right pane on tablets.
  const page = (
    <AwareKbScrollView
      isActiveScene={isActiveScene}
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={table.scrollContent}
    >
      {swiper.isVoucher && <VoucherHeading />}
      {!isTablet && <View>{pictures}</View>}
      {children}
    </AwareKbScrollView>
  );
  const panes = isTablet ? (
    <CvnSplitView style={table.fill}>
      <CvnSplitView.LeftView style={table.picturePane}>{pictures}</CvnSplitView.LeftView>
      <CvnSplitView.RightView style={table.contentPane}>{page}</CvnSplitView.RightView>
    </CvnSplitView>
  ) : (
    page
  );
  // The note follows the panes because later siblings are drawn on top.
  return (
    <View style={table.fill}>
      {panes}
      {note}
    </View>
  );
}

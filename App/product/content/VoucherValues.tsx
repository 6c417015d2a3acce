/*
 * Draws one radio button for each variant of the e-gift card, and a help button under the grid. It
 * keeps no state of its own: a tap only reports a position in `variants`, and the mark moves once
 * the parent passes that position back as `variantIndex`. Positions therefore have to mean the
 * same on both sides.
 */
import { View } from 'react-native';
import { getText } from '../../core/common/getText';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import type { ProductViewData } from '../logic/buildProductViewData';
import { getProductLabel } from '../logic/getProductLabel';
import { ContentStyleFactory } from './ContentStyleFactory';

interface VoucherValuesProps {
  voucher: ProductViewData;
  /**
   * Position in `variants`; with -1 no value is marked.
   */
  variantIndex: number;
  onSelectVoucher: (index: number) => void;
  onOpenHelp: () => void;
}

/** The values of the e-gift card, and how to use one. */
export function VoucherValues({
  voucher: { variants, totalVoucherAtRow = 3 },
  variantIndex,
  onSelectVoucher,
  onOpenHelp,
}: VoucherValuesProps) {
  const { block, voucher } = ContentStyleFactory.getStyle();
  return (
    <View style={block}>
      <View style={voucher.grid} role="radiogroup">
        {variants.map(({ Amount }, index) => {
          const isSelected = index === variantIndex;
          // The width is a share of the grid's: 3 to a row give each place about 33.3%, 2 give
          // 50%.
          return (
            <View key={index} style={[voucher.place, { width: `${100 / totalVoucherAtRow}%` }]}>
              <TouchSurface
                style={[voucher.cell, isSelected && voucher._selected]}
                onPress={() => onSelectVoucher(index)}
                role="radio"
                aria-checked={isSelected}
              >
                <CvnText style={[voucher.value, isSelected && voucher.selectedValue]}>
                  {`${getText(Amount?.Currency)} ${getText(Amount?.Amount)}`}
                </CvnText>
              </TouchSurface>
            </View>
          );
        })}
      </View>
      <TouchSurface style={voucher.help} onPress={onOpenHelp} role="button">
        <CvnText style={voucher.helpText}>{getProductLabel('giftCard-help')}</CvnText>
      </TouchSurface>
    </View>
  );
}

/*
 * Offers an e-gift card inside the bag, with its picture, a button for the value and a link that
 * adds it. The chosen value belongs to the owner: a press on the value button is only reported,
 * and the new choice comes back as the value prop. The link passes on the chosen denomination, or
 * shows an alert if there is none.
 */
import { Image, View } from 'react-native';
import { getText } from '../../../../core/common/getText';
import { GridLayout } from '../../../../core/common/GridLayout';
import { showAlert } from '../../../../core/platform/systemAlert';
import { setProductImage } from '../../../../core/utils/images';
import { LabelStore } from '../../../../localisation/LabelStore';
import { TouchSurface } from '../../../../ui/buttons/TouchSurface';
import { Picture } from '../../../../ui/pictures/Picture';
import { CvnText } from '../../../../ui/text/CvnText';
import { OrderItemStyleFactory } from '../../../components/OrderItemStyleFactory';
import type { Denomination } from '../../logic/lineRoutes';
import { BagStyleFactory } from '../BagStyleFactory';

const ARROW = require('../../../../res/images/arrow-small-down.png');
const PLACEHOLDER = require('../../../../res/images/placeholder.png');

interface AddGiftCardBoxProps {
  denominations: Denomination[];
  /** The text of the chosen one. */
  value?: string;
  onValuePress: () => void;
  /**
   * The index refers to the denominations as they were passed in.
   */
  onAdd: (denomination: Denomination, index: number) => void;
}

/** Offers an e-gift card: a value is picked here, the quantity on the card's own page. */
export function AddGiftCardBox({ denominations, value, onValuePress, onAdd }: AddGiftCardBoxProps) {
  const { addGiftCard: table, _tabletCard } = BagStyleFactory.getStyle();
  // The picture is requested at the size used for order items, while table.image sets how large it
  // is drawn.
  const { width, height } = OrderItemStyleFactory.getStyle().image.styles;
  // Matched by text, so of two denominations with the same text the first one counts. A value that
  // fits none is treated as no choice, and the button then shows the prompt instead of the unknown
  // text.
  const chosen = denominations.find(({ text }) => text === value);
  // Before a choice the first denomination lends its picture. With an empty list there is no
  // address at all, which the optional chaining allows for.
  const address = getText((chosen ?? denominations.at(0))?.ImageUrl);

  const add = () => {
    if (chosen) {
      // indexOf compares by identity, which works because chosen was taken from this very array.
      // With the texts 50, 100 and 200 and the value 100, the index is 1.
      onAdd(chosen, denominations.indexOf(chosen));
    } else {
      showAlert(
        LabelStore.getLabelWithKey('profileScreen-Error'),
        LabelStore.getLabelWithKey('cartScreen-giftCard-noVoucherSelected'),
        [{ text: LabelStore.getLabelWithKey('profileScreen-ok') }],
      );
    }
  };

  return (
    <View style={[table.styles, GridLayout.isTablet && _tabletCard]}>
      <Picture
        source={setProductImage(address, width, height, PLACEHOLDER)}
        style={table.image}
        contentFit="cover"
        alt=""
      />
      <View style={table.texts}>
        <CvnText style={table.title}>
          {LabelStore.getLabelWithKey('productDetailScreen-giftCard-title')}
        </CvnText>
        <CvnText style={table.description}>
          {LabelStore.getLabelWithKey('productDetailScreen-giftCard-description')}
        </CvnText>
        <TouchSurface style={table.value.styles} onPress={onValuePress} role="button">
          <CvnText style={table.value.text} numberOfLines={1}>
            {chosen?.text ?? LabelStore.getLabelWithKey('cartScreen-selectValue')}
          </CvnText>
          <Image source={ARROW} style={table.value.arrow} />
        </TouchSurface>
        <TouchSurface style={table.link.styles} hitSlop={10} onPress={add} role="button">
          <CvnText
            style={table.link.text}
          >{` ${LabelStore.getLabelWithKey('cartScreen-addToBag')} `}</CvnText>
        </TouchSurface>
      </View>
    </View>
  );
}

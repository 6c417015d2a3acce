/*
 * Draws the black call-to-action button that offers to buy a piece, with its label, a dollar icon
 * and the credits on offer.
 */
import { Image, View, type StyleProp, type ViewStyle } from 'react-native';
import { getText } from '../../core/common/getText';
import { useWindowSize } from '../../core/common/windowSize';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { CvnText } from '../../ui/text/CvnText';
import { OrderItemStyleFactory } from './OrderItemStyleFactory';

const DOLLAR = require('../../res/images/dollar_white.png');
/**
 * The limit itself counts as narrow: at 320 the amount goes below the label, at 321 it stays
 * beside it.
 */
const NARROW_WINDOW = 320;

interface SellBackButtonProps {
  creditAmount?: number | string;
  onPress?: () => void;
  buttonDisabled?: boolean;
  /**
   * Ignored while the button is disabled, when the disabled style takes its place.
   */
  buttonStyle?: StyleProp<ViewStyle>;
  /** For a piece that wasn't bought from us. */
  isForSellToCorvane?: boolean;
}

export function SellBackButton({
  creditAmount,
  onPress,
  buttonDisabled = false,
  buttonStyle,
  isForSellToCorvane,
}: SellBackButtonProps) {
  const table = OrderItemStyleFactory.getStyle().sellBackButton;
  const isNarrow = useWindowSize().width <= NARROW_WINDOW;
  // The flag changes only the wording; the press and the amount are handled the same way.
  const labelKey = isForSellToCorvane ? 'SellBackScreen-sellToUs' : 'common-sellBack';
  return (
    <CvnCtaButton
      type={CvnCtaButton.type.black}
      smallStyle
      buttonDisabled={buttonDisabled}
      buttonStyle={[table.styles, buttonDisabled ? table._disabled : buttonStyle]}
      onPress={onPress}
    >
      <View style={isNarrow ? table.twoLines : table.oneLine}>
        <CvnText style={table.text}>{LabelStore.getLabelWithKey(labelKey)}</CvnText>
        <View style={table.oneLine}>
          <Image source={DOLLAR} style={table.icon} />
          <CvnText style={table.text}>{getText(creditAmount)}</CvnText>
        </View>
      </View>
    </CvnCtaButton>
  );
}

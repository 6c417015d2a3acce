/*
 * Draws one voucher as a folding row with a redeem and a share button under it. The status decides
 * everything: a pending card can't be unfolded and has live buttons, any other can be unfolded and
 * has grey, disabled ones. The component changes nothing itself and hands the whole card to the
 * owner's handlers.
 */
import { Image, View } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { GiftVoucher } from '../../../core/common/types/Order';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { ToggleItem } from '../../../ui/folding/ToggleItem';
import { CvnText } from '../../../ui/text/CvnText';
import { formatCardValue, getDetailLabel } from '../logic/giftCardTexts';
import { GiftCardDetailStyleFactory } from './GiftCardDetailStyleFactory';

/**
 * The keys double as label names: `renderAction` uses one name for both the icon and the text.
 */
const ICONS = {
  redeemButton: {
    active: require('../../../res/images/dollar-black.png'),
    inert: require('../../../res/images/dollar-grey.png'),
  },
  shareButton: {
    active: require('../../../res/images/icon-share-black.png'),
    inert: require('../../../res/images/icon-share-grey.png'),
  },
};

/**
 * Read once for all cards, which works because these styles don't depend on the window.
 */
const { card: style } = GiftCardDetailStyleFactory.getStyle();

interface GiftVoucherCardProps {
  card: GiftVoucher;
  onRedeem: (card: GiftVoucher) => void;
  onShare: (card: GiftVoucher) => void;
}

/**
 * A label and its value in one text. The space between them is written out, as JSX drops
 * whitespace around a line break.
 */
function Detail({ name, value }: { name: string; value?: string }) {
  return (
    <CvnText style={style.detail}>
      <CvnText style={style.detailName}>{getDetailLabel(name)}</CvnText>{' '}
      <CvnText>{getText(value)}</CvnText>
    </CvnText>
  );
}

/** One code. While it is pending it can be redeemed or shared; later it tells what became of it. */
export function GiftVoucherCard({ card, onRedeem, onShare }: GiftVoucherCardProps) {
  // An exact comparison: any other status, or none, counts as no longer pending.
  const isPending = card.Status === 'Pending';
  // For a pending card the style list ends in `false`, which React Native ignores; otherwise
  // `_inert` comes last and its colour wins.
  const renderAction = (name: keyof typeof ICONS, onPress: (card: GiftVoucher) => void) => (
    <TouchSurface
      style={style.action}
      disabled={!isPending}
      onPress={() => onPress(card)}
      role="button"
    >
      <Image source={isPending ? ICONS[name].active : ICONS[name].inert} />
      <CvnText style={[style.actionText, !isPending && style._inert]}>
        {getDetailLabel(name)}
      </CvnText>
    </TouchSurface>
  );
  return (
    <View style={style.styles}>
      <ToggleItem
        title={getText(card.Code)}
        isTitleAutoUpperCase={false}
        secondTitle={formatCardValue(card.RedemptionValue)}
        disallowToggle={isPending}
        detailViewStyle={style.details}
        detail={
          <>
            <Detail name="status" value={card.Status} />
            {card.ShareInfo ? (
              <>
                <Detail name="ricipient" value={card.ShareInfo.Email} />
                <Detail name="personalMessage" value={card.ShareInfo.Message} />
              </>
            ) : null}
          </>
        }
      />
      <View style={style.actions}>
        {renderAction('redeemButton', onRedeem)}
        <View style={style.divider} />
        {renderAction('shareButton', onShare)}
      </View>
    </View>
  );
}

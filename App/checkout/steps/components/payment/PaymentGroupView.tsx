/*
 * Draws one selectable way of paying: a header with icon, name and help mark, then the accepted
 * cards or the reason it is disabled, and the content of the group if it is selected. Whether it
 * is selected follows from comparing it with the choice in the props, so a press changes nothing
 * here until the owner passes a new choice down. The small helpers decide which icon, card logos
 * and help mark a group gets.
 */
import { Image, type ImageSourcePropType, Keyboard, View } from 'react-native';
import { PaymentGroupType, PaymentProviderName } from '../../../../core/common/AppConstants';
import { getText } from '../../../../core/common/getText';
import { Colors } from '../../../../core/common/styleTokens';
import { getAccessibilityLabel } from '../../../../localisation/accessibilityLabels';
import { HighlightBox } from '../../../../ui/buttons/HighlightBox';
import { TouchSurface } from '../../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../../ui/text/CvnText';
import { maskCardNumber } from '../../logic/cardTypes';
import { getPaymentLabel } from '../../logic/getCheckoutLabel';
import {
  isAdyenGroup,
  isSameOption,
  isSavedCard,
  isStripeGroup,
  type PaymentOption,
} from '../../logic/paymentChoice';
import { GroupContent, type GroupProps } from './GroupContent';
import { PaymentGroupViewStyleFactory } from './PaymentGroupViewStyleFactory';

const QUESTION_MARK = require('../../../../res/images/iconquestionred.png');

/**
 * Keyed by the group's Type. The order within a pair matters, since getIcon takes index 0 for an
 * enabled group and 1 for a disabled one.
 */
const ICONS: Record<string, [enabled: ImageSourcePropType, disabled: ImageSourcePropType]> = {
  CreditCard: [
    require('../../../../res/images/icon-payment-credit-card.png'),
    require('../../../../res/images/icon-payment-credit-card-disabled.png'),
  ],
  PayPal: [
    require('../../../../res/images/icon-payment-paypal.png'),
    require('../../../../res/images/icon-payment-paypal-disabled.png'),
  ],
  BankTransfer: [
    require('../../../../res/images/icon-payment-bank-transfer.png'),
    require('../../../../res/images/icon-payment-bank-transfer-disabled.png'),
  ],
  IPP: [
    require('../../../../res/images/icon-payment-i-p-p.png'),
    require('../../../../res/images/icon-payment-i-p-p-disabled.png'),
  ],
  LayBy: [
    require('../../../../res/images/layby.png'),
    require('../../../../res/images/layby-disabled.png'),
  ],
  Loan: [
    require('../../../../res/images/icon-payment-affirm.png'),
    require('../../../../res/images/icon-payment-affirm-disabled.png'),
  ],
};

/**
 * Typed as unknown so that includes accepts whatever a method has as Provider, a missing one too.
 */
const CARD_PROCESSORS: unknown[] = [PaymentProviderName.adyen, PaymentProviderName.stripe];

/**
 * A saved card shows its brand's logo from the server, or no icon if it has none; it never falls
 * back to the bundled pictures.
 */
function getIcon(group: PaymentOption): ImageSourcePropType | undefined {
  if (isSavedCard(group)) {
    return group.Logo ? { uri: getText(group.Logo) } : undefined;
  }
  // The Record type promises a pair for any key, but a Type not listed gives undefined, so the
  // optional access is needed. The header then goes without an icon.
  return ICONS[getText(group.Type)]?.[group.Enabled ? 0 : 1];
}

const takesNewCards = (group: PaymentOption) => isAdyenGroup(group) || isStripeGroup(group);

/**
 * A message alone isn't enough for a popup: the group must also take new cards or be PayPal.
 * InfoMark uses this both for its own group and to look through all groups.
 */
const hasInfoPopup = (group: PaymentOption) =>
  Boolean(group.GroupInfoMessage) &&
  (takesNewCards(group) || group.Type === PaymentGroupType.paypal);

/**
 * The layout depends on the number of methods, not of icons. Up to four, label and icons share a
 * row; with five the icons are also moved down by 10; from six on, the label stands above the
 * icons as well.
 */
function AcceptedCards({ group }: { group: PaymentOption }) {
  const { accepted, note } = PaymentGroupViewStyleFactory.getStyle();
  // Keeps enabled methods run by a card processor. Their icons are flattened into one list
  // afterwards, so a method may add several icons or none, and the index serves as key because the
  // same icon may occur twice.
  const methods = (group.PaymentMethods ?? []).filter(
    ({ Enabled, Provider }) => Enabled && CARD_PROCESSORS.includes(Provider),
  );
  return (
    <View style={[accepted.styles, methods.length > 5 && accepted._stacked]}>
      <CvnText style={note} numberOfLines={1}>
        {getPaymentLabel('AcceptedCards')}
      </CvnText>
      <View style={[accepted.icons, methods.length > 4 && accepted._lowered]}>
        {methods
          .flatMap(({ Icons = [] }) => Icons)
          .map((uri, index) => (
            <Image key={index} source={{ uri }} style={accepted.icon} resizeMode="contain" />
          ))}
      </View>
    </View>
  );
}

/**
 * Has three outcomes. Without a message for this group, or if none of the checkout's groups has a
 * popup, there is no mark. A group with a popup gets a pressable mark, labelled with the group's
 * name. A group with a message but no popup gets the same picture, without a press.
 */
function InfoMark({ group, checkout, handlers }: GroupProps) {
  if (!group.GroupInfoMessage || !checkout.PaymentGroups?.some(hasInfoPopup)) {
    return null;
  }
  const { header } = PaymentGroupViewStyleFactory.getStyle();
  const icon = <Image source={QUESTION_MARK} style={header.helpIcon} />;
  return hasInfoPopup(group) ? (
    <TouchSurface
      style={header.help}
      onPress={() => handlers.showGroupInfo(group)}
      role="button"
      accessibilityLabel={`${getAccessibilityLabel('help')}: ${group.Name}`}
    >
      {icon}
    </TouchSurface>
  ) : (
    <View style={header.help}>{icon}</View>
  );
}

/** One way of paying. It only reports presses: the choice is the screen's. */
export function PaymentGroupView(props: GroupProps) {
  const { group, choice, marks, anchors, handlers } = props;
  const { header, reason } = PaymentGroupViewStyleFactory.getStyle();
  // Compared through isSameOption rather than by reference, so the match doesn't depend on both
  // being the same object.
  const isSelected = isSameOption(group, choice.selectedGroup);
  // The savedCard mark belongs to the chosen card, so without the test for selection every saved
  // card would turn red.
  const isInvalid = isSelected && isSavedCard(group) && Boolean(marks.savedCard);
  const icon = getIcon(group);
  // A disabled group can still be pressed, as it is marked with aria-disabled and not blocked. It
  // then leaves the choice alone but still closes the keyboard.
  const press = () => {
    if (group.Enabled) {
      handlers.chooseGroup(group);
    }
    Keyboard.dismiss();
  };
  // The ref goes to the selected box alone, so anchors.chosenGroup follows the selection from one
  // group to another. For a selected or disabled group activeStyle is null, which differs from
  // undefined: undefined leaves the prop unset, so TouchSurface uses its own default.
  return (
    <HighlightBox
      ref={isSelected ? anchors.chosenGroup : null}
      highlight={isSelected}
      highlightError={isInvalid}
    >
      <View style={[header.styles, isSelected && header._selected, isInvalid && header._invalid]}>
        <TouchSurface
          style={header.target}
          activeStyle={isSelected || !group.Enabled ? null : undefined}
          onPress={press}
          role="radio"
          aria-checked={isSelected}
          aria-disabled={!group.Enabled}
        >
          {icon && <Image source={icon} style={header.icon} resizeMode="contain" />}
          <CvnText style={[header.title, !group.Enabled && Colors.lightGrey]}>
            {isSavedCard(group) ? maskCardNumber(group) : group.Name}
          </CvnText>
        </TouchSurface>
        <InfoMark {...props} />
      </View>
      {group.Enabled && takesNewCards(group) ? <AcceptedCards group={group} /> : null}
      {!group.Enabled && group.Message ? <CvnText style={reason}>{group.Message}</CvnText> : null}
      {isSelected && <GroupContent {...props} />}
    </HighlightBox>
  );
}

/*
 * Lays out an address as a name, its filled lines, and optionally a warning and a phone number.
 * The address is checked on each render, and the result governs both the update link and the
 * warning. The two are independent: the link needs a handler, the warning can be switched off.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { getText } from '../../core/common/getText';
import type { Address } from '../../core/common/types/Address';
import { isAddressValid } from '../../core/store/StoreAccessors';
import { formatPhoneNumber } from '../../core/utils/validation';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { AddressViewStyleFactory } from './AddressViewStyleFactory';
import { UpdateLink } from './UpdateLink';

interface AddressViewProps {
  address?: Address | null;
  /**
   * Replaces the default container style instead of adding to it, so a caller must bring any
   * growing or shrinking it wants.
   */
  extraStyle?: StyleProp<ViewStyle>;
  /** Offered beside an address that isn't valid any more. */
  onUpdatePress?: () => void;
  displayOldAddressWaring?: boolean;
  displayPhoneNumber?: boolean;
}

/**
 * Blank parts are dropped before joining, so no empty line or stray space is left. A code of 1234
 * and the country Denmark give "1234 Denmark"; without the code the line is "Denmark", and without
 * both it disappears.
 */
function getLines({ Line1, Line2, Line3, TownOrCity, PostalCode, CountryName }: Address) {
  const postalLine = [PostalCode, CountryName].map(getText).filter(Boolean).join(' ');
  return [Line1, Line2, Line3, TownOrCity, postalLine].map(getText).filter(Boolean);
}

/** An address, wherever one is shown. */
export function AddressView({
  address,
  extraStyle,
  onUpdatePress,
  displayOldAddressWaring = true,
  displayPhoneNumber = false,
}: AddressViewProps) {
  const table = AddressViewStyleFactory.getStyle();
  // Without an address nothing is drawn, not even the container.
  if (!address) {
    return null;
  }
  const isInvalid = !isAddressValid(address).status;
  // Left undefined unless asked for, so an address with a number stays silent about it by default.
  const phone = displayPhoneNumber ? address.ContactNumber : undefined;
  return (
    <View style={extraStyle ?? table.styles}>
      <View style={table.firstLine}>
        <CvnText style={[table.text, table.name]}>{getText(address.Name)}</CvnText>
        {isInvalid && onUpdatePress && <UpdateLink onPress={onUpdatePress} />}
      </View>
      {getLines(address).map((line, index) => (
        <CvnText key={index} style={table.text}>
          {line}
        </CvnText>
      ))}
      {isInvalid && displayOldAddressWaring && (
        <CvnText style={table.warning}>
          {LabelStore.getLabelWithKey('OrderDetailScreen-ThisIsAnOldAddress')}
        </CvnText>
      )}
      {phone ? (
        <CvnText style={table.text}>
          {formatPhoneNumber(getText(phone.CountryCode), getText(phone.Number))}
        </CvnText>
      ) : null}
    </View>
  );
}

/*
 * Draws the parts of a checkout page about the person and the addresses: confirmation email,
 * identity number, delivery address and billing address. The components hold no state: values come
 * in through the shared page props, and edits and presses go out through handlers, so a field
 * shows new text once the owner passes it back. The marks carry what is wrong, and the anchors are
 * refs to the blocks they belong to. For the two addresses a mark works as a switch, and the text
 * shown is worked out again from the checkout.
 */
import { View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { Colors } from '../../../core/common/styleTokens';
import { getCountry } from '../../../core/store/StoreAccessors';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { CvnTextField } from '../../../ui/inputs/CvnTextField';
import { CvnText } from '../../../ui/text/CvnText';
import { AddressView } from '../../components/AddressView';
import { getCheckoutLabel } from '../logic/getCheckoutLabel';
import { getBillingAddress, getShippingAddress } from '../logic/readCheckout';
import { checkBillingAddress, checkShippingAddress } from '../logic/stepChecks';
import { type CheckoutPageProps, getChangeHandler } from './CheckoutPageProps';
import { CheckoutStyleFactory } from './CheckoutStyleFactory';
import { Entry, GoldLink, Mark, Section } from './sectionParts';

const ENVELOPE = require('../../../res/images/icon-email-grey.png');

/** Members who registered with their phone have no address yet for the order's confirmation. */
export function EmailSection({ checkout, contact, marks, anchors, handlers }: CheckoutPageProps) {
  // With nothing to ask for, no Section is mounted and anchors.email stays unattached, so code
  // that uses that ref has to cope with it being empty.
  if (!checkout.EmailAddressRequired) {
    return null;
  }
  const table = CheckoutStyleFactory.getStyle();
  // A linked address is shown as a plain entry without a field. Until then the typed address sits
  // in contact, and linkEmail takes no address from here, so the handler has to read it from the
  // owner's state.
  const { emailAddress, isEmailLinked } = contact;
  return (
    <Section ref={anchors.email}>
      <View style={table.block}>
        {isEmailLinked ? (
          <Entry title={getCheckoutLabel('email')} value={emailAddress} />
        ) : (
          <>
            <CvnText style={table.text}>{getCheckoutLabel('descriptionEmail')}</CvnText>
            <View style={table.email.row}>
              <CvnTextField
                keyboardType="email-address"
                showDeleteButtonEvenBlur
                errorMsg={marks.emailAddress}
                inputBlockStyle={table.email.field}
                textInputProps={{
                  value: emailAddress,
                  placeholder: getCheckoutLabel('email'),
                  placeholderImage: ENVELOPE,
                  placeholderTextColor: Colors.lightGrey.color,
                  returnTrimmedText: true,
                  // Sends just the changed key, so editContact has to merge it into the contact
                  // rather than replace the whole. When the text becomes empty, the button below
                  // is disabled and takes on the emptyButton style.
                  onChangeText: (text) => handlers.editContact({ emailAddress: text }),
                  onBlur: handlers.leaveEmailField,
                }}
              />
              <CvnCtaButton
                type={CvnCtaButton.type.black}
                buttonText={getCheckoutLabel('saveEmail')}
                buttonStyle={[table.email.button, !emailAddress && table.email.emptyButton]}
                buttonDisabled={!emailAddress}
                onPress={handlers.linkEmail}
              />
            </View>
          </>
        )}
      </View>
    </Section>
  );
}

/**
 * On the Review step the number is plain text, so neither the mark nor anchors.identity is in use
 * there. On other steps it is a field of at most 20 characters.
 */
function IdentityNumber({ step, contact, marks, anchors, handlers }: CheckoutPageProps) {
  const title = getCheckoutLabel('IdentityNumber');
  return step === 'Review' ? (
    <Entry title={title} value={contact.identityNumber} />
  ) : (
    <CvnTextField
      ref={anchors.identity}
      title={title}
      maxLength={20}
      showDeleteButtonEvenBlur
      errorMsg={marks.identityNumber}
      inputBlockStyle={CheckoutStyleFactory.getStyle().field}
      textInputProps={{
        value: contact.identityNumber,
        onChangeText: (identityNumber) => handlers.editContact({ identityNumber }),
      }}
    />
  );
}

/**
 * Chooses where the link below an address leads. With one or more saved addresses it opens the
 * selection, handing over the address now in use; with a missing or empty list there is nothing to
 * select from, so it opens the editor for a new one. On Review there is no link at all.
 */
function AddressLink(props: CheckoutPageProps & { billing: boolean }) {
  const { checkout, step, billing, handlers } = props;
  if (step === 'Review') {
    return null;
  }
  // Spread into both destinations, so either one learns which of the two addresses it is working
  // for and that it was opened from the checkout.
  const purpose = { billing, isFromCheckout: true };
  const selectedAddress = billing ? getBillingAddress(checkout) : getShippingAddress(checkout);
  return checkout.SavedAddresses?.length ? (
    <GoldLink
      text={getCheckoutLabel('selectOrAddAddress')}
      onPress={() => handlers.open({ name: 'selectAddress', selectedAddress, ...purpose })}
    />
  ) : (
    <GoldLink
      text={getCheckoutLabel('addAddress')}
      onPress={() => handlers.open({ name: 'editAddress', ...purpose })}
    />
  );
}

/**
 * The anchor sits on the address block and not on the Section, because the identity number above
 * it has an anchor of its own. While marks.shippingAddress is set, the message comes from
 * checkShippingAddress on the current checkout, so it follows the address without a new mark. The
 * address view's own update press hands the existing address to the editor, unlike the link at the
 * bottom, which is for choosing or adding one. The post box note appears for the country 'AU'
 * alone.
 */
export function ShippingSection(props: CheckoutPageProps) {
  const { checkout, isIdentityRequired, marks, anchors, handlers } = props;
  const table = CheckoutStyleFactory.getStyle();
  const address = getShippingAddress(checkout);
  return (
    <Section
      title={getCheckoutLabel(GridLayout.isTablet ? 'tabletTitleShipping' : 'shippingDetails')}
      onChangePress={getChangeHandler(props, 'Shipping')}
    >
      {isIdentityRequired && (
        <View style={table.block}>
          <IdentityNumber {...props} />
        </View>
      )}
      <View ref={anchors.shipping} style={table.block}>
        <CvnText style={table.bold}>{getCheckoutLabel('shippingAddress')}</CvnText>
        <AddressView
          address={address}
          extraStyle={table.address}
          displayPhoneNumber
          onUpdatePress={() => handlers.open({ name: 'editAddress', address })}
        />
        <Mark text={marks.shippingAddress && checkShippingAddress(checkout)} />
        {getCountry() === 'AU' && (
          <CvnText style={table.note}>{getCheckoutLabel('notDeliverToPoBoxes')}</CvnText>
        )}
        <AddressLink {...props} billing={false} />
      </View>
    </Section>
  );
}

/**
 * Billing has no step name of its own here: the change handler is requested for 'Payment'. On
 * tablets the heading is drawn inside the block instead of as the section's title. The mark
 * switches on checkBillingAddress in the same way as its counterpart in ShippingSection.
 */
export function BillingSection(props: CheckoutPageProps) {
  const table = CheckoutStyleFactory.getStyle();
  // May be missing, hence the optional access below. Its ShippingAddress flag adds the note that
  // billing and delivery share one address.
  const address = getBillingAddress(props.checkout);
  const { isTablet } = GridLayout;
  return (
    <Section
      title={isTablet ? '' : getCheckoutLabel('billingAddress')}
      onChangePress={getChangeHandler(props, 'Payment')}
    >
      <View ref={props.anchors.billing} style={table.block}>
        {isTablet && (
          <CvnText style={table.bold}>{getCheckoutLabel('billingAddressCapitalInFirst')}</CvnText>
        )}
        <AddressView address={address} extraStyle={table.address} />
        {address?.ShippingAddress ? (
          <CvnText style={table.note}>{getCheckoutLabel('sameAsShippingAddress')}</CvnText>
        ) : null}
        <Mark text={props.marks.billingAddress && checkBillingAddress(props.checkout)} />
        <AddressLink {...props} billing />
      </View>
    </Section>
  );
}

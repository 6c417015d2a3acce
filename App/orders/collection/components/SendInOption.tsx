/*
 * Draws the send-in choice as an `OptionCard` with up to three contact fields: name, number and
 * e-mail address, in that order. A field appears only if its edit handler is passed, so the
 * handlers settle the card's shape as well as receiving the changes. Texts and error flags come
 * from the parent, and the card keeps neither.
 */
import type { Ref } from 'react';
import type { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnTextField } from '../../../ui/inputs/CvnTextField';
import { ContactNumberField, type ContactNumberProps } from './ContactNumberField';
import { OptionCard, type SelectableOption } from './OptionCard';
import { OptionViewStyleFactory } from './OptionViewStyleFactory';

const ICON = require('../../../res/images/icon-send-in.png');
const { getLabelWithKey } = LabelStore;

interface SendInOptionProps extends SelectableOption, ContactNumberProps {
  /**
   * A value alone draws no field: with "Ada" here but only `onEditContactNumber` passed, the card
   * shows just the number.
   */
  contactName?: string | null;
  contactEmail?: string | null;
  /**
   * Null and a missing handler both leave the field out.
   */
  onEditContactName?: ((text: string) => void) | null;
  onEditContactEmail?: ((text: string) => void) | null;
  /**
   * Has no effect while the name field is left out, and the same holds for the e-mail flag.
   */
  isContactNameError?: boolean;
  isContactEmailError?: boolean;
  /**
   * Filled only while the field is drawn, so a check that fails on a hidden field has nothing to
   * scroll to.
   */
  getContactNameRef?: Ref<View>;
  getContactEmailRef?: Ref<View>;
  /** Worded for a sale, not for a return. */
  isForSell?: boolean;
}

/** The card for posting the goods. It shows the fields whose changes the screen listens to. */
export function SendInOption(props: SendInOptionProps) {
  const { onEditContactName, onEditContactEmail, getContactNameRef, getContactEmailRef } = props;
  const table = OptionViewStyleFactory.getStyle();
  // Looked up at each drawing, but handed to the field only while its flag is up.
  const nameError = getLabelWithKey('ReturnGeneral-PleaseInputContactName');
  const emailError = getLabelWithKey('ReturnGeneral-PleaseInputContactEmail');
  return (
    <OptionCard
      selected={props.selected}
      onSelect={props.onSelect}
      icon={ICON}
      title={getLabelWithKey('ReturnGeneral-SendIn')}
      instruction={getLabelWithKey(
        props.isForSell
          ? 'SellBackRequestScreen-kindlyVerifyYourDetailBeforeSell'
          : 'ReturnGeneral-PleaseVerifyYourReturnRequest',
      )}
    >
      {onEditContactName && (
        <CvnTextField
          ref={getContactNameRef}
          title={getLabelWithKey('ReturnGeneral-fullName')}
          keyboardType="default"
          textInputProps={{ value: props.contactName ?? '', onChangeText: onEditContactName }}
          errorMsg={props.isContactNameError ? nameError : undefined}
          inputBlockStyle={table.input}
        />
      )}
      {props.onEditContactNumber && <ContactNumberField {...props} />}
      {onEditContactEmail && (
        <CvnTextField
          ref={getContactEmailRef}
          title={getLabelWithKey('common-emailAddress')}
          keyboardType="email-address"
          autoCapitalize="none"
          textInputProps={{ value: props.contactEmail ?? '', onChangeText: onEditContactEmail }}
          errorMsg={props.isContactEmailError ? emailError : undefined}
          inputBlockStyle={table.input}
        />
      )}
    </OptionCard>
  );
}

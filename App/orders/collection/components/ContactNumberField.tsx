/*
 * Adapts the optional contact props of the collection cards to the shared phone input. The
 * component keeps no state: number, country and error flag come from the parent, and edits go back
 * through the callbacks.
 */
import type { Ref } from 'react';
import type { View } from 'react-native';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnPhoneNumber } from '../../../ui/inputs/CvnPhoneNumber';
import { OptionViewStyleFactory } from './OptionViewStyleFactory';

export interface ContactNumberProps {
  contactNumber?: string | null;
  onEditContactNumber?: ((text: string) => void) | null;
  isContactNumberError?: boolean;
  getContactNumberRef?: Ref<View>;
  openCountryPicker?: () => void;
  /**
   * The dialling code comes without its plus sign: 65 is shown as "+65", while a missing, empty or
   * zero code shows nothing.
   */
  countryTelp?: { isoCode?: string; telpCountry?: number | string } | null;
}

export function ContactNumberField({
  contactNumber,
  onEditContactNumber,
  isContactNumberError,
  getContactNumberRef,
  openCountryPicker,
  countryTelp,
}: ContactNumberProps) {
  // Looked up on every render but handed on only while the error flag is set.
  const error = LabelStore.getLabelWithKey('SellBackRequestScreen-pleaseInputContactNumber');
  return (
    <CvnPhoneNumber
      ref={getContactNumberRef}
      title={LabelStore.getLabelWithKey('ReturnGeneral-ContactNumber')}
      withBorder
      dataTextInput={{ value: contactNumber ?? '', onChangeText: onEditContactNumber ?? undefined }}
      countryPhoneText={countryTelp?.telpCountry ? `+${countryTelp.telpCountry}` : ''}
      countryIsoCode={countryTelp?.isoCode ?? ''}
      countryOnClick={openCountryPicker}
      errorMsg={isContactNumberError ? error : undefined}
      inputBlockStyle={OptionViewStyleFactory.getStyle().input}
    />
  );
}

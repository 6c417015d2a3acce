/*
 * Wraps ContactModal as a form for a private viewing and places a country picker for the phone
 * number beside it. The form asks for the picker through onOpenPicker, and the picked country
 * comes back to it as phoneCountry. As long as nothing is picked, the country is worked out from
 * the profile and the list of countries in the store. After a request is sent, finish clears the
 * pick and renews the picker before it tells the caller.
 */
import { type Ref, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { selectCountries, toPhoneCountry } from '../../account/logic/phoneCountries';
import { ContactModal } from '../../catalogue/contact/components/ContactModal';
import { ContactModalStyleFactory } from '../../catalogue/contact/components/ContactModalStyleFactory';
import type { CountryViewData } from '../../core/common/types/Configuration';
import type { Identifier } from '../../core/common/types/Identifier';
import { CountryFlags } from '../../core/store/CountryFlags';
import type { RootState } from '../../core/store/types';
import { LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { CvnPicker } from '../../ui/pickers/CvnPicker';
import { CvnText } from '../../ui/text/CvnText';
import { getProductLabel } from '../logic/getProductLabel';
import { getProfilePhoneCountry } from '../logic/getProfilePhoneCountry';

const MIN_HEIGHT = 410;

interface PrivateRequestModalProps extends Pick<SceneProps, 'navigator' | 'showTab'> {
  /**
   * Reaches ContactModal through the spread props, so whoever holds this ref opens the form itself
   * and not a wrapper.
   */
  ref: Ref<ContactModal>;
  productId: Identifier;
  imageURL: string;
  isActiveScene: () => boolean;
  /**
   * The spread props carry this to ContactModal too, but the later submitted={finish} takes its
   * place. That is why finish has to call it.
   */
  submitted: () => void;
}

const getLabel = (name: string) => getProductLabel('privateModal-' + name);

/** The request for a private viewing, with the picker of its phone number's country. */
export function PrivateRequestModal(props: PrivateRequestModalProps) {
  const profile = useSelector((state: RootState) => state.profile.data);
  const countries = useSelector(selectCountries);
  // Undefined stands for the profile's country. The picker's handler sets it to undefined as well
  // when the picked text matches no country's telephoneDisplay.
  const [picked, setPicked] = useState<CountryViewData>();
  // Part of the picker's key: with the country AU the key is "AU0", and "AU1" after a request. The
  // changed key makes React mount a new picker, which reads its selection afresh.
  const [sentCount, setSentCount] = useState(0);
  // Stays null while there are fewer than two countries, since no picker is rendered then, and
  // onOpenPicker does nothing.
  const picker = useRef<CvnPicker>(null);
  const { privateViewing } = ContactModalStyleFactory.getStyle();

  // Until one is picked the country follows the profile, like the number: a guest may sign in here.
  const ownCountry = getProfilePhoneCountry(profile, countries);
  /** The next request starts from the profile again, as its number does. */
  const finish = () => {
    // Without this the next request would keep the last picked country while the new picker shows
    // the profile's.
    setPicked(undefined);
    setSentCount(sentCount + 1);
    props.submitted();
  };
  const openFaq = () =>
    props.navigator.go({
      name: 'browseScreen',
      title: LabelStore.getLabelWithKey('profileScreen-faq'),
      shortUri: '/faq#faq_privateviewing',
    });

  return (
    <>
      <ContactModal
        {...props}
        type="Product"
        sendAction={ContactModal.sendAction.REQUEST_PRIVATE_VIEW}
        title={getLabel('title')}
        titleStyle={privateViewing.title}
        subHeading={
          <CvnText style={privateViewing.subHeading}>
            {`${getLabel('subHeading')}\n${getLabel('submitRequest')} `}
            <CvnText style={privateViewing.link} onPress={openFaq} role="link">
              {LabelStore.getLabelWithKey('contactModal-readMore')}
            </CvnText>
          </CvnText>
        }
        placeholder={getLabel('placeHolder')}
        submitButtonText={getLabel('submitButtonText')}
        minHeight={MIN_HEIGHT}
        isEnableContactNumber
        phoneCountry={picked ? toPhoneCountry(picked) : ownCountry}
        onOpenPicker={() => picker.current?.show()}
        submitted={finish}
      />
      {countries.length > 1 && (
        <CvnPicker
          // A picker reads its selection only once: each request gets one of its own.
          key={ownCountry.isoCode + sentCount}
          ref={picker}
          pickerData={countries.map(({ telephoneDisplay }) => telephoneDisplay ?? '')}
          imagesData={countries.map(({ isoCode }) => CountryFlags.getFlagImage(isoCode))}
          selectedValue={
            (picked ?? countries.find(({ isoCode }) => isoCode === ownCountry.isoCode))
              ?.telephoneDisplay
          }
          onPickerDone={([text]) =>
            setPicked(countries.find(({ telephoneDisplay }) => telephoneDisplay === text))
          }
        />
      )}
    </>
  );
}

/*
 * Keeps the entries of one address in component state, checks them on the device and sends them to
 * the address book. Edits from the inputs and the pickers meet in one setter, which merges them
 * into the form and adjusts the error shown. A press on save runs the device's check, then the
 * request, then records a way out and tries to leave. If another screen covers the form at that
 * moment, leaving waits for the next focus. An address added on the way through a checkout is also
 * set on that checkout before the screen closes.
 */
import { createRef } from 'react';
import { Keyboard, type View } from 'react-native';
import { connect } from 'react-redux';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import { keepDigits } from '../../core/common/keepDigits';
import { oneAtATime } from '../../core/common/oneAtATime';
import type { ApiError } from '../../core/common/types/ApiError';
import type { Identifier } from '../../core/common/types/Identifier';
import { AddressBookActions } from '../../core/store/AddressBookActions';
import { CheckoutActions } from '../../core/store/CheckoutActions';
import { followUp } from '../../core/store/followUp';
import { getCountry, isAddressValid } from '../../core/store/StoreAccessors';
import type { RootState } from '../../core/store/types';
import { labelsOf, LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { Screen } from '../../shell/screen/Screen';
import { getUntoldText } from '../../ui/boxes/failureMessages';
import { tellOverAnyScreen } from '../../ui/boxes/tellOverAnyScreen';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { ErrorMessage } from '../../ui/inputs/ErrorMessage';
import { generatePhoneNumberView } from '../../ui/inputs/phoneCountry';
import { CvnPicker } from '../../ui/pickers/CvnPicker';
import { AwareKbScrollView } from '../../ui/scrolling/AwareKbScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { AddressFields } from './components/AddressFields';
import { AddressFormStyleFactory } from './components/AddressFormStyleFactory';
import { OldAddressWarning } from './components/OldAddressWarning';
import {
  buildAddressForm,
  changeCountry,
  dropMended,
  findMissingValue,
  findState,
  getSelectedCountry,
  getStates,
  isShownAtInput,
  type AddressForm,
} from './logic/addressForm';

const { addAddress, editAddress, listAddresses } = AddressBookActions.ActionCreator;
const { fetchCheckout, setBillingAddress, setShippingAddress } = CheckoutActions.ActionCreator;

/**
 * The configuration and the profile may not be loaded, so three of these values can be undefined.
 * The country list therefore goes through getEntries before use, and the ids have fallbacks when
 * the form is saved.
 */
const select = ({ configuration, profile }: RootState) => ({
  shippingCountries: configuration.data?.ShippingCountries,
  phoneCountries: configuration.viewData.countries,
  profileCountryName: profile.data?.CountryName,
  profileCountryId: profile.currentCountry?.Id,
});

type EditAddressProps = ScreenProps<'editAddress', typeof select>;

interface EditAddressState {
  /**
   * Replaced as a whole at each change and not mutated, so a render or a save that holds an
   * earlier form keeps a consistent one.
   */
  currAddress: AddressForm;
  /** What is wrong, by the device's checks or the server's. */
  error?: ApiError;
  /**
   * True from the moment the device's check has passed until the save has either failed or
   * finished.
   */
  isModalSpinnerVisible: boolean;
}

const getLabel = labelsOf('editAddressScreen-');

/** Adds an address to the member's book or changes one, by the rules of its country. */
class EditAddress extends Screen<EditAddressProps, EditAddressState>('editAddress') {
  /**
   * Built once, from the props of the first render: a later store update doesn't overwrite what
   * the member has typed. getCountries can be called here because it is a prototype method; the
   * arrow functions below aren't assigned yet at this point.
   */
  override state: EditAddressState = {
    currAddress: buildAddressForm(this.props.address, {
      shippingCountries: this.getCountries(),
      phoneCountries: this.props.phoneCountries,
      profileCountryName: this.props.profileCountryName,
    }),
    isModalSpinnerVisible: false,
  };

  /**
   * Keyed by the server's field names, such as 'address.Line1', so that the Field of an error
   * leads straight to the view to scroll to.
   */
  private inputs = new Map<string, View | null>();
  private countryPicker = createRef<CvnPicker>();
  private statePicker = createRef<CvnPicker>();
  /** Set once the address is saved: the button can still be pressed while the screen slides away. */
  private wayOut?: { skipsList?: boolean };

  /** A sign-in may have covered the form at the moment when it was to close. */
  componentDidFocus() {
    // Does nothing unless a save has set wayOut, so an ordinary return to the form leaves it open.
    this.leaveIfSaved();
  }

  private getCountries() {
    return getEntries(this.props.shippingCountries);
  }

  /**
   * Looked up at each call instead of being kept in state, so the country can't disagree with the
   * id in the form.
   */
  private _getSelectedCountry() {
    return getSelectedCountry(this.getCountries(), this.state.currAddress.countryId);
  }

  /**
   * Takes only the changed keys and merges them into the newest state, so two changes in one batch
   * both survive. The same changes go to dropMended, which decides what is left of the error.
   */
  private _setPartOfAddress = (changes: Partial<AddressForm>) =>
    this.setState(({ currAddress, error }) => ({
      currAddress: { ...currAddress, ...changes },
      error: dropMended(error, changes),
    }));

  /**
   * Each call makes a new function, so React clears the old ref with null and sets the new one at
   * each render. The map may hold null for an input that has been unmounted.
   */
  private getInputRef = (name: string) => (input: View | null) => {
    this.inputs.set(name, input);
  };

  /**
   * Without an explicit input, the first entry of Errors decides where to scroll: with a Field of
   * 'address.Line1' it is the first address line. Scrolling waits for the setState callback, when
   * the message is already rendered and has taken its room. A name without an input in the map
   * passes undefined on.
   */
  private showError(error: ApiError, input = getEntries(error.Errors)[0]?.Field ?? '') {
    this.setState({ error, isModalSpinnerVisible: false }, () =>
      this.navScene?._scrollToRef(this.inputs.get(input)),
    );
  }

  private _confirmEdit = oneAtATime(async () => {
    // A press after a successful save ends here. Without this, a new address would be added a
    // second time while the screen is leaving.
    if (this.wayOut) {
      return;
    }
    const { currAddress } = this.state;
    const country = this._getSelectedCountry();
    // The device's check comes before the spinner and the request, so an incomplete form costs no
    // round trip. Only what findMissingValue returns is shown, with its own input as the target of
    // the scroll.
    const missing = findMissingValue(currAddress, country);
    if (missing) {
      this.showError(missing.error, missing.input);
      return;
    }
    // The form's own id goes first, then that of the country being shown, and the profile's only
    // if both are absent. With no id in the form and a shown country of id 1, the request carries
    // 1.
    const countryId = currAddress.countryId ?? country?.CountryId ?? this.props.profileCountryId;
    this.setState({ isModalSpinnerVisible: true });
    // Both outcomes end the spinner: showError on a failure, _backToAddressScreen on success. A
    // failure to set the address on the checkout doesn't arrive here, since setOnCheckout handles
    // it itself.
    await this.save({ ...currAddress, countryId }).catch((error: ApiError) =>
      this.showError(error),
    );
  });

  private async save(form: AddressForm) {
    // A route that omits isSelectingView counts as choosing, the same default as in the address
    // list.
    const { address, isSelectingView = true, isFromCheckout, dispatch } = this.props;
    if (address) {
      // The id comes from the address the screen was opened with, which also decides between
      // changing and adding.
      await dispatch(editAddress({ ...form, id: address.Id ?? '' }));
      // While choosing, the checkout may already hold this address, so it is fetched again to show
      // the change. The list stays in the way back.
      this._backToAddressScreen({ reloadsCheckout: isSelectingView });
      return;
    }
    const { data } = await dispatch(addAddress(form));
    // Needs both flags: an address added in the address book, or while choosing outside the
    // checkout, is only stored and not set on an order.
    const isForCheckout = isSelectingView && isFromCheckout;
    if (isForCheckout) {
      // Awaited before leaving, because the checkout is fetched on the way out and has to contain
      // the new address by then.
      await this.setOnCheckout(data?.Resource?.Id);
    }
    this._backToAddressScreen({ reloadsCheckout: isForCheckout, skipsList: isForCheckout });
  }

  /** A failure doesn't keep the form open: the address exists, and saving again would double it. */
  private async setOnCheckout(id: Identifier | undefined) {
    const { billing, dispatch } = this.props;
    // The server accepted the address but sent no id for it, so there is nothing to set. The
    // member gets a message and the form still closes.
    if (id == null) {
      tellOverAnyScreen({});
    } else {
      const change = billing ? setBillingAddress(id) : setShippingAddress(id);
      // The catch turns a refusal into a message and lets save go on to the way out. Rethrowing
      // would bring the form back with its save button active.
      await dispatch(change).catch(tellOverAnyScreen);
    }
  }

  private _backToAddressScreen(way: { reloadsCheckout?: boolean; skipsList?: boolean }) {
    const { dispatch } = this.props;
    // Has to be set before leaveIfSaved, which reads it. It isn't cleared afterwards, so further
    // presses on save stay without effect.
    this.wayOut = way;
    this.setState({ error: undefined, isModalSpinnerVisible: false });
    Keyboard.dismiss();
    // Not awaited: the form closes without waiting for the new list, and a failure to load it
    // doesn't count as a failed save.
    void dispatch(followUp(listAddresses()));
    if (way.reloadsCheckout) {
      void dispatch(followUp(fetchCheckout()));
    }
    // The first attempt to leave. If the form is covered, componentDidFocus makes the next one.
    this.leaveIfSaved();
  }

  private leaveIfSaved() {
    const { navigator } = this.props;
    // Going back while a sign-in lies on top would close the sign-in and not the form.
    if (!this.wayOut || !this._isOnTop()) {
      return;
    }
    // From checkout, address list and form, skipsList pops straight to the checkout, past the
    // list. With several checkouts in the stack the last one is taken; with none, or without
    // skipsList, it is one step back.
    const checkouts = navigator.getCurrentRoutes().filter(({ name }) => name === 'checkout');
    const checkout = this.wayOut.skipsList ? checkouts.at(-1) : undefined;
    if (checkout) {
      navigator.popToRoute(checkout);
    } else {
      navigator.back();
    }
  }

  private goBack = () => {
    Keyboard.dismiss();
    this.props.navigator.back();
  };

  /**
   * The picker reports the text it displayed, so the country is found by its name. A name that
   * isn't in the list changes nothing. changeCountry gets the current form too, as other entries
   * can depend on the country.
   */
  private pickCountry = ([name]: string[]) => {
    const countries = this.getCountries();
    const country = countries.find(({ CountryName }) => CountryName === name);
    if (country) {
      this._setPartOfAddress(changeCountry(this.state.currAddress, country, countries));
    }
  };

  /**
   * Spreading the result means that an undefined one becomes an empty change.
   */
  private pickState = ([name]: string[]) =>
    this._setPartOfAddress({ ...findState(this._getSelectedCountry(), name) });

  private pickPhoneCountry = ([display]: string[]) => {
    const country = this.props.phoneCountries.find((each) => each.telephoneDisplay === display);
    if (country) {
      // Both codes are set together because a calling code alone can be ambiguous: the United
      // States and Canada share 1.
      const { isoCode, telephoneCountryCode } = country;
      this._setPartOfAddress({ countryIsoCode: isoCode, phoneCountryCode: telephoneCountryCode });
    }
  };

  private _createPhoneNumberField() {
    const { phoneCountries, profileCountryName } = this.props;
    const { currAddress, error } = this.state;
    // Gives two parts that belong to different places: render puts textField among the inputs and
    // picker among the bottom components.
    return generatePhoneNumberView(
      {
        data: {
          ref: this.getInputRef('address.ContactNumber'),
          title: getLabel('contactnumber'),
          titleLiner: getCountry() === 'TW' ? `(${getLabel('TW-Contact-liner')})` : '',
          placeholder: LabelStore.getLabelWithKey('checkoutScreen-ContactNumber'),
          value: currAddress.phoneNumber,
          // Separators are dropped while typing: '8123-4567' is kept as '81234567'.
          onChangeText: (text) => this._setPartOfAddress({ phoneNumber: keepDigits(text) }),
          keyboardType: 'phone-pad',
          showDeleteButtonEvenBlur: true,
          withBorder: true,
          error: { Errors: getEntries(error?.Errors) },
          fieldName: 'address.PhoneNumber',
        },
        isoCode: currAddress.countryIsoCode,
        telpCode: currAddress.phoneCountryCode,
      },
      {
        countryData: phoneCountries.map(({ telephoneDisplay }) => getText(telephoneDisplay)),
        onSelect: this.pickPhoneCountry,
      },
      phoneCountries,
      profileCountryName,
    );
  }

  /**
   * Both pickers stay mounted outside the scrolling form and are opened through their refs. The
   * state picker is keyed by the country's id, so another country mounts a new one and no
   * selection from the old country's states remains in it.
   */
  private renderPickers() {
    const country = this._getSelectedCountry();
    return (
      <>
        <CvnPicker
          ref={this.countryPicker}
          accessibilityLabel={getLabel('country')}
          pickerData={this.getCountries().map(({ CountryName }) => getText(CountryName))}
          selectedValue={country?.CountryName}
          onPickerDone={this.pickCountry}
        />
        <CvnPicker
          key={country?.CountryId}
          ref={this.statePicker}
          accessibilityLabel={getLabel('state')}
          pickerData={getStates(country).map(({ DisplayName }) => DisplayName)}
          selectedValue={getText(this.state.currAddress.stateOrCountryDisplayed)}
          onPickerDone={this.pickState}
        />
      </>
    );
  }

  override render() {
    const { address } = this.props;
    // The error appears in one of two ways: at its input, or above the save button if
    // isShownAtInput finds no place for it. The general message gets an empty Errors list, so a
    // complaint about the second address line, which shows no error of its own, ends in the
    // general text.
    const { currAddress, error, isModalSpinnerVisible } = this.state;
    const table = AddressFormStyleFactory.getStyle();
    // Judges the address as it was stored, not the edited form, so the warning stays while the
    // member corrects the entries. A new address has no warning.
    const validity = isAddressValid(address);
    const phone = this._createPhoneNumberField();
    // With one country or none there is nothing to choose; onCountryPress is then undefined and
    // the country field is disabled.
    const hasCountryChoice = this.getCountries().length > 1;

    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('editAddress', {
          title: getLabel(address ? 'editAddress' : 'title'),
          onBackPress: this.goBack,
        })}
        extraStyle={table.page}
        bottomComponents={
          <>
            {this.renderPickers()}
            {phone.picker.getElement()}
            <FullScreenSpinner visible={isModalSpinnerVisible} />
          </>
        }
      >
        {address && !validity.status && (
          <OldAddressWarning address={address} localValidationMessage={validity.errorDescription} />
        )}
        <AwareKbScrollView
          isActiveScene={() => this._isActiveScene()}
          contentContainerStyle={[
            table.content.styles,
            GridLayout.isTablet && table.content._tablet,
          ]}
        >
          <AddressFields
            form={currAddress}
            country={this._getSelectedCountry()}
            error={error}
            onChange={this._setPartOfAddress}
            onStatePress={() => this.statePicker.current?.show()}
            onCountryPress={hasCountryChoice ? () => this.countryPicker.current?.show() : undefined}
            getInputRef={this.getInputRef}
          />
          {phone.textField}
          {error && !isShownAtInput(error, this._getSelectedCountry()) && (
            <ErrorMessage
              error={getUntoldText({ ...error, Errors: [] })}
              containerStyle={table.failure}
            />
          )}
          <CvnCtaButton
            type={CvnCtaButton.type.black}
            buttonText={getLabel('saveAddress')}
            buttonStyle={table.saveButton}
            clickLockTime={0}
            onPress={() => void this._confirmEdit()}
          />
        </AwareKbScrollView>
      </NavScene>
    );
  }
}

/**
 * connect gets no second argument, so dispatch itself arrives as a prop, which save and the way
 * out depend on.
 */
export const EditAddressScreen = connect(select)(EditAddress);

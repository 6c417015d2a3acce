/*
 * Lets a member edit the profile and saves it. The form is a copy in the state, built from the
 * profile in the store, and typing changes only that copy. Saving is a chain: a first e-mail
 * address is linked, the names are checked, the update is sent, and if the server wants the number
 * proved, the code's screen opens and the update is sent again with the code. Failures along the
 * way go into one error list, from which the fields, the message box and the line above the save
 * button take their texts.
 */
import { createRef, Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { keepDigits } from '../../core/common/keepDigits';
import type { ApiErrorEntry } from '../../core/common/types/ApiError';
import { AuthStatus } from '../../core/store/AuthStatus';
import { change } from '../../core/store/change';
import { dispatchLoadProfileAction } from '../../core/store/dispatchLoadProfileAction';
import { ProfileActions } from '../../core/store/ProfileActions';
import type { RootState } from '../../core/store/types';
import { UserActions } from '../../core/store/UserActions';
import { LabelStore } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import type { AlertModal } from '../../ui/boxes/AlertModal';
import { CtaModal } from '../../ui/boxes/CtaModal';
import { failInWords, getUntoldFailure } from '../../ui/boxes/failureMessages';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { CvnTextField } from '../../ui/inputs/CvnTextField';
import { CvnTouchableField } from '../../ui/inputs/CvnTouchableField';
import { ErrorMessage } from '../../ui/inputs/ErrorMessage';
import { CvnDatePicker } from '../../ui/pickers/CvnDatePicker';
import { CvnPicker } from '../../ui/pickers/CvnPicker';
import { AwareKbScrollView } from '../../ui/scrolling/AwareKbScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { CvnText } from '../../ui/text/CvnText';
import { buildPhoneField } from '../components/buildPhoneField';
import { EmailSentModal } from '../components/EmailSentModal';
import { FormScreen, type FormState } from '../components/FormScreen';
import { ProfileDetailStyleFactory } from '../components/ProfileDetailStyleFactory';
import { selectCountries } from '../logic/phoneCountries';
import { explainErrors } from '../logic/readErrors';
import { sendVerificationEmail } from '../requests/sendVerificationEmail';
import { CmsPreviewSwitch } from './components/CmsPreviewSwitch';
import { GenderChoice } from './components/GenderChoice';
import { CountryLanguageHelper } from './logic/CountryLanguageHelper';
import { getProfileLabel } from './logic/getProfileLabel';
import {
  buildProfileForm,
  buildProfileUpdate,
  checkNames,
  fillFormOfGuest,
  findUnplacedMessages,
  getEditLabel,
  isPhoneVerified,
  isShownInBox,
  NUMBER_NEEDS_CODE,
  type PhoneProof,
  ProfileField,
  type ProfileForm,
} from './logic/profileForm';

const TICK = require('../../res/images/icon-tick-black.png');
const EXCLAMATION = require('../../res/images/orange-exclamation.png');

/**
 * Only the first shipping country decides whether an identity number is asked for. Until the
 * configuration is there the value is undefined, and the field is left out.
 */
const select = (state: RootState) => ({
  profile: state.profile.data,
  viewData: state.profile.viewData,
  country: state.profile.currentCountry,
  countries: selectCountries(state),
  needsIdentityNumber: getEntries(state.configuration.data?.ShippingCountries)[0]
    ?.IdentityNumberRequired,
});

type ProfileDetailProps = ScreenProps<'profileDetail', typeof select>;

interface ProfileDetailState extends FormState {
  /** Filled once for each user: a profile that is loaded anew leaves what is being typed. */
  form: ProfileForm;
  /** Since the form was opened. */
  hasSignedIn: boolean;
  /**
   * The last code entered, together with the number and country that it was entered for. It stays
   * for later saves and helps to decide on the tick beside the number.
   */
  phoneProof?: PhoneProof;
  /**
   * Replaced as a whole by each failure and thinned out field by field as the member types.
   */
  errors: ApiErrorEntry[];
  /**
   * The address that the verification request answers with; the box about the sent e-mail shows
   * it.
   */
  emailAddressVerification: string;
}

/** The member's own data. A first e-mail address is linked, a new mobile number proved by a code. */
class ProfileDetail extends FormScreen<ProfileDetailProps, ProfileDetailState>('profileDetail') {
  /**
   * The form can be built this early because buildForm reads nothing but the props. It must not
   * come to use the fields declared below, which don't exist yet when this line runs.
   */
  override state: ProfileDetailState = {
    form: this.buildForm(),
    hasSignedIn: false,
    errors: [],
    emailAddressVerification: '',
    isModalSpinnerVisible: false,
  };

  /**
   * Decided when the screen opens and again at a sign-in, not at each render. If a reload brings
   * in the address that was just linked, the field therefore doesn't lock while the form is still
   * open.
   */
  private emailEditable = !this.props.viewData.email;
  /** The server refuses to link an address twice, and the profile doesn't show it until it is saved. */
  private linkedEmail = '';
  /**
   * One ref for each field name that the server may use in an error, so that showErrors can find
   * the place to scroll to and getFieldProps can attach it. A name that isn't in the map simply
   * leads nowhere.
   */
  private fields = new Map(
    Object.values<string>(ProfileField).map((field) => [field, createRef<View>()]),
  );
  private languagePicker = createRef<CvnPicker>();
  private messageModal = createRef<CtaModal>();
  private emailSentModal = createRef<AlertModal>();

  /** Whoever opened the form as a guest would otherwise save its gaps over their own data. */
  override componentDidChangeProps({ profile: before }: ProfileDetailProps) {
    const { profile, viewData } = this.props;
    // Only the step from guest to member counts. A later reload has a signed-in profile on both
    // sides and leaves the form alone.
    if (AuthStatus.isAuthenticated(profile) && !AuthStatus.isAuthenticated(before)) {
      // Set before setState, because this is a plain field and causes no render of its own: the
      // render that follows has to find the new value.
      this.emailEditable = !viewData.email;
      this.setState(({ form }) => ({
        form: fillFormOfGuest(form, this.buildForm()),
        hasSignedIn: true,
        errors: [],
      }));
    }
  }

  private buildForm() {
    const { profile, viewData, countries } = this.props;
    return buildProfileForm(profile, viewData, countries);
  }

  /** What was said against the field is no longer about what stands there. */
  private change = (changes: Partial<ProfileForm>, field: string | null = null) =>
    this.setState(({ form, errors }) => ({
      form: { ...form, ...changes },
      errors: errors.filter(({ Field }) => Field !== field),
    }));

  /**
   * Linking comes first only if the profile has no address, one was typed, and it isn't the one
   * linked on an earlier press. Say the link succeeds and the update is refused: the next press
   * goes straight to the update. If the address was changed in between, the new one is linked
   * first.
   */
  private _onSaveProfileClicked = () => {
    const { emailAddress } = this.state.form;
    if (!this.props.viewData.email && emailAddress !== '' && emailAddress !== this.linkedEmail) {
      this._doLinkEmail();
    } else {
      this._onUpdateProfile();
    }
  };

  /**
   * The phone data of the form goes along with the address, as it stands at the moment of the
   * press.
   */
  private _doLinkEmail() {
    const { emailAddress, phoneCountry, telephoneNumber } = this.state.form;
    const { isoCode, telpCountry } = phoneCountry;
    this.submit({
      request: () =>
        this.props.dispatch(
          UserActions.ActionCreator.linkEmail(emailAddress, isoCode, telpCountry, telephoneNumber),
        ),
      // The address is noted before the update starts, so it is remembered even when that update
      // fails.
      onSuccess: () => {
        this.linkedEmail = emailAddress;
        this._onUpdateProfile();
      },
      onFailure: (failure) => this.showErrors(explainErrors(failure)),
    });
  }

  /**
   * The proof is normally the one in the state. The code's callback passes it in, because setState
   * may not have taken effect by the time this runs, and the update would then go out without the
   * code.
   */
  private _onUpdateProfile(phoneProof = this.state.phoneProof) {
    const { dispatch, navigator, viewData } = this.props;
    const { form } = this.state;
    // A missing name is shown like an answer of the server, and ends the save before the update is
    // sent.
    const missingName = checkNames(form);
    if (missingName) {
      this.showErrors([missingName]);
      return;
    }
    // Built once from the form read above. The same form goes to askForCode, so the code is asked
    // for the number that the server has just turned down.
    const update = buildProfileUpdate(form, viewData.genderList, phoneProof);
    this.submit({
      request: () =>
        dispatch(ProfileActions.ActionCreator.updateProfile(update, dispatchLoadProfileAction)),
      // The old messages are cleared first; the way to the profile page is left to the navigator,
      // which goes there when it has settled.
      onSuccess: () => {
        this.setState({ errors: [] });
        navigator.goWhenSettled({ name: 'profile' });
      },
      onFailure: (failure) => {
        const errors = explainErrors(failure);
        this.showErrors(errors);
        // Only the first entry is looked at. The errors are already in the state by then, so the
        // message stands on the form when the member comes back from the code's screen.
        if (errors[0]?.Code === NUMBER_NEEDS_CODE) {
          this.askForCode(form);
        }
      },
    });
  }

  /**
   * Opens the code's screen for the number of the form that was refused, not for whatever the
   * state may hold by now. A missing number is passed as an empty text.
   */
  private askForCode({ phoneCountry, telephoneNumber }: ProfileForm) {
    const { isoCode, telpCountry } = phoneCountry;
    this.props.navigator.goWhenSettled({
      name: 'verifyMobileNumber',
      phoneCountryCode: telpCountry,
      phoneNumber: telephoneNumber ?? '',
      isoCode,
      shouldGoBackAndPresentOTP: true,
      fromProfileDetail: true,
      // The code is stored with the number and country that it proves, so a number changed
      // afterwards can be told from the proven one. Then the update is sent again, with the proof
      // handed over directly.
      updateOTP: (Otp) => {
        const phoneProof = { Otp, telpCountry, telephoneNumber };
        this.setState({ phoneProof });
        this._onUpdateProfile(phoneProof);
      },
    });
  }

  /**
   * The whole list is kept, but its first entry alone decides whether the box opens and where the
   * page scrolls. An empty list clears the old messages and finds no field to scroll to.
   */
  private showErrors(errors: ApiErrorEntry[]) {
    this.setState({ errors });
    if (isShownInBox(errors[0])) {
      this.messageModal.current?.open({ error: { Errors: errors } });
    }
    // An entry without a field is looked up as an empty text; a field that isn't mounted has a
    // null ref. In both cases the page stays where it is.
    const field = this.fields.get(errors[0]?.Field ?? '')?.current;
    if (field) {
      this.navScene?._scrollToRef(field);
    }
  }

  private sendVerificationLink = () =>
    this.submit({
      // The link to this stands only beside a locked address, so what is sent is not something
      // typed in this field since.
      request: () => {
        const { emailAddress } = this.state.form;
        return this.props.dispatch(
          change(() => sendVerificationEmail(emailAddress).catch(failInWords)),
        );
      },
      // The address is put into the state before the box opens, since the box takes its text from
      // there.
      onSuccess: (emailAddressVerification) => {
        this.setState({ emailAddressVerification });
        this.emailSentModal.current?.open();
      },
      // This failure goes to the box, not into the error list, so the messages at the fields stay
      // as they were.
      onFailure: (failure) => this.messageModal.current?.open({ error: getUntoldFailure(failure) }),
    });

  /** Where a field stands, and the last thing that is said against it. */
  private getFieldProps = (field: string) => ({
    ref: this.fields.get(field),
    errorMsg: this.state.errors.findLast(({ Field }) => Field === field)?.Message,
  });

  /**
   * Names the language chosen in the form, which may differ from the saved one until the update
   * has gone through.
   */
  private getLanguageName = () =>
    CountryLanguageHelper._getCurrentLanguageName(this.props.country, this.state.form.language);

  override render() {
    const { viewData, country, navigator, showTab } = this.props;
    // The phone field comes in two parts from one call: its picker belongs to the bottom layer of
    // the scene, the field itself to the form.
    const phone = this.buildPhone();
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('profileDetail', {
          title: getEditLabel('editProfile'),
          onBackPress: this.goBack,
        })}
        bottomComponents={
          <>
            {/* A picker reads its selection only once, so the member gets others than the guest. */}
            <Fragment key={String(this.state.hasSignedIn)}>
              <CvnPicker
                ref={this.languagePicker}
                pickerData={CountryLanguageHelper.getLanguageNames(country)}
                selectedValue={this.getLanguageName()}
                showTab={showTab}
                onPickerDone={([name]) =>
                  this.change({
                    language: CountryLanguageHelper._getCurrentLanguageCodeByName(country, name),
                  })
                }
              />
              {phone.picker}
            </Fragment>
            <CtaModal
              ref={this.messageModal}
              buttonText={getProfileLabel('ok')}
              showCloseButton={false}
            />
            <EmailSentModal
              ref={this.emailSentModal}
              address={this.state.emailAddressVerification}
              onClosed={navigator.back}
            />
            <FullScreenSpinner visible={this.state.isModalSpinnerVisible} />
          </>
        }
      >
        <AwareKbScrollView isActiveScene={this.isActive} isKeyboardOverlapTarBar>
          {viewData.isCMSPreview && <CmsPreviewSwitch />}
          {this.renderForm(phone.field)}
        </AwareKbScrollView>
      </NavScene>
    );
  }

  /**
   * The country is for reading only. Messages that findUnplacedMessages picks out of the list are
   * shown just above the save button.
   */
  private renderForm(phoneField: ReactNode) {
    const { viewData, needsIdentityNumber } = this.props;
    const { form, errors } = this.state;
    const style = ProfileDetailStyleFactory.getStyle();
    return (
      <View style={style.form}>
        <CvnTextField
          title={LabelStore.getLabelWithKey('editAddressScreen-country')}
          textInputProps={{ value: getText(viewData.countryName), editable: false }}
        />
        <CvnText style={style.note}>{getEditLabel('descriptionSignIn')}</CvnText>
        {phoneField}
        {this.renderEmail()}
        <View style={style.nameRow.styles}>
          {this.renderName('firstname', 'firstName')}
          {this.renderName('lastname', 'lastName')}
        </View>
        {needsIdentityNumber ? (
          <CvnTextField
            title={getEditLabel('identityNumber')}
            maxLength={20}
            textInputProps={{
              value: getText(form.identityNumber),
              // Called without a field name, so no field's message is cleared.
              onChangeText: (identityNumber) => this.change({ identityNumber }),
            }}
          />
        ) : null}
        {this.renderLanguage()}
        {this.renderDateOfBirth()}
        <GenderChoice
          genderList={viewData.genderList}
          genderIndex={form.genderIndex}
          onChoose={(genderIndex) => this.change({ genderIndex })}
        />
        <ErrorMessage error={findUnplacedMessages(errors)} containerStyle={style.block} />
        <CvnCtaButton
          type={CvnCtaButton.type.black}
          buttonStyle={style.button}
          buttonText={getEditLabel('saveProfile')}
          onPress={this._onSaveProfileClicked}
        />
      </View>
    );
  }

  /**
   * The tick needs both a number and its proof: an empty number gets none, even if isPhoneVerified
   * would agree. The proof from the state is passed along so that a number confirmed by code on
   * this screen can count before the profile is loaded anew.
   */
  private buildPhone() {
    const { form, phoneProof } = this.state;
    const number = getText(form.telephoneNumber);
    return buildPhoneField({
      ...this.getFieldProps(ProfileField.phone),
      placeholder: getEditLabel('contactNumber'),
      withBorder: true,
      value: number,
      phoneCountry: form.phoneCountry,
      countries: this.props.countries,
      showExtraRightImage: number !== '' && isPhoneVerified(form, this.props.profile, phoneProof),
      extraImage: TICK,
      extraImageStyle: ProfileDetailStyleFactory.getStyle().marker.icon,
      // The text goes through keepDigits before it reaches the form, and the field then shows the
      // stored number, not the raw input.
      onChangeText: (text) =>
        this.change({ telephoneNumber: keepDigits(text) }, ProfileField.phone),
      // Number and country share one field name, so a new country also clears what was said
      // against the number.
      onCountryChange: (phoneCountry) => this.change({ phoneCountry }, ProfileField.phone),
    });
  }

  /**
   * A locked address carries a marker: a tick once it is verified, otherwise an exclamation mark
   * with a link that sends the verification e-mail. While the address can still be typed, the
   * spread below is of false, which adds no properties, and the field has no marker.
   */
  private renderEmail() {
    const { marker } = ProfileDetailStyleFactory.getStyle();
    const verification = this.props.profile?.IsEmailVerified
      ? { extraImage: TICK }
      : {
          extraImage: EXCLAMATION,
          extraImageTitle: getEditLabel('verify'),
          extraImageTitleStyle: marker.text,
          onClickImage: this.sendVerificationLink,
        };
    return (
      <CvnTextField
        {...this.getFieldProps(ProfileField.email)}
        title={getEditLabel('emailAddress')}
        keyboardType="email-address"
        textInputProps={{
          value: this.state.form.emailAddress,
          editable: this.emailEditable,
          onChangeText: (emailAddress) => this.change({ emailAddress }, ProfileField.email),
          ...(!this.emailEditable && { ...verification, extraImageStyle: marker.icon }),
        }}
      />
    );
  }

  /**
   * The name serves twice, as the key in the form and as the key in ProfileField, so both objects
   * must keep the same spelling.
   */
  private renderName(name: 'firstname' | 'lastname', label: string) {
    return (
      <CvnTextField
        {...this.getFieldProps(ProfileField[name])}
        title={getEditLabel(label)}
        inputBlockStyle={ProfileDetailStyleFactory.getStyle().nameRow.field}
        textInputProps={{
          value: this.state.form[name],
          onChangeText: (text) => this.change({ [name]: text }, ProfileField[name]),
        }}
      />
    );
  }

  /**
   * The number of languages decides: with none the block is left out, with one the name is shown
   * but can't be pressed, and from two on a press opens the picker.
   */
  private renderLanguage() {
    const count = CountryLanguageHelper.getLanguageNames(this.props.country).length;
    const style = ProfileDetailStyleFactory.getStyle();
    const title = getEditLabel('languagePreference');
    return (
      count > 0 && (
        <View style={style.block}>
          <CvnText style={style.title}>{title}</CvnText>
          <CvnTouchableField
            text={this.getLanguageName()}
            disabled={count === 1}
            accessibilityLabel={title}
            onPress={() => this.languagePicker.current?.show()}
          />
        </View>
      )
    );
  }

  private renderDateOfBirth() {
    const { ref, errorMsg } = this.getFieldProps(ProfileField.dateOfBirth);
    const style = ProfileDetailStyleFactory.getStyle();
    const title = getEditLabel('dateOfBirth');
    // The ref sits on the plain View around the picker. On Android, React Native may drop a view
    // that only does layout, and collapsable={false} keeps it, so that showErrors has something to
    // scroll to.
    return (
      <View ref={ref} style={style.block} collapsable={false}>
        <CvnText style={style.title}>{title}</CvnText>
        <CvnDatePicker
          date={this.state.form.dateOfBirth}
          maxDate={new Date()}
          accessibilityLabel={title}
          onDateChange={(dateOfBirth) => this.change({ dateOfBirth }, ProfileField.dateOfBirth)}
        />
        <ErrorMessage error={errorMsg} containerStyle={style.errorLine} />
      </View>
    );
  }
}

export const ProfileDetailScreen = connect(select)(ProfileDetail);

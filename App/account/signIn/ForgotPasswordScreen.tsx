/*
 * Asks the server to reset a password, for a mobile number or for an e-mail address, depending on
 * the route's `method`. `reset` sends the entries in one request through the inherited `submit`.
 * Success takes a mobile number on to `verifyMobileNumber`, while an e-mail address stays here and
 * `isEmailSent` swaps the form for a notice. A failure fills `errors` and leaves the form open for
 * another try.
 */
import { connect } from 'react-redux';
import { keepDigits } from '../../core/common/keepDigits';
import type { ApiErrorEntry } from '../../core/common/types/ApiError';
import { AuthStatus } from '../../core/store/AuthStatus';
import type { RootState } from '../../core/store/types';
import { UserActions } from '../../core/store/UserActions';
import { labelsOf } from '../../localisation/LabelStore';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import { CvnText } from '../../ui/text/CvnText';
import { buildPhoneField } from '../components/buildPhoneField';
import { FormScreen, type FormState } from '../components/FormScreen';
import {
  getFirstPhoneCountry,
  type PhoneCountryChoice,
  selectCountries,
} from '../logic/phoneCountries';
import { explainSignInErrors } from '../logic/readErrors';
import { SignInMethod } from '../logic/SignInMethod';
import { EmailField, ErrorLines, FooterLine, SubmitButton } from './components/formParts';
import { LoginStyleFactory } from './components/LoginStyleFactory';
import { SignInPage } from './components/SignInPage';

/**
 * `countryName` is read once, for the first phone country; `isSignedIn` matters only after the
 * e-mail has been sent.
 */
const select = (state: RootState) => ({
  countries: selectCountries(state),
  countryName: state.profile.data?.CountryName,
  isSignedIn: AuthStatus.isAuthenticated(state.profile.data),
});

type ForgotPasswordProps = ScreenProps<'forgotPassword', typeof select>;

interface ForgotPasswordState extends FormState {
  email?: string;
  mobileNumber: string;
  phoneCountry: PhoneCountryChoice;
  errors: ApiErrorEntry[];
  /** From a failure to the next key. */
  isFieldMarked: boolean;
  /**
   * Nothing sets it back to false, so the form does not return on this screen once the notice is
   * up.
   */
  isEmailSent: boolean;
}

const getLabel = labelsOf('forgotPasswordScreen-');

/** Has the server send a link to an e-mail address, or a one-time code to a mobile number. */
class ForgotPassword extends FormScreen<ForgotPasswordProps, ForgotPasswordState>(
  'forgotPassword',
) {
  /**
   * The phone country is worked out from the props once. A later change of the countries or the
   * profile in the store leaves the choice as it is.
   */
  override state: ForgotPasswordState = {
    mobileNumber: '',
    phoneCountry: getFirstPhoneCountry(this.props.countryName, this.props.countries),
    errors: [],
    isFieldMarked: false,
    isEmailSent: false,
    isModalSpinnerVisible: false,
  };

  /**
   * A route without `method` counts as mobile, since only the e-mail's value is compared.
   */
  private isMobile = this.props.method !== SignInMethod.email;

  private reset = () => {
    const { dispatch, navigator } = this.props;
    // Taken before the request goes out, so the next screen gets the number the code was sent to,
    // even if the field has changed while waiting.
    const { email, mobileNumber: phoneNumber, phoneCountry } = this.state;
    const { isoCode, telpCountry: phoneCountryCode } = phoneCountry;
    const provider = this.isMobile ? 'Phone' : 'Email';
    this.setState({ errors: [], isFieldMarked: false });
    this.submit({
      // Both kinds of entry are passed each time, and `provider` tells which one counts. In the
      // mobile form `email` is still undefined, because its field is not drawn; in the e-mail form
      // the number is still an empty string.
      request: () =>
        dispatch(
          UserActions.ActionCreator.resetPassword(email, provider, phoneCountryCode, phoneNumber),
        ),
      onSuccess: () => {
        if (this.isMobile) {
          const phone = { phoneCountryCode, phoneNumber, isoCode };
          navigator.go({ name: 'verifyMobileNumber', ...phone, isResettingPassword: true });
        } else {
          // Puts back the address the request was made for, as the notice shows `state.email` and
          // the field may have been edited since.
          this.setState({ isEmailSent: true, email });
        }
      },
      // The error lines stay until the next `reset`, although typing an address already takes the
      // mark off the field.
      onFailure: (failure) =>
        this.setState({ errors: explainSignInErrors(failure), isFieldMarked: true }),
    });
  };

  /**
   * Opens a `login` route without `popTarget` or `onLoginSuccess`: that screen offers to continue
   * as a guest and has nothing to resume.
   */
  private openSignIn = () => this.props.navigator.go({ name: 'login', loginView: true });

  private openRegistration = () => this.props.navigator.go({ name: 'login', loginView: false });

  override render() {
    return this.state.isEmailSent ? this.renderEmailSent() : this.renderForm();
  }

  private renderForm() {
    // Undefined for the e-mail form, which makes `??` below fall through to `EmailField`. Field
    // and picker come from one object because they go to different places: the field into the
    // form, the picker into the page's overlays.
    const phone = this.isMobile ? this.buildPhone() : undefined;
    return (
      <SignInPage
        title={getLabel('ForgotPassword')}
        subtitle={getLabel(phone ? 'ForgotPasswordSubTitleMobile' : 'ForgorPasswordSubTitle')}
        onCornerPress={this.goBack}
        isBusy={this.state.isModalSpinnerVisible}
        isActiveScene={this.isActive}
        overlays={phone?.picker}
      >
        {phone?.field ?? (
          <EmailField
            value={this.state.email}
            isError={this.state.isFieldMarked}
            onChangeText={(email) => this.setState({ email, isFieldMarked: false })}
            onSubmitEditing={this.reset}
          />
        )}
        <ErrorLines errors={this.state.errors} />
        <SubmitButton text={getLabel('resetPassword')} onPress={this.reset} />
      </SignInPage>
    );
  }

  private buildPhone() {
    return buildPhoneField({
      value: this.state.mobileNumber,
      phoneCountry: this.state.phoneCountry,
      countries: this.props.countries,
      hideBorder: true,
      inputBlockStyle: LoginStyleFactory.getStyle().field,
      // The filtered text is what the field shows and what `reset` sends.
      onChangeText: (text) => this.setState({ mobileNumber: keepDigits(text) }),
      onCountryChange: (phoneCountry) => this.setState({ phoneCountry }),
    });
  }

  private renderEmailSent() {
    // A signed-in member gets no footer, and the corner goes back. For anybody else the corner
    // leads to the sign-in, just as the footer's first link does.
    const { isSignedIn } = this.props;
    const style = LoginStyleFactory.getStyle();
    return (
      <SignInPage
        title={getLabel('PasswordSent')}
        subtitle={getLabel('PasswordSentSubTitle')}
        onCornerPress={isSignedIn ? this.goBack : this.openSignIn}
        isBusy={false}
        isActiveScene={this.isActive}
        footer={
          !isSignedIn && (
            <>
              <FooterLine
                question={getLabel('alreadyReset')}
                link={getLabel('Login')}
                onPress={this.openSignIn}
              />
              <FooterLine
                question={getLabel('wantNewAccount')}
                link={getLabel('register')}
                onPress={this.openRegistration}
              />
            </>
          )
        }
      >
        <CvnText style={style.forgotPassword.address}>{this.state.email}</CvnText>
        <CvnText style={style.text}>{getLabel('successNote')}</CvnText>
      </SignInPage>
    );
  }
}

/**
 * Without a second argument `connect` passes `dispatch` in as a prop, which `reset` relies on.
 */
export const ForgotPasswordScreen = connect(select)(ForgotPassword);

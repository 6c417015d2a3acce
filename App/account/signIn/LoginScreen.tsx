/*
 * Signs people in and registers them, and takes Facebook and Apple sign-ins as well. `loginView`
 * and `activeMethod` choose the form, while `loginData` and `signUpData` keep the entries of the
 * two views apart. Sign-ins go through `signIn` and `send`, which close the screen on success and
 * fill `errors` on failure. The opener's callback waits for `componentWillUnmount`, which compares
 * the session count with the one at opening. A registration by e-mail ends with a verification
 * mail and a modal, one by mobile number goes on to `verifyMobileNumber`.
 */
import { createRef, Fragment, type ReactNode } from 'react';
import { Keyboard, View } from 'react-native';
import { connect } from 'react-redux';
import { Session } from '../../core/api/Session';
import { AnimationDurationDefault } from '../../core/common/AppConstants';
import { getText } from '../../core/common/getText';
import { keepDigits } from '../../core/common/keepDigits';
import { oneAtATime } from '../../core/common/oneAtATime';
import { DeviceStore } from '../../core/platform/DeviceStore';
import type { FacebookAccessToken } from '../../core/platform/facebookLogin';
import { AuthStatus } from '../../core/store/AuthStatus';
import {
  GlobalAppEmitter,
  GlobalAppEvent,
  type GlobalAppSubscription,
} from '../../core/store/GlobalAppEmitter';
import type { AppThunk, RootState } from '../../core/store/types';
import { UserActions } from '../../core/store/UserActions';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import type { AlertModal } from '../../ui/boxes/AlertModal';
import { CvnPicker } from '../../ui/pickers/CvnPicker';
import { CvnText } from '../../ui/text/CvnText';
import { buildPhoneField } from '../components/buildPhoneField';
import { EmailSentModal } from '../components/EmailSentModal';
import { FormScreen } from '../components/FormScreen';
import { TextLink } from '../components/TextLink';
import { askForRestart } from '../logic/askForRestart';
import { selectCountries } from '../logic/phoneCountries';
import { buildApology, explainSignInErrors } from '../logic/readErrors';
import { SignInMethod, type SignInMethodCode } from '../logic/SignInMethod';
import { SIGN_IN_STEPS } from '../requests/dispatchLoggedInAction';
import { sendVerificationEmail } from '../requests/sendVerificationEmail';
import { Captcha } from './components/Captcha';
import { EmailRegistrationFields } from './components/EmailRegistrationFields';
import {
  ErrorLines,
  FooterLine,
  getLoginLabel,
  OffersCheckbox,
  SubmitButton,
  TermsLine,
} from './components/formParts';
import { LoginMethodRow } from './components/LoginMethodRow';
import { LoginStyleFactory } from './components/LoginStyleFactory';
import { SignInForm } from './components/SignInForm';
import { SignInPage } from './components/SignInPage';
import {
  buildLoginData,
  buildSignUpData,
  fillLoginData,
  isMobileRegistrationValid,
  type LoginData,
  type SignUpData,
} from './logic/loginForms';
import { buildFirstState, type LoginState } from './logic/LoginState';
import { getShownErrors, isShowMobileNumberLogin } from './logic/signInRules';
import { unlockCredentials } from './logic/unlockCredentials';
import { registerByEmail, signInWithApple, signInWithPassword } from './requests/signInRequests';

const RESTART_ALERT_DELAY_MS = 100;

const select = (state: RootState) => ({
  countries: selectCountries(state),
  country: state.profile.currentCountry ?? null,
  countryName: getText(state.profile.data?.CountryName),
  isSignedIn: AuthStatus.isAuthenticated(state.profile.data),
  isConfigurationLoading: state.configuration.isFetching,
});

type LoginProps = ScreenProps<'login', typeof select>;

/** Sign-in and registration, each by e-mail or by mobile number, and the other ways in. */
class Login extends FormScreen<LoginProps, LoginState>('login') {
  /**
   * Built from the props once; later changes of the props do not reset the forms.
   */
  override state = buildFirstState(this.props);

  /**
   * The count at opening. A member whose token has expired still has a profile, so `isSignedIn`
   * alone would take closing the screen for a sign-in; a changed count tells the two apart.
   */
  private session = Session.getCount();
  /**
   * Set when a sign-in asks for a restart. It then takes the place of the opener's callback at
   * unmount.
   */
  private shouldShowProfileChangeAlert = false;
  /** Its account exists: where the verification e-mail failed, REGISTER asks for that alone. */
  private registeredEmail?: string;
  /** What the guest, or a member whose token had expired, was doing. */
  private resume = this.props.onLoginSuccess;
  private subscriptions: GlobalAppSubscription[] = [];
  private emailVerifiedModalRef = createRef<AlertModal>();
  private countryPicker = createRef<CvnPicker>();

  override componentDidMount() {
    super.componentDidMount();
    this.subscriptions = [
      GlobalAppEmitter.addListener(GlobalAppEvent.APP_RESTART, () => {
        this.shouldShowProfileChangeAlert = true;
      }),
      GlobalAppEmitter.addListener(GlobalAppEvent.MEMBER_LEFT, () => {
        // What was begun belonged to the member who left, so whoever signs in next must not carry
        // it on.
        this.resume = undefined;
      }),
    ];
  }

  /** It goes on only now, when its screen is in front again. */
  override componentWillUnmount() {
    super.componentWillUnmount();
    this.subscriptions.forEach((subscription) => subscription.remove());
    // The restart comes first: with it pending, `resume` is not called, even after a successful
    // sign-in.
    if (this.shouldShowProfileChangeAlert) {
      // The timer is not cleared, because it has to outlive the screen. Its callback must
      // therefore not touch the component's state.
      setTimeout(() => askForRestart(), RESTART_ALERT_DELAY_MS);
    } else if (this.props.isSignedIn && this.session !== Session.getCount()) {
      this.resume?.();
    }
  }

  /**
   * The updater merges into the latest data, so two changes made before a render do not overwrite
   * each other.
   */
  private changeLoginData = (changes: Partial<LoginData>) =>
    this.setState(({ loginData }) => ({ loginData: { ...loginData, ...changes } }));

  private changeSignUpData = (changes: Partial<SignUpData>) =>
    this.setState(({ signUpData }) => ({ signUpData: { ...signUpData, ...changes } }));

  private showForm(loginView: boolean, activeMethod: SignInMethodCode) {
    // The form is mounted anew after a switch and the captcha with it, so an earlier solution no
    // longer counts.
    this.setState({ loginView, activeMethod, isCaptchaPassed: false });
    if (loginView) {
      this.setState(({ loginData }) => ({ loginData: buildLoginData(loginData) }));
    } else {
      this.setState(({ signUpData }) => ({ signUpData: buildSignUpData(signUpData), errors: [] }));
    }
  }

  private _switchView = () => {
    const loginView = !this.state.loginView;
    // Signing in is possible by either method, but registering by mobile number only where the
    // country has it. In China the screen opens with the mobile form, and Register then falls back
    // to e-mail.
    const isMethodOffered = loginView || isShowMobileNumberLogin(this.props.country);
    this.showForm(loginView, isMethodOffered ? this.state.activeMethod : SignInMethod.email);
  };

  private _loginMethodButtonClicked = (method: SignInMethodCode) => {
    this.setState({ errors: [] });
    this.showForm(this.state.loginView, method);
    // Not awaited: the chosen form appears at once, and the unlocking runs alongside.
    void this.offerQuickSignIn(method);
  };

  /**
   * Both a press on a method and the focus of the e-mail field lead here, and unlocking takes
   * time, hence the wrapper around the whole step.
   */
  private offerQuickSignIn = oneAtATime(async (method: SignInMethodCode) => {
    const credentials = await unlockCredentials(method);
    // Nothing comes back when the finger is turned down or the stored name belongs to the other
    // method. The screen may also have been left during the prompt, and then nobody may be signed
    // in any more.
    if (credentials && !this.props.ownRoute.hasLeft()) {
      const loginData = fillLoginData(this.state.loginData, credentials, this.props.countries);
      this.setState({ loginData });
      // The data is handed over directly because `setState` may not have taken effect yet. Going
      // through `_login` would also switch the quick sign-in off.
      this.signIn(signInWithPassword(method, loginData));
    }
  });

  /**
   * Common path for the requests that are dispatched to the store. Old errors go first, so that
   * none is left standing next to a new result.
   */
  private send<Answer>(action: AppThunk<Promise<Answer>>, onSuccess: (answer: Answer) => void) {
    this.setState({ errors: [] });
    this.submit({
      request: () => this.props.dispatch(action),
      onSuccess,
      // The view is read when the failure arrives, so the messages fit the form then in front. The
      // filter goes along so that messages this view would hide do not count as an explanation:
      // `XYZ-1` with status 401 ends in an apology instead of silence.
      onFailure: (failure) =>
        this.setState(({ loginView }) => ({
          errors: explainSignInErrors(failure, (errors) => getShownErrors(errors, loginView)),
        })),
    });
  }

  /** Whoever fills in a form may not be the member whose password the quick sign-in holds. */
  private switchOffQuickSignIn = () => void DeviceStore.setFingerprintLogin(false);

  /**
   * `back` is passed on without its navigator, so it has to work detached. It only closes the
   * screen; the opener's callback follows at unmount.
   */
  private signIn = (action: AppThunk<Promise<void>>) =>
    this.send(action, this.props.navigator.back);

  private _login = () => {
    // Done before the request, so even a refused sign-in by hand turns the quick one off.
    this.switchOffQuickSignIn();
    this.signIn(signInWithPassword(this.state.activeMethod, this.state.loginData));
  };

  private signInWithFacebook = ({ userID, accessToken }: FacebookAccessToken) =>
    this.signIn(UserActions.ActionCreator.fbLogin(userID, accessToken, ...SIGN_IN_STEPS));

  /** Who has cancelled the dialog knows. */
  private explainFacebookFailure = (error?: unknown) =>
    this.setState({ errors: error ? buildApology() : [] });

  /**
   * A choice made in the picker wins. `||` lets an empty choice fall back to the profile's country
   * as well.
   */
  private getCountryName = () => this.state.signUpData.country || this.props.countryName;

  private _signUpEmail = () => {
    const { signUpData, isOfferAndPromotions } = this.state;
    const countryName = this.getCountryName();
    // The test of `name` keeps a country without one from matching an empty `countryName`. Without
    // a match the registration is sent with an undefined `isoCode`.
    const country = this.props.countries.find(({ name }) => name && name === countryName);
    this.switchOffQuickSignIn();
    // Compared by address: after a failed e-mail the same address only asks for the mail again,
    // while an edited one is registered as a new account.
    if (this.registeredEmail === signUpData.email) {
      this.sendLink(signUpData.email);
    } else {
      const registration = registerByEmail(signUpData, country?.isoCode, isOfferAndPromotions);
      this.send(registration, () => this.sendLink(signUpData.email));
    }
  };

  private sendLink(email: string) {
    // Set before the mail is requested, since the account exists by now. If the mail answers 503,
    // the next press finds the address here and sends no second registration.
    this.registeredEmail = email;
    // Goes to `submit` directly, because this request is not an action for the store and any
    // failure of it gets the same apology.
    this.submit({
      request: () => sendVerificationEmail(email),
      onSuccess: (emailAddressVerification) => {
        // The modal takes its address from the state, so this comes before it is opened. Closing
        // the modal then closes the screen.
        this.setState({ emailAddressVerification, errors: [] });
        this.emailVerifiedModalRef.current?.open();
        Keyboard.dismiss();
      },
      onFailure: () => this.setState({ errors: buildApology() }),
    });
  }

  private _signUpMobileNumber = () => {
    // The values are fixed here, so the next screen gets the number the code was requested for,
    // not a later edit.
    const { signUpData, isOfferAndPromotions: offersAndPromotions } = this.state;
    const { isoCode, telpCountry: phoneCountryCode } = signUpData.phoneCountry;
    const phoneNumber = signUpData.mobileNumber;
    this.switchOffQuickSignIn();
    Keyboard.dismiss();
    this.send(UserActions.ActionCreator.sendOTP(isoCode, phoneCountryCode, phoneNumber), () => {
      // This screen stays beneath the next one. Marking the captcha as spent keeps the button
      // inactive on return until the captcha is solved again, so each further code needs a fresh
      // slide.
      this.setState({ captchaInitialPosition: undefined, isCaptchaSpent: true });
      this.props.navigator.go({
        name: 'verifyMobileNumber',
        phoneCountryCode,
        phoneNumber,
        isoCode,
        offersAndPromotions,
      });
    });
  };

  /** A captcha that starts over takes slides again once its piece is back at the start. */
  private keepCaptchaPosition = (captchaInitialPosition: number) => {
    // Held in the state so that a captcha mounted anew gets the same start, until a sent code
    // clears it.
    this.setState({ captchaInitialPosition });
    if (this.state.isCaptchaPassed) {
      setTimeout(() => this.setState({ isCaptchaPassed: false }), AnimationDurationDefault);
    }
  };

  private openForgotPassword = () => {
    Keyboard.dismiss();
    // Passing the method on makes the next screen ask for the same kind of entry, address or
    // number.
    this.props.navigator.go({ name: 'forgotPassword', method: this.state.activeMethod });
  };

  private _onGoBack = () => {
    const { navigator, popTarget } = this.props;
    // The topmost route of that name is taken, in case there are several. Without `popTarget` the
    // comparison with undefined finds none, and the screen just goes back one step.
    const target = navigator.getCurrentRoutes().findLast(({ name }) => name === popTarget);
    if (target) {
      navigator.popToRoute(target);
    } else {
      navigator.back();
    }
  };

  /**
   * The form sits in a fragment whose key joins view and method. Each switch therefore mounts new
   * fields, and nothing they hold themselves, such as the captcha's slide, passes from one form to
   * another.
   */
  override render() {
    const { loginView, activeMethod, emailAddressVerification } = this.state;
    // Undefined for e-mail, which decides further down which fields and which picker are drawn.
    const phone = activeMethod === SignInMethod.mobile ? this.buildPhone() : undefined;
    return (
      <SignInPage
        title={getLoginLabel(loginView ? 'Login' : 'register').toUpperCase()}
        subtitle={getLoginLabel(loginView ? 'LoginSubTitle' : 'RegisterSubTitle')}
        corner="close"
        onCornerPress={this._onGoBack}
        isBusy={this.state.isModalSpinnerVisible}
        isActiveScene={this.isActive}
        footer={this.renderFooter()}
        overlays={
          <>
            {phone ? phone.picker : !loginView && this.renderCountryPicker()}
            <EmailSentModal
              ref={this.emailVerifiedModalRef}
              address={emailAddressVerification}
              onClosed={this.props.navigator.back}
            />
          </>
        }
      >
        <Fragment key={`${loginView} ${activeMethod}`}>{this.renderForm(phone?.field)}</Fragment>
        <LoginMethodRow
          loginView={loginView}
          activeMethod={activeMethod}
          country={this.props.country}
          onMethodPress={this._loginMethodButtonClicked}
          onFacebookToken={this.signInWithFacebook}
          onFacebookFail={this.explainFacebookFailure}
          onApplePress={() => this.signIn(signInWithApple())}
        />
      </SignInPage>
    );
  }

  private buildPhone() {
    const { loginView, loginData, signUpData } = this.state;
    const { countries } = this.props;
    // One builder serves both views: the entries and the function that changes them are chosen
    // together, so that a number typed for registering never lands in the sign-in data.
    const { phoneCountry, mobileNumber } = loginView ? loginData : signUpData;
    const change = loginView ? this.changeLoginData : this.changeSignUpData;
    return buildPhoneField({
      key: String(loginView),
      value: mobileNumber,
      phoneCountry,
      countries: loginView ? countries : countries.filter(isShowMobileNumberLogin),
      hideBorder: true,
      inputBlockStyle: LoginStyleFactory.getStyle().field,
      // The sign-in filters the text as it is typed. The registration keeps it as it is and leaves
      // the judgement to `isMobileRegistrationValid`, which holds the button back.
      onChangeText: (text) => change({ mobileNumber: loginView ? keepDigits(text) : text }),
      onCountryChange: (chosen) => change({ phoneCountry: chosen }),
    });
  }

  private renderForm(phoneField?: ReactNode) {
    const { loginView, loginData, signUpData, isOfferAndPromotions } = this.state;
    // Filtered again at each render: a switch to the sign-in keeps the stored errors, and some of
    // them may not belong in that view.
    const errors = getShownErrors(this.state.errors, loginView);
    if (loginView) {
      return (
        <SignInForm
          data={loginData}
          errors={errors}
          phoneField={phoneField}
          onChange={this.changeLoginData}
          onEmailFocus={() => this.offerQuickSignIn(SignInMethod.email)}
          onSubmit={this._login}
          onForgotPassword={this.openForgotPassword}
        />
      );
    }
    // `phoneField` decides twice: it replaces the e-mail fields, and it brings the captcha with
    // its button in place of the plain button and the terms.
    return (
      <>
        {phoneField ?? (
          <EmailRegistrationFields
            data={signUpData}
            countryName={this.getCountryName()}
            errors={errors}
            onChange={this.changeSignUpData}
            onCountryPress={() => this.countryPicker.current?.show()}
          />
        )}
        <OffersCheckbox
          isTicked={isOfferAndPromotions}
          onPress={() => this.setState({ isOfferAndPromotions: !isOfferAndPromotions })}
        />
        <ErrorLines errors={errors} />
        {phoneField ? (
          this.renderCaptchaAndButton()
        ) : (
          <>
            <SubmitButton text={getLoginLabel('registerWithEmail')} onPress={this._signUpEmail} />
            <TermsLine navigator={this.props.navigator} />
          </>
        )}
      </>
    );
  }

  private renderCaptchaAndButton() {
    // The button needs valid entries, a solved captcha and one not yet used for a code. Solving it
    // anew clears `isCaptchaSpent`.
    const { signUpData, isCaptchaPassed, isCaptchaSpent, captchaInitialPosition } = this.state;
    const style = LoginStyleFactory.getStyle();
    return (
      <>
        <View style={style.captcha.styles}>
          <CvnText style={style.text}>{getLoginLabel('captchaNote')}</CvnText>
          <Captcha
            intialValue={captchaInitialPosition}
            disabled={isCaptchaPassed}
            onInitPosChanged={this.keepCaptchaPosition}
            onCaptchaValid={(isSolved) =>
              this.setState({ isCaptchaPassed: isSolved, isCaptchaSpent: false })
            }
          />
        </View>
        <SubmitButton
          text={getLoginLabel('registerWithMobile')}
          isInactive={isCaptchaSpent || !isMobileRegistrationValid(signUpData, isCaptchaPassed)}
          onPress={this._signUpMobileNumber}
        />
      </>
    );
  }

  private renderCountryPicker() {
    // With one name or none there is nothing to choose, so no picker is drawn. The ref then stays
    // null, and `?.` makes a press on the country field do nothing.
    const names = this.props.countries.map(({ name }) => name);
    return (
      names.length > 1 && (
        <CvnPicker
          ref={this.countryPicker}
          pickerData={names}
          selectedValue={this.getCountryName()}
          onPickerDone={([country]) => this.changeSignUpData({ country })}
        />
      )
    );
  }

  /**
   * The guest link does the same as the page's corner. Leaving that way changes no session, so the
   * opener's callback is not run.
   */
  private renderFooter() {
    const { loginView } = this.state;
    return (
      <>
        <FooterLine
          question={getLoginLabel(loginView ? 'notAMember' : 'alreadyAMember')}
          link={getLoginLabel(loginView ? 'register' : 'Login')}
          onPress={this._switchView}
        />
        {!this.props.popTarget && (
          <TextLink text={getLoginLabel('continueAsGuest')} onPress={this._onGoBack} />
        )}
      </>
    );
  }
}

export const LoginScreen = connect(select)(Login);

/*
 * Draws the me tab for guests and members, and carries out what its rows ask for. The store says
 * who is signed in and whether something is loading, while the device says how the member signs in
 * and whether the quick sign-in is on; the device is read again when the tab gets the focus.
 * Switching the quick sign-in on leads through a box, where a real sign-in has to confirm the
 * password before the credentials are stored and the switch turns. Most rows come from builder
 * functions, which get their callbacks here.
 */
import { createRef } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { ApiClient } from '../../core/api/ApiClient';
import { getText } from '../../core/common/getText';
import { GridLayout } from '../../core/common/GridLayout';
import { inBackground } from '../../core/common/inBackground';
import { oneAtATime } from '../../core/common/oneAtATime';
import { reportFault } from '../../core/common/reportFault';
import { Unselectable } from '../../core/common/styleTokens';
import type { ApiErrorEntry } from '../../core/common/types/ApiError';
import { fetchBiometryType } from '../../core/platform/biometrics';
import { DeviceStore } from '../../core/platform/DeviceStore';
import { SdkConfig } from '../../core/platform/SdkConfig';
import { showAlert } from '../../core/platform/systemAlert';
import { AuthStatus } from '../../core/store/AuthStatus';
import { dispatchLoadProfileAction } from '../../core/store/dispatchLoadProfileAction';
import { ProfileActions } from '../../core/store/ProfileActions';
import type { RootState } from '../../core/store/types';
import { UserActions } from '../../core/store/UserActions';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { ScreenProps } from '../../shell/screen/SceneProps';
import type { AlertModal } from '../../ui/boxes/AlertModal';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnPicker } from '../../ui/pickers/CvnPicker';
import { SpokenImage } from '../../ui/pictures/SpokenImage';
import { SceneScrollView } from '../../ui/scrolling/SceneScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { LoadingIndicator } from '../../ui/states/LoadingIndicator';
import { CvnText } from '../../ui/text/CvnText';
import { FormScreen, type FormState } from '../components/FormScreen';
import { explainSignInErrors } from '../logic/readErrors';
import { SignInMethod } from '../logic/SignInMethod';
import { SIGN_IN_STEPS } from '../requests/dispatchLoggedInAction';
import { GuestHeader } from './components/GuestHeader';
import { MemberHeader } from './components/MemberHeader';
import { ProfileSectionList } from './components/ProfileSectionList';
import { ProfileStyleFactory } from './components/ProfileStyleFactory';
import { QuickSignInModal } from './components/QuickSignInModal';
import { ShortcutGrid } from './components/ShortcutGrid';
import { buildShortcutRows } from './logic/buildShortcutRows';
import { buildVersionLine } from './logic/buildVersionLine';
import { CountryLanguageHelper } from './logic/CountryLanguageHelper';
import { getProfileLabel } from './logic/getProfileLabel';
import {
  buildChangePasswordRoute,
  buildContactRows,
  buildInformationRows,
  buildRouteRow,
  buildTermsRows,
} from './logic/profileRows';
import { AffiliateContentService } from './requests/AffiliateContentService';
import { switchLanguage } from './requests/switchLanguage';

const SEARCH_ICON = require('../../res/images/icon-nav-search.png');
const QR_ICON = require('../../res/images/qr-icon.png');

const TEST_ENVIRONMENTS = ['SIT', 'UAT'];
/**
 * Decides on both the row with the server's address and the picker behind it, so the two appear
 * together or not at all.
 */
const isTestBuild = () => ['dev', 'stg'].includes(SdkConfig.environment);

/**
 * Either load counts: the user's, as in a sign-in, or the profile's.
 */
const select = ({ user, profile, app }: RootState) => ({
  isLoading: user.isFetching || profile.isFetching,
  isSignedIn: AuthStatus.isAuthenticated(profile.data),
  profile: profile.data,
  viewData: profile.viewData,
  country: profile.currentCountry,
  updateStatus: app.codepushSyncStatus,
});

type ProfileProps = ScreenProps<'profile', typeof select>;

interface ProfileState extends FormState {
  isFetchingAffiliateContent: boolean;
  /**
   * Empty until the device has been read. It is compared with 'email', 'facebook' and 'apple';
   * signsInByEmail takes any other value for a mobile number.
   */
  loginMethod: string;
  /** The quick sign-in isn't offered for a face. */
  hasFingerprintSensor: boolean;
  /**
   * What the switch shows. It turns on only when the box is finished, but turns off at once.
   */
  isFingerprintLoginActive: boolean;
  /** The password has been confirmed since the quick sign-in's box opened. */
  isFingerprintAuthenticated: boolean;
  /**
   * Messages of the quick sign-in's box, emptied when a password is accepted and when the box
   * closes.
   */
  errors: ApiErrorEntry[];
}

/** The me tab: the way in for a guest, the member's account, and the settings of both. */
class Profile extends FormScreen<ProfileProps, ProfileState>('profile') {
  override state: ProfileState = {
    isModalSpinnerVisible: false,
    isFetchingAffiliateContent: false,
    loginMethod: '',
    hasFingerprintSensor: false,
    isFingerprintLoginActive: false,
    isFingerprintAuthenticated: false,
    errors: [],
  };

  private languagePicker = createRef<CvnPicker>();
  private apiPicker = createRef<CvnPicker>();
  private quickSignInModal = createRef<AlertModal>();

  componentDidFirstFocus() {
    AnalyticsManager.send(ANALYTICS_EVENTS.ME);
  }

  /**
   * The reads aren't waited for: the page stays as it was until they are done, and then changes in
   * one go.
   */
  componentDidFocus() {
    AnalyticsManager.send(ANALYTICS_EVENTS.ME_DID_FOCUS);
    void this.readDevice();
  }

  private async readDevice() {
    // The three reads run side by side and are put into the state together. If one of them fails,
    // none is applied.
    const [sensor, isActive, loginMethod] = await Promise.all([
      fetchBiometryType(),
      DeviceStore.isFingerprintLoginActive(),
      DeviceStore.getLoginLoginMethod(),
    ]);
    // A confirmation survives only while the device still has the quick sign-in on. Confirmed and
    // on stays true, confirmed and off becomes false, and unconfirmed stays false whatever the
    // device says: reading the device can take a confirmation away but never give one.
    this.setState(({ isFingerprintAuthenticated }) => ({
      hasFingerprintSensor: sensor === 'Fingerprint',
      isFingerprintLoginActive: isActive,
      isFingerprintAuthenticated: isFingerprintAuthenticated && isActive,
      loginMethod: loginMethod ?? '',
    }));
  }

  private signsInByEmail = () => this.state.loginMethod === 'email';

  /**
   * The box shows this name and the sign-in sends it, so both have to come from here. For a login
   * method other than 'email' it is the telephone number.
   */
  private getUsername() {
    const { email, telephoneNumber } = this.props.viewData;
    return getText(this.signsInByEmail() ? email : telephoneNumber);
  }

  /**
   * Switching on changes nothing yet: the box opens, and the switch keeps showing the state, which
   * is still off. Switching off needs no password and takes effect on the device and on the page
   * together.
   */
  private _fingerprintSettingChange = (isOn: boolean) => {
    if (isOn) {
      this.quickSignInModal.current?.open();
    } else {
      void DeviceStore.setFingerprintLogin(false);
      this.setState({ isFingerprintLoginActive: false, isFingerprintAuthenticated: false });
    }
  };

  /** Only a sign-in proves a password. */
  private _fingerprintAuthenticate = (password: string) => {
    // The sign-in has to match the name from getUsername, so both are chosen by signsInByEmail.
    // The steps in SIGN_IN_STEPS are passed on as further arguments, after the password.
    const { login, mobileNumberLogin } = UserActions.ActionCreator;
    const signIn = this.signsInByEmail() ? login : mobileNumberLogin;
    const username = this.getUsername();
    this.submit({
      request: () => this.props.dispatch(signIn(username, password, ...SIGN_IN_STEPS)),
      // Credentials are stored only here, after the server has accepted this very pair. The switch
      // isn't turned yet: the box is told of the confirmation and calls onFinish when it is done.
      onSuccess: () => {
        DeviceStore.setLoginCredentials({ username, password });
        void DeviceStore.setFingerprintLogin(true);
        this.setState({ isFingerprintAuthenticated: true, errors: [] });
      },
      // The words of a 401 are kept here, where explainErrors would drop them.
      onFailure: (failure) => this.setState({ errors: explainSignInErrors(failure) }),
    });
  };

  /**
   * The switch is turned before the box closes. Closing resets the confirmation and the errors but
   * not the switch, so it stays on.
   */
  private _fingerprintAuthenticated = () => {
    this.setState({ isFingerprintLoginActive: true });
    this.quickSignInModal.current?.close();
  };

  /**
   * The reset starts with the same method that the member signs in by.
   */
  private openForgotPassword = () => {
    const method = this.signsInByEmail() ? SignInMethod.email : SignInMethod.mobile;
    this.props.navigator.go({ name: 'forgotPassword', method });
  };

  private _doLogout = oneAtATime(async () => {
    // The profile is loaded anew only after the logout has gone through; a logout that fails skips
    // that step. The load runs in the background, so the logout counts as done without waiting for
    // it.
    const { dispatch } = this.props;
    await dispatch(UserActions.ActionCreator.logout());
    // Should it fail, the shell offers a restart.
    inBackground(dispatch(ProfileActions.ActionCreator.loadProfile(dispatchLoadProfileAction)));
  });

  private _getAffilateProgramContent = oneAtATime(async () => {
    const { profile, navigator } = this.props;
    // This flag has its own spinner state because the call doesn't go through submit.
    this.setState({ isFetchingAffiliateContent: true });
    // A failure is reported and leaves no page, so it ends in the same alert as an answer without
    // content.
    const page = await AffiliateContentService.htmlContent(
      profile?.CorvaneLanguage,
      profile?.CountryIsoCode,
    ).catch((error: unknown) => reportFault('Affiliate programme', error));
    // Cleared before the check below, so the spinner goes away even if the member has moved on
    // meanwhile.
    this.setState({ isFetchingAffiliateContent: false });
    // The answer may come late. If another screen is on top by then, neither the page nor the
    // alert is opened over it.
    if (!this._isOnTop()) {
      return;
    }
    if (page) {
      navigator.go({ name: 'browseScreen', title: page.Url, html: page.Html });
    } else {
      showAlert(
        getProfileLabel('AffiliateProgram'),
        getProfileLabel('AffiliateNotAvailable'),
        [{ text: getProfileLabel('ok') }],
        { cancelable: false },
      );
    }
  });

  /**
   * What is saved is the address that ApiClient made of the choice, not the choice itself.
   * ApiClient is neither props nor state, so a render has to be forced, or the row would go on
   * showing the old address.
   */
  private switchEnvironment = async (choice: string[]) => {
    ApiClient.setAPIUrl(choice);
    await DeviceStore.setConsApiUrl(ApiClient.getAPIUrl());
    this.forceUpdate();
  };

  /**
   * Taken from the profile, so a newly picked language shows only once the profile has it.
   */
  private getLanguageName = () =>
    CountryLanguageHelper._getCurrentLanguageName(this.props.country, this.props.viewData.language);

  override render() {
    const { navigator, isLoading } = this.props;
    const { isModalSpinnerVisible, isFetchingAffiliateContent } = this.state;
    // A load hides the page, unless the modal spinner is up. Loading without that spinner gives
    // the indicator alone; loading with it keeps the page mounted under the spinner, so a request
    // sent from the page doesn't tear it down. The spinner below also requires the page, so it and
    // the indicator never show at the same time.
    const isPageShown = !isLoading || isModalSpinnerVisible;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('profile', {
          title: getProfileLabel('ME'),
          rightComponent: (
            <SpokenImage
              source={SEARCH_ICON}
              accessibilityLabel={getAccessibilityLabel('search')}
            />
          ),
          onRightPress: () => navigator.go({ name: 'search' }),
        })}
        // The second click on Sign Out meets the page without its texts, and selects none of them.
        extraStyle={[ProfileStyleFactory.getStyle().page, !isPageShown && Unselectable]}
        bottomComponents={
          <>
            {this.renderPickers()}
            {this.props.isSignedIn && this.renderQuickSignInModal()}
            <FullScreenSpinner
              visible={isPageShown && (isModalSpinnerVisible || isFetchingAffiliateContent)}
            />
          </>
        }
      >
        {isPageShown ? this.renderPage() : <LoadingIndicator visible />}
      </NavScene>
    );
  }

  /**
   * Guest and member share the sections in the middle; the header and the sign-out button depend
   * on who is signed in. An empty version line is replaced by a plain view with a style of its
   * own.
   */
  private renderPage() {
    const { navigator, isSignedIn, profile, country, updateStatus } = this.props;
    const { go } = navigator;
    const style = ProfileStyleFactory.getStyle();
    const version = buildVersionLine(updateStatus);
    return (
      <SceneScrollView>
        {isSignedIn ? this.renderMember() : <GuestHeader navigator={navigator} />}
        {this.renderGeneralSection()}
        <ProfileSectionList
          title={getProfileLabel('about')}
          labels={buildInformationRows(go, isSignedIn, country)}
        />
        <ProfileSectionList title={getProfileLabel('contact')} labels={buildContactRows(go)} />
        <ProfileSectionList
          title=""
          labels={buildTermsRows(go, profile, this._getAffilateProgramContent)}
        />
        {isSignedIn && (
          <TouchSurface style={style.signOut.styles} onPress={this._doLogout} role="button">
            <CvnText style={style.signOut.text}>{getProfileLabel('logout')}</CvnText>
          </TouchSurface>
        )}
        {isTestBuild() && (
          <ProfileSectionList
            title="CONS API URL"
            labels={[
              {
                label: 'URL',
                text: ApiClient.getAPIUrl(),
                onPress: () => this.apiPicker.current?.show(),
              },
            ]}
          />
        )}
        {version ? (
          <CvnText style={style.version.text}>{version}</CvnText>
        ) : (
          <View style={style.version._empty} />
        )}
      </SceneScrollView>
    );
  }

  private renderMember() {
    const { navigator, profile, viewData, country } = this.props;
    // Without a current country the shortcuts are built for an empty code.
    const countryCode = country?.IsoCode ?? '';
    return (
      <>
        <MemberHeader member={viewData} onPress={() => navigator.go({ name: 'profileDetail' })} />
        <ShortcutGrid
          rows={buildShortcutRows({ profile, countryCode, isTablet: GridLayout.isTablet })}
          onOpen={navigator.go}
        />
      </>
    );
  }

  private renderGeneralSection() {
    const { navigator, isSignedIn, profile, country } = this.props;
    const { loginMethod, hasFingerprintSensor } = this.state;
    const title = getProfileLabel('general');
    // A choice needs at least two languages. With one or none this is null, which leaves a guest
    // without the whole section, as it would hold nothing else, and a member without this one row.
    const language =
      CountryLanguageHelper.getLanguageNames(country).length > 1
        ? {
            label: getProfileLabel('language'),
            text: this.getLanguageName(),
            onPress: () => this.languagePicker.current?.show(),
          }
        : null;
    if (!isSignedIn) {
      return language && <ProfileSectionList title={title} labels={[language]} />;
    }
    // The code that the QR page gets is the profile's ExternalId, which is undefined as long as
    // there is no profile.
    const qrCode = buildRouteRow('viewQrCode', navigator.go, {
      name: 'qrCode',
      code: profile?.ExternalId,
    });
    // Members who came through Facebook or Apple have no password to confirm in the box, so they
    // aren't offered the quick sign-in. An unread, empty method passes this test, but the sensor
    // is unknown until the same read, so the row doesn't appear early.
    const hasPassword = loginMethod !== 'facebook' && loginMethod !== 'apple';
    const quickSignIn = {
      label: getProfileLabel('fingerprintLogin'),
      switch: this.state.isFingerprintLoginActive,
      onValueChange: this._fingerprintSettingChange,
    };
    return (
      <ProfileSectionList
        title={title}
        labels={[
          { ...qrCode, icon: QR_ICON },
          language,
          buildRouteRow(
            'changePassword',
            navigator.go,
            buildChangePasswordRoute(loginMethod, profile),
          ),
          hasFingerprintSensor && hasPassword ? quickSignIn : null,
        ]}
      />
    );
  }

  private renderPickers() {
    const { dispatch, country, showTab } = this.props;
    // The language picker is keyed by the current language: when that changes, a new picker is
    // mounted with the right selection, because a picker reads its selection only once. The
    // environment picker has no such key.
    return (
      <>
        <CvnPicker
          key={this.getLanguageName()}
          ref={this.languagePicker}
          pickerData={CountryLanguageHelper.getLanguageNames(country)}
          selectedValue={this.getLanguageName()}
          showTab={showTab}
          onPickerDone={([name]) => dispatch(switchLanguage(name))}
        />
        {isTestBuild() && (
          <CvnPicker
            ref={this.apiPicker}
            pickerData={TEST_ENVIRONMENTS}
            selectedValue={ApiClient.getApiSelected()}
            showTab={showTab}
            onPickerDone={this.switchEnvironment}
          />
        )}
      </>
    );
  }

  /**
   * Rendered only for members. Closing the box drops the errors and the confirmation, so the next
   * opening starts with the password again.
   */
  private renderQuickSignInModal() {
    return (
      <QuickSignInModal
        ref={this.quickSignInModal}
        username={this.getUsername()}
        isConfirmed={this.state.isFingerprintAuthenticated}
        errors={this.state.errors}
        onSubmit={this._fingerprintAuthenticate}
        onForgotPassword={this.openForgotPassword}
        onFinish={this._fingerprintAuthenticated}
        onClosed={() => this.setState({ errors: [], isFingerprintAuthenticated: false })}
      />
    );
  }
}

/**
 * With a selector alone, connect still passes dispatch as a prop, which the methods above rely on.
 */
export const ProfileScreen = connect(select)(Profile);

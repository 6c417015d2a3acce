/*
 * Checks a one-time code sent to a mobile number and passes it to whichever flow asked for it.
 * verify sends the typed code, and handOn then chooses the next step from the props: back to the
 * opener, on to a new password, or on to linking an account. resend asks for another code and
 * restarts the countdown by changing its key. The same form is drawn inside two different frames,
 * one for the sign-in pages and a white one for the profile.
 */
import { Keyboard, View } from 'react-native';
import { connect } from 'react-redux';
import type { ApiErrorEntry } from '../../core/common/types/ApiError';
import { getWindowSize } from '../../core/common/windowSize';
import { UserActions } from '../../core/store/UserActions';
import { formatPhoneNumber } from '../../core/utils/validation';
import { labelsOf } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { AwareKbScrollView } from '../../ui/scrolling/AwareKbScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { CvnText } from '../../ui/text/CvnText';
import { FormScreen, type FormProps, type FormState } from '../components/FormScreen';
import { TextLink } from '../components/TextLink';
import { explainSignInErrors } from '../logic/readErrors';
import { ErrorLines, Field, SubmitButton } from './components/formParts';
import { LoginStyleFactory } from './components/LoginStyleFactory';
import { ResendCountdown } from './components/ResendCountdown';
import { SignInPage } from './components/SignInPage';

interface VerifyState extends FormState {
  code: string;
  errors: ApiErrorEntry[];
  /** Each one starts the countdown anew. */
  resends: number;
}

const getLabel = labelsOf('verifyMobileNumberScreen-');

/** Takes the one-time code that the opener has had sent, and hands it on once it is verified. */
class VerifyMobileNumber extends FormScreen<FormProps<'verifyMobileNumber'>, VerifyState>(
  'verifyMobileNumber',
) {
  override state: VerifyState = { code: '', errors: [], resends: 0, isModalSpinnerVisible: false };

  private verify = () => {
    const { dispatch, isoCode, phoneCountryCode, phoneNumber } = this.props;
    // Kept in a constant so that handOn gets the very code that was verified, even if the field is
    // edited while the request runs.
    const { code } = this.state;
    Keyboard.dismiss();
    // Clears the last attempt's errors so that they don't stay on screen while the new one runs.
    this.setState({ errors: [] });
    this.submit({
      request: () =>
        dispatch(UserActions.ActionCreator.verifyOTP(code, isoCode, phoneCountryCode, phoneNumber)),
      onSuccess: () => this.handOn(code),
      onFailure: (failure) => this.setState({ errors: explainSignInErrors(failure) }),
    });
  };

  /**
   * The props are tested in order, so shouldGoBackAndPresentOTP wins over isResettingPassword, and
   * linking an account is the case when neither is set. Only that last path passes
   * offersAndPromotions on.
   */
  private handOn(Otp: string) {
    const { navigator, isoCode, phoneCountryCode, phoneNumber, offersAndPromotions } = this.props;
    // The keys double as the next screen's prop names: SetPassword reads Otp, isoCode,
    // phoneCountryCode and phoneNumber in exactly these spellings.
    const proof = { Otp, isoCode, phoneCountryCode, phoneNumber };
    if (this.props.shouldGoBackAndPresentOTP) {
      // Comes before back, so the opener has been given the code by the time it shows again.
      this.props.updateOTP?.(Otp);
      navigator.back();
    } else if (this.props.isResettingPassword) {
      navigator.go({ name: 'setPassword', ...proof });
    } else {
      navigator.go({ name: 'linkAccount', ...proof, offersAndPromotions });
    }
  }

  /** Always the registration's request, whichever one sent the first code. */
  private resend = () => {
    const { dispatch, isoCode, phoneCountryCode, phoneNumber } = this.props;
    Keyboard.dismiss();
    this.submit({
      request: () =>
        dispatch(UserActions.ActionCreator.sendOTP(isoCode, phoneCountryCode, phoneNumber)),
      // Success empties the field for the new code and moves resends on, say from 0 to 1; React
      // then sees a new key and mounts a fresh ResendCountdown. A failure leaves the key and the
      // typed code as they are, so the countdown isn't remounted.
      onSuccess: () =>
        this.setState(({ resends }) => ({ code: '', errors: [], resends: resends + 1 })),
      onFailure: (failure) => this.setState({ errors: explainSignInErrors(failure) }),
    });
  };

  override render() {
    const { isModalSpinnerVisible } = this.state;
    // Without fromProfileDetail the form sits in SignInPage. From the profile it gets a navigation
    // scene with a title bar, a spinner of its own and black text.
    if (!this.props.fromProfileDetail) {
      return (
        <SignInPage
          title={getLabel('Verification')}
          subtitle={getLabel('VerificationSubTitle')}
          onCornerPress={this.goBack}
          isBusy={isModalSpinnerVisible}
          isActiveScene={this.isActive}
        >
          {this.renderForm()}
        </SignInPage>
      );
    }
    // The window's width is needed here because column is read below; renderForm reads nothing
    // that depends on it and calls getStyle without it.
    const style = LoginStyleFactory.getStyle(getWindowSize().width);
    const onWhite = style.verifyMobileNumber._onWhite;
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('verifyMobileNumber', {
          title: getLabel('Verification'),
          onBackPress: this.goBack,
        })}
        bottomComponents={<FullScreenSpinner visible={isModalSpinnerVisible} />}
      >
        <AwareKbScrollView isActiveScene={this.isActive} contentContainerStyle={onWhite.page}>
          <View style={style.column}>
            <CvnText style={[style.subtitle, onWhite.text]}>
              {getLabel('VerificationSubTitle')}
            </CvnText>
            {this.renderForm()}
          </View>
        </AwareKbScrollView>
      </NavScene>
    );
  }

  private renderForm() {
    const { phoneCountryCode, phoneNumber, fromProfileDetail } = this.props;
    const style = LoginStyleFactory.getStyle().verifyMobileNumber;
    // Undefined outside the profile, which switches off each use below: the optional chain gives
    // no style, the spread adds no props, and the button gets no type.
    const onWhite = fromProfileDetail ? style._onWhite : undefined;
    return (
      <>
        <View style={style.numberRow}>
          <CvnText style={[style.number, onWhite?.text]}>
            {formatPhoneNumber(phoneCountryCode, phoneNumber)}
          </CvnText>
          <TextLink text={getLabel('changeNumber')} onPress={this.goBack} />
        </View>
        <Field
          placeholder={getLabel('enterCodePlaceholder')}
          keyboardType="number-pad"
          value={this.state.code}
          onChangeText={(code) => this.setState({ code })}
          onSubmitEditing={this.verify}
          {...(onWhite && { style: onWhite.field, defaultStyle: onWhite.idleField })}
        />
        <ErrorLines errors={this.state.errors} />
        <SubmitButton
          type={onWhite && CvnCtaButton.type.black}
          text={getLabel('verifyButton')}
          onPress={this.verify}
        />
        <ResendCountdown key={this.state.resends} onResend={this.resend} />
      </>
    );
  }
}

export const VerifyMobileNumberScreen = connect()(VerifyMobileNumber);

/*
 * Lets the user choose a new password, sent together with the one-time code that proves the
 * number. The keyboard's submit key and the button both run save, which leaves the request to the
 * inherited submit. On success the login view opens; on failure the reason appears under the
 * field, and the field is marked until the next edit.
 */
import { connect } from 'react-redux';
import { UserActions } from '../../core/store/UserActions';
import { LabelStore } from '../../localisation/LabelStore';
import { explainFailure } from '../../ui/boxes/failureMessages';
import { ErrorMessage } from '../../ui/inputs/ErrorMessage';
import { FormScreen, type FormProps, type FormState } from '../components/FormScreen';
import { PasswordField, SubmitButton, VerifiedNumber } from './components/formParts';
import { LoginStyleFactory } from './components/LoginStyleFactory';
import { SignInPage } from './components/SignInPage';

interface SetPasswordState extends FormState {
  password?: string;
  /**
   * Lasts longer than the mark: an edit clears isFieldMarked but leaves this text in place.
   */
  failureLine: string;
  /** From a failure to the next key. */
  isFieldMarked: boolean;
}

/** A new password for whoever has proved the account's mobile number. */
class SetPassword extends FormScreen<FormProps<'setPassword'>, SetPasswordState>('setPassword') {
  override state: SetPasswordState = {
    failureLine: '',
    isFieldMarked: false,
    isModalSpinnerVisible: false,
  };

  private save = () => {
    const { dispatch, navigator, phoneCountryCode, phoneNumber, Otp } = this.props;
    const { setPasswordForMobile } = UserActions.ActionCreator;
    this.submit({
      // Reads the password when submit calls this, while the number and the code were taken from
      // the props at the press.
      request: () =>
        dispatch(setPasswordForMobile(this.state.password, phoneCountryCode, phoneNumber, Otp)),
      onSuccess: () => navigator.go({ name: 'login', loginView: true }),
      // ErrorMessage takes a single string, so the lines are joined: ['a', 'b'] shows as 'a' above
      // 'b'.
      onFailure: (failure) =>
        this.setState({ failureLine: explainFailure(failure).join('\n'), isFieldMarked: true }),
    });
  };

  override render() {
    // VerifiedNumber wants a country object, which this screen's props don't hold, so one is put
    // together from isoCode and phoneCountryCode.
    const { isoCode, phoneCountryCode, phoneNumber } = this.props;
    return (
      <SignInPage
        title={LabelStore.getLabelWithKey('setPasswordScreen-newPassword')}
        subtitle={LabelStore.getLabelWithKey('setPasswordScreen-subTitle')}
        onCornerPress={this.goBack}
        isBusy={this.state.isModalSpinnerVisible}
        isActiveScene={this.isActive}
      >
        <VerifiedNumber country={{ isoCode, telpCountry: phoneCountryCode }} number={phoneNumber} />
        <PasswordField
          value={this.state.password}
          isError={this.state.isFieldMarked}
          onChangeText={(password) => this.setState({ password, isFieldMarked: false })}
          onSubmitEditing={this.save}
        />
        <ErrorMessage
          error={this.state.failureLine}
          containerStyle={LoginStyleFactory.getStyle().errors}
        />
        <SubmitButton
          text={LabelStore.getLabelWithKey('forgotPasswordScreen-resetPassword')}
          onPress={this.save}
        />
      </SignInPage>
    );
  }
}

export const SetPasswordScreen = connect()(SetPassword);

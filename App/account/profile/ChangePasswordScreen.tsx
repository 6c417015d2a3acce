/*
 * Replaces a member's password. The three typed texts live in the state, and a press on the button
 * checks them here before anything is sent. Members whose login method is 'Phone' first have a
 * one-time code sent, and the code's screen calls back into the same update that the others reach
 * directly. One complaint is held at a time, from the local check or from the server, and it is
 * drawn under the field that it names.
 */
import { Keyboard, View } from 'react-native';
import { connect } from 'react-redux';
import { UserActions } from '../../core/store/UserActions';
import { labelsOf } from '../../localisation/LabelStore';
import { NavBarFactory } from '../../shell/bars/NavBarFactory';
import { NavScene } from '../../shell/screen/NavScene';
import type { Failure } from '../../ui/boxes/failureMessages';
import { CvnCtaButton } from '../../ui/buttons/CvnCtaButton';
import { CvnTextField } from '../../ui/inputs/CvnTextField';
import { AwareKbScrollView } from '../../ui/scrolling/AwareKbScrollView';
import { FullScreenSpinner } from '../../ui/states/FullScreenSpinner';
import { FormScreen, type FormProps, type FormState } from '../components/FormScreen';
import { ProfileDetailStyleFactory } from '../components/ProfileDetailStyleFactory';
import { explainErrors } from '../logic/readErrors';

interface Passwords {
  currentPassword: string;
  newPassword: string;
  confirmNewPassword: string;
}

/**
 * Only one complaint is kept, so a new one replaces the last, whichever field that stood under.
 */
interface Complaint {
  field: keyof Passwords;
  message: Failure;
}

interface ChangePasswordState extends FormState {
  passwords: Passwords;
  complaint?: Complaint;
}

const { resetPassword, setPassword } = UserActions.ActionCreator;

const getLabel = labelsOf('changePasswordScreen-');

/** The sign-in trims what is typed: a new password with a blank around it could never be entered. */
function checkPasswords(passwords: Passwords): Complaint | undefined {
  // Both new entries are compared without their outer blanks: 'abc ' and ' abc' count as equal,
  // and 'abc' is what update sends. The current password is neither trimmed here nor there, so a
  // lone blank passes this check and is left to the server.
  const newPassword = passwords.newPassword.trim();
  if (passwords.currentPassword === '') {
    return { field: 'currentPassword', message: getLabel('errorMsgWrongPd') };
  }
  if (newPassword === '') {
    return { field: 'newPassword', message: getLabel('errorMsgNotMatchPd') };
  }
  if (newPassword !== passwords.confirmNewPassword.trim()) {
    return { field: 'confirmNewPassword', message: getLabel('errorMsgNotMatchPd') };
  }
  return undefined;
}

/**
 * An Error speaks through its own message. Anything else goes through explainErrors, whose list
 * may be empty.
 */
function readRefusal(failure: unknown): Failure {
  return failure instanceof Error ? failure.message : { Errors: explainErrors(failure) };
}

/** Members who sign in by mobile number prove that too, with a one-time code. */
class ChangePassword extends FormScreen<FormProps<'changePassword'>, ChangePasswordState>(
  'changePassword',
) {
  override state: ChangePasswordState = {
    passwords: { currentPassword: '', newPassword: '', confirmNewPassword: '' },
    isModalSpinnerVisible: false,
  };

  /**
   * The local check comes first, so no code is asked for while the entries don't fit together.
   */
  private save = () => {
    const complaint = checkPasswords(this.state.passwords);
    if (complaint) {
      this.setState({ complaint });
    } else if (this.props.loginMethod === 'Phone') {
      this.askForCode();
    } else {
      this.update();
    }
  };

  private askForCode() {
    const {
      dispatch,
      navigator,
      phoneCountryCode = '',
      phoneNumber = '',
      isoCode = '',
    } = this.props;
    // The code's screen opens only after the request has succeeded. A refusal stays on this page
    // as a complaint.
    this.submit({
      request: () => dispatch(resetPassword('', 'Phone', phoneCountryCode, phoneNumber)),
      onSuccess: () => {
        Keyboard.dismiss();
        navigator.go({
          name: 'verifyMobileNumber',
          phoneCountryCode,
          phoneNumber,
          isoCode,
          shouldGoBackAndPresentOTP: true,
          updateOTP: this.update,
        });
      },
      onFailure: (failure) => this.complain({ Errors: explainErrors(failure) }),
    });
  }

  /**
   * Called with a code by the code's screen and without one by save, where '0' goes out in its
   * place. It is an arrow function because it is handed over as a callback and still needs this.
   * The passwords are read from the state when it runs, not when the code was asked for.
   */
  private update = (code = '0') => {
    const {
      dispatch,
      navigator,
      loginMethod,
      phoneCountryCode = '0',
      phoneNumber = '0',
    } = this.props;
    const { currentPassword, newPassword } = this.state.passwords;
    Keyboard.dismiss();
    this.submit({
      request: () =>
        dispatch(
          setPassword(
            currentPassword,
            newPassword.trim(),
            loginMethod,
            phoneCountryCode,
            phoneNumber,
            code,
          ),
        ),
      // The code's screen may still be on its way out.
      onSuccess: navigator.backWhenSettled,
      onFailure: (failure) => this.complain(readRefusal(failure)),
    });
  };

  /**
   * A failed request isn't matched to a field: its message stands under the current password, even
   * if it concerns the new one.
   */
  private complain = (message: Failure) =>
    this.setState({ complaint: { field: 'currentPassword', message } });

  override render() {
    const style = ProfileDetailStyleFactory.getStyle();
    return (
      <NavScene
        ref={this.setNavScene}
        navBarBuilder={NavBarFactory.create('changePassword', {
          title: getLabel('changePd'),
          onBackPress: this.goBack,
        })}
        bottomComponents={<FullScreenSpinner visible={this.state.isModalSpinnerVisible} />}
      >
        <AwareKbScrollView isActiveScene={this.isActive} isKeyboardOverlapTarBar>
          <View style={style.form}>
            {this.renderField('currentPassword')}
            {this.renderField('newPassword')}
            {this.renderField('confirmNewPassword')}
            <CvnCtaButton
              type={CvnCtaButton.type.black}
              buttonStyle={style.button}
              buttonText={getLabel('changePd')}
              onPress={this.save}
            />
          </View>
        </AwareKbScrollView>
      </NavScene>
    );
  }

  private renderField(field: keyof Passwords) {
    const { passwords, complaint } = this.state;
    return (
      <CvnTextField
        title={getLabel(field)}
        errorMsg={complaint?.field === field ? complaint.message : null}
        textInputProps={{
          secureTextEntry: true,
          value: passwords[field],
          // The text is merged into the latest state, so quick changes in two fields don't
          // overwrite each other. Typing clears only the complaint about this same field.
          onChangeText: (text) =>
            this.setState((state) => ({
              passwords: { ...state.passwords, [field]: text },
              complaint: state.complaint?.field === field ? undefined : state.complaint,
            })),
        }}
      />
    );
  }
}

/**
 * Without a selector, connect adds only dispatch; the login method and the phone data have to come
 * in as props.
 */
export const ChangePasswordScreen = connect()(ChangePassword);

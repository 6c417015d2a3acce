/*
 * Collects a name and a password and registers an account for a mobile number whose one-time code
 * arrives with the props. Edits go into the state, and a press on the button turns state and props
 * into one sign-up action, which the inherited submit runs. Success leads to the profile; a
 * failure is translated into error entries that mark the fields and fill the lines below them. An
 * expired code also opens a modal that leads back to an earlier route.
 */
import { createRef } from 'react';
import { Keyboard } from 'react-native';
import { connect } from 'react-redux';
import type { ApiErrorEntry } from '../../core/common/types/ApiError';
import { UserActions } from '../../core/store/UserActions';
import { labelsOf, LabelStore } from '../../localisation/LabelStore';
import type { CtaModal } from '../../ui/boxes/CtaModal';
import { FormScreen, type FormProps, type FormState } from '../components/FormScreen';
import { explainSignInErrors, hasFieldError } from '../logic/readErrors';
import { SIGN_IN_STEPS } from '../requests/dispatchLoggedInAction';
import { CodeExpiredModal } from './components/CodeExpiredModal';
import {
  ErrorLines,
  NameFields,
  PasswordField,
  SubmitButton,
  TermsLine,
  VerifiedNumber,
} from './components/formParts';
import { SignInPage } from './components/SignInPage';
import { getInviteCode, isCodeExpired } from './logic/signInRules';

interface CompletionState extends FormState {
  /**
   * The three inputs stay undefined until their first edit, and register hands them on as they
   * are, with no check of its own.
   */
  firstName?: string;
  lastName?: string;
  password?: string;
  errors: ApiErrorEntry[];
}

const getLabel = labelsOf('mobileRegistrationCompletionScreen-');

/** The last step to an account whose identity is a mobile number. */
class MobileRegistrationCompletion extends FormScreen<
  FormProps<'mobileRegCompletion'>,
  CompletionState
>('mobileRegCompletion') {
  override state: CompletionState = { errors: [], isModalSpinnerVisible: false };

  /**
   * Opened by hand from register rather than through state. Its stepsBack of 3 picks the route at
   * index -4: out of five routes that is the second, and with fewer than four it falls back to the
   * first.
   */
  private codeExpiredModal = createRef<CtaModal>();

  private register = () => {
    const { email, Otp, phoneCountry, phoneNumber, offersAndPromotions } = this.props;
    const { firstName, lastName, password } = this.state;
    // The arguments are positional, so their order has to match signUp. The action is built at the
    // press, so later edits don't change what is sent.
    const signUp = UserActions.ActionCreator.signUp(
      firstName,
      lastName,
      email,
      password,
      phoneCountry.isoCode,
      getInviteCode(),
      Otp,
      phoneCountry.telpCountry,
      phoneNumber,
      'Phone',
      offersAndPromotions,
      ...SIGN_IN_STEPS,
    );
    Keyboard.dismiss();
    this.submit({
      request: () => this.props.dispatch(signUp),
      onSuccess: () => this.props.navigator.go({ name: 'profile' }),
      onFailure: (failure) => {
        const errors = explainSignInErrors(failure);
        this.setState({ errors });
        // Tests the explained errors, not the raw failure, so it has to follow
        // explainSignInErrors. The optional call covers a modal that is no longer mounted when the
        // answer comes.
        if (isCodeExpired(errors)) {
          this.codeExpiredModal.current?.open({ error: { Errors: errors } });
        }
      },
    });
  };

  override render() {
    const { navigator, phoneCountry, phoneNumber } = this.props;
    const { errors } = this.state;
    return (
      <SignInPage
        title={getLabel('almostThere')}
        subtitle={getLabel('subTitle')}
        onCornerPress={this.goBack}
        isBusy={this.state.isModalSpinnerVisible}
        isActiveScene={this.isActive}
        overlays={
          <CodeExpiredModal ref={this.codeExpiredModal} navigator={navigator} stepsBack={3} />
        }
      >
        <VerifiedNumber country={phoneCountry} number={phoneNumber} />
        <NameFields
          firstName={this.state.firstName}
          lastName={this.state.lastName}
          errors={errors}
          onFirstNameChange={(firstName) => this.setState({ firstName })}
          onLastNameChange={(lastName) => this.setState({ lastName })}
        />
        <PasswordField
          placeholder={LabelStore.getLabelWithKey('linkAccountScreen-passwordPlaceholder')}
          value={this.state.password}
          isError={hasFieldError(errors, 'profile.Password')}
          onChangeText={(password) => this.setState({ password })}
        />
        <ErrorLines errors={errors} />
        <SubmitButton text={getLabel('registerButton')} onPress={this.register} />
        <TermsLine navigator={navigator} />
      </SignInPage>
    );
  }
}

/**
 * Without a mapState function, connect passes dispatch in as a prop and leaves the component
 * unsubscribed from the store.
 */
export const MobileRegistrationCompletionScreen = connect()(MobileRegistrationCompletion);

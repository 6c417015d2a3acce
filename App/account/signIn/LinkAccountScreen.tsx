/*
 * Joins a mobile number and its one-time code to an existing account, using one button for two
 * rounds. The first press checks whether the address has an account and, if so, brings up the
 * password field; the next links the number and signs in. An address without an account, like the
 * skip link, leads to `mobileRegCompletion` with the same number and code. `knownAddress` and
 * `linkedAddress` record how far this has got for which address.
 */
import { createRef } from 'react';
import { Keyboard } from 'react-native';
import { connect } from 'react-redux';
import type { ApiErrorEntry } from '../../core/common/types/ApiError';
import { UserActions } from '../../core/store/UserActions';
import { labelsOf, LabelStore } from '../../localisation/LabelStore';
import type { CtaModal } from '../../ui/boxes/CtaModal';
import { FormScreen, type FormProps, type FormState } from '../components/FormScreen';
import { TextLink } from '../components/TextLink';
import { explainSignInErrors } from '../logic/readErrors';
import { SIGN_IN_STEPS } from '../requests/dispatchLoggedInAction';
import { CodeExpiredModal } from './components/CodeExpiredModal';
import { EmailField, ErrorLines, PasswordField, SubmitButton } from './components/formParts';
import { SignInPage } from './components/SignInPage';
import { isCodeExpired, isUnknownAddress } from './logic/signInRules';

interface LinkAccountState extends FormState {
  email?: string;
  password?: string;
  /** The address of the last check, if that found an account. */
  knownAddress: string | null;
  errors: ApiErrorEntry[];
}

const { emailExists, linkAccount, login } = UserActions.ActionCreator;

const getLabel = labelsOf('linkAccountScreen-');

/** A verified number joins the account of an e-mail address, or goes on to an account of its own. */
class LinkAccount extends FormScreen<FormProps<'linkAccount'>, LinkAccountState>('linkAccount') {
  override state: LinkAccountState = {
    knownAddress: null,
    errors: [],
    isModalSpinnerVisible: false,
  };

  private codeExpiredModal = createRef<CtaModal>();
  /** The link has spent the code: after a failed sign-in, only that is tried again. */
  private linkedAddress: string | null = null;

  private isEmailConfirmed = () => this.state.knownAddress === (this.state.email ?? '');

  private checkOrLink = () => {
    Keyboard.dismiss();
    if (!this.state.email) {
      // No account has an empty address, and whoever forgot theirs would get a second account.
      const Message = LabelStore.getLabelWithKey('checkoutScreen-error-emailAddress');
      // Shaped like an error from the server, so that `ErrorLines` can show it in the same way.
      this.setState({ errors: [{ Code: '', Message }] });
      return;
    }
    this.setState({ errors: [] });
    // The same button checks first and links later; an address edited after its check is checked
    // again before anything is linked.
    if (this.isEmailConfirmed()) {
      this.link();
    } else {
      this.checkEmail();
    }
  };

  private checkEmail() {
    const { email } = this.state;
    this.submit({
      request: () => this.props.dispatch(emailExists(email)),
      // Stores the address that was checked, not the field's present text. If that was edited
      // while waiting, the two differ and the password field stays hidden. Any other `Status`
      // confirms nothing and shows no error.
      onSuccess: ({ Status }) =>
        this.setState({ knownAddress: Status === 'Ok' ? (email ?? '') : null }),
      onFailure: (failure) => {
        // An address without an account arrives as a failed request, but it is an ordinary outcome
        // here: no error is shown, and the address is taken along to the completion form.
        const isUnknown = isUnknownAddress(failure);
        this.setState({
          knownAddress: null,
          errors: isUnknown ? [] : explainSignInErrors(failure),
        });
        if (isUnknown) {
          this.openCompletion(email);
        }
      },
    });
  }

  private link() {
    const { dispatch, navigator, Otp, isoCode, phoneCountryCode, phoneNumber } = this.props;
    const { email, password, knownAddress } = this.state;
    this.submit({
      request: async () => {
        if (this.linkedAddress !== knownAddress) {
          await dispatch(linkAccount(email, password, Otp, isoCode, phoneCountryCode, phoneNumber));
          // Set only after the link has succeeded, so a failed link is tried again at the next
          // press.
          this.linkedAddress = knownAddress;
        }
        // A refused sign-in is turned into a normal result, a list of errors, with null for
        // success. It therefore arrives in `onSuccess` and cannot open the modal for an expired
        // code, which concerns the link alone.
        return dispatch(login(email, password, ...SIGN_IN_STEPS)).then(
          () => null,
          explainSignInErrors,
        );
      },
      onSuccess: (errors) =>
        errors ? this.setState({ errors }) : navigator.go({ name: 'profile' }),
      // A failed link ends here. The errors are shown in the form in any case, and an expired code
      // opens the modal as well.
      onFailure: (failure) => {
        const errors = explainSignInErrors(failure);
        this.setState({ errors });
        if (isCodeExpired(errors)) {
          this.codeExpiredModal.current?.open({ error: { Errors: errors } });
        }
      },
    });
  }

  /**
   * The skip link passes no address, so text left in the field is not carried over. The completion
   * route takes the country as one object, hence the two parameters are put together again.
   */
  private openCompletion(email?: string) {
    const { Otp, isoCode, phoneCountryCode, phoneNumber, offersAndPromotions } = this.props;
    Keyboard.dismiss();
    this.props.navigator.go({
      name: 'mobileRegCompletion',
      Otp,
      phoneCountry: { isoCode, telpCountry: phoneCountryCode },
      phoneNumber,
      offersAndPromotions,
      email,
    });
  }

  override render() {
    return (
      <SignInPage
        title={getLabel('linkAccount')}
        subtitle={getLabel('linkAccountSubtitle')}
        onCornerPress={this.goBack}
        isBusy={this.state.isModalSpinnerVisible}
        isActiveScene={this.isActive}
        overlays={
          <CodeExpiredModal
            ref={this.codeExpiredModal}
            navigator={this.props.navigator}
            stepsBack={2}
          />
        }
      >
        <EmailField
          placeholder={getLabel('emailAddressPlaceholder')}
          value={this.state.email}
          onChangeText={(email) => this.setState({ email })}
        />
        {this.isEmailConfirmed() && (
          <PasswordField
            placeholder={getLabel('passwordPlaceholder')}
            value={this.state.password}
            onChangeText={(password) => this.setState({ password })}
          />
        )}
        <ErrorLines errors={this.state.errors} />
        <SubmitButton text={getLabel('linkItNowButton')} onPress={this.checkOrLink} />
        <TextLink text={getLabel('Skip')} onPress={() => this.openCompletion()} />
      </SignInPage>
    );
  }
}

/**
 * No selector: the screen needs nothing from the store but `dispatch`.
 */
export const LinkAccountScreen = connect()(LinkAccount);

/*
 * Lays out the sign-in fields with their errors, the submit button and the link for a forgotten
 * password. It holds no state: values and errors come in through the props, and an edit goes back
 * as a partial `LoginData` that the caller has to merge into its own. Submitting from the keyboard
 * and pressing the button end in the same callback.
 */
import type { ReactNode } from 'react';
import type { ApiErrorEntry } from '../../../core/common/types/ApiError';
import { TextLink } from '../../components/TextLink';
import { APOLOGY_CODE } from '../../logic/readErrors';
import type { LoginData } from '../logic/loginForms';
import { EmailField, ErrorLines, getLoginLabel, PasswordField, SubmitButton } from './formParts';

interface SignInFormProps {
  data: LoginData;
  errors: ApiErrorEntry[];
  /** Takes the place of the e-mail address. */
  phoneField?: ReactNode;
  onChange: (changes: Partial<LoginData>) => void;
  onEmailFocus: () => void;
  onSubmit: () => void;
  onForgotPassword: () => void;
}

export function SignInForm(props: SignInFormProps) {
  const { data, errors, phoneField, onChange, onSubmit } = props;
  // A single entry with another code marks both fields. A list that holds nothing but the apology
  // shows its message and leaves them unmarked.
  const isError = errors.some(({ Code }) => Code !== APOLOGY_CODE);
  return (
    <>
      {phoneField ?? (
        <EmailField
          value={data.email}
          isError={isError}
          onChangeText={(email) => onChange({ email })}
          onFocus={props.onEmailFocus}
        />
      )}
      <PasswordField
        value={data.password}
        isError={isError}
        onChangeText={(password) => onChange({ password })}
        onSubmitEditing={onSubmit}
      />
      <ErrorLines errors={errors} />
      <SubmitButton text={getLoginLabel('Login').toUpperCase()} onPress={onSubmit} />
      <TextLink text={getLoginLabel('forgotPassword')} onPress={props.onForgotPassword} />
    </>
  );
}

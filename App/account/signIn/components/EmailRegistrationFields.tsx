/*
 * Draws the inputs for registering by e-mail and keeps no state of its own. Values come from data,
 * and each edit goes up through onChange for the parent to merge. The error entries decide which
 * fields are marked, matched by names such as profile.EmailAddress. The country can't be typed:
 * its field is pressed, shows the name or a prompt, and leaves the choosing to the parent.
 */
import type { ApiErrorEntry } from '../../../core/common/types/ApiError';
import { CvnTouchableField } from '../../../ui/inputs/CvnTouchableField';
import { hasFieldError } from '../../logic/readErrors';
import type { SignUpData } from '../logic/loginForms';
import { EmailField, getLoginLabel, NameFields, PasswordField } from './formParts';
import { LoginStyleFactory } from './LoginStyleFactory';

interface EmailRegistrationFieldsProps {
  data: SignUpData;
  countryName?: string;
  errors: ApiErrorEntry[];
  /**
   * Carries just the edited field, for example { firstName: 'A' }, so whoever merges it must keep
   * the others.
   */
  onChange: (changes: Partial<SignUpData>) => void;
  onCountryPress: () => void;
}

export function EmailRegistrationFields(props: EmailRegistrationFieldsProps) {
  const { data, errors, onChange } = props;
  const { countryField } = LoginStyleFactory.getStyle();
  return (
    <>
      <NameFields
        firstName={data.firstName}
        lastName={data.lastName}
        errors={errors}
        onFirstNameChange={(firstName) => onChange({ firstName })}
        onLastNameChange={(lastName) => onChange({ lastName })}
      />
      <EmailField
        value={data.email}
        isError={hasFieldError(errors, 'profile.EmailAddress')}
        onChangeText={(email) => onChange({ email })}
      />
      <PasswordField
        value={data.password}
        isError={hasFieldError(errors, 'profile.Password')}
        onChangeText={(password) => onChange({ password })}
      />
      <CvnTouchableField
        text={props.countryName || getLoginLabel('selectCountry')}
        inputFieldStyle={[
          countryField.styles,
          hasFieldError(errors, 'profile.CountryIsoCode') && countryField._error,
        ]}
        onPress={props.onCountryPress}
      />
    </>
  );
}

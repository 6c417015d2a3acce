/*
 * Wraps the app's general inputs, buttons and texts in the login styles and labels. The address,
 * password and name fields all go through `Field`, which takes the idle or the marked look from
 * `isError`. The parts keep no state: values and errors come in as props and events go out through
 * callbacks. `TermsLine` is the exception in that it opens its page itself, through the navigator.
 */
import { Image, Keyboard, View } from 'react-native';
import type { ApiErrorEntry } from '../../../core/common/types/ApiError';
import { labelsOf } from '../../../localisation/LabelStore';
import type { SceneProps } from '../../../shell/screen/SceneProps';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnPhoneNumber } from '../../../ui/inputs/CvnPhoneNumber';
import { ErrorMessage } from '../../../ui/inputs/ErrorMessage';
import { CvnText } from '../../../ui/text/CvnText';
import { TextLink } from '../../components/TextLink';
import { TrimmedInput, type TrimmedInputProps } from '../../components/TrimmedInput';
import type { PhoneCountryChoice } from '../../logic/phoneCountries';
import { hasFieldError } from '../../logic/readErrors';
import { LoginStyleFactory } from './LoginStyleFactory';

/* What the forms in front of the photograph are made of. */

const BLACK_TICK = require('../../../res/images/icon-tick-black.png');
const WHITE_TICK = require('../../../res/images/icon-tick-white.png');

/**
 * Taken once at loading and without a window width, unlike in `SignInPage`, so these parts keep
 * the same styles when the window changes.
 */
const style = LoginStyleFactory.getStyle();

export const getLoginLabel = labelsOf('loginScreen-');

/**
 * The order of the props matters. `defaultStyle` stands before the spread, so a caller can replace
 * it; `style` stands after it, so the caller's style is added to the field's own instead of taking
 * its place. Where both set the same property, the caller's wins.
 */
export function Field(props: TrimmedInputProps) {
  return (
    <TrimmedInput
      defaultStyle={props.isError ? style.markedField : style.idleField}
      {...props}
      style={[style.field, props.style]}
    />
  );
}

/**
 * The caller's props come last, so a placeholder or keyboard type passed in wins over the ones
 * given here.
 */
export function EmailField(props: TrimmedInputProps) {
  return (
    <Field placeholder={getLoginLabel('emailAddress')} keyboardType="email-address" {...props} />
  );
}

export function PasswordField(props: TrimmedInputProps) {
  return <Field placeholder={getLoginLabel('password')} type="password" {...props} />;
}

interface NameFieldsProps {
  firstName?: string;
  lastName?: string;
  errors: ApiErrorEntry[];
  onFirstNameChange: (text: string) => void;
  onLastNameChange: (text: string) => void;
}

/**
 * Each field looks for its own path in the shared list of errors, so that the two can be marked
 * separately.
 */
export function NameFields(props: NameFieldsProps) {
  return (
    <View style={style.nameRow.styles}>
      <Field
        style={style.nameRow.field}
        placeholder={getLoginLabel('FirstName')}
        value={props.firstName}
        isError={hasFieldError(props.errors, 'profile.FirstName')}
        onChangeText={props.onFirstNameChange}
      />
      <Field
        style={style.nameRow.field}
        placeholder={getLoginLabel('LastName')}
        value={props.lastName}
        isError={hasFieldError(props.errors, 'profile.LastName')}
        onChangeText={props.onLastNameChange}
      />
    </View>
  );
}

/** A number that a one-time code has proved, and that can't be changed any more. */
export function VerifiedNumber({
  country,
  number,
}: {
  /**
   * Its `telpCountry` has no plus sign, which is put in front for display: 65 becomes +65.
   */
  country: PhoneCountryChoice;
  number: string;
}) {
  return (
    <CvnPhoneNumber
      disabled
      countryIsoCode={country.isoCode}
      countryPhoneText={'+' + country.telpCountry}
      inputBlockStyle={style.field}
      dataTextInput={{
        value: number,
        placeholder: getLoginLabel('mobileNumber'),
        hideBorder: true,
        showExtraRightImage: true,
        extraImage: BLACK_TICK,
        extraImageStyle: style.tick,
      }}
    />
  );
}

/**
 * A press only reports to the caller. The tick follows `isTicked`, so it stays as it is until the
 * caller passes the new value.
 */
export function OffersCheckbox({ isTicked, onPress }: { isTicked: boolean; onPress: () => void }) {
  const { offers } = style;
  return (
    <TouchSurface style={offers.styles} onPress={onPress} role="checkbox" aria-checked={isTicked}>
      <View style={[offers.box, isTicked && offers._ticked]}>
        {isTicked && <Image source={WHITE_TICK} />}
      </View>
      <CvnText style={offers.text}>{getLoginLabel('offersAndPromotions')}</CvnText>
    </TouchSurface>
  );
}

/**
 * `ErrorMessage` takes the errors wrapped in an object. An empty list is passed as null, not as an
 * error without entries.
 */
export function ErrorLines({ errors }: { errors: ApiErrorEntry[] }) {
  return (
    <ErrorMessage
      error={errors.length > 0 ? { Errors: errors } : null}
      containerStyle={style.errors}
    />
  );
}

interface SubmitButtonProps {
  text: string;
  onPress: () => void;
  /**
   * Changes the look and disables the press together, so the two can't disagree.
   */
  isInactive?: boolean;
  /**
   * One of the values of `CvnCtaButton.type`; gold where it is left out.
   */
  type?: number;
}

export function SubmitButton({ text, onPress, isInactive, type }: SubmitButtonProps) {
  return (
    <CvnCtaButton
      type={type ?? CvnCtaButton.type.gold}
      buttonStyle={[style.button.styles, isInactive && style.button._inactive]}
      buttonText={text}
      buttonDisabled={isInactive}
      onPress={onPress}
    />
  );
}

/**
 * Text and link are separate elements in a row, so the gap between them belongs to the text, as a
 * no-break space.
 */
export function TermsLine({ navigator }: Pick<SceneProps, 'navigator'>) {
  const openTerms = () => {
    // Closed before the move, so that the keyboard doesn't stay up over the terms.
    Keyboard.dismiss();
    const title = getLoginLabel('termConditions');
    navigator.go({ name: 'browseScreen', title, shortUri: '/terms-of-use' });
  };
  return (
    <View style={style.centredRow}>
      <CvnText style={style.text}>
        {getLoginLabel('termsAndConditionsDescription') + '\u00a0'}
      </CvnText>
      <TextLink text={getLoginLabel('termsAndConditions')} onPress={openTerms} />
    </View>
  );
}

/** "Not a member? Register" */
export function FooterLine(props: { question: string; link: string; onPress: () => void }) {
  return (
    <View style={style.centredRow}>
      <CvnText style={style.text}>{props.question + '\u00a0'}</CvnText>
      <TextLink text={props.link} textStyle={style.goldLink} onPress={props.onPress} />
    </View>
  );
}

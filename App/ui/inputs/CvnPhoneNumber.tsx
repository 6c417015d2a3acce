/*
 * Draws a phone number input in two parts, a button that shows the country and a text field for
 * the number. It holds no state: the number, the country and the errors come in as props, and
 * changes go out through the caller's callbacks. One message is worked out from the failed request
 * or from `errorMsg`, and it drives both the text under the field and the red border of the
 * button. `disabled` reaches both parts, whereas a missing `countryOnClick` switches off the
 * button alone.
 */
import type { Ref } from 'react';
import {
  Image,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import type { ApiError } from '../../core/common/types/ApiError';
import { CountryFlags } from '../../core/store/CountryFlags';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { CvnPhoneNumberStyleFactory } from './CvnPhoneNumberStyleFactory';
import { CvnText } from '../text/CvnText';
import { CvnTextField, type TextFieldInputProps } from './CvnTextField';
import type { CvnTextInputProps, IdleFieldStyle } from './CvnTextInput';
import { TouchSurface } from '../buttons/TouchSurface';

const ARROW = require('../../res/images/arrow-small-down.png');
/**
 * Shown whenever the button can't be pressed, be it disabled or without a handler.
 */
const GREY_ARROW = require('../../res/images/arrow-small-down-grey.png');

/**
 * Lists what a caller may set on the input. Trimming, autocorrection, the error flag and the
 * disabled state are left out because the component sets them itself.
 */
export interface PhoneTextInput
  extends
    Pick<
      TextFieldInputProps,
      | 'value'
      | 'onChangeText'
      | 'onBlur'
      | 'placeholder'
      | 'autoFocus'
      | 'secureTextEntry'
      | 'textInputFont'
      | 'key'
      | 'hideBorder'
      | 'showExtraRightImage'
      | 'extraImage'
      | 'extraImageStyle'
      | 'extraImageChild'
    >,
    Pick<CvnTextInputProps, 'keyboardType' | 'showDeleteButtonEvenBlur'> {}

export interface CvnPhoneNumberProps {
  /** The number without its dialling code. */
  dataTextInput: PhoneTextInput;
  /** Without it the country can't be changed. */
  countryOnClick?: (() => void) | null;
  countryPhoneText?: string;
  /**
   * Wins over `countryIsoCode`. If neither yields a picture, the button shows the code without a
   * flag.
   */
  countryImage?: ImageSourcePropType | null;
  /** Gives the flag when there is no `countryImage`. */
  countryIsoCode?: string;
  title?: string;
  titleLiner?: string;
  withBorder?: boolean;
  /** A failed request. What it says about `fieldName` stands under the field. */
  error?: ApiError | null;
  /**
   * Compared exactly with `Field` in the request's errors; entries for other fields are ignored
   * here.
   */
  fieldName?: string;
  /**
   * Shown when the request's errors have no message for this field.
   */
  errorMsg?: string;
  disabled?: boolean;
  textInputStyle?: IdleFieldStyle;
  inputBlockStyle?: StyleProp<ViewStyle>;
  inputFieldStyle?: StyleProp<ViewStyle>;
  containerTextExtraStyle?: StyleProp<ViewStyle>;
  /**
   * Goes to both the country button and the number's area, so that the two keep matching edges.
   */
  borderStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** For scrolling to the field. */
  ref?: Ref<View>;
}

/** The narrow field has room for one message: the last one. */
function getFieldMessage(error?: ApiError | null, fieldName?: string): string {
  // With the errors "Required" and then "Too short" for this field, the result is "Too short".
  const entries = getEntries(error?.Errors).filter((entry) => entry.Field === fieldName);
  return getText(entries.at(-1)?.Message);
}

/** A country button with flag and dialling code, and a field for the rest of the number. */
export function CvnPhoneNumber({
  dataTextInput,
  countryOnClick,
  countryPhoneText = '+65',
  countryImage,
  countryIsoCode = 'SG',
  title = '',
  titleLiner = '',
  withBorder,
  error,
  fieldName,
  errorMsg,
  disabled = false,
  textInputStyle,
  inputBlockStyle,
  inputFieldStyle,
  containerTextExtraStyle,
  borderStyle,
  style,
  ref,
}: CvnPhoneNumberProps) {
  const table = CvnPhoneNumberStyleFactory.getStyle();
  // `||` and not `??`, so that an empty message from the request gives way to `errorMsg` as well.
  const message = getFieldMessage(error, fieldName) || errorMsg;
  const flag = countryImage ?? CountryFlags.getFlagImage(countryIsoCode);
  // Decides whether the button takes presses and which arrow it shows. The code's text turns grey
  // for `disabled` alone, so a fixed country still reads as normal text.
  const isEnabled = Boolean(countryOnClick) && !disabled;
  // These two are props of the text field itself, while the rest goes into `textInputProps`. There
  // `input` is spread first, so the settings written after it can't be overridden by the caller.
  const { keyboardType = 'numeric', showDeleteButtonEvenBlur, ...input } = dataTextInput;
  // Separates the button's own style and its variants from the styles of what it holds, which stay
  // in `parts`. `_framed` is a complete style that replaces `button`; `_error` just recolours its
  // border and so is used with a frame only.
  const { styles: button, _framed, _active, _error, _disabled, ...parts } = table.countryButton;
  return (
    <View ref={ref} style={style}>
      {title !== '' && (
        <View style={table.title.styles}>
          <CvnText style={table.title.text}>{title}</CvnText>
          {titleLiner !== '' && <CvnText style={table.title.liner}>{titleLiner}</CvnText>}
        </View>
      )}
      <View style={table.row.styles}>
        <TouchSurface
          style={[
            withBorder ? _framed.styles : button,
            withBorder && message ? _error : null,
            borderStyle,
          ]}
          activeStyle={_active}
          disabled={!isEnabled}
          onPress={countryOnClick}
          role="button"
          accessibilityLabel={`${getAccessibilityLabel('country')}, ${countryPhoneText}`}
        >
          {flag && <Image source={flag} style={parts.flag} />}
          <CvnText style={[parts.text, disabled && _disabled.text]} numberOfLines={1}>
            {countryPhoneText}
          </CvnText>
          <Image source={isEnabled ? ARROW : GREY_ARROW} />
        </TouchSurface>
        <View style={[table.numberArea.styles, containerTextExtraStyle, borderStyle]}>
          <CvnTextField
            keyboardType={keyboardType}
            showDeleteButtonEvenBlur={showDeleteButtonEvenBlur}
            errorMsg={message}
            inputBlockStyle={inputBlockStyle}
            inputFieldStyle={inputFieldStyle}
            accessibilityLabel={title || undefined}
            textInputProps={{
              ...input,
              isError: Boolean(message),
              returnTrimmedText: true,
              autoCorrect: false,
              disabled,
              defaultStyle: textInputStyle ?? table.idleInput,
            }}
          />
        </View>
      </View>
    </View>
  );
}

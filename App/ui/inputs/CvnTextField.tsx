/*
 * Draws one form field from top to bottom: an optional title row with a hint button, then either
 * the input or a grey box with the value, then the error messages. The component sorts its props,
 * gets the style table from the factory and passes both to the render helpers or to CvnTextInput.
 * It holds no text itself: what is typed lives in CvnTextInput, unless the owner controls it with
 * a string as value. Whether there is an error is decided once, and that steers the frame, the
 * message and the id that ties input and message together.
 */
import { type ReactNode, type Ref, useId } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { CvnText } from '../text/CvnText';
import { CvnTextFieldStyleFactory } from './CvnTextFieldStyleFactory';
import { CvnTextInput, type CvnTextInputProps } from './CvnTextInput';
import { ErrorMessage } from './ErrorMessage';
import { getFailureMessages, type Failure } from '../boxes/failureMessages';
import { InputAccessory, type InputAccessoryContent } from './InputAccessory';
import { TouchSurface } from '../buttons/TouchSurface';

const GREY_HINT = require('../../res/images/iconquestiongrey.png');
const RED_HINT = require('../../res/images/iconquestionred.png');

export interface TextFieldInputProps
  extends
    InputAccessoryContent,
    Pick<
      CvnTextInputProps,
      | 'value'
      | 'onChangeText'
      | 'onBlur'
      | 'onSubmitEditing'
      | 'autoFocus'
      | 'autoCorrect'
      | 'autoComplete'
      | 'multiline'
      | 'placeholder'
      | 'placeholderImage'
      | 'showExtraRightImage'
      | 'showExtraRightImageWhenEditing'
      | 'isError'
      | 'defaultStyle'
      | 'returnKeyType'
      | 'returnTrimmedText'
      | 'reForTrimText'
      | 'textInputFont'
    > {
  /** False shows the value in a grey box instead of an input. */
  editable?: boolean;
  /** Keeps the looks of an input, but its text can't be changed. */
  disabled?: boolean;
  /**
   * Becomes the input's type "password", so the button for showing the text comes along with the
   * masking.
   */
  secureTextEntry?: boolean;
  /**
   * Gives way to a placeholderTextColor in defaultStyle, which is spread after it.
   */
  placeholderTextColor?: ColorValue;
  /**
   * Drops the red frame as well as the grey one, so on screen an errorMsg then shows by its
   * message alone.
   */
  hideBorder?: boolean;
  /** Another key gives a fresh input, where there is no title to tell fields apart. */
  key?: string;
}

interface CvnTextFieldProps extends Pick<
  CvnTextInputProps,
  | 'keyboardType'
  | 'autoCapitalize'
  | 'maxLength'
  | 'showDeleteButton'
  | 'showDeleteButtonEvenBlur'
  | 'accessibilityLabel'
> {
  /**
   * Also serves as the input's key and, where accessibilityLabel is missing, as its spoken name.
   * An empty title counts as none.
   */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Takes effect only together with a title, since the button is part of the title row.
   */
  showHintButton?: boolean;
  isHintImportant?: boolean;
  hintAction?: () => void;
  /** Drawn after the hint's icon. */
  extraImageChild?: ReactNode;
  textInputProps: TextFieldInputProps;
  /** Reddens the frame and stands below it. The input's own error look is `isError`. */
  errorMsg?: Failure;
  errorMsgStyle?: StyleProp<ViewStyle>;
  inputBlockStyle?: StyleProp<ViewStyle>;
  inputFieldStyle?: StyleProp<ViewStyle>;
  /** Only its height counts. */
  inputTextStyle?: StyleProp<ViewStyle>;
  /** For scrolling to the field. */
  ref?: Ref<View>;
}

type StyleTable = ReturnType<typeof CvnTextFieldStyleFactory.getStyle>;

function renderTitle(props: CvnTextFieldProps, table: StyleTable) {
  const { title, titleStyle, titleContainerStyle, showHintButton, isHintImportant } = props;
  return (
    <View style={[table.title.styles, titleContainerStyle]}>
      <CvnText style={[table.title.text, titleStyle]}>{title}</CvnText>
      {showHintButton && (
        <TouchSurface
          style={table.hintButton.styles}
          onPress={props.hintAction}
          role="button"
          accessibilityLabel={getAccessibilityLabel('help')}
        >
          <Image source={isHintImportant ? RED_HINT : GREY_HINT} style={table.hintButton.image} />
          {props.extraImageChild}
        </TouchSurface>
      )}
    </View>
  );
}

/**
 * An extraImage is enough to draw the accessory here, while the input also wants
 * showExtraRightImage. An empty extraImageTitle is passed on as null.
 */
function renderReadOnlyBox(input: TextFieldInputProps, table: StyleTable) {
  return (
    <View style={table.readOnlyBox.styles}>
      <CvnText style={table.readOnlyBox.text}>{input.value}</CvnText>
      {input.extraImage && (
        <InputAccessory
          extraImage={input.extraImage}
          extraImageStyle={input.extraImageStyle}
          extraImageTitle={input.extraImageTitle || null}
          extraImageTitleStyle={input.extraImageTitleStyle}
          onClickImage={input.onClickImage}
          style={table.readOnlyBox.accessory}
        />
      )}
    </View>
  );
}

/** The field of the longer forms: title, framed input or read-only value, and what is wrong. */
export function CvnTextField(props: CvnTextFieldProps) {
  const { title, textInputProps, errorMsg, inputFieldStyle } = props;
  // Takes out what CvnTextInput gets in another form, so that the rest can be spread onto it.
  // `key` is among them because React wants a key given directly, not within a spread.
  const {
    editable,
    disabled,
    secureTextEntry,
    placeholderTextColor,
    hideBorder,
    key,
    ...inputProps
  } = textInputProps;
  const table = CvnTextFieldStyleFactory.getStyle();
  // Made even when no error needs it, because hooks have to run in the same order on every render.
  const errorMessageId = useId();
  // Counts messages instead of testing errorMsg: a failure without any must not redden the frame
  // or give the input an id that no message bears.
  const hasError = getFailureMessages(errorMsg || null).length > 0;
  // Flattened because a style may be an array. With 60 in inputTextStyle and 50 in inputFieldStyle
  // the input gets 60; with neither it keeps the height of its own style table.
  const height =
    StyleSheet.flatten(props.inputTextStyle)?.height ?? StyleSheet.flatten(inputFieldStyle)?.height;

  // Only a literal false leads to the read-only box; undefined keeps the input. What stands after
  // the spread wins over it, so autocorrection is off here unless asked for. A changed title is a
  // changed key: React mounts a new input, and text that only the old one held is gone.
  return (
    <View ref={props.ref} style={[table.styles, inputFieldStyle, props.inputBlockStyle]}>
      {title ? renderTitle(props, table) : null}
      {editable === false ? (
        renderReadOnlyBox(textInputProps, table)
      ) : (
        <CvnTextInput
          {...inputProps}
          key={title || key}
          type={secureTextEntry ? 'password' : 'default'}
          editable={!disabled}
          errorMessageId={hasError ? errorMessageId : undefined}
          autoCorrect={inputProps.autoCorrect ?? false}
          defaultStyle={{ placeholderTextColor, ...inputProps.defaultStyle }}
          keyboardType={props.keyboardType}
          autoCapitalize={props.autoCapitalize}
          maxLength={props.maxLength}
          showDeleteButton={props.showDeleteButton}
          showDeleteButtonEvenBlur={props.showDeleteButtonEvenBlur}
          accessibilityLabel={props.accessibilityLabel ?? (title || undefined)}
          style={[
            height !== undefined && { height },
            !hideBorder && (hasError ? table.frame._error : table.frame.styles),
          ]}
        />
      )}
      {hasError && (
        <ErrorMessage
          id={errorMessageId}
          error={errorMsg}
          containerStyle={[table.errorMessage.styles, props.errorMsgStyle]}
        />
      )}
    </View>
  );
}

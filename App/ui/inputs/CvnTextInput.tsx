import { Component, createRef } from 'react';
import {
  Image,
  StyleSheet,
  TextInput,
  View,
  type ColorValue,
  type ImageSourcePropType,
  type ImageStyle,
  type KeyboardTypeOptions,
  type LayoutChangeEvent,
  type ReturnKeyTypeOptions,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../../core/common/styleTokens';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../text/CvnText';
import { CvnTextInputStyleFactory } from './CvnTextInputStyleFactory';
import { InputAccessory, type InputAccessoryContent } from './InputAccessory';
import { TouchSurface } from '../buttons/TouchSurface';

const CLEAR_ICON = require('../../res/images/icon-search-bar-delete.png');

/** The looks of a field that is empty and not being edited. */
export interface IdleFieldStyle {
  containerStyle?: StyleProp<ViewStyle>;
  input?: StyleProp<TextStyle>;
  placeholderTextColor?: ColorValue;
}

export interface CvnTextInputProps extends InputAccessoryContent {
  /** A text, the empty one too, controls the field. Null leaves what the user typed. */
  value?: string | null;
  onChangeText?: (text: string) => void;
  /** "password" masks the text and lets the user show it. */
  type?: 'default' | 'password';
  isError?: boolean;
  /** The id of the message that says what is wrong, for screen readers. */
  errorMessageId?: string;
  placeholder?: string;
  /** Stands at the left while the field is empty and not being edited. */
  placeholderImage?: ImageSourcePropType | null;
  placeholderImageStyle?: StyleProp<ImageStyle>;
  keyboardType?: KeyboardTypeOptions;
  returnKeyType?: ReturnKeyTypeOptions;
  autoFocus?: boolean;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  autoCorrect?: boolean;
  autoComplete?: TextInputProps['autoComplete'];
  maxLength?: number;
  multiline?: boolean;
  editable?: boolean;
  /** Reports the text without the blanks around it, or without the first match of the pattern. */
  returnTrimmedText?: boolean;
  reForTrimText?: RegExp | null;
  showDeleteButton?: boolean;
  showDeleteButtonEvenBlur?: boolean;
  showExtraRightImage?: boolean;
  showExtraRightImageWhenEditing?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** The keyboard's return key, or Enter. */
  onSubmitEditing?: () => void;
  style?: StyleProp<ViewStyle>;
  defaultStyle?: IdleFieldStyle;
  textInputFont?: StyleProp<TextStyle>;
  /** Names the field where its placeholder doesn't. */
  accessibilityLabel?: string;
}

interface CvnTextInputState {
  text: string;
  isEditing: boolean;
  isMasked: boolean;
  accessoryWidth: number;
}

/** A press with the mouse would take the focus from the field, and hide the button under it. */
const KEEPS_FOCUS = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
};

/** Between the text and what stands behind it. */
const GAP = 4;

/** What tells the browser's input from a phone's, which keeps the caret by itself. */
interface CaretField {
  selectionStart?: number | null;
  setSelectionRange: (start: number, end: number) => void;
}

/** Letters and digits: an owner that puts the text into groups moves and adds only what is between. */
const SIGNS = /[\p{L}\p{N}]/gu;

const isPassword = ({ type }: CvnTextInputProps) => type === 'password';

/** The text box of every form, with a clear button and, for passwords, SHOW and HIDE. */
export class CvnTextInput extends Component<CvnTextInputProps, CvnTextInputState> {
  override state: CvnTextInputState = {
    text: this.props.value ?? '',
    isEditing: false,
    isMasked: isPassword(this.props),
    accessoryWidth: 0,
  };

  private box = createRef<View>();
  private input = createRef<TextInput>();
  /**
   * What was just typed within a text, and how many signs lie behind the caret. Those before it may
   * become fewer: the owner refuses a letter in a number.
   */
  private typed: { text: string; signsBehind: number } | null = null;

  static getDerivedStateFromProps({ value }: CvnTextInputProps) {
    return typeof value === 'string' ? { text: value } : null;
  }

  /** Browsers throw the caret to the end when the owner gives another text than was typed. */
  override componentDidUpdate() {
    const { typed, state } = this;
    this.typed = null;
    if (typed && typed.text !== state.text) {
      const before = [...state.text.matchAll(SIGNS)].at(-1 - typed.signsBehind);
      const caret = before ? before.index + before[0].length : 0;
      (this.input.current as CaretField | null)?.setSelectionRange(caret, caret);
    }
  }

  private changeText = (text: string) => {
    const caret = (this.input.current as CaretField | null)?.selectionStart;
    if (typeof caret === 'number' && caret < text.length) {
      this.typed = { text, signsBehind: text.slice(caret).match(SIGNS)?.length ?? 0 };
    }
    this.hold(text);
    const { returnTrimmedText, reForTrimText, onChangeText } = this.props;
    const trimmed = reForTrimText ? text.replace(reForTrimText, '') : text.trim();
    onChangeText?.(returnTrimmedText ? trimmed : text);
  };

  /** An emptied password is masked again: the next one typed may be seen by somebody else. */
  private hold(text: string) {
    this.setState(({ isMasked }, props) => ({
      text,
      isMasked: text === '' ? isPassword(props) : isMasked,
    }));
  }

  private startEditing = () => {
    if (!this.state.isEditing) {
      this.setState({ isEditing: true });
      this.props.onFocus?.();
    }
  };

  private endEditing = (event: { nativeEvent: object }) => {
    // With the tab key the focus goes on to the field's own buttons, which editing shows.
    const next = (event.nativeEvent as { relatedTarget?: object | null }).relatedTarget;
    const box = this.box.current as { contains?: (element: object) => boolean } | null;
    if (next && box?.contains?.(next)) {
      return;
    }
    this.props.onBlur?.();
    this.setState(({ text }, { returnTrimmedText }) => ({
      isEditing: false,
      text: returnTrimmedText ? text.trim() : text,
    }));
  };

  private toggleMask = () => this.setState(({ isMasked }) => ({ isMasked: !isMasked }));

  private clear = () => {
    this.input.current?.focus();
    this.hold('');
    this.props.onChangeText?.('');
  };

  /** Error over editing over filled over idle. */
  private getLook() {
    const table = CvnTextInputStyleFactory.getStyle();
    const { isError, style, defaultStyle, placeholderImage } = this.props;
    const { text, isEditing } = this.state;
    const hasFrame = Boolean(StyleSheet.flatten(style)?.borderWidth);
    const focusFrame = isEditing && hasFrame && table._editing.frame;
    if (isError) {
      return {
        box: [
          table.styles,
          table._error.styles,
          style,
          focusFrame,
          focusFrame && table._error.frame,
        ],
        text: table._error.text,
      };
    }
    const box = [table.styles, table._normal.styles, style];
    if (text !== '' || isEditing) {
      return {
        box: [box, isEditing && table._editing.styles, focusFrame],
        text: table._normal.text,
      };
    }
    return {
      box: [box, defaultStyle?.containerStyle],
      text: [
        table._normal.text,
        defaultStyle?.input,
        placeholderImage ? table.input._withImage : null,
      ],
    };
  }

  private hasAccessory(): boolean {
    const {
      showExtraRightImage,
      showExtraRightImageWhenEditing = true,
      extraImage,
      extraImageChild,
    } = this.props;
    const isHidden = this.state.isEditing && !showExtraRightImageWhenEditing;
    return Boolean(showExtraRightImage && (extraImage || extraImageChild) && !isHidden);
  }

  private keepAccessoryWidth = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ accessoryWidth: nativeEvent.layout.width });

  /** The text ends before what stands at the right end of the field. */
  private getRightInset(hasMaskButton: boolean): number {
    const { clearButton, maskButton } = CvnTextInputStyleFactory.getStyle();
    const isEmpty = this.state.text === '';
    const content = [
      // Some room stays while the button or the picture is hidden, so that the text hardly moves.
      (isPassword(this.props) && !isEmpty) || this.props.extraImage ? 30 : 0,
      hasMaskButton ? maskButton.styles.width + GAP : 0,
      this.hasAccessory() ? this.state.accessoryWidth + GAP : 0,
    ];
    return Math.max(...content) + (isEmpty ? 0 : clearButton.styles.width);
  }

  override render() {
    const { props } = this;
    const { text, isEditing, isMasked } = this.state;
    const { showDeleteButton = true, showDeleteButtonEvenBlur, editable = true } = props;
    const table = CvnTextInputStyleFactory.getStyle();
    const look = this.getLook();
    const height = StyleSheet.flatten(props.style)?.height;

    const isEmpty = text === '';
    const isClearable =
      !isEmpty && editable && showDeleteButton && (isEditing || showDeleteButtonEvenBlur);
    const hasMaskButton = isPassword(props) && !isEmpty && isEditing;
    const hasAccessory = this.hasAccessory();

    return (
      <View ref={this.box} style={look.box}>
        <TextInput
          ref={this.input}
          autoFocus={props.autoFocus}
          style={[
            table.input.styles,
            height !== undefined && { height },
            props.multiline && table.input._multiline,
            { paddingRight: this.getRightInset(hasMaskButton) },
            look.text,
            props.textInputFont,
          ]}
          value={text}
          onChangeText={this.changeText}
          onFocus={this.startEditing}
          onBlur={this.endEditing}
          onSubmitEditing={props.onSubmitEditing}
          secureTextEntry={isMasked}
          placeholder={props.placeholder}
          placeholderTextColor={props.defaultStyle?.placeholderTextColor ?? Colors.black.color}
          keyboardType={props.keyboardType}
          returnKeyType={props.returnKeyType}
          autoCapitalize={props.autoCapitalize ?? 'none'}
          // A password that is shown must not reach the spell checker.
          autoCorrect={!isPassword(props) && (props.autoCorrect ?? true)}
          spellCheck={isPassword(props) ? false : undefined}
          autoComplete={props.autoComplete}
          maxLength={props.maxLength}
          multiline={props.multiline}
          editable={editable}
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          accessibilityLabel={props.accessibilityLabel ?? props.placeholder}
          {...((props.isError || props.errorMessageId) && {
            'aria-invalid': true,
            'aria-describedby': props.errorMessageId,
          })}
        />
        {props.placeholderImage && !isEditing && isEmpty && (
          <View style={[table.placeholderImage.styles, { pointerEvents: 'none' }]}>
            <Image
              source={props.placeholderImage}
              style={[table.placeholderImage.image, props.placeholderImageStyle]}
            />
          </View>
        )}
        {hasAccessory && (
          <InputAccessory
            extraImage={props.extraImage}
            extraImageStyle={props.extraImageStyle}
            extraImageTitle={props.extraImageTitle}
            extraImageTitleStyle={props.extraImageTitleStyle}
            extraImageChild={props.extraImageChild}
            onClickImage={props.onClickImage}
            style={[table.accessory.styles, isClearable && table.accessory._besideClearButton]}
            onLayout={this.keepAccessoryWidth}
          />
        )}
        {hasMaskButton && (
          <TouchSurface
            style={table.maskButton.styles}
            onPress={this.toggleMask}
            onBlur={this.endEditing}
            role="button"
            {...KEEPS_FOCUS}
          >
            <CvnText style={table.maskButton.text}>
              {LabelStore.getLabelWithKey(isMasked ? 'CvnTextInput-show' : 'CvnTextInput-hide')}
            </CvnText>
          </TouchSurface>
        )}
        {isClearable && (
          <TouchSurface
            style={[
              table.clearButton.styles,
              !hasMaskButton && !hasAccessory && table.clearButton._wide,
            ]}
            onPress={this.clear}
            onBlur={this.endEditing}
            role="button"
            accessibilityLabel={getAccessibilityLabel('clear')}
            {...KEEPS_FOCUS}
          >
            <Image source={CLEAR_ICON} style={table.clearButton.image} />
          </TouchSurface>
        )}
      </View>
    );
  }
}

/*
 * Draws a search box in one of three forms: a read-only button, an empty button with a title, or a
 * live text field. `render` chooses from the props and from two pieces of state, the text and
 * whether it is being edited. Typing and clearing both pass through `changeText`, which tells the
 * caller and then updates the state. Text from the caller gets in at the start and during a reset,
 * which the box ends by calling `finishReset` after the update.
 */
import { Component, createRef } from 'react';
import {
  Image,
  Platform,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {
  SearchBarAndroidContentHeight,
  SearchBarContentHeight,
} from '../../core/common/AppConstants';
import { Colors } from '../../core/common/styleTokens';
import { getWindowSize } from '../../core/common/windowSize';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { SearchBoxStyleFactory } from './SearchBoxStyleFactory';

const ICON = require('../../res/images/icon-search-small.png');
const CLEAR_ICON = require('../../res/images/icon-search-bar-delete.png');
const CLEAR_ICON_SIZE = 14;
/**
 * Used when `extraStyle` sets no width: a window 375 wide gives a box of 284, one 750 wide a box
 * of 568.
 */
const SHARE_OF_WINDOW = 284 / 375;

interface SearchBoxProps {
  searchText?: string;
  /** While true the box shows `searchText`; the caller ends it in `finishReset`. */
  isResetSearch?: boolean;
  /**
   * Called after every update while `isResetSearch` is true. The caller has to lower the flag
   * here; changing state and leaving it up leads to another update and another call.
   */
  finishReset?: () => void;
  /**
   * Also called with "" when the clear button is pressed.
   */
  updateSearchText?: (text: string) => void;
  onKeyboardDonePressed?: (text: string) => void;
  /** Its width and height also size the box. */
  extraStyle?: StyleProp<ViewStyle>;
  extraTextInputStyle?: StyleProp<TextStyle>;
  /** What the empty box says until it is tapped. */
  emptyTitle?: string;
  /** Read-only: a tap calls `onFocus`. */
  justDisplay?: boolean;
  /** Always being edited, and focused at once. */
  autoFocus?: boolean;
  placeholder?: string;
  onFocus?: () => void;
}

interface SearchBoxState {
  text: string;
  isEditing: boolean;
}

/**
 * The rounded search field. Its text is its own: after the start it follows `searchText` only while
 * `isResetSearch` is true.
 */
export class SearchBox extends Component<SearchBoxProps, SearchBoxState> {
  override state: SearchBoxState = { text: this.props.searchText ?? '', isEditing: false };

  private field = createRef<TextInput>();
  /**
   * Measured once, when the box is created; later changes of the window do not alter it.
   */
  private size = getBoxSize(this.props.extraStyle);

  /**
   * React runs this before every render, also after the box's own `setState`, so typing cannot win
   * against a reset. A missing `searchText` empties the box; null leaves the state as it is.
   */
  static getDerivedStateFromProps({ isResetSearch, searchText = '' }: SearchBoxProps) {
    return isResetSearch ? { text: searchText } : null;
  }

  override componentDidUpdate() {
    if (this.props.isResetSearch) {
      this.props.finishReset?.();
    }
  }

  private startEditing = () => {
    this.setState({ isEditing: true });
    this.props.onFocus?.();
  };

  /**
   * With an empty text and no `autoFocus`, this brings the title back; otherwise the field stays.
   */
  private endEditing = () => this.setState({ isEditing: false });

  private changeText = (text: string) => {
    this.props.updateSearchText?.(text);
    this.setState({ text });
  };

  /** In browsers the button has taken the focus, and is about to go. */
  private clear = () => {
    this.changeText('');
    // A blur on the way here has set this to false. With the text now empty, the field would give
    // way to the title and there would be nothing left to focus.
    this.setState({ isEditing: true });
    this.field.current?.focus();
  };

  private submit = () => this.props.onKeyboardDonePressed?.(this.state.text);

  override render() {
    const { justDisplay, autoFocus, emptyTitle, onFocus } = this.props;
    const { text, isEditing } = this.state;
    if (justDisplay) {
      return this.renderTouchable('_justDisplay', text, onFocus);
    }
    // One of the three is enough: a box holding text stays a field after losing the focus, and one
    // with `autoFocus` never shows the title.
    if (text || isEditing || autoFocus) {
      return this.renderField();
    }
    return this.renderTouchable('_empty', emptyTitle ?? getDefaultTitle(), this.startEditing);
  }

  /**
   * An empty text would leave the button without a name for screen readers, so the general search
   * label steps in.
   */
  private renderTouchable(variant: '_justDisplay' | '_empty', text: string, onPress?: () => void) {
    const style = SearchBoxStyleFactory.getStyle(this.size)[variant];
    return (
      <TouchSurface
        style={[style.styles, this.props.extraStyle]}
        role="button"
        accessibilityLabel={text || getAccessibilityLabel('search')}
        hitSlop={10}
        onPress={onPress}
      >
        <Image source={ICON} />
        <CvnText style={style.text} numberOfLines={1}>
          {text}
        </CvnText>
      </TouchSurface>
    );
  }

  private renderField() {
    const { extraStyle, extraTextInputStyle, placeholder = getDefaultTitle() } = this.props;
    const { text } = this.state;
    const { _searched: style, clearButton } = SearchBoxStyleFactory.getStyle(this.size);
    const { height } = this.size;
    // Sets the icon as far from the right edge as from top and bottom: in a box 44 high, (44 - 14)
    // / 2 = 15. A height such as "100%" cannot be reckoned with and gets 5.
    const clearIconMargin = typeof height === 'number' ? (height - CLEAR_ICON_SIZE) / 2 : 5;
    return (
      <View style={[style.styles, extraStyle]}>
        <Image source={ICON} style={style.icon} />
        <TextInput
          ref={this.field}
          autoFocus
          style={[style.text, extraTextInputStyle]}
          value={text}
          placeholder={placeholder}
          placeholderTextColor={Colors.lightGrey.color}
          accessibilityLabel={placeholder}
          allowFontScaling={false}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          underlineColorAndroid="transparent"
          onChangeText={this.changeText}
          onSubmitEditing={this.submit}
          onBlur={this.endEditing}
        />
        {text !== '' && (
          <TouchSurface
            style={[clearButton.styles, { paddingRight: clearIconMargin }]}
            role="button"
            accessibilityLabel={getAccessibilityLabel('clear')}
            onPress={this.clear}
          >
            <Image source={CLEAR_ICON} />
          </TouchSurface>
        )}
      </View>
    );
  }
}

/**
 * A function, so that the label is looked up while rendering and not when the module loads.
 */
const getDefaultTitle = () => LabelStore.getLabelWithKey('searchScreen-searchAll');

function getBoxSize(extraStyle: StyleProp<ViewStyle>) {
  // Flattening a missing style gives undefined, hence the empty object. The casts below change
  // nothing at run time: a width of "auto" goes through as it is.
  const { width, height } = StyleSheet.flatten(extraStyle) ?? {};
  return {
    width: (width as number) ?? getWindowSize().width * SHARE_OF_WINDOW,
    height:
      (height as number) ??
      (Platform.OS === 'ios' ? SearchBarContentHeight : SearchBarAndroidContentHeight),
  };
}

/*
 * Draws a pressable header with a title, an optional description and an arrow, and shows or hides
 * the detail that belongs to it. One state flag, `isCollapsed`, decides the arrow picture, the
 * place of the header and which footer is drawn. A press runs through `toggle`, which flips the
 * flag where that is allowed and tells the caller. Styles from the shared table come first in each
 * list and the caller's last, so the caller's win.
 */
import { Component, type ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../../core/common/styleTokens';
import { CvnText } from '../text/CvnText';
import { getTitleMargin, ToggleBarStyleFactory } from './ToggleBarStyleFactory';
import { TouchSurface } from '../buttons/TouchSurface';

/**
 * The `undefined` in the type makes the code that looks up an arrow allow for a name that is not
 * listed here.
 */
const ARROWS: Record<string, { collapsed: number; expanded: number } | undefined> = {
  default: {
    collapsed: require('../../res/images/arrow-down-faq.png'),
    expanded: require('../../res/images/arrow-up-faq.png'),
  },
  black_triangle: {
    collapsed: require('../../res/images/arrow-small-down.png'),
    expanded: require('../../res/images/arrow-small-up.png'),
  },
};

interface ToggleBarProps {
  /** Presses open and close the section. */
  isShowToggle?: boolean;
  /** The first state, by its opposite: true starts the section collapsed. */
  isOpen?: boolean | null;
  /**
   * True, the default, ties the description to the expanded state and gives it the `_whenToggled`
   * style; false shows it in both states.
   */
  isShowDescWhenToggled?: boolean;
  /** "default" or "black_triangle"; another value draws no arrow. */
  arrowType?: string;
  title?: string;
  /**
   * Takes the place of `title`, and `titleStyle` then has no effect.
   */
  titleComponent?: ReactNode;
  desc?: string;
  descComponent?: ReactNode;
  /** The components hold buttons, which a button, as the header is otherwise, must not. */
  hasPressableTitle?: boolean;
  /** The header ignores presses. */
  disabled?: boolean;
  /** Presses go to `onToggleDisabled`. */
  isDisabled?: boolean;
  /** Told whether the section is collapsed now. */
  onToggle?: (isCollapsed: boolean) => void;
  /**
   * Called for `isDisabled`, not for `disabled`, which stops the press before `toggle` runs.
   */
  onToggleDisabled?: () => void;
  /**
   * Measures the whole section, so it fires again when opening or closing changes the height.
   */
  onLayout?: ViewProps['onLayout'];
  fieldComponent?: ReactNode;
  buttonComponent?: ReactNode;
  notes?: string;
  /**
   * Moves the header below the detail while the section is expanded; collapsed, the header comes
   * first as usual.
   */
  detailAboveTitle?: boolean;
  /** Under the header of a collapsed section. */
  footerComponent?: ReactNode;
  /** Last in an expanded one. */
  footerDetailComponent?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  descStyle?: StyleProp<TextStyle>;
  notesStyle?: StyleProp<TextStyle>;
  /**
   * The box around field, button and notes. `footerDetailComponent` stands outside it.
   */
  detailStyle?: StyleProp<ViewStyle>;
  /** The arrow's box. */
  iconStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  touchableStyle?: StyleProp<ViewStyle>;
  containerContentStyle?: StyleProp<ViewStyle>;
}

/** A section that opens under its title: a field, a button and notes. */
export class ToggleBar extends Component<ToggleBarProps, { isCollapsed: boolean }> {
  /**
   * Read once, when the component is created; later changes of these props don't move the section.
   * A null `isOpen` falls through to `isShowToggle`, so `isShowToggle: false` alone starts the
   * section expanded, and presses then leave it so.
   */
  override state = { isCollapsed: this.props.isOpen ?? this.props.isShowToggle ?? true };

  /**
   * An arrow function held in a field, so that `this` is still the component when the touch
   * surface calls it.
   */
  private toggle = () => {
    const { isDisabled, isShowToggle = true, onToggle, onToggleDisabled } = this.props;
    // Comes before everything else: a section disabled in this way neither changes its state nor
    // calls `onToggle`.
    if (isDisabled) {
      onToggleDisabled?.();
      return;
    }
    // Worked out once and used for both the state and the callback. `this.state` may still hold
    // the old value right after `setState`, so reading it again for the callback could report the
    // wrong one.
    const isCollapsed = !this.state.isCollapsed;
    if (isShowToggle) {
      this.setState({ isCollapsed });
    }
    // Also called when `isShowToggle` is false. The state then stays as it is, so repeated presses
    // report the same value each time.
    onToggle?.(isCollapsed);
  };

  private renderTitle() {
    const { isShowDescWhenToggled = true, headerStyle, iconStyle } = this.props;
    const table = ToggleBarStyleFactory.getStyle();
    const isDescShown = !isShowDescWhenToggled || !this.state.isCollapsed;
    // Flattened because the style may be a nested list. A header aligned to the top gets no
    // centring margin.
    const isAtTop = StyleSheet.flatten(headerStyle)?.alignItems === 'flex-start';
    // The margin is computed from this, so a caller's width has to be a number. Without one the
    // default of 18 gives 18 + 5 - 2.5 = 20.5; a box 10 wide gives 12.5.
    const arrowWidth = StyleSheet.flatten(iconStyle)?.width as number | undefined;
    return (
      <View
        style={[
          { flex: 1, marginLeft: isAtTop ? 0 : getTitleMargin(arrowWidth) },
          this.props.titleContainerStyle,
        ]}
      >
        {this.props.titleComponent ?? (
          <CvnText style={[table.title.styles, table.title._centred.styles, this.props.titleStyle]}>
            {this.props.title}
          </CvnText>
        )}
        {isDescShown &&
          (this.props.descComponent ??
            (this.props.desc && (
              <CvnText
                style={[
                  table.desc.styles,
                  isShowDescWhenToggled && table.desc._whenToggled.styles,
                  this.props.descStyle,
                ]}
              >
                {this.props.desc}
              </CvnText>
            )))}
      </View>
    );
  }

  private renderHeader() {
    const { arrowType = 'default', disabled, headerStyle, iconStyle, touchableStyle } = this.props;
    const { isCollapsed } = this.state;
    const table = ToggleBarStyleFactory.getStyle();
    const arrow = ARROWS[arrowType];
    // The table's minimum height of 50 would override a smaller height from the caller, say 30, so
    // it is lifted when the caller sets one.
    const isSized = StyleSheet.flatten(headerStyle)?.height !== undefined;
    return (
      <TouchSurface
        style={[table.touchable.styles, table.touchable._noBorder.styles, touchableStyle]}
        onPress={this.toggle}
        disabled={disabled}
        accessible={!this.props.hasPressableTitle}
        role={this.props.hasPressableTitle ? undefined : 'button'}
        aria-expanded={!isCollapsed}
      >
        <View style={[table.header.styles, isSized && table.header._sized.styles, headerStyle]}>
          {this.renderTitle()}
          {arrow && (
            <View style={[table.arrow.styles, iconStyle]}>
              <Image
                source={isCollapsed ? arrow.collapsed : arrow.expanded}
                style={table.arrow.image}
                resizeMode="contain"
              />
            </View>
          )}
        </View>
      </TouchSurface>
    );
  }

  /**
   * With no field, button or notes the box is left out too, so that `detailStyle` can't leave an
   * empty padded area.
   */
  private renderDetail() {
    const { fieldComponent, buttonComponent, notes, detailStyle, notesStyle } = this.props;
    return (
      (fieldComponent || buttonComponent || notes) && (
        <View style={detailStyle}>
          {fieldComponent}
          {buttonComponent}
          {notes && (
            <CvnText style={[ToggleBarStyleFactory.getStyle().notes.styles, notesStyle]}>
              {notes}
            </CvnText>
          )}
        </View>
      )
    );
  }

  override render() {
    const { detailAboveTitle, footerComponent, footerDetailComponent } = this.props;
    const { isCollapsed } = this.state;
    // Built once and placed once: the two conditions below exclude each other, so the header is
    // never missing or doubled.
    const header = this.renderHeader();
    return (
      <View
        style={[Colors._white, this.props.containerContentStyle]}
        onLayout={this.props.onLayout}
      >
        {(isCollapsed || !detailAboveTitle) && header}
        {isCollapsed ? (
          footerComponent
        ) : (
          <>
            {this.renderDetail()}
            {detailAboveTitle && header}
            {footerDetailComponent}
          </>
        )}
      </View>
    );
  }
}

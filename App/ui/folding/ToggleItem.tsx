/*
 * Draws one folding row: a title on the left, a second title and an arrow on the right, and a
 * detail that exists only while the row is open. The row owns its `isOpen` flag; `toggle` flips it
 * on a press and reports the new value with the row's index. `getArrowType` is read by the arrow,
 * the header and the detail, so one prop changes the look of all three. The styles are shared with
 * `ToggleBar` through its style factory.
 */
import { Component, type ReactNode } from 'react';
import {
  Image,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { CvnText } from '../text/CvnText';
import { ToggleBarStyleFactory } from './ToggleBarStyleFactory';
import { TouchSurface } from '../buttons/TouchSurface';

const SMALL_ARROWS = {
  closed: require('../../res/images/arrow-small-down.png'),
  open: require('../../res/images/arrow-small-up.png'),
};
/**
 * Two types share the same pictures and differ in margin and in the look of the detail, so the
 * type's name still matters after the lookup.
 */
const ARROWS: Record<string, typeof SMALL_ARROWS | undefined> = {
  default: SMALL_ARROWS,
  secondTitleComponent: SMALL_ARROWS,
  faq: {
    closed: require('../../res/images/arrow-down-faq.png'),
    open: require('../../res/images/arrow-up-faq.png'),
  },
};

interface ToggleItemProps {
  title?: string;
  titleComponent?: ReactNode;
  /**
   * On unless set to false. It has no effect on a `titleComponent`.
   */
  isTitleAutoUpperCase?: boolean;
  secondTitle?: string;
  /**
   * Wins over `secondTitle`, which is not drawn beside it.
   */
  secondTitleComponent?: ReactNode;
  /** The components hold buttons, which a button, as the header is otherwise, must not. */
  hasPressableTitle?: boolean;
  /** "default", "secondTitleComponent" or "faq"; another value draws no arrow. */
  arrowType?: string;
  /** Open when created. */
  openToggle?: boolean;
  /** The row keeps its state, and presses are only reported. */
  disallowToggle?: boolean;
  /**
   * The row doesn't use it itself; it is handed back in both callbacks so that a list can share
   * one handler among its rows.
   */
  index?: number;
  /** Told whether the press leads to an open row. */
  onToggle?: (isOpen: boolean, index?: number) => void;
  onItemLayout?: (index: number | undefined, event: LayoutChangeEvent) => void;
  /**
   * Mounted when the row opens and unmounted when it closes, so state inside it is lost in
   * between.
   */
  detail?: ReactNode;
  detailAboveTitle?: boolean;
  /**
   * Lies inside the pressable header, under the two titles, so a press on it counts as a press on
   * the row.
   */
  titleFooterComponent?: ReactNode;
  titleTextStyle?: StyleProp<TextStyle>;
  secondTitleStyle?: StyleProp<TextStyle>;
  detailViewStyle?: StyleProp<ViewStyle>;
  touchableStyle?: StyleProp<ViewStyle>;
  viewStyle?: StyleProp<ViewStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  secondTitleContainerStyle?: StyleProp<ViewStyle>;
  /** Some callers give it; the row has no use for it. */
  bgColor?: string;
}

/** One row of an accordion. A list that keeps a single row open does so through `onToggle`. */
export class ToggleItem extends Component<ToggleItemProps, { isOpen: boolean }> {
  /**
   * `openToggle` counts at creation alone. To force a row open or shut later, the parent has to
   * mount it anew, for instance with another `key`.
   */
  override state = { isOpen: this.props.openToggle ?? false };

  private toggle = () => {
    const { disallowToggle, onToggle, index } = this.props;
    // Taken before `setState`, as the state may not have changed yet when `onToggle` is called.
    const isOpen = !this.state.isOpen;
    if (!disallowToggle) {
      this.setState({ isOpen });
    }
    // With `disallowToggle` the flag never moves, so a row that started closed reports true at
    // every press.
    onToggle?.(isOpen, index);
  };

  /**
   * One place for the default, so that arrow, border and detail can't disagree about the type.
   */
  private getArrowType = () => this.props.arrowType ?? 'default';

  private renderTitle() {
    const { title, titleComponent, isTitleAutoUpperCase = true, titleTextStyle } = this.props;
    return (
      titleComponent ?? (
        <CvnText style={[ToggleBarStyleFactory.getStyle().title.styles, titleTextStyle]}>
          {isTitleAutoUpperCase ? title?.toLocaleUpperCase() : title}
        </CvnText>
      )
    );
  }

  private renderArrow() {
    const arrowType = this.getArrowType();
    const { arrow } = ToggleBarStyleFactory.getStyle();
    // An unlisted type finds nothing here, and the method then returns undefined, which React
    // draws as nothing.
    const images = ARROWS[arrowType];
    return (
      images && (
        <View
          style={[
            arrow.styles,
            arrowType === 'faq' && arrow._faq.styles,
            arrowType === 'secondTitleComponent' && arrow._noMargin.styles,
          ]}
        >
          <Image
            source={this.state.isOpen ? images.open : images.closed}
            style={arrow.image}
            resizeMode="contain"
          />
        </View>
      )
    );
  }

  /**
   * The arrow goes with either form. Beside a `secondTitleComponent` it is drawn whatever
   * `disallowToggle` says; beside a plain second title, or none, it is left out when the row can't
   * toggle.
   */
  private renderSecondTitle() {
    const { secondTitle, secondTitleComponent, secondTitleStyle, disallowToggle } = this.props;
    if (secondTitleComponent) {
      return (
        <>
          {secondTitleComponent}
          {this.renderArrow()}
        </>
      );
    }
    return (
      <>
        {secondTitle ? (
          <CvnText style={[ToggleBarStyleFactory.getStyle().secondTitle.styles, secondTitleStyle]}>
            {secondTitle}
          </CvnText>
        ) : null}
        {!disallowToggle && this.renderArrow()}
      </>
    );
  }

  private renderHeader() {
    const { isOpen } = this.state;
    const { disallowToggle, onToggle, hasPressableTitle, titleFooterComponent } = this.props;
    const table = ToggleBarStyleFactory.getStyle();
    // An open "faq" row has its bottom border under the detail instead. Keeping the header's as
    // well would draw a line between question and answer.
    const isBorderBelowDetail = isOpen && this.getArrowType() === 'faq';
    const style = [
      table.touchable.styles,
      isBorderBelowDetail && table.touchable._noBorder.styles,
      this.props.touchableStyle,
    ];
    // Shared by the plain and the pressable header below, so the two look alike.
    const content = (
      <>
        <View style={table.header.styles}>
          <View style={[{ flex: 60 }, this.props.titleContainerStyle]}>{this.renderTitle()}</View>
          <View
            style={[
              { flex: 40, flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center' },
              this.props.secondTitleContainerStyle,
            ]}
          >
            {this.renderSecondTitle()}
          </View>
        </View>
        {titleFooterComponent}
      </>
    );
    // A press would have no effect at all here, so the header is a plain view and isn't announced
    // as a button. With an `onToggle` the row stays pressable even when it can't open.
    if (disallowToggle && !onToggle) {
      return <View style={style}>{content}</View>;
    }
    // The expanded state is left out for a row that can't toggle, as a screen reader would
    // otherwise promise that it opens.
    return (
      <TouchSurface
        style={style}
        onPress={this.toggle}
        accessible={!hasPressableTitle}
        role={hasPressableTitle ? undefined : 'button'}
        aria-expanded={disallowToggle ? undefined : isOpen}
      >
        {content}
      </TouchSurface>
    );
  }

  /**
   * The shared background belongs to "default" and "faq"; other types get just the caller's style.
   * "faq" adds the border that the open header gives up.
   */
  private renderDetail() {
    const { detail } = ToggleBarStyleFactory.getStyle();
    const arrowType = this.getArrowType();
    return (
      <View
        style={[
          (arrowType === 'default' || arrowType === 'faq') && detail.styles,
          arrowType === 'faq' && detail._faq.styles,
          this.props.detailViewStyle,
        ]}
      >
        {this.props.detail}
      </View>
    );
  }

  override render() {
    const { detailAboveTitle, viewStyle, onItemLayout, index } = this.props;
    const { isOpen } = this.state;
    // Used in exactly one of the two places below: above the detail, or after it when the row is
    // open and `detailAboveTitle` is set.
    const header = this.renderHeader();
    return (
      <View style={viewStyle} onLayout={onItemLayout && ((event) => onItemLayout(index, event))}>
        {!(isOpen && detailAboveTitle) && header}
        {isOpen && this.renderDetail()}
        {isOpen && detailAboveTitle && header}
      </View>
    );
  }
}

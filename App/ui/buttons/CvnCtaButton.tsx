/*
 * Draws a button in one of four looks and guards its handler with a timed lock. Rendering merges
 * the factory's styles with the caller's, takes the children or builds the texts, and wraps them
 * in a TouchSurface, or in a plain view when disabled. A press passes first through TouchSurface,
 * which may drop it as half of a double tap, and then through `handlePress`, which compares the
 * round kept here with that of LastPress. The lock lives in fields and not in state, so taking or
 * ending it draws nothing anew.
 */
import { Component, type ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { LastPress } from '../../core/common/LastPress';
import { CvnText } from '../text/CvnText';
import { CvnCtaButtonStyleFactory } from './CvnCtaButtonStyleFactory';
import { TouchSurface } from './TouchSurface';

const PADLOCK = require('../../res/images/icon-lock-white.png');
const NO_IMAGE = '-';
const DEFAULT_LOCK_MS = 2000;
/** Compact buttons are lower than a finger needs. */
const HIT_SLOP = { top: 7, bottom: 7 };

export interface CvnCtaButtonProps {
  /** One of `CvnCtaButton.type`; another number leaves the looks to the caller's styles. */
  type?: number;
  buttonText?: string;
  secondLineText?: string;
  /** In place of the texts. */
  children?: ReactNode;
  /** Anything but "-" shows the padlock before the content. */
  buttonImage?: string;
  onPress?: () => void;
  buttonDisabled?: boolean;
  /**
   * In milliseconds; 2000 when left out, and 0 lets the next press through at once.
   */
  clickLockTime?: number;
  /**
   * Wins over `buttonStyle` and `buttonTextStyle` where they set the same things.
   */
  smallStyle?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  activeOpacity?: number;
  underlayColor?: ColorValue;
  accessibilityLabel?: string;
}

const type = { white: 1, black: 2, gold: 3, pureBlack: 4 } as const;

/**
 * The one call-to-action button. A press locks it for a while, so that a double tap pays once, but no
 * longer than until its page comes back to the front, or the box that has told of a failure is closed.
 */
export class CvnCtaButton extends Component<CvnCtaButtonProps> {
  static readonly type = type;

  /** In which round of presses. */
  private lockedSince?: number;
  private unlocking?: ReturnType<typeof setTimeout>;

  private handlePress = () => {
    const round = LastPress.getRound();
    // A lock from a round that has ended no longer matches, and so opens before its timer does.
    if (this.lockedSince === round) {
      return;
    }
    const { onPress, clickLockTime = DEFAULT_LOCK_MS } = this.props;
    // Otherwise the timer of an earlier press would open this lock too soon: pressed at 0, freed
    // by a new round and pressed again at 1500, the button would open at 2000 and not at 3500.
    clearTimeout(this.unlocking);
    this.lockedSince = clickLockTime > 0 ? round : undefined;
    this.unlocking = setTimeout(() => {
      this.lockedSince = undefined;
    }, clickLockTime);
    // Comes last, so that lock and timer already stand if the handler throws.
    onPress?.();
  };

  private getStyles() {
    const table = CvnCtaButtonStyleFactory.getStyle();
    const looks: Record<number, [ViewStyle, TextStyle] | undefined> = {
      [type.white]: [table.whiteButtonStyle.styles, table.whiteButtonTextStyle.styles],
      [type.black]: [table.blackButtonStyle.styles, table.blackButtonTextStyle.styles],
      [type.gold]: [table.goldButtonStyle.styles, table.goldButtonTextStyle.styles],
      [type.pureBlack]: [table.pureBlackButtonStyle.styles, table.pureBlackButtonTextStyle.styles],
    };
    const { buttonStyle, buttonTextStyle, smallStyle } = this.props;
    // Type 5 finds no entry, and both styles stay undefined; no type at all means white.
    const [container, text] = looks[this.props.type ?? type.white] ?? [];
    const small = smallStyle ? table.smallStyleOverride : undefined;
    return {
      container: [container, buttonStyle, small?.styles],
      text: [text, buttonTextStyle, small?.text.styles],
      secondLine: table.secondLineText.styles,
    };
  }

  private renderContent(textStyle: StyleProp<TextStyle>, secondLineStyle: TextStyle) {
    const { children, buttonText = 'button', secondLineText } = this.props;
    if (children) {
      return children;
    }
    const label = (
      <CvnText style={textStyle} numberOfLines={1}>
        {buttonText}
      </CvnText>
    );
    // The second line starts from the first one's style and lays its own over it.
    return secondLineText ? (
      <View>
        {label}
        <CvnText style={[textStyle, secondLineStyle]} numberOfLines={1}>
          {secondLineText}
        </CvnText>
      </View>
    ) : (
      label
    );
  }

  override render() {
    const {
      buttonImage = NO_IMAGE,
      buttonDisabled,
      activeOpacity = 0.5,
      underlayColor,
      accessibilityLabel,
    } = this.props;
    const { container, text, secondLine } = this.getStyles();
    const content = this.renderContent(text, secondLine);
    const face =
      buttonImage === NO_IMAGE ? (
        content
      ) : (
        <View style={styles.row}>
          <Image source={PADLOCK} style={styles.padlock} />
          {content}
        </View>
      );

    // A plain view gets no press handlers, so neither a finger nor a key reaches `onPress`.
    if (buttonDisabled) {
      return (
        <View
          style={container}
          accessible
          role="button"
          aria-disabled
          accessibilityLabel={accessibilityLabel}
        >
          {face}
        </View>
      );
    }
    return (
      <TouchSurface
        style={container}
        activeStyle={[
          { opacity: activeOpacity },
          underlayColor !== undefined && { backgroundColor: underlayColor },
        ]}
        hitSlop={HIT_SLOP}
        onPress={this.handlePress}
        role="button"
        accessibilityLabel={accessibilityLabel}
      >
        {face}
      </TouchSurface>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  padlock: { width: 16, height: 16, marginRight: 8 },
});

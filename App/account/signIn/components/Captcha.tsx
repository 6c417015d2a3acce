/*
 * Draws a puzzle picture with a slider whose thumb is the missing piece, and reports whether the
 * piece was let go in its slot. The component owns the position and the verdict, while the parent
 * either supplies the start position or is told the one drawn here. Sliding only moves the piece;
 * the verdict is settled on release, and a withdrawn start position resets both.
 */
import { Component } from 'react';
import { Image, View } from 'react-native';
import { getAccessibilityLabel } from '../../../localisation/accessibilityLabels';
import { CvnSlider } from '../../../ui/inputs/CvnSlider';
import { CAPTCHA_SCALE, drawStartPosition, isInSlot } from '../logic/captchaRules';
import { CaptchaStyleFactory } from './CaptchaStyleFactory';

const UNSOLVED = require('../../../res/images/captcha/captcha-bg.png');
const SOLVED = require('../../../res/images/captcha/captcha-bg-passed.png');
const PIECE = require('../../../res/images/captcha/puzzle-piece.png');

interface CaptchaProps {
  show?: boolean;
  /** How far the piece may miss the slot, as a share of the slot's position. */
  threshold?: number;
  /** A start position to keep. When it is taken away, the captcha starts over at a new one. */
  intialValue?: number;
  disabled?: boolean;
  /**
   * Called on every release, with false for a miss, so a parent can take back an earlier success.
   */
  onCaptchaValid: (isSolved: boolean) => void;
  onInitPosChanged: (position: number) => void;
}

interface CaptchaState {
  position: number;
  isSolved: boolean;
}

/** A puzzle piece to slide into its slot, before a text message is paid for. */
export class Captcha extends Component<CaptchaProps, CaptchaState> {
  override state: CaptchaState = {
    position: this.props.intialValue ?? drawStartPosition(),
    isSolved: false,
  };

  override componentDidMount() {
    // A supplied position is already known to the parent, so only a drawn one is reported.
    if (this.props.intialValue === undefined) {
      this.props.onInitPosChanged(this.state.position);
    }
  }

  override componentDidUpdate(prevProps: CaptchaProps) {
    // Acts only on the change from a value to undefined. The update caused by its own setState has
    // undefined on both sides, and a parent handing the reported position back goes the other way,
    // so neither starts another draw.
    if (this.props.intialValue === undefined && prevProps.intialValue !== undefined) {
      const position = drawStartPosition();
      this.setState({ position, isSolved: false });
      this.props.onInitPosChanged(position);
    }
  }

  private slide = (position: number) => this.setState({ position });

  /**
   * Takes the position from the slider's argument, as the state may not yet hold the last slide.
   */
  private release = (position: number) => {
    const isSolved = isInSlot(position, this.props.threshold ?? 0.01);
    this.setState({ position, isSolved });
    this.props.onCaptchaValid(isSolved);
  };

  override render() {
    const { show = true, disabled = false } = this.props;
    const { position, isSolved } = this.state;
    const style = CaptchaStyleFactory.getStyle();
    // While hidden, the component stays mounted and keeps its position and verdict.
    if (!show) {
      return <View />;
    }
    return (
      <View style={style.box}>
        <Image source={isSolved ? SOLVED : UNSOLVED} style={style.background} />
        <CvnSlider
          style={[style.box, !disabled && { cursor: 'pointer' }]}
          value={position}
          maximumValue={CAPTCHA_SCALE}
          keyStep={0.1}
          thumb={<Image source={PIECE} style={style.piece} />}
          thumbWidth={style.piece.width}
          disabled={disabled}
          onSlide={this.slide}
          onRelease={this.release}
          accessibilityLabel={getAccessibilityLabel('puzzlePiece')}
        />
      </View>
    );
  }
}

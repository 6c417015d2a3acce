import { Component } from 'react';
import { Image, View } from 'react-native';
import { drawStartPosition, isInSlot } from '../logic/captchaRules';
import { CaptchaStyleFactory } from './CaptchaStyleFactory';
import { PuzzleSlider } from './PuzzleSlider';

const UNSOLVED = require('../../../res/images/captcha/captcha-bg.png');
const SOLVED = require('../../../res/images/captcha/captcha-bg-passed.png');

interface CaptchaProps {
  show?: boolean;
  /** How far the piece may miss the slot, as a share of the slot's position. */
  threshold?: number;
  /** A start position to keep. When it is taken away, the captcha starts over at a new one. */
  intialValue?: number;
  disabled?: boolean;
  onCaptchaValid: (isSolved: boolean) => void;
  onInitPosChanged: (position: number) => void;
}

interface CaptchaState {
  startPosition: number;
  isSolved: boolean;
  /** Puts the piece back also where the same position is drawn twice. */
  round: number;
}

/** A puzzle piece to slide into its slot, before a text message is paid for. */
export class Captcha extends Component<CaptchaProps, CaptchaState> {
  override state: CaptchaState = {
    startPosition: this.props.intialValue ?? drawStartPosition(),
    isSolved: false,
    round: 0,
  };

  override componentDidMount() {
    if (this.props.intialValue === undefined) {
      this.props.onInitPosChanged(this.state.startPosition);
    }
  }

  override componentDidUpdate(prevProps: CaptchaProps) {
    if (this.props.intialValue === undefined && prevProps.intialValue !== undefined) {
      const startPosition = drawStartPosition();
      this.setState(({ round }) => ({ startPosition, isSolved: false, round: round + 1 }));
      this.props.onInitPosChanged(startPosition);
    }
  }

  private release = (position: number) => {
    const isSolved = isInSlot(position, this.props.threshold ?? 0.01);
    this.setState({ isSolved });
    this.props.onCaptchaValid(isSolved);
  };

  override render() {
    const { show = true, disabled = false } = this.props;
    const { startPosition, isSolved, round } = this.state;
    const style = CaptchaStyleFactory.getStyle();
    if (!show) {
      return <View />;
    }
    return (
      <View style={style.box}>
        <Image source={isSolved ? SOLVED : UNSOLVED} style={style.background} />
        <PuzzleSlider
          key={round}
          startPosition={startPosition}
          disabled={disabled}
          onRelease={this.release}
        />
      </View>
    );
  }
}

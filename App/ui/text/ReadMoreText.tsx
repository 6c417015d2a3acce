import { Component, createRef, type ReactNode } from 'react';
import { Image, View, type StyleProp, type TextStyle } from 'react-native';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnEffect } from '../layout/CvnEffect';
import { CvnText } from './CvnText';
import { ReadMoreTextStyleFactory } from './ReadMoreTextStyleFactory';
import { TouchSurface } from '../buttons/TouchSurface';

const DOWN = require('../../res/images/arrow-small-down-grey.png');

interface ReadMoreTextProps {
  children?: ReactNode;
  /** Lines shown while collapsed. */
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
  /** For a text that is centred: its toggle follows it. */
  isCentred?: boolean;
  /** Starts expanded and offers the toggle, whatever the length. */
  isSpreadAllDescription?: boolean;
  shouldShowSeeMoreButton?: boolean;
  /** Stands under the expanded text. */
  extraContent?: ReactNode;
  alwaysShowExtraContent?: boolean;
  /** Told after each toggle whether the text is expanded now. */
  onPress?: (isExpanded: boolean) => void;
}

interface ReadMoreTextState {
  isMeasured: boolean;
  canToggle: boolean;
  isExpanded: boolean;
}

/**
 * A text clamped to a few lines, with a toggle if it has more. Only drawing tells how many lines a
 * text takes, so it is drawn whole first, out of sight, and then clamped.
 */
export class ReadMoreText extends Component<ReadMoreTextProps, ReadMoreTextState> {
  override state: ReadMoreTextState = { isMeasured: false, canToggle: false, isExpanded: false };

  private text = createRef<CvnText>();
  private frame = 0;

  override componentDidMount() {
    this.measureNextFrame((fullHeight) => {
      this.setState({ isMeasured: true }, () =>
        this.measureNextFrame((clampedHeight) => {
          const { isSpreadAllDescription = false } = this.props;
          if (fullHeight > clampedHeight || isSpreadAllDescription) {
            this.setState({ canToggle: true, isExpanded: isSpreadAllDescription });
          }
        }),
      );
    });
  }

  override componentWillUnmount() {
    cancelAnimationFrame(this.frame);
    this.text = createRef();
  }

  private measureNextFrame(onMeasured: (height: number) => void) {
    this.frame = requestAnimationFrame(() => {
      const text = this.text;
      text.current?.measure((_x, _y, _width, height) => {
        // An answer that comes after the text has gone concerns nobody.
        if (text === this.text) {
          onMeasured(Math.round(height));
        }
      });
    });
  }

  private toggle = () => {
    const isExpanded = !this.state.isExpanded;
    CvnEffect.trigger();
    this.setState({ isExpanded });
    this.props.onPress?.(isExpanded);
  };

  private renderToggle() {
    const { isExpanded } = this.state;
    const { toggle } = ReadMoreTextStyleFactory.getStyle();
    return (
      <TouchSurface
        style={[toggle.styles, this.props.isCentred && toggle._centred]}
        onPress={this.toggle}
        role="button"
        aria-expanded={isExpanded}
      >
        <CvnText style={toggle.text}>
          {LabelStore.getLabelWithKey(isExpanded ? 'common-seeLess' : 'common-seeMore')}
        </CvnText>
        <Image
          source={DOWN}
          style={[toggle.image, isExpanded && { transform: [{ rotate: '180deg' }] }]}
        />
      </TouchSurface>
    );
  }

  override render() {
    const { isMeasured, canToggle, isExpanded } = this.state;
    const {
      children,
      numberOfLines = 3,
      textStyle,
      shouldShowSeeMoreButton = true,
      extraContent,
      alwaysShowExtraContent,
    } = this.props;
    const table = ReadMoreTextStyleFactory.getStyle();
    return (
      <View style={!isMeasured && table._measuring.styles}>
        <View>
          <CvnText
            ref={this.text}
            style={textStyle ?? table.text.styles}
            numberOfLines={isMeasured && !isExpanded ? numberOfLines : undefined}
          >
            {children}
          </CvnText>
        </View>
        {(isExpanded || alwaysShowExtraContent) && extraContent}
        {shouldShowSeeMoreButton && canToggle && this.renderToggle()}
      </View>
    );
  }
}

/*
 * Draws a picture, a title and a free child in a row, inside an outer view that takes the caller's
 * style and layout callback. With a press handler the row sits in a button, without one in a plain
 * view that lets touches through. Both variants get the same container styles.
 */
import type { ReactNode } from 'react';
import {
  Image,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../../core/common/styleTokens';
import { getAccessibilityLabel } from '../../localisation/accessibilityLabels';
import { CvnCtaButton } from '../buttons/CvnCtaButton';
import { CvnText } from '../text/CvnText';
import { InputAccessoryStyleFactory } from './InputAccessoryStyleFactory';

export interface InputAccessoryContent {
  extraImage?: ImageSourcePropType | null;
  extraImageStyle?: StyleProp<ImageStyle>;
  /** Null says that there never is one, and gives the picture a fixed place. */
  extraImageTitle?: string | null;
  extraImageTitleStyle?: StyleProp<TextStyle>;
  extraImageChild?: ReactNode;
  /**
   * Its presence alone turns the row into a button.
   */
  onClickImage?: () => void;
}

interface InputAccessoryProps extends InputAccessoryContent {
  style?: StyleProp<ViewStyle>;
  onLayout?: ViewProps['onLayout'];
}

/** What stands at the right end of a field: a card's brand, a tick, a question mark to press. */
export function InputAccessory({
  extraImage,
  extraImageStyle,
  extraImageTitle,
  extraImageTitleStyle,
  extraImageChild,
  onClickImage,
  style,
  onLayout,
}: InputAccessoryProps) {
  const table = InputAccessoryStyleFactory.getStyle();
  // Only null picks the fixed width of 44. An undefined or empty title still gets the variant with
  // a minimum of 44, so the row can grow when a title arrives.
  const width = extraImageTitle === null ? table._withoutTitle : table._withTitle;
  // A free child brings its own size, so neither width applies; the false that this leaves in the
  // list is ignored as a style.
  const container = [table.styles, !extraImageChild && width];
  const content = (
    <>
      {extraImage && <Image source={extraImage} style={[table.image.styles, extraImageStyle]} />}
      {extraImageTitle ? (
        <CvnText style={[table.text.styles, extraImageTitleStyle]}>{extraImageTitle}</CvnText>
      ) : null}
      {extraImageChild}
    </>
  );
  // Touches on what can't be pressed are the field's.
  return (
    <View style={[style, { pointerEvents: onClickImage ? 'auto' : 'none' }]} onLayout={onLayout}>
      {onClickImage ? (
        <CvnCtaButton
          type={CvnCtaButton.type.white}
          buttonStyle={container}
          activeOpacity={0.5}
          underlayColor={Colors.white.color}
          onPress={onClickImage}
          accessibilityLabel={extraImageTitle || getAccessibilityLabel('help')}
        >
          {content}
        </CvnCtaButton>
      ) : (
        <View style={container}>{content}</View>
      )}
    </View>
  );
}

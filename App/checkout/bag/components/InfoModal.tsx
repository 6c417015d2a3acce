/*
 * Frames an explanation in a modal box: optional picture, heading, text, optional hint, then
 * whatever children the caller adds, and a cross. The box is controlled from outside. Pressing the
 * cross only reports onClosed; the box goes when the owner sets isOpen to false, and onGone
 * follows after that.
 */
import type { ReactNode } from 'react';
import {
  Image,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useWindowSize } from '../../../core/common/windowSize';
import { labelsOf } from '../../../localisation/LabelStore';
import { ModalBox } from '../../../ui/boxes/ModalBox';
import { CloseButton } from '../../../ui/buttons/CloseButton';
import { CvnText } from '../../../ui/text/CvnText';
import { InfoModalStyleFactory } from './InfoModalStyleFactory';

export interface OpenAndClose {
  isOpen: boolean;
  /** The cross was pressed; the owner closes the box. */
  onClosed: () => void;
}

interface InfoModalProps extends OpenAndClose {
  /** Label keys, after "cartScreen-". */
  title: string;
  /**
   * A label key like title, not the text to show; the same holds for both fields of hint.
   */
  text: string;
  hint?: { title: string; text: string };
  image?: ImageSourcePropType;
  /**
   * Used on tablets only; if left out, the style factory falls back to 376.
   */
  tabletWidth?: number;
  crossStyle?: StyleProp<ViewStyle>;
  /** The box has left the screen. */
  onGone?: () => void;
  children?: ReactNode;
}

const getLabel = labelsOf('cartScreen-');

/** The frame of the bag's explanations. Only its cross closes it. */
export function InfoModal(props: InfoModalProps) {
  const { title, text, hint, image } = props;
  // The window size comes from a hook, so the width is worked out again when the window changes,
  // for instance on rotation.
  const table = InfoModalStyleFactory.getStyle(useWindowSize().width, props.tabletWidth);
  return (
    <ModalBox
      isOpen={props.isOpen}
      style={table.styles}
      backdropPressToClose={false}
      swipeToClose={false}
      onClosed={props.onGone}
      accessibilityLabel={getLabel(title)}
    >
      {image && <Image source={image} style={table.image} />}
      <CvnText style={table.title} role="heading">
        {getLabel(title)}
      </CvnText>
      <CvnText style={table.text}>{getLabel(text)}</CvnText>
      {hint && (
        <View style={table.hint.styles}>
          <CvnText style={table.hint.title}>{getLabel(hint.title)}</CvnText>
          <CvnText style={table.hint.text}>{getLabel(hint.text)}</CvnText>
        </View>
      )}
      {props.children}
      <CloseButton style={props.crossStyle} onPress={props.onClosed} />
    </ModalBox>
  );
}

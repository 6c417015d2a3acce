/*
 * Draws one step of a selling guide in two variants: a full card with a step picture and an
 * optional example, or a white-glove card with title and description alone. The flag isForWG
 * switches both the styles and the parts shown.
 */
import { Image, type ImageSourcePropType, View } from 'react-native';
import { getText } from '../../../core/common/getText';
import { CvnText } from '../../../ui/text/CvnText';
import { SellCardStyleFactory } from './SellCardStyleFactory';

/**
 * The order must match idx, so 0 gives the first step's picture. The type admits undefined because
 * an idx of 3 or more finds no entry.
 */
const STEP_PICTURES: (ImageSourcePropType | undefined)[] = [
  require('../../../res/images/step-one.png'),
  require('../../../res/images/step-two.png'),
  require('../../../res/images/step-three.png'),
];

interface SellStepCardProps {
  /** From 0. */
  idx: number;
  title?: string;
  description?: string;
  /** The white-glove variant has texts only. */
  isForWG?: boolean;
  /** An example of the step, with the note under it. */
  image?: ImageSourcePropType;
  /**
   * Shown solely inside the example, so a note without an image does not appear.
   */
  note?: string;
}

export function SellStepCard({ idx, title, description, isForWG, image, note }: SellStepCardProps) {
  const { step } = SellCardStyleFactory.getStyle();
  // Becomes false for the white-glove variant and undefined past the last picture; in both cases
  // the card goes without one.
  const picture = !isForWG && STEP_PICTURES[idx];
  return (
    <View style={isForWG ? step._whiteGlove : step.styles}>
      {!!picture && <Image source={picture} />}
      <CvnText style={isForWG ? step.whiteGloveTitle : step.title}>{getText(title)}</CvnText>
      <CvnText style={step.description}>{getText(description)}</CvnText>
      {!isForWG && !!image && (
        <View style={step.example}>
          <Image source={image} style={step.examplePicture} resizeMode="contain" />
          {!!getText(note) && <CvnText style={step.note}>{note}</CvnText>}
        </View>
      )}
    </View>
  );
}

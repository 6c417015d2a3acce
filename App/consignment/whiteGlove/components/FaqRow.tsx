/*
 * Draws a row that invites the reader to the FAQ, with a picture, a lead text and a highlighted
 * link text. The same content is built once and then placed in a plain view on tablets or in a
 * pressable surface with an arrow on phones. Picture and words have defaults, so a caller may pass
 * just onPress.
 */
import { Image, type ImageSourcePropType, View } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { WhiteGloveCommonStyleFactory } from './WhiteGloveCommonStyleFactory';

const PICTURE = require('../../../res/images/sell-back-info-faq.png');
const ARROW = require('../../../res/images/arrow-small-right.png');

interface FaqRowProps {
  picture?: ImageSourcePropType;
  /** The words before the link. */
  lead?: string;
  linkText?: string;
  onPress: () => void;
}

/** Leads to questions and answers. On phones the whole row is the link, on tablets its last words. */
export function FaqRow({
  picture = PICTURE,
  lead = LabelStore.getLabelWithKey('LoyaltyScreen-findMore') + ', ',
  linkText = LabelStore.getLabelWithKey('LoyaltyScreen-viewFAQ'),
  onPress,
}: FaqRowProps) {
  const { faqRow, text } = WhiteGloveCommonStyleFactory.getStyle();
  const { isTablet } = GridLayout;
  // Role and action travel together and are spread in exactly one place per layout, so a press has
  // a single target. On phones the inner spread receives false, which adds no props.
  const link = { role: 'link', onPress } as const;
  const content = (
    <>
      <Image source={picture} style={faqRow.picture} />
      <CvnText style={[text.body, !isTablet && faqRow._phoneText]}>
        {lead}
        <CvnText style={faqRow.link} {...(isTablet && link)}>
          {linkText}
        </CvnText>
      </CvnText>
    </>
  );
  // On phones the text also takes flex 1, which fills the room between picture and arrow; on
  // tablets it keeps its natural width and the row is centred.
  return isTablet ? (
    <View style={faqRow.styles}>{content}</View>
  ) : (
    <TouchSurface style={faqRow.styles} {...link}>
      {content}
      <Image source={ARROW} style={faqRow.arrow} />
    </TouchSurface>
  );
}

import { Image, View } from 'react-native';
import {
  FaqAccordion,
  type FaqData,
} from '../../../consignment/whiteGlove/components/FaqAccordion';
import { GridLayout } from '../../../core/common/GridLayout';
import { labelsOf } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { LoyaltyStyleFactory } from './LoyaltyStyleFactory';

const ICON = require('../../../res/images/sell-back-info-faq.png');
const ARROW = require('../../../res/images/arrow-small-right.png');

interface LoyaltyQuestionsProps {
  faqData: FaqData;
  onOpenFaq: () => void;
}

const label = labelsOf('LoyaltyScreen-');

/** Tablets have room for the questions themselves; phones get a row that leads to them. */
export function LoyaltyQuestions({ faqData, onOpenFaq }: LoyaltyQuestionsProps) {
  const { faq, text } = LoyaltyStyleFactory.getStyle();
  if (GridLayout.isTablet) {
    return (
      <>
        <View style={faq.heading}>
          <CvnText style={text.heading} role="heading">
            {label('faqs')}
          </CvnText>
        </View>
        <View style={faq.inset}>
          <FaqAccordion faqData={faqData} />
        </View>
      </>
    );
  }
  return (
    <TouchSurface style={faq.row} role="button" onPress={onOpenFaq}>
      <Image source={ICON} style={faq.icon} />
      <CvnText style={text.faq}>
        {`${label('findMore')}, `}
        <CvnText style={[text._bold, text._gold]}>{label('viewFAQ')}</CvnText>
      </CvnText>
      <Image source={ARROW} style={faq.arrow} />
    </TouchSurface>
  );
}

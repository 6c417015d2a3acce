/*
 * Shows the loyalty programme's questions in one of two forms, chosen by the device. The tablet
 * form renders the given data in an accordion under a heading of its own, while the phone form
 * passes the press on its row to the caller's callback.
 */
import { View } from 'react-native';
import {
  FaqAccordion,
  type FaqData,
} from '../../../consignment/whiteGlove/components/FaqAccordion';
import { FaqRow } from '../../../consignment/whiteGlove/components/FaqRow';
import { GridLayout } from '../../../core/common/GridLayout';
import { LabelStore } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { LoyaltyStyleFactory } from './LoyaltyStyleFactory';

interface LoyaltyQuestionsProps {
  /**
   * Read on tablets alone; the phone branch leaves it untouched, just as the tablet branch never
   * calls `onOpenFaq`.
   */
  faqData: FaqData;
  onOpenFaq: () => void;
}

/** Tablets have room for the questions themselves; phones get a row that leads to them. */
export function LoyaltyQuestions({ faqData, onOpenFaq }: LoyaltyQuestionsProps) {
  const { faq, text } = LoyaltyStyleFactory.getStyle();
  if (GridLayout.isTablet) {
    return (
      <>
        <View style={faq.heading}>
          <CvnText style={text.heading} role="heading">
            {LabelStore.getLabelWithKey('LoyaltyScreen-faqs')}
          </CvnText>
        </View>
        <View style={faq.inset}>
          <FaqAccordion faqData={faqData} />
        </View>
      </>
    );
  }
  return <FaqRow onPress={onOpenFaq} />;
}

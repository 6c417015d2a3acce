/*
 * Lists the numbered steps of the giveaway, followed by a row that leads to the FAQ. The outer
 * view reports its layout to the caller, so the height covers the steps, the FAQ row and both
 * bands.
 */
import { Image, type LayoutChangeEvent, View } from 'react-native';
import { FaqRow } from '../../../consignment/whiteGlove/components/FaqRow';
import { CvnText } from '../../../ui/text/CvnText';
import { SeparatorBand } from '../../components/SeparatorBand';
import { getGiftingLabel, getReferralLabel } from '../logic/giveawayLabels';
import { ReferralStyleFactory } from './ReferralStyleFactory';

/**
 * Each name is the stem of its label keys: howItWorksOne gives howItWorksOneTitle,
 * howItWorksOneDetail and, because of hasNote, howItWorksOneInfo. A step that gains hasNote needs
 * an Info label too. The order here sets the numbers on the page, which start at 1.
 */
const STEPS = [
  { name: 'howItWorksOne', icon: require('../../../res/images/share.png'), hasNote: true },
  { name: 'howItWorksTwo', icon: require('../../../res/images/ask.png') },
  { name: 'howItWorksThree', icon: require('../../../res/images/mystery.png') },
];
const FAQ = require('../../../res/images/f-a-q.png');

interface HowItWorksProps {
  initialReward: number;
  onOpenFaq: () => void;
  /**
   * HelpAndHistory gives an empty history this height, so whatever is added to the page must stay
   * inside the measured view.
   */
  onLayout: (event: LayoutChangeEvent) => void;
}

export function HowItWorks({ initialReward, onOpenFaq, onLayout }: HowItWorksProps) {
  const table = ReferralStyleFactory.getStyle();
  return (
    <View onLayout={onLayout}>
      <View style={table.steps}>
        {STEPS.map(({ name, icon, hasNote }, index) => (
          <View key={name} style={table.step}>
            <Image source={icon} style={table.stepIcon} />
            <CvnText style={table.boldText}>
              {`${index + 1}. ${getGiftingLabel(name + 'Title', initialReward)}`}
            </CvnText>
            <CvnText style={table.text}>{getGiftingLabel(name + 'Detail')}</CvnText>
            {hasNote && <CvnText style={table.stepNote}>{getGiftingLabel(name + 'Info')}</CvnText>}
          </View>
        ))}
      </View>
      <SeparatorBand />
      <FaqRow
        picture={FAQ}
        lead={getReferralLabel('toFindOutMore')}
        linkText={getReferralLabel('viewOurFaqs')}
        onPress={onOpenFaq}
      />
      <SeparatorBand />
    </View>
  );
}

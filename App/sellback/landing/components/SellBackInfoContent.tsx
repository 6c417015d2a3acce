/*
 * Draws the page that explains selling back: a banner, an introduction, illustrated steps, a
 * button and a link row to the FAQ. Texts come from LabelStore by key, and layout from the style
 * factories. The two ways out differ: the button calls the onGoSellBack it was given, so the
 * parent decides what follows, while the FAQ row builds its own route and hands it to the
 * navigator.
 */
import { useEffect } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { AnalyticsManager } from '../../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../../core/analytics/analyticsEvents';
import { GridLayout } from '../../../core/common/GridLayout';
import { LabelStore } from '../../../localisation/LabelStore';
import type { NavigationDelegate } from '../../../shell/stack/NavigationDelegate';
import { CvnCtaButton } from '../../../ui/buttons/CvnCtaButton';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { SceneScrollView } from '../../../ui/scrolling/SceneScrollView';
import { CvnText } from '../../../ui/text/CvnText';
import { Banner } from '../../components/Banner';
import { SellStyleFactory } from '../../components/SellStyleFactory';
import { buildFaqRoute } from '../../logic/sellRoutes';
import { TitleRow } from './LandingParts';
import { SellBackInfoStyleFactory } from './SellBackInfoStyleFactory';
import { SellLandingStyleFactory } from './SellLandingStyleFactory';

/**
 * Called from here on without its store in front, so it must not depend on `this`.
 */
const { getLabelWithKey } = LabelStore;

/**
 * Chosen once, when the module loads. The banner's aspect ratio in SellBackInfoStyleFactory hangs
 * on the same tablet flag, so a picture of another shape needs its ratio changed there too.
 */
const BANNER = GridLayout.isTablet
  ? require('../../../res/images/sellback-info-header-tablet.jpg')
  : require('../../../res/images/sellback-info-header.jpg');

/**
 * The order counts: a picture's place, plus one, is the number by which Step finds its labels. The
 * second picture goes with the texts of item2, so swapping pictures alone would pair them with the
 * wrong texts.
 */
const STEP_IMAGES = [
  require('../../../res/images/sellback-info-choice.png'),
  require('../../../res/images/sellback-info-arrange.png'),
  require('../../../res/images/sellback-info-credit.png'),
];

interface SellBackInfoContentProps {
  navigator: NavigationDelegate;
  onGoSellBack: () => void;
}

export function SellBackInfoContent({ navigator, onGoSellBack }: SellBackInfoContentProps) {
  // The empty dependency list ties the report to mounting, so later renders, such as after a new
  // callback from the parent, don't report the page again.
  useEffect(() => AnalyticsManager.send(ANALYTICS_EVENTS.SELL_BACK_INFO), []);
  const table = SellBackInfoStyleFactory.getStyle();
  const { text, greyPage } = SellStyleFactory.getStyle();
  // The title is looked up at the tap and travels in the route, as the browse screen's heading
  // text.
  const openFaq = () => navigator.go(buildFaqRoute(getLabelWithKey('SellBackInfo-faq')));
  return (
    <SceneScrollView style={greyPage}>
      <Banner source={BANNER} size={table.banner} />
      <View style={[table.block, table.introduction]}>
        <CvnText style={[text.heading, text.centred, table.heading]}>
          {getLabelWithKey('SellBackInfo-whatIsSellBack')}
        </CvnText>
        <CvnText style={[text.normal, text.centred]}>
          {getLabelWithKey('SellBackInfo-sellBackDescription')}
        </CvnText>
        <CvnText style={[table.comment, text.centred]}>
          {getLabelWithKey('SellBackInfo-sellBackComment')}
        </CvnText>
      </View>
      <View style={table.separator} />
      <TitleRow title={getLabelWithKey('common-howItWorks')} />
      <View style={[table.block, table.howItWorks]}>
        <View style={table.steps}>
          {STEP_IMAGES.map((image, index) => (
            <Step key={index} image={image} number={index + 1} />
          ))}
        </View>
        <CvnCtaButton
          type={CvnCtaButton.type.black}
          smallStyle
          buttonStyle={SellLandingStyleFactory.getStyle().button}
          buttonText={getLabelWithKey('SellBackInfo-sellBackNow')}
          onPress={onGoSellBack}
        />
      </View>
      <View style={table.separator} />
      <TouchSurface style={table.footer} onPress={openFaq} role="link">
        <Image source={require('../../../res/images/sell-back-info-faq.png')} />
        <CvnText style={[text.normal, table.footerText]}>
          {getLabelWithKey('SellBackInfo-findMore')},{' '}
          <CvnText style={table.faqLink}>{getLabelWithKey('SellBackInfo-viewFaq')}</CvnText>
        </CvnText>
        <Image source={require('../../../res/images/ic_black_right_arrow.png')} />
      </TouchSurface>
      <View style={table.lastSeparator} />
    </SceneScrollView>
  );
}

function Step({ image, number }: { image: ImageSourcePropType; number: number }) {
  // Renamed because the label group below has a `comment` too: this one is the style, that one the
  // text.
  const { step, comment: commentStyle } = SellBackInfoStyleFactory.getStyle();
  const { text } = SellStyleFactory.getStyle();
  // The number becomes part of the key prefix: step 2 reads the group
  // `SellBackInfo-howItWork-item2-`. A step without a comment draws no third text at all, since an
  // empty one would still take up the gap between the texts.
  const { title, detail, comment } = LabelStore.getLabelGroup<Record<string, string | undefined>>(
    `SellBackInfo-howItWork-item${number}-`,
  );
  return (
    <View style={step.styles}>
      <Image source={image} />
      <View style={step.texts}>
        <CvnText style={[text.bold, step.text]}>{title}</CvnText>
        <CvnText style={[text.normal, step.text]}>{detail}</CvnText>
        {comment ? <CvnText style={[commentStyle, step.text]}>{comment}</CvnText> : null}
      </View>
    </View>
  );
}

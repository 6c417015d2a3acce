/*
 * Draws one slide with a picture, texts and up to two buttons, in a tablet or a phone layout.
 * HeroBanner first turns the banner's content into a list of links that carry their press handlers
 * and both looks, then gives that list and the picture to the slide for the device. With a second
 * button the slide itself can't be pressed; otherwise the whole slide opens the first link. Every
 * press is reported to analytics before it is routed to the sell tab or to a screen on the stack.
 */
import type { ReactNode } from 'react';
import { View, type TextStyle, type ViewStyle } from 'react-native';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import { GridLayout } from '../../core/common/GridLayout';
import type { HeroBannerItem } from '../../core/common/types/HomeContent';
import { useWindowSize } from '../../core/common/windowSize';
import { getCountry } from '../../core/store/StoreAccessors';
import { resizeHeroBannerImage } from '../../core/utils/images';
import { createGoToLinkFunc } from '../../core/utils/links';
import {
  decodeLumenTitleOrDescriptionFromAmp,
  decodeLumenTitleOrDescriptionFromLinebreak,
  isStringEmpty,
} from '../../core/utils/texts';
import { LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { CvnText } from '../../ui/text/CvnText';
import { Picture } from '../../ui/pictures/Picture';
import {
  DEFAULT_TEXT_COLOR,
  getPhoneButtonColors,
  getPhoneTextColor,
  mapButtonBackgroundBorder,
  mapCMSAlignment,
  mapCMSButtonFontStyles,
  mapCMSButtonHeight,
  mapFontAttributes,
  mapTitleDescriptionFontSize,
  mapTitleDescriptionTextAlignment,
} from '../logic/heroBannerStyle';
import { BannerButton } from '../../catalogue/components/BannerButton';
import { HeroBannerStyleFactory } from './HeroBannerStyleFactory';

interface HeroBannerProps extends Pick<SceneProps, 'navigator' | 'routing'> {
  banner: HeroBannerItem;
  height: number;
  width: number;
  /** Position in the carousel, from 0. */
  index?: number;
  /**
   * Read by the phone layout alone, as the tablet one has no divider.
   */
  hideBottomDivider?: boolean;
  isCMSPreview?: boolean;
}

interface BannerLink {
  text: string;
  open: () => void;
  /** The looks on tablets, as the content sets them. */
  tablet: { button: ViewStyle; text: TextStyle };
  /**
   * Takes just colours from the content; its button style and font size count on tablets only.
   */
  phone: { button: ViewStyle; text: TextStyle };
}

/** Links that belong to the sell tab; others open on top of the home page. */
const SELL_LINKS = ['/sell/white-glove', '/sell/sell-catalog', '/sell/catalog'];

/**
 * The picture keeps this height on phones whatever the height of the slide. A slide of 344 leaves
 * 344 - 200 = 144 for the texts and buttons.
 */
const PHONE_IMAGE_HEIGHT = 200;

/**
 * Handles line breaks first and the ampersand code second: "Bags &amp; Shoes\nNow", with the break
 * written as two characters, becomes "Bags & Shoes" and "Now" on two lines.
 */
const decode = (text?: string) =>
  decodeLumenTitleOrDescriptionFromAmp(decodeLumenTitleOrDescriptionFromLinebreak(text));

/** One slide of the home page's carousel. */
export function HeroBanner(props: HeroBannerProps) {
  const { banner, height, width } = props;
  const links = buildLinks(props);
  const image = (imageHeight: number) => (
    <Picture
      source={{ uri: resizeHeroBannerImage(banner.BannerUrl ?? '', width).url }}
      style={[HeroBannerStyleFactory.getStyle().image.styles, { width, height: imageHeight }]}
      contentFit="cover"
      alt=""
    />
  );
  const slide = GridLayout.isTablet ? (
    <TabletSlide {...props} links={links}>
      {image(height)}
    </TabletSlide>
  ) : (
    <PhoneSlide {...props} links={links}>
      {image(PHONE_IMAGE_HEIGHT)}
    </PhoneSlide>
  );
  // Asks for the second text and not for the number of links. If only the second button has a
  // text, the slide must not be pressable either, because it would open MobileLink while the
  // button opens MobileLink2.
  if (!isStringEmpty(banner.LinkText2)) {
    return <View style={{ width, height }}>{slide}</View>;
  }
  // Here the list holds at most the first button. Without it the slide is the one way to the link,
  // so it gets the link role and the title as its name. With it the slide leaves the tab order,
  // and the same link isn't offered twice.
  const hasButton = links.length > 0;
  return (
    <TouchSurface
      activeStyle={null}
      style={{ width, height }}
      // With a button on it the slide is only a larger target for the same link.
      {...(hasButton
        ? { accessible: false, tabIndex: -1 }
        : { role: 'link', accessibilityLabel: decode(banner.Title) })}
      onPress={buildOpen(props, banner.MobileLink)}
    >
      {slide}
    </TouchSurface>
  );
}

/**
 * Returns a handler, so the analytics event and the country lookup wait for the press. Analytics
 * gets the title as the content has it, while the opened screen gets the decoded one with each run
 * of white space, line breaks included, turned into one space.
 */
function buildOpen({ banner, index, routing, navigator }: HeroBannerProps, link?: string) {
  return () => {
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_HOME_HERO_BANNER, {
      extraProps: { index, mobileLink: link, title: banner.Title, pageType: 'home' },
    });
    // The whole link has to match an entry; a sell link with a query behind it would go to the
    // stack. The return keeps a sell link from being opened a second time there.
    if (link && SELL_LINKS.includes(link)) {
      routing.handleDeepLink(link);
      return;
    }
    createGoToLinkFunc({ props: { navigator } }, link, {
      displayName: decode(banner.Title).replace(/\s+/g, ' '),
      countryIsoCode: getCountry(),
    })();
  };
}

function buildLinks(props: HeroBannerProps): BannerLink[] {
  const { banner } = props;
  // The last parameter is a list of four values of the same type, so the compiler can't notice a
  // swapped pair. Both calls below must keep the order style, colour, text colour, size.
  const buildLink = (
    text: string | undefined,
    link: string | undefined,
    [style, color, textColor, size]: (string | undefined)[],
  ): BannerLink => {
    // Fill is used for the background and the border alike, so phone buttons show no separate
    // outline.
    const phone = getPhoneButtonColors(color, textColor);
    return {
      text: text ?? '',
      open: buildOpen(props, link),
      tablet: {
        button: {
          ...mapButtonBackgroundBorder(style, color, textColor),
          height: mapCMSButtonHeight(size),
        },
        text: {
          ...mapCMSButtonFontStyles(size, style),
          color: textColor || DEFAULT_TEXT_COLOR,
        },
      },
      phone: {
        button: { backgroundColor: phone.fill, borderColor: phone.fill },
        text: { color: phone.text },
      },
    };
  };
  // Both links are built first and those without a visible text dropped afterwards; a text of
  // spaces counts as empty. If the first is dropped, the second moves to index 0.
  return [
    buildLink(banner.LinkText, banner.MobileLink, [
      banner.ButtonStyle,
      banner.ButtonColor,
      banner.LinkTextFontColor,
      banner.LinkTextFontSize,
    ]),
    buildLink(banner.LinkText2, banner.MobileLink2, [
      banner.ButtonStyle2,
      banner.ButtonColor2,
      banner.LinkTextFontColor2,
      banner.LinkTextFontSize2,
    ]),
  ].filter(({ text }) => !isStringEmpty(text));
}

interface SlideProps extends HeroBannerProps {
  links: BannerLink[];
  /** The picture. */
  children: ReactNode;
}

/**
 * Lays the texts and buttons over the picture, so the picture has to come first. A missing or
 * empty vertical alignment counts as centre. The description is 40 percent of the window wide,
 * 409.6 in a window of 1024, and useWindowSize lets it follow a resize.
 */
function TabletSlide({ banner, isCMSPreview, links, children }: SlideProps) {
  const window = useWindowSize();
  const { overlay } = HeroBannerStyleFactory.getStyle();
  const { VerticalAlignment, HorizontalAlignment } = banner;
  return (
    <>
      {children}
      <View
        style={[
          overlay.styles,
          {
            justifyContent: mapCMSAlignment(VerticalAlignment || 'center'),
            alignItems: mapCMSAlignment(HorizontalAlignment),
          },
        ]}
      >
        <CvnText
          role="heading"
          style={[
            overlay.title,
            mapTitleDescriptionFontSize(banner.TitleFontSize),
            { color: banner.TitleFontColor || DEFAULT_TEXT_COLOR },
            mapFontAttributes(banner.TitleFontAttributes),
          ]}
        >
          {decode(banner.Title)}
        </CvnText>
        <CvnText
          style={[
            overlay.description,
            mapTitleDescriptionFontSize(banner.DescriptionFontSize),
            {
              width: 0.4 * window.width,
              textAlign: mapTitleDescriptionTextAlignment(HorizontalAlignment),
              color: banner.DescriptionFontColor || DEFAULT_TEXT_COLOR,
            },
            mapFontAttributes(banner.DescriptionFontAttributes),
          ]}
        >
          {decode(banner.Description)}
        </CvnText>
        <Buttons links={links} looks="tablet" style={overlay.buttons} />
      </View>
      {isCMSPreview && <PreviewTag />}
    </>
  );
}

/**
 * Puts the texts in a block after the picture. Colours go through getPhoneTextColor, and the font
 * sizes and alignments that the content sets for tablets are not applied here.
 */
function PhoneSlide({ banner, hideBottomDivider, isCMSPreview, links, children }: SlideProps) {
  const { block } = HeroBannerStyleFactory.getStyle();
  return (
    <>
      {children}
      {isCMSPreview && <PreviewTag />}
      <View style={[block.styles, !hideBottomDivider && block.divider]}>
        <CvnText
          role="heading"
          style={[
            block.title,
            { color: getPhoneTextColor(banner.TitleFontColor) },
            mapFontAttributes(banner.TitleFontAttributes),
          ]}
        >
          {decode(banner.Title)}
        </CvnText>
        <CvnText
          style={[
            block.description,
            { color: getPhoneTextColor(banner.DescriptionFontColor) },
            mapFontAttributes(banner.DescriptionFontAttributes),
          ]}
        >
          {decode(banner.Description)}
        </CvnText>
        <Buttons links={links} looks="phone" style={block.buttons} />
      </View>
    </>
  );
}

interface ButtonsProps {
  links: BannerLink[];
  /**
   * Names the half of each BannerLink that supplies the button and text styles.
   */
  looks: 'tablet' | 'phone';
  style: ViewStyle;
}

function Buttons({ links, looks, style }: ButtonsProps) {
  const { secondButton } = HeroBannerStyleFactory.getStyle();
  // Drawing nothing at all avoids an empty container that would still take the room its style asks
  // for.
  if (links.length === 0) {
    return null;
  }
  // The extra style goes to the second button drawn, by its place in the filtered list. A lone
  // button never gets it, even when it came from LinkText2.
  return (
    <View style={style}>
      {links.map((link, index) => (
        <BannerButton
          key={index}
          title={link.text}
          buttonStyle={[link[looks].button, index > 0 && secondButton.styles]}
          buttonTextStyle={link[looks].text}
          onPress={link.open}
        />
      ))}
    </View>
  );
}

/**
 * Marks a slide that is shown as a CMS preview; both layouts draw it on top of the picture.
 */
function PreviewTag() {
  const { preview } = HeroBannerStyleFactory.getStyle();
  return (
    <View style={preview.styles}>
      <CvnText style={preview.text}>{LabelStore.getLabelWithKey('homeScreen-PREVIEW')}</CvnText>
    </View>
  );
}

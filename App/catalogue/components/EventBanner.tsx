/*
 * Draws a sale event in one of several shapes: a large card with its texts over the picture, a
 * small card with them below it, or the head of the event's page. EventBanner settles the shape:
 * the head on tablets goes to TabletDetail, the rest through Card. Card hands its props on whole
 * to Texts and adds the colour that suits the ground they stand on. No state is kept here; the
 * countdown and the ticker follow the time by themselves.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image as Icon, View, type TextStyle } from 'react-native';
import { GridLayout } from '../../core/common/GridLayout';
import type { SaleEvent } from '../../core/common/types/Listing';
import { resizeCdn2Image } from '../../core/utils/images';
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { ReadMoreText } from '../../ui/text/ReadMoreText';
import { Picture } from '../../ui/pictures/Picture';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { EventBannerStyleFactory } from './EventBannerStyleFactory';
import { EventCountdown } from './EventCountdown';
import { EventTicker } from './EventTicker';
import { PictureShade } from './PictureShade';

export interface EventBannerProps {
  event: SaleEvent;
  /**
   * Without it the card's surface is disabled and has no link role.
   */
  onPress?: () => void;
  /** One of `EventBanner.Types`. */
  displayType?: 'List' | 'Detail';
  imageWidth?: number;
  imageHeight?: number;
  /** Cuts the picture, which keeps its height, to this one. */
  containerHeight?: number;
  /** 2 is the small card, with its texts below the picture instead of over it. */
  model?: number;
  /**
   * On a hidden large card this keeps the shade, with the clock in it; a hidden small card shows
   * neither.
   */
  isEnableCountDown?: boolean;
  /**
   * Counts as false when left out, which the countdown takes for a covered page.
   */
  isActiveScene?: boolean;
  /** A teaser that shows only the upper part of the picture. */
  isHidden?: boolean;
}

const Types = { List: 'List', Detail: 'Detail' } as const;
const SMALL = 2;
const DESCRIPTION_LINES = 3;

/** A sale event: the card that leads to it, or the head of its own page. */
export function EventBanner(props: EventBannerProps) {
  // The default for displayType exists only here. Card gets the props as they came, so it must go
  // by isDetail and not read displayType itself.
  const { event, displayType = Types.List, onPress } = props;
  const isDetail = displayType === Types.Detail;
  // This head has a fixed layout: the sizes, model, isHidden and the countdown props have no
  // effect on it.
  if (isDetail && GridLayout.isTablet) {
    return <TabletDetail event={event} onPress={onPress} />;
  }
  // On phones the description is placed after the touch surface, not in it, so unfolding the text
  // is no press on the banner.
  const { description } = EventBannerStyleFactory.getStyle();
  return (
    <View>
      <TouchSurface disabled={!onPress} role={onPress && 'link'} onPress={onPress}>
        <Card {...props} isDetail={isDetail} />
      </TouchSurface>
      {isDetail && (
        <View style={description.styles}>
          <Description event={event} style={description.text} />
        </View>
      )}
    </View>
  );
}

// Hung on the component, so that callers can name a type without a second import.
EventBanner.Types = Types;
EventBanner.Category = { Current: 'Current', EndingSoon: 'EndingSoon' } as const;

type CardProps = EventBannerProps & { isDetail: boolean };

function Card(props: CardProps) {
  const { event, isDetail, isHidden, model, imageWidth = 335, imageHeight = 434 } = props;
  const { picture, overlay, shade, panel } = EventBannerStyleFactory.getStyle();
  // Only 2 makes a small card; a missing model or another number gives the large one.
  const isSmall = model === SMALL;
  // Height of the box, not of the picture. With imageHeight 434 and containerHeight 200 the
  // picture is still laid out 434 high, and the box hides its lower 234. The overlay fills the
  // box, so tags and texts stay within the 200 that can be seen.
  const height = props.containerHeight ?? imageHeight;
  return (
    <>
      <View
        style={[
          picture.styles,
          { width: imageWidth, height },
          !isDetail && !isSmall && picture._list,
        ]}
      >
        <BannerPicture event={event} width={imageWidth} height={imageHeight} />
        {isDetail && <PictureShade />}
        <View style={overlay.styles}>
          {isDetail ? null : <TagStrips event={event} />}
          {!isSmall && (!isHidden || props.isEnableCountDown) && (
            <LinearGradient colors={shade.colors} style={[shade.styles, isDetail && shade._detail]}>
              <Texts {...props} color={shade.textColor} />
            </LinearGradient>
          )}
        </View>
        {!isDetail && event.ShowTicker && <EventTicker event={event} />}
      </View>
      {isSmall && !isHidden && (
        <View style={[panel.styles, { width: imageWidth }]}>
          <Texts {...props} color={panel.textColor} />
        </View>
      )}
    </>
  );
}

interface BannerPictureProps {
  event: SaleEvent;
  width: number;
  height: number;
}

/**
 * Takes the full picture height, even where Card cuts the box. With the cut height the image would
 * be fitted anew to the smaller frame instead of losing its lower part. The empty alt marks it as
 * decoration, since the event's texts stand beside or over it.
 */
function BannerPicture({ event, width, height }: BannerPictureProps) {
  const suffix = ';mode=crop;anchor=bottomright';
  return (
    <Picture
      source={{ uri: resizeCdn2Image(event.PrimaryBannerUrl, height, width, suffix).url }}
      style={{ width, height }}
      contentFit="cover"
      alt=""
    />
  );
}

/** Over pictures the label's colour is see-through, unless it says itself how much. */
function getLabelColor(color: string): string {
  // Takes hex colours of six or eight digits. '#ff0000' has 7 characters, not 9, and becomes
  // '#ff000099', which is 153 of 255 or 60 % opaque; '#ff0000cc' is left as it is.
  return color.length === '#rrggbbaa'.length ? color : color + '99';
}

/**
 * The outer view is drawn even when there are no tags. The overlay spreads its children with
 * space-between, and a lone child would go to the top, taking the shade and its texts away from
 * the picture's lower edge.
 */
function TagStrips({ event }: { event: SaleEvent }) {
  const { strip } = EventBannerStyleFactory.getStyle();
  // A label needs both its text and its colour; with one of them missing no strip is drawn.
  const { BannerLabel, BannerBackgroundColour } = event;
  return (
    <View>
      {event.IsExclusiveVIPEvent && (
        <View style={[strip.styles, strip._vip]}>
          <CvnText style={strip.text}>
            {LabelStore.getLabelWithKey('eventListingScreen-featuredEvent-vipExclusive')}
          </CvnText>
        </View>
      )}
      {BannerLabel && BannerBackgroundColour && (
        <View style={[strip.styles, { backgroundColor: getLabelColor(BannerBackgroundColour) }]}>
          <CvnText style={strip.text}>{BannerLabel}</CvnText>
        </View>
      )}
    </View>
  );
}

function TagPills({ event, isOnPicture }: { event: SaleEvent; isOnPicture: boolean }) {
  const { pills } = EventBannerStyleFactory.getStyle();
  const { IsExclusiveVIPEvent, BannerLabel, BannerBackgroundColour: color } = event;
  // Holds both checks in one constant, through which TypeScript also knows that color is set where
  // the label is drawn.
  const hasLabel = BannerLabel && color;
  // An empty row would still take up its bottom margin of 8 and push the texts down.
  if (!IsExclusiveVIPEvent && !hasLabel) {
    return null;
  }
  return (
    <View style={pills.styles}>
      {IsExclusiveVIPEvent && (
        <View style={[pills.pill, pills._vip]}>
          <CvnText style={pills.text}>
            {LabelStore.getLabelWithKey('eventListingScreen-featuredEvent-vipExclusive')}
          </CvnText>
        </View>
      )}
      {hasLabel && (
        <View style={[pills.pill, { backgroundColor: isOnPicture ? getLabelColor(color) : color }]}>
          <CvnText style={pills.text}>{BannerLabel}</CvnText>
        </View>
      )}
    </View>
  );
}

/**
 * Used over the picture and in the panel below it, hence the colour from outside. The countdown is
 * not tied to isHidden, so a teaser can show its clock without any of the lines.
 */
function Texts(props: CardProps & { color: TextStyle }) {
  const { event, isDetail, isHidden, model, color } = props;
  const { texts, panel } = EventBannerStyleFactory.getStyle();
  // A plain function that gives an element or null: a missing or empty text takes no room, and a
  // hidden card drops its lines here.
  const line = (text: string | undefined, style: TextStyle) =>
    !isHidden && text ? (
      <CvnText style={[style, color]} numberOfLines={1}>
        {text}
      </CvnText>
    ) : null;
  return (
    <>
      {isDetail && <TagPills event={event} isOnPicture />}
      {line(event.SubTitle?.toUpperCase(), texts.subTitle)}
      {line(event.Title?.toUpperCase(), texts.title)}
      {line(event.Blurb, texts.blurb)}
      {!isDetail && !isHidden && (
        <View style={texts.shopNow}>
          <CvnText style={[texts.shopNowText, color]}>
            {LabelStore.getLabelWithKey('eventListingScreen-shopNow')}
          </CvnText>
          {model === SMALL ? (
            <Icon
              source={require('../../res/images/arrow-small-down.png')}
              style={panel.arrow}
              alt=""
            />
          ) : (
            <Icon source={require('../../res/images/icon-right-arrow-white.png')} alt="" />
          )}
        </View>
      )}
      {props.isEnableCountDown && (
        <EventCountdown
          event={event}
          isActiveScene={props.isActiveScene ?? false}
          style={[texts.countdown, color]}
        />
      )}
    </>
  );
}

/**
 * Whether the text is centred is read from the style itself, so the two can't disagree: the
 * phone's style says 'center', the tablet's says nothing and gives false.
 */
function Description({ event, style }: { event: SaleEvent; style: TextStyle }) {
  // Empty parts are dropped before joining, so a blank line appears only between two real texts.
  // With neither part the result is an empty string.
  const text = [event.Description, event.GenericText].filter(Boolean).join('\n\n');
  return (
    <ReadMoreText
      numberOfLines={DESCRIPTION_LINES}
      textStyle={style}
      isCentred={style.textAlign === 'center'}
    >
      {text}
    </ReadMoreText>
  );
}

function TabletDetail({ event, onPress }: Pick<EventBannerProps, 'event' | 'onPress'>) {
  // The picture entry is spread into BannerPicture as its width and height, 392 by 240, so it may
  // hold nothing but that component's props.
  const { tabletDetail: style } = EventBannerStyleFactory.getStyle();
  const content = (
    <>
      <BannerPicture event={event} {...style.picture} />
      <View style={style.texts}>
        <TagPills event={event} isOnPicture={false} />
        {event.SubTitle && <CvnText style={style.subTitle}>{event.SubTitle.toUpperCase()}</CvnText>}
        {event.Title && <CvnText style={style.title}>{event.Title.toUpperCase()}</CvnText>}
        {event.Blurb && <CvnText style={style.blurb}>{event.Blurb}</CvnText>}
        <View style={style.description}>
          <Description event={event} style={style.descriptionText} />
        </View>
      </View>
    </>
  );
  // Screen readers take whatever stands in a disabled surface for disabled, "See More" too.
  return onPress ? (
    <TouchSurface style={style.styles} onPress={onPress}>
      {content}
    </TouchSurface>
  ) : (
    <View style={style.styles}>{content}</View>
  );
}

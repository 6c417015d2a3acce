/*
 * Shows sale events as cards with one button below them, whose job changes: first it reveals more
 * cards, then it leads to the page of all events. buildFeaturedEventCards works out the cards'
 * sizes from the number of events, the expanded flag and the window's width, and the component
 * pairs them with the events by position. A press on a card reports to analytics and then opens
 * the event's link.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import { EventBanner } from './EventBanner';
import { AnalyticsManager } from '../../core/analytics/AnalyticsManager';
import { ANALYTICS_EVENTS } from '../../core/analytics/analyticsEvents';
import type { SaleEvent } from '../../core/common/types/Listing';
import { useWindowSize } from '../../core/common/windowSize';
import { getCountry } from '../../core/store/StoreAccessors';
import { createGoToLinkFunc } from '../../core/utils/links';
import { LabelStore } from '../../localisation/LabelStore';
import type { SceneProps } from '../../shell/screen/SceneProps';
import { CvnText } from '../../ui/text/CvnText';
import { TouchSurface } from '../../ui/buttons/TouchSurface';
import { buildFeaturedEventCards, getMoreEventsMargin } from '../logic/featuredEventCards';
import { BannerButton } from './BannerButton';
import { FeaturedEventsStyleFactory } from './FeaturedEventsStyleFactory';

interface FeaturedEventsProps extends Pick<SceneProps, 'navigator'> {
  events: SaleEvent[];
  /** The block shows no title of its own. */
  title?: string;
}

/** The sale events as a column of cards: a few, then more, then the way to all of them. */
export function FeaturedEvents({ events, navigator }: FeaturedEventsProps) {
  const { width } = useWindowSize();
  // Goes only from false to true: nothing here folds the cards up again until the block is mounted
  // anew.
  const [isExpanded, setExpanded] = useState(false);
  // Without events the button goes too, not just the cards. The check follows the hooks, which
  // must run in the same order when events arrive later.
  if (events.length === 0) {
    return null;
  }
  const style = FeaturedEventsStyleFactory.getStyle();
  // Card 0 shows events[0], and so on, so there may be no more cards than events. A new window
  // width gives new sizes on the next render.
  const cards = buildFeaturedEventCards(events.length, isExpanded, width);

  const openEvent = (event: SaleEvent) => {
    AnalyticsManager.send(ANALYTICS_EVENTS.CTA_HOME_EVENT, {
      extraProps: { mobileLink: event.Url },
    });
    // createGoToLinkFunc only returns the function that opens the link, hence the call at the end.
    // The country is read at the press, not when the card is drawn.
    createGoToLinkFunc({ props: { navigator } }, event.Url, {
      displayName: event.Title,
      countryIsoCode: getCountry(),
      extraProps: event,
    })();
  };
  const openAllEvents = () =>
    createGoToLinkFunc({ props: { navigator } }, '/events', { countryIsoCode: getCountry() })();

  return (
    <View style={style.styles}>
      <View style={style.cards}>
        {cards.map((card, index) => (
          <EventBanner
            key={index}
            event={events[index]}
            imageWidth={card.width}
            imageHeight={card.imageHeight}
            containerHeight={card.visibleHeight}
            model={card.model}
            isHidden={card.isPeeking}
            onPress={() => openEvent(events[index])}
          />
        ))}
      </View>
      {isExpanded ? (
        <View style={style.all.styles}>
          <BannerButton
            title={LabelStore.getLabelWithKey('homeScreen-ViewAllEvents')}
            buttonStyle={style.all.button}
            buttonTextStyle={style.all.text}
            onPress={openAllEvents}
          />
        </View>
      ) : (
        <TouchSurface
          style={[style.more.styles, { marginTop: getMoreEventsMargin(cards) }]}
          role="button"
          onPress={() => setExpanded(true)}
        >
          <CvnText style={style.more.text}>
            {LabelStore.getLabelWithKey('homeScreen-moreEvents')}
          </CvnText>
          <Image source={require('../../res/images/icon-down-section.png')} alt="" />
        </TouchSurface>
      )}
    </View>
  );
}

/*
 * Draws the events as banners on one scrolling page and hands a pressed one back to the owner.
 * `getBannerSize` gives model, width and height by position, so the order of the events decides
 * which are small.
 */
import { ScrollView } from 'react-native';
import { GridLayout } from '../../../core/common/GridLayout';
import type { SaleEvent } from '../../../core/common/types/Listing';
import { useWindowSize } from '../../../core/common/windowSize';
import { EventBanner } from '../../components/EventBanner';
import { getBannerSize } from '../logic/getBannerSize';
import { EventListingStyleFactory } from './EventListingStyleFactory';

interface EventListProps {
  events: SaleEvent[];
  isActiveScene: boolean;
  onEventPress: (event: SaleEvent) => void;
}

export function EventList({ events, isActiveScene, onEventPress }: EventListProps) {
  // Read through a hook, so the banners are resized with the window. On a phone 400 wide, a large
  // one is 360 by 468 and a small one 360 by 216.
  const { width } = useWindowSize();
  const { page, list } = EventListingStyleFactory.getStyle();
  return (
    <ScrollView style={page} contentContainerStyle={list}>
      {events.map((event, position) => (
        <EventBanner
          key={position}
          event={event}
          {...getBannerSize(position, width, GridLayout.isTablet)}
          isEnableCountDown={event.EventType === EventBanner.Category.EndingSoon}
          isActiveScene={isActiveScene}
          onPress={() => onEventPress(event)}
        />
      ))}
    </ScrollView>
  );
}

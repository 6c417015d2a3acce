import { GridLayout } from '../../core/common/GridLayout';

/** Model 1 is a large card, model 2 a small one with its texts below the picture. */
const MODELS = [1, 1, 2, 1, 1, 2, 1, 1, 1, 1];
const SHOWN_WHEN_EXPANDED = 10;
const SIDE = 20;

const RATIOS = {
  phone: { large: 1.3, small: 0.6, peek: 0.3 },
  tablet: { large: 1.3, small: 0.46, peek: 0.2 },
};

/** Of the last card only so much shows above the control that brings more events. */
const PEEK_HEIGHT = 80;

export interface FeaturedEventCard {
  model: number;
  width: number;
  imageHeight: number;
  /** How much of the picture is seen. */
  visibleHeight: number;
  isPeeking: boolean;
}

/** The rhythm of large and small cards, for as many events as are shown now. */
export function buildFeaturedEventCards(
  eventCount: number,
  isExpanded: boolean,
  windowWidth: number,
): FeaturedEventCard[] {
  const { isTablet } = GridLayout;
  const ratios = isTablet ? RATIOS.tablet : RATIOS.phone;
  const shownWhenCollapsed = isTablet ? 6 : 5;
  const count = Math.min(eventCount, isExpanded ? SHOWN_WHEN_EXPANDED : shownWhenCollapsed);
  return MODELS.slice(0, count).map((model, index) => {
    const isHalfWidth = isTablet && model === 1;
    const width = isHalfWidth ? (windowWidth - 3 * SIDE) / 2 : windowWidth - 2 * SIDE;
    const imageHeight = width * (model === 1 ? ratios.large : ratios.small);
    const isPeeking = !isExpanded && index === count - 1;
    const visibleHeight = isPeeking ? width * ratios.peek : imageHeight;
    return { model, width, imageHeight, visibleHeight, isPeeking };
  });
}

/** Draws the control over the lower part of the last card. */
export function getMoreEventsMargin(cards: FeaturedEventCard[]): number {
  return PEEK_HEIGHT - (cards.at(-1)?.visibleHeight ?? PEEK_HEIGHT);
}

/*
 * Turns boutiques and sale events into the plain objects that cards are drawn from, with image
 * addresses made absolute by the site's origin and page addresses left relative. Item counts are
 * tallied once, when the module loads. Whether an event is ending soon, and when a holiday ends,
 * is worked out from the clock at each call.
 */
import type { Site } from '../site';
import type { Boutique } from './boutiques';
import { DESIGNERS } from './designers';
import { type SaleEvent, getEventEnd } from './events';
import { PRODUCTS } from './products';
import { DAY, HOUR } from './time';

/**
 * Keyed by the boutique object itself, not by its id: a copy of a boutique would find no entry and
 * show 0 items.
 */
const itemCounts = new Map<Boutique, number>();
for (const { boutique } of PRODUCTS) {
  itemCounts.set(boutique, (itemCounts.get(boutique) ?? 0) + 1);
}

/**
 * Designers come in the order of DESIGNERS, not of `designerIds`, and stop at eight.
 */
export function buildBoutiqueSummary(boutique: Boutique, { origin }: Site) {
  const image = `${origin}/images/boutiques/${boutique.slug}`;
  return {
    Id: boutique.id,
    Name: boutique.name,
    Url: `/boutique/${boutique.slug}`,
    ImageUrl: `${image}/front.webp`,
    AltImageUrl: `${image}/wide.webp`,
    Country: boutique.country,
    ItemCount: itemCounts.get(boutique) ?? 0,
    Description: boutique.description,
    Designers: Object.fromEntries(
      DESIGNERS.filter(({ id }) => boutique.designerIds.includes(id))
        .slice(0, 8)
        .map(({ name, slug }) => [name, `/designers/${slug}`]),
    ),
    IsMessagingEnabled: boutique.isMessagingEnabled,
    HolidaySettings: {
      InHolidayMode: boutique.holidayMessage != null,
      Message: boutique.holidayMessage ?? '',
      EndDate: boutique.holidayMessage ? new Date(Date.now() + 12 * DAY).toISOString() : null,
    },
  };
}

const ENDING_SOON = 48 * HOUR;

export function buildSaleEvent(event: SaleEvent, { origin }: Site) {
  const end = getEventEnd(event);
  // With 47 hours left an event is 'EndingSoon' and shows its ticker; with exactly 48 it is still
  // 'Current'.
  const isEndingSoon = end - Date.now() < ENDING_SOON;
  return {
    Id: event.id,
    EventType: isEndingSoon ? 'EndingSoon' : 'Current',
    EventClassification: event.isVip ? 'FirstDibs' : 'Sale',
    Title: event.title,
    SubTitle: event.subTitle,
    Blurb: event.blurb,
    Description: event.description,
    GenericText: 'Prices are as shown; no code is needed.',
    BannerLabel: event.label,
    BannerBackgroundColour: event.labelColour,
    PrimaryBannerUrl: `${origin}/images/events/${event.id}.webp`,
    StartsAt: new Date(end - 14 * DAY).toISOString(),
    EndsAt: new Date(end).toISOString(),
    Url: `/events/${event.id}`,
    ShowTicker: isEndingSoon,
    IsExclusiveVIPEvent: event.isVip,
  };
}

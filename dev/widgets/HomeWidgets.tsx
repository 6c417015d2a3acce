/*
 * Shows coupon cards, event banners and the ways of selling, partly with fixed inputs and partly
 * with content fetched for Singapore. On mounting it sets the currency, loads the configuration
 * into the Store and then fetches the home content, whose arrival triggers the render that shows
 * the samples. The Provider hands that same Store to the components below it. Without a featured
 * event nothing is drawn at all, the coupons included.
 */
import { Component } from 'react';
import { Provider } from 'react-redux';
import { EventBanner, type EventBannerProps } from '../../App/catalogue/components/EventBanner';
import { setCurrencyCode } from '../../App/core/common/AppConstants';
import type { HomeContent } from '../../App/core/common/types/HomeContent';
import { ConfigurationActions } from '../../App/core/store/ConfigurationActions';
import { Store } from '../../App/core/store/Store';
import { CouponCard, type CouponCardProps } from '../../App/ui/coupons/CouponCard';
import { SellMethodsSection } from '../../App/home/components/SellMethodsSection';
import { HomeContentService } from '../../App/core/api/HomeContentService';
import type { NavigationDelegate } from '../../App/shell/stack/NavigationDelegate';
import { Sample } from './Sample';

/**
 * Pairs of a sample's name and the properties that set it apart. The name also serves as React
 * key, so no two entries of a list may share one.
 */
const COUPONS: [string, CouponCardProps][] = [
  ['coupon', {}],
  ['selected', { isSelected: true }],
  ['locked', { isLocked: true }],
];

/**
 * Spread after the common properties of EventBanner, so an entry can override them too.
 */
const EVENTS: [string, Partial<EventBannerProps>][] = [
  ['event, with a countdown', {}],
  ['small', { model: 2, imageHeight: 201 }],
  ['head of its page', { displayType: 'Detail' }],
];

const HOUR = 60 * 60 * 1000;
const navigator = {
  go: ({ name }: { name: string }) => console.debug('Go to', name),
} as unknown as NavigationDelegate;
const { WHITE_GLOVE, SELL_BACK, WARDLYN } = SellMethodsSection.MethodCode;

/**
 * Joins names, titles and pictures by index: the second entry is "sell_back", "Sell Back" and
 * pictures[1]. With fewer than three pictures the later banners are undefined, and pictures beyond
 * the third go unused.
 */
function buildSellSection(pictures: string[]) {
  return ['white_glove', 'sell_back', 'wardlyn'].map((name, index) => ({
    name,
    title: ['White Glove', 'Sell Back', 'Wardlyn'][index],
    header: 'We collect, photograph and sell',
    description: 'Leave it to us. You are paid as soon as your piece has found its new owner.',
    banner: pictures[index],
    bannertablet: pictures[index],
    cta_text: 'FIND OUT MORE',
  }));
}

/** Blocks of the home page in states that its own content doesn't bring about. */
export class HomeWidgets extends Component<object, { content: HomeContent | null }> {
  override state = { content: null as HomeContent | null };

  override async componentDidMount() {
    setCurrencyCode('SGD');
    // Awaited so that the configuration is in the Store before the content arrives and the samples
    // first render.
    await Store.dispatch(ConfigurationActions.ActionCreator.loadConfiguration());
    this.setState({ content: await HomeContentService.listContent({ countryCode: 'SG' }) });
  }

  override render() {
    // Content is null until the fetch ends; the empty object and the defaults then give empty
    // lists, which lead to the early return below.
    const { FeaturedEvents = [], HeroBanners = [], WhiteGloves } = this.state.content ?? {};
    if (FeaturedEvents.length === 0) {
      return null;
    }
    // Takes the first real event and forces the flags and the end time that the countdown sample
    // needs. The end lies 1.5 * 3,600,000 = 5,400,000 ms, or 90 minutes, after the current render,
    // so the event has never run out when drawn.
    const event = {
      ...FeaturedEvents[0],
      IsExclusiveVIPEvent: true,
      ShowTicker: true,
      EndsAt: new Date(Date.now() + 1.5 * HOUR).toISOString(),
    };
    return (
      <Provider store={Store}>
        {COUPONS.map(([name, inputs]) => (
          <Sample key={name} name={name}>
            <CouponCard data="SGD 50 OFF" description="Valid till 31 May 2027" {...inputs} />
          </Sample>
        ))}
        {EVENTS.map(([name, inputs]) => (
          <Sample key={name} name={name}>
            <EventBanner event={event} isEnableCountDown isActiveScene {...inputs} />
          </Sample>
        ))}
        <Sample name="ways of selling" isWide>
          <SellMethodsSection
            isSellPage
            activeMethods={[WHITE_GLOVE, SELL_BACK, WARDLYN]}
            products={WhiteGloves?.Items}
            sellSection={buildSellSection(HeroBanners.map(({ BannerUrl = '' }) => BannerUrl))}
            corvaneLanguage="en"
            navigator={navigator}
            routing={{ handleDeepLink: () => undefined }}
          />
        </Sample>
      </Provider>
    );
  }
}

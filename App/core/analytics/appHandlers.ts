/*
 * Maps events of the app, campaigns and sell-back to calls on the tag manager, the push service
 * and the attribution service. AnalyticsManager looks a handler up by event and passes the payload
 * with the base page name; it catches whatever a handler throws. Calls made before a throw have
 * already gone out, so the order inside a handler decides what survives an incomplete payload.
 */
import { ProductDetailMode } from '../common/ProductDetailMode';
import type { AnalyticsHandlers } from './AnalyticsManager';
import { ANALYTICS_EVENTS, type AnalyticsSellBackSubmission } from './analyticsEvents';
import { AppsFlyer } from './AppsFlyer';
import { Gtm } from './Gtm';
import { need } from './need';
import { OS } from './OS';
import { OS_OUTCOME } from './osOutcome';
import { pushPageView, pushToGtm, trackAction } from './outputs';

/** Events of the app itself, of campaigns and of a finished sell-back. */
export const appHandlers: AnalyticsHandlers = {
  [ANALYTICS_EVENTS.OPEN_APP]() {
    OS.trackOutcome(OS_OUTCOME.OPEN_APP);
  },

  [ANALYTICS_EVENTS.APP_UPDATED](payload) {
    OS.trackOutcome(OS_OUTCOME.UPDATE_APP);
    // The outcome has been sent by now, so a failure from here on costs only the attribution
    // event.
    const { version } = need(payload.extraProps) as { version?: string };
    AppsFlyer.trackEvent('af_update', { af_version: version });
  },

  [ANALYTICS_EVENTS.NOTIFICATION_BELL]() {
    pushToGtm({ event: 'notificationBell', pageType: '', pageName: '' });
    trackAction(OS_OUTCOME.HOME_NOTIFICATION, 'af_notification_bell');
  },

  [ANALYTICS_EVENTS.CAMPAIGN_SHARE](payload) {
    // An empty channel also becomes "other", and both services get the same value.
    const channel = payload.extraProps || 'other';
    pushToGtm({ event: 'shareCampaign', pageName: '', channel });
    trackAction(OS_OUTCOME.CAMPAIGN_SHARE, 'af_campaign_share', { af_share_platform: channel });
  },

  [ANALYTICS_EVENTS.SELL_BACK_CONFIRM](payload, base) {
    // The mode picks the page type, the outcome and the attribution event together. Any other
    // mode, or none, is reported as a sell-back.
    const isCatalogue = payload.screenMode === ProductDetailMode.PD_MODE_SB_CATALOG;
    pushPageView(isCatalogue ? 'sellcatalog' : 'sellback', base + '/sell/sellback/confirmation');
    OS.trackOutcome(
      isCatalogue
        ? OS_OUTCOME.SELL_SUBMISSION_FINISH_CATALOG
        : OS_OUTCOME.SELL_SUBMISSION_FINISH_SELLBACK,
    );
    const { CreditAmount, Id } = need(payload.product) as AnalyticsSellBackSubmission;
    AppsFlyer.trackEvent(isCatalogue ? 'af_sellcatalog_submission' : 'af_sb_submission', {
      af_credit_earned: CreditAmount,
      af_sell_id: Id,
    });
  },

  [ANALYTICS_EVENTS.UTM_CAMPAIGN_DETAILS](payload) {
    const query = need(payload.extraProps) as Record<string, string | undefined>;
    // Medium, source and campaign are always keys, even when undefined; term and content appear
    // only when the link carried them.
    const details = {
      medium: query.utm_medium,
      source: query.utm_source,
      campaign: query.utm_campaign,
      ...(query.utm_term && { term: query.utm_term }),
      ...(query.utm_content && { content: query.utm_content }),
    };
    // The same details go out under two names. Gtm swallows a failed push, so the second is still
    // tried if the first fails.
    Gtm.pushFirebaseEvent('campaign_details', details);
    Gtm.pushFirebaseEvent('app_open', details);
  },
};

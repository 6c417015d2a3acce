import { AnalyticsManager } from './AnalyticsManager';
import { appHandlers } from './appHandlers';
import { checkoutHandlers } from './checkoutHandlers';
import { ctaHandlers } from './ctaHandlers';
import { identityHandlers } from './identityHandlers';
import { listingHandlers } from './listingHandlers';
import { pageViewHandlers } from './pageViewHandlers';
import { productHandlers } from './productHandlers';

/** To be imported after the first drawing: `import('…/startAnalytics')` is all that it takes. */
AnalyticsManager.start({
  ...identityHandlers,
  ...pageViewHandlers,
  ...listingHandlers,
  ...productHandlers,
  ...checkoutHandlers,
  ...ctaHandlers,
  ...appHandlers,
});

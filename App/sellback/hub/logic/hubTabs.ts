/*
 * Lists the hub's tabs with their title labels; the middle tab needs a true `hasSellToUs`, so
 * `Submitted` stands at index 2 with it and at 1 without.
 */
import { SellBackTabView } from '../../../core/common/AppConstants';

export type HubTab = (typeof SellBackTabView)[keyof typeof SellBackTabView];

const { MyItems, SellToCorvane, Submitted } = SellBackTabView;

export const TAB_TITLE_KEYS = {
  [MyItems]: 'common-sellBack',
  [SellToCorvane]: 'SellBackScreen-sellToUs',
  [Submitted]: 'SellBackScreen-submittedItems',
};

/** By position. */
export const getHubTabs = (hasSellToUs?: boolean | null): HubTab[] =>
  hasSellToUs ? [MyItems, SellToCorvane, Submitted] : [MyItems, Submitted];

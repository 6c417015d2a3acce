import type { Identifier } from '../../core/common/types/Identifier';
import type { SellBackItem, SellBackProduct } from '../../core/common/types/SellBack';

/** A product of the sell catalogue, in the condition that the seller stated. */
export type PlainPick = { ProductId: Identifier; Condition?: string; isSelected?: boolean };

/** A pick that the server has put a price on. */
export type PricedPick = Omit<SellBackItem, 'Item'> & {
  Item: Omit<SellBackProduct, keyof PlainPick> & PlainPick;
  /** The sells there were when the pick was sent to be sold. */
  SellsBefore?: Identifier[];
};

export type CataloguePick = PlainPick | PricedPick;

export const isPriced = (pick: CataloguePick): pick is PricedPick =>
  'Item' in pick && Boolean(pick.Item);

/** What the seller chose, wherever the pick keeps it. */
export const getChoice = (pick: CataloguePick): PlainPick => (isPriced(pick) ? pick.Item : pick);

export const isPickSelected = (pick: CataloguePick) => getChoice(pick).isSelected === true;

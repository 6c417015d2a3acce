import { ENGLISH_TABLE, LabelStore } from '../../localisation/LabelStore';

/** Of the pages that show the title of their route. */
const LABEL_KEYS = new Map([
  ['All Products', 'productListScreen-shopAll'],
  ['ALLPRODUCTS', 'productListScreen-shopAll'],
  ['BOUTIQUES', 'boutiqueListScreen-title'],
  ['BRANDS', 'designerScreen-brands'],
  ['DESIGNERS', 'designerScreen-title'],
  ['EVENTS', 'eventListingScreen-EVENTS'],
  ['INDEMAND', 'mainMenu-InDemand'],
  ['MEN', 'mainMenu-Men'],
  ['NEWARRIVALS', 'mainMenu-NewArrivals'],
  ['NEWIN', 'mainMenu-NewIn'],
  ['PREORDER', 'mainMenu-PreOrder'],
  ['PREOWNED', 'mainMenu-PreOwned'],
  ['SALE', 'common-sale'],
  ['WOMEN', 'mainMenu-Women'],
]);

/** Paths give their titles in English, and there they stay as they are. */
export function translatePathTitle(title: string): string {
  const key = LABEL_KEYS.get(title);
  if (!key) {
    return title;
  }
  const label = LabelStore.getLabelWithKey(key);
  return label === ENGLISH_TABLE[key] ? title : label;
}

export const SHARED_MAIN_MENU_ROUTES = [
  '/allproducts',
  '/newin',
  '/preorder',
  '/men',
  '/women',
  '/sale',
];

/** The main menu offers only entries whose link is one of these. */
export const MAIN_MENU_ROUTES = [
  ...SHARED_MAIN_MENU_ROUTES,
  '/boutiques',
  '/designers',
  '/events',
  '/boutique/corvane-outlet',
];

/** The view stays where it is in the page, so it keeps the focus and its turn among the tab stops. */
export const stayInSight = (top: number) => ({ position: 'sticky', top });

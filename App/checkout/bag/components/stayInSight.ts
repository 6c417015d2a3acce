import type { ViewStyle } from 'react-native';

/**
 * The style of a view that stops `top` below the upper edge while its column scrolls on. Phones'
 * toolkits have none, so there such a view is drawn over the page instead.
 */
export const stayInSight: ((top: number) => ViewStyle) | undefined = undefined;

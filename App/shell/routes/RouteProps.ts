import type { FetchOptions } from '../../core/common/types/Listing';
import type { RouteName } from './ScreenNames';

/**
 * A route: the name of a screen and the parameters it reads. The record handed to a navigator is
 * the stack entry itself, so routes are found by reference, never by equal fields.
 */
export interface RouteProps {
  name: RouteName;
  /** Set while the route is leaving its stack; moves are dropped until it has gone. */
  isPopping?: boolean;
  title?: string;
  customTitle?: string;
  url?: string;
  fetchOptions?: FetchOptions;
  [parameter: string]: unknown;
}

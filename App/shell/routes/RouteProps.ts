import type { AccountRoutes } from '../../account/routes';
import type { CatalogueRoutes } from '../../catalogue/routes';
import type { CheckoutRoutes } from '../../checkout/routes';
import type { ConsignmentRoutes } from '../../consignment/routes';
import type { GameRoutes } from '../../Games/routes';
import type { HomeRoutes } from '../../home/routes';
import type { LoyaltyRoutes } from '../../loyalty/routes';
import type { OrderRoutes } from '../../orders/routes';
import type { ProductRoutes } from '../../product/routes';
import type { SellBackRoutes } from '../../sellback/routes';
import type { BrowserRoutes } from '../browser/routes';

/** From the name of a route to the parameters that its screen reads. Each area states its own. */
type RouteTable = AccountRoutes &
  BrowserRoutes &
  CatalogueRoutes &
  CheckoutRoutes &
  ConsignmentRoutes &
  GameRoutes &
  HomeRoutes &
  LoyaltyRoutes &
  OrderRoutes &
  ProductRoutes &
  SellBackRoutes;

export type RouteName = keyof RouteTable;

export type NoParameters = object;

/** What the shell and its path mapping may put on any route. */
interface ShellParameters {
  /** Set while the route is leaving its stack; moves are dropped until it has gone. */
  isPopping?: boolean;
  /** The path that the route was mapped from, and the title that goes with it. */
  url?: string;
  customTitle?: string;
}

/**
 * A route: the name of a screen and the parameters it reads; without a name, any route. The record
 * handed to a navigator is the stack entry itself, so routes are found by reference, never by equal
 * fields.
 */
export type RouteProps<Name extends RouteName = RouteName> = {
  [Each in Name]: { name: Each } & ShellParameters & RouteTable[Each];
}[Name];

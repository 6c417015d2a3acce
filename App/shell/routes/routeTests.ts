import type { RouteProps } from './RouteProps';

const MAIN_SIBLINGS = ['productListing', 'boutiqueListing', 'eventListing', 'designer'];

/** The four listings replace each other on the stack, and share the tablet's global bar. */
export function isRouteMainSibling(name: string | undefined): boolean {
  return name !== undefined && MAIN_SIBLINGS.includes(name);
}

export function isRootRoute(routes: RouteProps[] | undefined, name: string | undefined): boolean {
  return Boolean(routes && name) && routes?.[0]?.name === name;
}

import type { NoParameters } from '../shell/routes/RouteProps';

export interface GameRoutes {
  gameHome: { type: string; info: { id: string; token?: string } };
  game: NoParameters;
  gameHistory: NoParameters;
  gameShare: NoParameters;
}

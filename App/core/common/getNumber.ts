import { getText } from './getText';

/** Numbers of the server may come as texts; what is missing or no number counts as 0. */
export function getNumber(value: unknown): number {
  return Number(value) || 0;
}

/** For a number whose absence means something else than 0. */
export function findNumber(value: unknown): number | undefined {
  const number = Number(getText(value) || NaN);
  return Number.isFinite(number) ? number : undefined;
}

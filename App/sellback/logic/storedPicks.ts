import { isSameId } from '../../core/common/isSameId';
import type { Identifier } from '../../core/common/types/Identifier';
import type { SellBackSubmissionResult } from '../../core/common/types/SellBack';
import { DeviceStore, DeviceStoreKey } from '../../core/platform/DeviceStore';
import { fetchLatestSells, isSellOf } from '../requests/findNewSells';
import {
  type CataloguePick,
  getChoice,
  isPickSelected,
  isPriced,
  type PlainPick,
  type PricedPick,
} from './CataloguePick';
import { getRecords } from './readSellRecords';

/*
 * The picks from the sell catalogue live on the device. The catalogue and up to two hubs show them
 * at once, and tell each other by flags on the device when to read them again.
 */

/** Counted from the latest pick, which so renews all others. */
const LIFETIME_MS = 48 * 3600_000;

const isAmong =
  (sellbackIds: Identifier[]) =>
  (pick: CataloguePick): pick is PricedPick =>
    isPriced(pick) && sellbackIds.some((id) => isSameId(id, pick.SellbackId));

/** Null when none are stored or they can't be read. */
async function readPicks(): Promise<CataloguePick[] | null> {
  try {
    const stored: unknown = JSON.parse((await DeviceStore.getSellToUs()) ?? '');
    return Array.isArray(stored) ? getRecords<CataloguePick>(stored) : null;
  } catch {
    return null;
  }
}

/**
 * The picks that can be offered. A pick can be sold any number of times, so the server refuses no
 * second sell after an answer that was lost: it is asked what became of those that were sent.
 */
async function readOpenPicks(): Promise<CataloguePick[] | null> {
  const picks = await readPicks();
  const sent = (picks ?? []).filter(isPriced).filter(({ SellsBefore }) => SellsBefore);
  const sells = sent.length > 0 ? await fetchLatestSells() : undefined;
  const sold = sent.filter((pick) => sells?.some((sell) => isSellOf(sell, pick)));
  if (sold.length === 0) {
    return picks;
  }
  await removeSoldPicks(sold.flatMap(({ SellbackId }) => SellbackId ?? []));
  return readPicks();
}

export async function readSelectedPicks(): Promise<CataloguePick[]> {
  return ((await readOpenPicks()) ?? []).filter(isPickSelected);
}

/** Stale picks leave the device; `tellOthers` then raises the flag of whoever else shows them. */
export async function loadFreshPicks(tellOthers: () => Promise<unknown>): Promise<CataloguePick[]> {
  const picks = await readOpenPicks();
  if (picks?.length) {
    const pickedAt = await DeviceStore.getTimestamp(DeviceStoreKey.SellToUsLastDateSelectItem);
    if (Date.now() - Number(pickedAt) < LIFETIME_MS) {
      return picks;
    }
  }
  await tellOthers();
  await DeviceStore.removeItem(DeviceStoreKey.SellToUsProductData);
  await DeviceStore.removeItem(DeviceStoreKey.SellToUsLastDateSelectItem);
  return [];
}

/** Gives all selected picks, or null when the device didn't keep the new one. */
export async function addPick(pick: PlainPick): Promise<CataloguePick[] | null> {
  await DeviceStore.saveSellToUs(pick);
  await DeviceStore.setTimestamp(DeviceStoreKey.SellToUsLastDateSelectItem, Date.now());
  const selected = await readSelectedPicks();
  const isKept = selected
    .map(getChoice)
    .some((kept) => isSameId(kept.ProductId, pick.ProductId) && kept.Condition === pick.Condition);
  return isKept ? selected : null;
}

async function tellAll(): Promise<void> {
  await DeviceStore.saveSellToUsNeedRefreshOnListing();
  await DeviceStore.saveSellToUsNeedRefreshOnProfile(false);
  await DeviceStore.saveSellToUsNeedRefreshOnProfile(true);
}

/**
 * The server wouldn't price them. No list shows a pick without a price, so nobody could untick it,
 * and every later sell would be refused because of it.
 */
export async function unselectRefusedPicks(refused: CataloguePick[]): Promise<void> {
  const unpriced = refused.filter((pick) => !isPriced(pick));
  if (unpriced.length > 0) {
    await DeviceStore.saveSellToUs(unpriced.map((pick) => ({ ...pick, isSelected: false })));
    await tellAll();
  }
}

/**
 * Asked before picks are sold. Gives the sell where an earlier try has made it after all; otherwise
 * the picks note which sells there are, to tell later whether this try has.
 */
export async function findSellMade(
  sellbackIds: Identifier[],
): Promise<SellBackSubmissionResult | undefined> {
  const sells = await fetchLatestSells();
  const picks = await readPicks();
  if (!sells || !picks) {
    return undefined;
  }
  const isSent = isAmong(sellbackIds);
  const sent = picks.filter(isSent);
  const made = sells.filter((sell) => sent.some((pick) => isSellOf(sell, pick)));
  if (made.length > 0) {
    const Items = made.map(({ Id, CreditAmount, Item }) => ({ ...Item, Id, CreditAmount }));
    return { Resource: { ...made[0], Items } };
  }
  const SellsBefore = sells.flatMap(({ Id }) => Id ?? []);
  await DeviceStore.replaceSellToUs(
    picks.map((pick) => (isSent(pick) ? { ...pick, SellsBefore } : pick)),
  );
  return undefined;
}

export async function removeSoldPicks(sellbackIds: Identifier[]): Promise<void> {
  const picks = await readPicks();
  if (!picks) {
    return;
  }
  const isSold = isAmong(sellbackIds);
  await DeviceStore.replaceSellToUs(picks.filter((pick) => !isSold(pick)));
  await tellAll();
}

async function takeFlag(key: string, value: Promise<unknown>): Promise<boolean> {
  const isRaised = (await value) === 'true';
  if (isRaised) {
    await DeviceStore.removeItem(key);
  }
  return isRaised;
}

/** Whether the catalogue was asked to read the picks again. Asking lowers the flag. */
export const takeListingFlag = () =>
  takeFlag(
    DeviceStoreKey.SellToUsProductNeedRefreshOnListing,
    DeviceStore.getSellToUsNeedRefreshOnListing(),
  );

/** The same for a hub: the one that the catalogue opened, or the other. */
export const takeHubFlag = (isFromCatalog: boolean) =>
  takeFlag(
    DeviceStoreKey.SellToUsProductNeedRefreshOnProfile + (isFromCatalog ? '-catalog' : ''),
    DeviceStore.getSellToUsNeedRefreshOnProfile(isFromCatalog),
  );

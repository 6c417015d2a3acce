import { isSameId } from '../../core/common/isSameId';
import type { Identifier } from '../../core/common/types/Identifier';
import { DeviceStore, DeviceStoreKey } from '../../core/platform/DeviceStore';
import {
  type CataloguePick,
  getChoice,
  isPickSelected,
  isPriced,
  type PlainPick,
} from './CataloguePick';
import { getRecords } from './readSellRecords';

/*
 * The picks from the sell catalogue live on the device. The catalogue and up to two hubs show them
 * at once, and tell each other by flags on the device when to read them again.
 */

/** Counted from the latest pick, which so renews all others. */
const LIFETIME_MS = 48 * 3600_000;

/** Null when none are stored or they can't be read. */
async function readPicks(): Promise<CataloguePick[] | null> {
  try {
    const stored: unknown = JSON.parse((await DeviceStore.getSellToUs()) ?? '');
    return Array.isArray(stored) ? getRecords<CataloguePick>(stored) : null;
  } catch {
    return null;
  }
}

export async function readSelectedPicks(): Promise<CataloguePick[]> {
  return ((await readPicks()) ?? []).filter(isPickSelected);
}

/** Stale picks leave the device; `tellOthers` then raises the flag of whoever else shows them. */
export async function loadFreshPicks(tellOthers: () => Promise<unknown>): Promise<CataloguePick[]> {
  const picks = await readPicks();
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

export async function removeSoldPicks(sellbackIds: Identifier[]): Promise<void> {
  const picks = await readPicks();
  if (!picks) {
    return;
  }
  const isSold = (pick: CataloguePick) =>
    isPriced(pick) && sellbackIds.some((id) => isSameId(id, pick.SellbackId));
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

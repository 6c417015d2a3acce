import { SellBackService } from '../../core/api/SellBackService';
import { isSameId } from '../../core/common/isSameId';
import type { Identifier } from '../../core/common/types/Identifier';
import type {
  SellBackSubmissionInput,
  SellBackSubmissionResult,
} from '../../core/common/types/SellBack';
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
 * One that the seller has just picked again stays, for the form to tell what became of it.
 */
async function readOpenPicks(newest?: PlainPick): Promise<CataloguePick[] | null> {
  const picks = await readPicks();
  const sent = (picks ?? [])
    .filter(isPriced)
    .filter(({ SellsBefore, Item }) => SellsBefore && !isSameId(Item.ProductId, newest?.ProductId));
  if (sent.length === 0) {
    return picks;
  }
  const sells = await fetchLatestSells().catch(() => undefined);
  const sold = sent.filter((pick) => sells?.some((sell) => isSellOf(sell, pick)));
  if (sold.length > 0) {
    await removeSoldPicks(sold.flatMap(({ SellbackId }) => SellbackId ?? []));
  }
  // A seller who has left meanwhile has taken theirs along.
  return readPicks();
}

export async function readSelectedPicks(): Promise<CataloguePick[]> {
  return ((await readPicks()) ?? []).filter(isPickSelected);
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
  const selected = ((await readOpenPicks(pick)) ?? []).filter(isPickSelected);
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
 * Sells picks, except those that an earlier try has sold after all: the answer has their sells too.
 * The others note which sells there are, to tell later whether this try has sold them.
 */
export async function submitPicks(
  input: SellBackSubmissionInput,
): Promise<SellBackSubmissionResult> {
  const sells = await fetchLatestSells();
  const picks = await readPicks();
  if (!sells || !picks) {
    return SellBackService.submitSellBack(input);
  }
  const ids = input.sellbackIds ?? [];
  const sent = picks.filter(isAmong(ids));
  const made = sells.filter((sell) => sent.some((pick) => isSellOf(sell, pick)));
  const sold = sent.filter((pick) => made.some((sell) => isSellOf(sell, pick)));
  const openIds = ids.filter((id) => !sold.some(({ SellbackId }) => isSameId(SellbackId, id)));

  const isOpen = isAmong(openIds);
  const SellsBefore = sells.flatMap(({ Id }) => Id ?? []);
  await DeviceStore.replaceSellToUs(
    picks.map((pick) => (isOpen(pick) ? { ...pick, SellsBefore } : pick)),
  );
  const { Resource } =
    sold.length > 0 && openIds.length === 0
      ? { Resource: made[0] }
      : await SellBackService.submitSellBack({ ...input, sellbackIds: openIds });
  const Items = made.map(({ Id, CreditAmount, Item }) => ({ ...Item, Id, CreditAmount }));
  return { Resource: { ...Resource, Items: [...Items, ...getRecords(Resource?.Items)] } };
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

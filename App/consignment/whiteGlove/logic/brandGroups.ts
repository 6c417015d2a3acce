/*
 * Turns the accepted brands of the API into titled lists that can be searched. readBrandCategories
 * comes first and settles the labels for one language; the two other functions work on its result
 * and leave it unchanged. Phones get a Map by title, built on the same filter that gives tablets a
 * plain list.
 */
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { AcceptedBrands } from '../../../core/common/types/SellRequest';
import { pickLabel } from '../../logic/pickLabel';

export interface BrandCategory {
  title: string;
  hasEnglishName: boolean;
  brands: string[];
}

export interface BrandGroup {
  title: string;
  brands: string[];
}

export function readBrandCategories(answer: AcceptedBrands, language?: string): BrandCategory[] {
  return getEntries(answer.categories).map(({ labels, brands }) => ({
    title: pickLabel(labels, 'name', language),
    hasEnglishName: pickLabel(labels, 'name') !== '',
    brands: getEntries(brands)
      .map(({ brand_name }) => getText(brand_name))
      .filter(Boolean),
  }));
}

/** Each category that has brands with the search text anywhere in their name. */
export function filterBrands(categories: BrandCategory[], search: string): BrandGroup[] {
  const text = search.toLowerCase();
  return categories
    .map(({ title, brands }) => ({
      title,
      brands: brands.filter((brand) => brand.toLowerCase().includes(text)),
    }))
    .filter(({ brands }) => brands.length > 0);
}

/** The phone's index knows each title once: a later category takes the place of the earlier. */
export function buildBrandSections(
  categories: BrandCategory[],
  search: string,
): Map<string, string[]> {
  // A category without an English name is left out as soon as there is a search: "STRELL" finds
  // Estrella under 靴 on tablets but not on phones.
  const searched = categories.filter(({ hasEnglishName }) => hasEnglishName || search === '');
  // A repeated title keeps the Map position of its first category but the brands of its last.
  return new Map(filterBrands(searched, search).map(({ title, brands }) => [title, brands]));
}

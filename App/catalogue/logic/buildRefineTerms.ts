/*
 * Turns the facets of a browse answer into the entries of the refine bar, each with a name, a
 * caption and a text that tells what is selected. buildRefineTerms first brings the category facet
 * and the other facets into one shape, with their terms under `terms`, then leaves out hidden
 * facets without a selection and asks buildValue for each text. buildValue picks the terms that
 * count and describe words them. A facet without a selection keeps its entry with null as value.
 */
import { SORT } from '../../core/common/AppConstants';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import type { Category, FacetTerm } from '../../core/common/types/Listing';
import type { BrowseResult } from '../../core/common/types/Product';
import { LabelStore } from '../../localisation/LabelStore';
import type { RefineTerm } from './ListViewData';

const PLURAL_LABELS: Record<string, string> = {
  Categories: 'Categories',
  Designer: 'Designers',
  Color: 'Colors',
  Condition: 'Conditions',
  Vintage: 'Vintages',
  Gender: 'Genders',
  Country: 'Countries',
  StrapType: 'StrapTypes',
};

interface ShownFacet {
  Name?: string;
  DisplayName?: string;
  Hidden?: boolean;
  terms?: (FacetTerm & Pick<Category, 'Children'>)[];
}

const getSelected = <Term extends FacetTerm>(terms?: Term[] | null) =>
  getEntries(terms).filter(({ Selected }) => Selected);

/** One selected term is named, several are counted: "2 Designers". */
function describe(facetName: string, displayName: string, selected: FacetTerm[]): string {
  if (selected.length === 1) {
    return getText(selected[0].Name);
  }
  // A facet that is missing from the table, or whose label comes back empty, is counted with its
  // own caption: three selected terms under the caption "Size" give "3 Size".
  const key = PLURAL_LABELS[facetName];
  const plural = key ? LabelStore.getLabelWithKey('productListScreen-refineBar-' + key) : '';
  return `${selected.length} ${plural || displayName}`;
}

function buildValue({ Name = '', DisplayName = '', terms }: ShownFacet): string | null {
  const selected = getSelected(terms);
  if (selected.length === 0) {
    return null;
  }
  if (Name !== 'Categories') {
    return describe(Name, DisplayName, selected);
  }
  // Of categories only the first counts; its sub-categories tell more than its own name.
  const [category] = selected;
  // With "Bags" selected and only "Totes" selected below it, the value is "Totes"; with two
  // children selected it is their count, and with none it is "Bags".
  const children = getSelected(category.Children);
  return describe(Name, DisplayName, children.length > 0 ? children : [category]);
}

/** The entry that opens the choice of an order. */
export const SORT_TERM: RefineTerm = { name: SORT.SORTBY, displayName: '-', value: 'New In' };

/** The refine bar's entries: the order first, then every facet that is shown or in use. */
export function buildRefineTerms({ CategoryFacet, Facets }: BrowseResult): RefineTerm[] {
  const facets: ShownFacet[] = getEntries(Facets).map((facet) => ({
    ...facet,
    terms: facet.Terms,
  }));
  if (CategoryFacet) {
    // Put in front of the other facets, so categories come right after the sort entry.
    facets.unshift({ ...CategoryFacet, terms: CategoryFacet.Categories });
  }
  const terms = facets
    .filter(({ Hidden, terms }) => !Hidden || getSelected(terms).length > 0)
    .map((facet) => ({
      name: getText(facet.Name),
      displayName: getText(facet.DisplayName),
      value: buildValue(facet),
    }));
  return [SORT_TERM, ...terms];
}

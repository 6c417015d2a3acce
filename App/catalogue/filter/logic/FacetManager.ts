import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import { isSameId } from '../../../core/common/isSameId';
import type { Identifier } from '../../../core/common/types/Identifier';
import type { Category, CategoryFacet, Facet, FacetTerm } from '../../../core/common/types/Listing';
import type { BrowseResult } from '../../../core/common/types/Product';
import { LabelStore } from '../../../localisation/LabelStore';

/** One row of the right column. */
export interface TermRow {
  Id?: Identifier;
  Name: string;
  Selected: boolean;
  /** 1 for categories, 2 for what an open category holds. */
  Depth?: 1 | 2;
  ParentId?: Identifier;
  /** The query that a category or its All row sends. */
  Url?: string;
  _all?: boolean;
  _allCategories?: boolean;
}

/** One row of the left column. */
export interface FacetEntry {
  Name: string;
  DisplayName: string;
  Selected: boolean;
  /** The present selection without this facet. */
  ClearUrl: string;
  isCategories: boolean;
  /** The search text of its terms. */
  filterString: string;
  /** The All row first. */
  Terms: TermRow[];
}

const isSelected = ({ Selected }: FacetTerm) => Boolean(Selected);

function readTerm(term: FacetTerm): TermRow {
  return { Id: term.Id, Name: getText(term.Name), Selected: isSelected(term) };
}

function buildAllRow(name: unknown, terms: FacetTerm[]): TermRow {
  return {
    Name: `${LabelStore.getLabelWithKey('filterScreen-all')} ${getText(name)}`,
    Selected: !terms.some(isSelected),
    _all: true,
  };
}

function readFacet(facet: Facet | CategoryFacet, Terms: TermRow[], isCategories = false) {
  return {
    Name: getText(facet.Name),
    DisplayName: getText(facet.DisplayName),
    Selected: isSelected(facet),
    ClearUrl: getText(facet.ClearUrl),
    isCategories,
    filterString: '',
    Terms,
  };
}

function buildCategoryRows(category: Category, allQuery: string): TermRow[] {
  const row: TermRow = { ...readTerm(category), Depth: 1, Url: getText(category.Url) };
  if (!row.Selected) {
    return [row];
  }
  const children = getEntries(category.Children);
  return [
    row,
    { ...buildAllRow(category.Name, children), Depth: 2, Url: allQuery },
    ...children.map((child): TermRow => ({
      ...readTerm(child),
      Depth: 2,
      ParentId: child.ParentId ?? row.Id,
    })),
  ];
}

function joinSelected(rows: TermRow[]): string {
  return rows
    .filter((row) => row.Selected && !row._all)
    .map(({ Id }) => Id)
    .join(';');
}

/** Holds the facets of the latest answer, and turns taps on their rows into queries. */
export class FacetManager {
  facets: FacetEntry[] = [];
  /** The query of the category that was tapped last: its All row sends it again. */
  private categoryQuery = '';

  /**
   * Takes an answer and gives the facet to show: the one of that name, with its search text, else
   * the categories. Fails for an answer without them.
   */
  onFetchSuccess(answer: BrowseResult, shown: Pick<FacetEntry, 'Name' | 'filterString'>) {
    const { CategoryFacet: categories } = answer;
    if (!categories?.Name) {
      throw new TypeError('The answer holds no categories');
    }
    this.refresh(getEntries(answer.Facets), categories);
    const facet = this.facets.find(({ Name }) => Name === shown.Name);
    if (facet) {
      facet.filterString = shown.filterString;
    }
    return facet ?? this.facets[0];
  }

  /** Ticks or unticks the row at once, and gives the query of the new selection. */
  toggleTerm(facet: FacetEntry, row: TermRow): string {
    const { ClearUrl, Terms } = facet;
    if (row === Terms[0]) {
      return ClearUrl;
    }
    row.Selected = !row.Selected;
    if (row.Depth === 1) {
      this.categoryQuery = row.Url ?? '';
    }
    if (row.Url !== undefined) {
      return row.Url;
    }
    if (facet.isCategories) {
      const ids = joinSelected(Terms.filter(({ ParentId }) => isSameId(ParentId, row.ParentId)));
      return ids ? `${ClearUrl}&parentcategory=${row.ParentId}&f:Categories=${ids}` : ClearUrl;
    }
    const ids = joinSelected(Terms);
    return ids ? `${ClearUrl}&f:${facet.Name}=${ids}` : ClearUrl;
  }

  /** A category counts as one until some of its subcategories are chosen. */
  getSelectedTermsCount({ Terms, isCategories, Selected }: FacetEntry): number {
    const count = Terms.filter((row) => row.Selected && !row._all && row.Depth !== 1).length;
    return count || Number(isCategories && Selected);
  }

  reset(): void {
    for (const facet of this.facets) {
      // A tap before the next answer must not bring the former selection back.
      Object.assign(facet, { filterString: '', Selected: false, ClearUrl: '' });
      facet.Terms.forEach((row, index) => (row.Selected = index === 0));
    }
  }

  setTermFilter(facet: FacetEntry, text: string): void {
    facet.filterString = text;
  }

  filterTerms({ Terms, filterString }: FacetEntry): TermRow[] {
    const text = filterString.toLocaleLowerCase();
    return Terms.filter(({ Name }) => Name.toLocaleLowerCase().includes(text));
  }

  private refresh(facets: Facet[], categoryFacet: CategoryFacet) {
    const categories = getEntries(categoryFacet.Categories);
    // A filter that was opened anew has seen no tap on the category that is chosen.
    const getAllQuery = ({ Id }: Category) =>
      this.categoryQuery || `${getText(categoryFacet.ClearUrl)}&f:Categories=${Id}`;
    const categoryRows: TermRow[] = [
      { ...buildAllRow(categoryFacet.DisplayName, categories), Depth: 1, _allCategories: true },
      ...categories.flatMap((category) => buildCategoryRows(category, getAllQuery(category))),
    ];
    this.facets = [
      readFacet(categoryFacet, categoryRows, true),
      ...facets
        .filter(({ Hidden, Selected }) => !Hidden || Selected)
        .map((facet) => {
          const terms = getEntries(facet.Terms);
          return readFacet(facet, [buildAllRow(facet.DisplayName, terms), ...terms.map(readTerm)]);
        }),
    ];
  }
}

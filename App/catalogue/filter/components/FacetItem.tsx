/*
 * Draws one facet as a tab, with its name in capitals and a badge for its chosen terms, and hands
 * the whole entry back when tapped.
 */
import { CountBadge } from '../../../shell/bars/CountBadge';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import type { FacetEntry } from '../logic/FacetManager';
import { FilterStyleFactory } from './FilterStyleFactory';

interface FacetItemProps {
  facet: FacetEntry;
  /**
   * Counted by the caller; chosen categories without a ticked subcategory come as 1.
   */
  selectedTerms: number;
  selectedFacet: FacetEntry;
  onFacetPress: (facet: FacetEntry) => void;
}

export function FacetItem({ facet, selectedTerms, selectedFacet, onFacetPress }: FacetItemProps) {
  const table = FilterStyleFactory.getStyle().facet;
  // Compared by identity, so selectedFacet must be an entry of the current answer: one kept from
  // an earlier answer would match no tab, even with the same name.
  const isSelected = facet === selectedFacet;
  return (
    <TouchSurface
      style={[table.styles, isSelected && table._selected]}
      onPress={() => onFacetPress(facet)}
      role="tab"
      aria-selected={isSelected}
    >
      <CvnText style={[table.name.styles, isSelected && table.name._selected]} numberOfLines={2}>
        {facet.DisplayName.toLocaleUpperCase()}
      </CvnText>
      <CountBadge count={selectedTerms} size={22} containerStyle={table.badge} />
    </TouchSurface>
  );
}

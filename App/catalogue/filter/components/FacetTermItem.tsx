/*
 * Draws one row of the right column and reports taps on it, leaving the change of Selected to the
 * caller. The row's Depth and flags decide whether it acts as a checkbox with a tick or as a
 * button with an arrow.
 */
import { Image } from 'react-native';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import type { TermRow } from '../logic/FacetManager';
import { FilterStyleFactory } from './FilterStyleFactory';

const TICKED = require('../../../res/images/icon-tick-black.png');
const UNTICKED = require('../../../res/images/icon-tick-grey.png');
const OPEN = require('../../../res/images/icon-up-black.png');
const CLOSED = require('../../../res/images/icon-down-black.png');

interface FacetTermItemProps {
  term: TermRow;
  onFacetTermPress: (term: TermRow) => void;
}

/** A term to tick, or a category that opens. */
export function FacetTermItem({ term, onFacetTermPress }: FacetTermItemProps) {
  const { styles, _inner, tick, name } = FilterStyleFactory.getStyle().term;
  const { Selected, Depth } = term;
  // Bags, at depth 1, opens; All Categories has the same depth but is ticked like a term. Rows of
  // other facets have no Depth and are ticked too. For a category, Selected therefore means open,
  // and it drives the arrow and aria-expanded.
  const isCategory = Depth === 1 && !term._allCategories;
  return (
    <TouchSurface
      style={[styles, Depth === 2 && _inner]}
      onPress={() => onFacetTermPress(term)}
      {...(isCategory
        ? { role: 'button', 'aria-expanded': Selected }
        : { role: 'checkbox', 'aria-checked': Selected })}
    >
      {!isCategory && <Image source={Selected ? TICKED : UNTICKED} style={tick} />}
      <CvnText
        style={[name.styles, Selected && name._selected, term._all && name._all]}
        numberOfLines={1}
      >
        {term.Name}
      </CvnText>
      {isCategory && <Image source={Selected ? OPEN : CLOSED} />}
    </TouchSurface>
  );
}

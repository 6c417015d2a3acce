/*
 * Draws a titled card of rows that can be tapped, for entries of whatever type the caller has. The
 * caller tells how an entry is named and what a tap does; splitAtMatches cuts the name so that
 * matches can stand in bold.
 */
import { View } from 'react-native';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { splitAtMatches } from '../logic/searchTexts';
import { SearchStyleFactory } from './SearchStyleFactory';

interface SearchResultCardProps<Entry> {
  title: string;
  data: Entry[];
  /**
   * Without it slice(0, undefined) keeps all entries.
   */
  maxNum?: number;
  /** Stands in bold wherever a row holds it. */
  searchText?: string;
  getName: (entry: Entry) => string;
  onItemClicked: (entry: Entry) => void;
}

/** One titled list of the search screen; nothing without entries. */
export function SearchResultCard<Entry>(props: SearchResultCardProps<Entry>) {
  const { title, data, maxNum, searchText, getName, onItemClicked } = props;
  const { card } = SearchStyleFactory.getStyle();
  if (data.length === 0) {
    return null;
  }
  // Odd places hold the matches: "Bag in a BAG" searched for "bag" gives '', 'Bag', ' in a ',
  // 'BAG', '', so that pieces 1 and 3 turn bold.
  const renderPiece = (piece: string, index: number) =>
    index % 2 === 0 ? (
      piece
    ) : (
      <CvnText key={index} style={card.match}>
        {piece}
      </CvnText>
    );
  return (
    <View style={card.styles}>
      <CvnText style={card.title} role="heading">
        {title}
      </CvnText>
      {data.slice(0, maxNum).map((entry, index) => (
        <TouchSurface key={index} style={card.row} onPress={() => onItemClicked(entry)} role="link">
          <CvnText style={card.text} numberOfLines={1}>
            {splitAtMatches(getName(entry), searchText).map(renderPiece)}
          </CvnText>
        </TouchSurface>
      ))}
    </View>
  );
}

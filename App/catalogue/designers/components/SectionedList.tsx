/*
 * Shows titled sections of rows as one flat list, with a column of titles at the right edge to
 * jump by. `layOut` turns the map into lines that know their height and offset; FlatList reads
 * these in `getItemLayout`, and the index uses the offsets of the headers as scroll targets. That
 * is how a jump reaches a section not yet drawn. It all rests on lines being drawn exactly as high
 * as the style table says.
 */
import { Component, createRef, type ReactElement } from 'react';
import { FlatList, View } from 'react-native';
import { CoverableView } from '../../../ui/boxes/sceneCover';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { DesignerStyleFactory } from './DesignerStyleFactory';

interface SectionedListProps<Row> {
  /** The rows by section title, in order. */
  sections: Map<string, Row[]>;
  /** As high as the `row` of DesignerStyleFactory. */
  renderRow: (row: Row) => ReactElement;
}

/**
 * A header or a row, told apart by which of the keys `title` and `row` is present. `offset` is the
 * distance from the top of the list.
 */
type Line<Row> = { length: number; offset: number } & ({ title: string } | { row: Row });

/** Fixed heights tell where every line stands, drawn or not. */
function layOut<Row>(sections: Map<string, Row[]>): Line<Row>[] {
  const table = DesignerStyleFactory.getStyle();
  const lines: Line<Row>[] = [];
  // With headers of 28 and rows of 48, a section A of two rows puts its header at 0 and its rows
  // at 28 and 76, and the next header at 124.
  let offset = 0;
  const add = (content: { title: string } | { row: Row }, length: number) => {
    lines.push({ ...content, length, offset });
    offset += length;
  };
  sections.forEach((rows, title) => {
    add({ title }, table.sectionHeader.styles.height);
    rows.forEach((row) => add({ row }, table.row.styles.height));
  });
  return lines;
}

/** A list from A to Z, with an index at its side that jumps to a section. */
export class SectionedList<Row> extends Component<SectionedListProps<Row>> {
  private list = createRef<FlatList<Line<Row>>>();

  scrollToTop = () => this.list.current?.scrollToOffset({ offset: 0, animated: true });

  override render() {
    const { fill, sideIndex } = DesignerStyleFactory.getStyle();
    const lines = layOut(this.props.sections);
    // Sticky headers are named by their place among all lines, not among the sections: after a
    // section A of two rows, the next header has index 3. A section without rows keeps its header.
    const headers = lines.flatMap((line, index) => ('title' in line ? { ...line, index } : []));
    return (
      <CoverableView style={fill}>
        <FlatList
          ref={this.list}
          data={lines}
          renderItem={this.renderLine}
          keyExtractor={(_line, index) => String(index)}
          getItemLayout={(_lines, index) => ({ ...lines[index], index })}
          stickyHeaderIndices={headers.map(({ index }) => index)}
          tabIndex={0}
          initialNumToRender={24}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        />
        <View style={sideIndex.styles}>
          {headers.map(({ title, offset }) => (
            <TouchSurface
              key={title}
              style={[sideIndex.letter, title.length > 1 && sideIndex._word]}
              onPress={() => this.list.current?.scrollToOffset({ offset, animated: false })}
              role="button"
            >
              <CvnText style={sideIndex.text}>{title}</CvnText>
            </TouchSurface>
          ))}
        </View>
      </CoverableView>
    );
  }

  /**
   * An arrow field, as FlatList is handed the bare function and `this` must still be the list. The
   * title "#" is spelled out in the header, while the side index shows it as it is.
   */
  private renderLine = ({ item }: { item: Line<Row> }) => {
    const { renderRow } = this.props;
    const { sectionHeader } = DesignerStyleFactory.getStyle();
    return 'row' in item ? (
      renderRow(item.row)
    ) : (
      <View style={sectionHeader.styles}>
        <CvnText style={sectionHeader.text} role="heading">
          {item.title === '#' ? '0 - 9' : item.title}
        </CvnText>
      </View>
    );
  };
}

/*
 * Draws one group of designers as a band with its name above rows of two cells, and lets an owner
 * scroll to it. `render` pairs the designers up and hands both halves of a pair to `renderCell`,
 * which makes a link where presses are wanted and plain text where not. The ref taken by the outer
 * View is what `scrollToGroup` measures, so a call before mounting or after unmounting does
 * nothing.
 */
import { Component } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { DesignerStyleFactory } from './DesignerStyleFactory';

interface DesignerGroupViewProps<Designer> {
  group: { Name: string; Designers: Designer[] };
  extraStyle?: StyleProp<ViewStyle>;
  /** Without it the names are only to be read. */
  onDesignerPress?: (designer: Designer) => void;
}

/** A title with its designers in two columns, as tablets show them. */
export class DesignerGroupView<Designer extends { Name: string }> extends Component<
  DesignerGroupViewProps<Designer>
> {
  private view: View | null = null;

  /** Measured when asked: browsers tell of no layout in which a view has only moved. */
  scrollToGroup({ scrollTo }: { scrollTo: (position: { y: number }) => void }) {
    // `y` is counted from the parent view, so it fits as a scroll position if the group lies
    // directly in the scrolled content.
    this.view?.measure((_x, y) => scrollTo({ y }));
  }

  override render() {
    const { group, extraStyle } = this.props;
    const { band, title, pair } = DesignerStyleFactory.getStyle().group;
    // Rounded up, so an odd last designer gets a row too: 5 designers give 3 rows, and the third
    // asks for places 4 and 5, the latter undefined.
    const rowCount = Math.ceil(group.Designers.length / 2);
    return (
      <View ref={(view) => void (this.view = view)} style={extraStyle} collapsable={false}>
        <View style={band}>
          <CvnText style={title} role="heading">
            {group.Name}
          </CvnText>
        </View>
        {Array.from({ length: rowCount }, (_, row) => (
          <View key={row} style={pair}>
            {this.renderCell(group.Designers[2 * row], row < rowCount - 1)}
            {this.renderCell(group.Designers.at(2 * row + 1), row < rowCount - 1)}
          </View>
        ))}
      </View>
    );
  }

  /**
   * A missing designer still gets its empty cell, which keeps the lone one beside it at half the
   * width. The last row goes without a line.
   */
  private renderCell(designer: Designer | undefined, isLined: boolean) {
    const { onDesignerPress } = this.props;
    const { cell, _lined, name } = DesignerStyleFactory.getStyle().group;
    const style = [cell, isLined && _lined];
    const text = designer && <CvnText style={name}>{designer.Name}</CvnText>;
    return designer && onDesignerPress ? (
      <TouchSurface style={style} onPress={() => onDesignerPress(designer)} role="link">
        {text}
      </TouchSurface>
    ) : (
      <View style={style}>{text}</View>
    );
  }
}

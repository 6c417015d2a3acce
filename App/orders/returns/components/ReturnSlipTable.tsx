/*
 * Draws a bordered table of one or two columns for the return slip: a bold header, plain content
 * rows and an optional footer. All of them go through Row with the same left share, which keeps
 * the column border aligned from top to bottom. Row decides by the number of texts whether to
 * split.
 */
import { View, type TextStyle, type ViewStyle } from 'react-native';
import { CvnText } from '../../../ui/text/CvnText';
import { ReturnInvoiceStyleFactory } from './ReturnInvoiceStyleFactory';

/**
 * The fixed length of two lets Row tell a split row from a single heading.
 */
export type SlipRow = [left: string, right: string];

interface ReturnSlipTableProps {
  /** The left column's share of the width, from 0 to 1. */
  leftPercentage?: number;
  /** A single heading spans both columns. */
  header: [string] | SlipRow;
  /**
   * The last of these rows gets extra space at the bottom; without rows the footer follows the
   * header directly.
   */
  content?: SlipRow[];
  footer?: SlipRow;
}

/**
 * Text styles that are left out fall back to the plain table text. The footer uses this: its left
 * text is styled as a total, its right text stays plain.
 */
interface RowProps {
  texts: [string] | SlipRow;
  leftPercentage: number;
  style?: ViewStyle;
  cellStyle?: ViewStyle;
  leftText?: TextStyle;
  rightText?: TextStyle;
}

function Row({ texts, leftPercentage, style, cellStyle, leftText, rightText }: RowProps) {
  const { table } = ReturnInvoiceStyleFactory.getStyle();
  // With two texts and a share of 0.5 the left cell is "50%" wide and the right one fills the rest
  // by flex. A single text takes "100%" and the share is ignored.
  const isSplit = texts.length === 2;
  return (
    <View style={[table.row, style]}>
      <View style={[table.cell, cellStyle, { width: `${isSplit ? leftPercentage * 100 : 100}%` }]}>
        <CvnText style={leftText ?? table.text}>{texts[0]}</CvnText>
      </View>
      {isSplit && (
        <View style={[table.cell, cellStyle, table.rightCell]}>
          <CvnText style={rightText ?? table.text}>{texts[1]}</CvnText>
        </View>
      )}
    </View>
  );
}

export function ReturnSlipTable(props: ReturnSlipTableProps) {
  const { leftPercentage = 0.5, header, content = [], footer } = props;
  const { table } = ReturnInvoiceStyleFactory.getStyle();
  return (
    <View style={table.styles}>
      <Row
        texts={header}
        leftPercentage={leftPercentage}
        style={table.header}
        leftText={table.bold}
        rightText={table.bold}
      />
      {content.map((texts, index) => (
        <Row
          key={index}
          texts={texts}
          leftPercentage={leftPercentage}
          cellStyle={index === content.length - 1 ? table.lastCell : undefined}
        />
      ))}
      {footer && (
        <Row
          texts={footer}
          leftPercentage={leftPercentage}
          style={table.footer}
          leftText={table.total}
        />
      )}
    </View>
  );
}

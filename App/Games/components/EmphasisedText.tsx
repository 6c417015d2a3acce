/*
 * Renders runs of text as a single text element.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { CvnText } from '../../ui/text/CvnText';
import type { TextRun } from '../logic/emphasis';

interface EmphasisedTextProps {
  runs: readonly TextRun[];
  style: StyleProp<TextStyle>;
  emphasisStyle: StyleProp<TextStyle>;
}

export function EmphasisedText({ runs, style, emphasisStyle }: EmphasisedTextProps) {
  // The emphasised runs are nested inside the outer text, so they wrap with the rest as one
  // paragraph.
  return (
    <CvnText style={style}>
      {runs.map(({ text, isEmphasised }, index) =>
        isEmphasised ? (
          <CvnText key={index} style={emphasisStyle}>
            {text}
          </CvnText>
        ) : (
          text
        ),
      )}
    </CvnText>
  );
}

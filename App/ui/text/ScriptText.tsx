import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { CvnText } from './CvnText';

/** Latin letters with their accents, digits and punctuation. */
const KNOWN = /^[\u0020-\u024f\u2010-\u2027]*$/;
const OTHER_WRITING_SCALE = 0.6;

interface ScriptTextProps {
  style: StyleProp<TextStyle>;
  children: string;
}

/**
 * The handwritten word of a two-part heading. The script face has Latin letters only: other writing
 * comes in the system's face, which is far larger at the same size and must not overlap anything.
 */
export function ScriptText({ style, children }: ScriptTextProps) {
  const { fontSize = 0 } = StyleSheet.flatten(style);
  return (
    <CvnText
      style={[
        style,
        !KNOWN.test(children) && {
          fontSize: OTHER_WRITING_SCALE * fontSize,
          marginTop: 0,
          letterSpacing: 0,
        },
      ]}
    >
      {children}
    </CvnText>
  );
}

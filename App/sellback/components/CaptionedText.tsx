/*
 * Nests the caption within the value's text, so both wrap as one; the colon is added here and
 * doesn't belong in the label.
 */
import { LabelStore } from '../../localisation/LabelStore';
import { CvnText } from '../../ui/text/CvnText';
import { SellStyleFactory } from './SellStyleFactory';

/** "Size: M", with the caption in grey. */
export function CaptionedText({ labelKey, value }: { labelKey: string; value?: string }) {
  const { text } = SellStyleFactory.getStyle();
  return (
    <CvnText style={text.small}>
      <CvnText style={text.grey}>{LabelStore.getLabelWithKey(labelKey)}: </CvnText>
      {value}
    </CvnText>
  );
}

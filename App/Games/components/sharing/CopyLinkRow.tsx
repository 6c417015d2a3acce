/*
 * Shows a link beside a cell that says whether it has been copied, and copies it on a press. The
 * row keeps no state: after the copy succeeds it calls `onCopy`, and the parent answers with a new
 * `isCopied`, which changes the label. The link is cut to one line on screen, but the whole of it
 * is copied.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { inBackground } from '../../../core/common/inBackground';
import { copyText } from '../../../core/platform/clipboard';
import { LabelStore } from '../../../localisation/LabelStore';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { SharingStyleFactory } from './SharingStyleFactory';

interface CopyLinkRowProps {
  link: string;
  isCopied: boolean;
  /** The link is on the clipboard. */
  onCopy: () => void;
  cellStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** An invitation link; a tap anywhere on the row puts it on the clipboard. */
export function CopyLinkRow({ link, isCopied, onCopy, cellStyle, textStyle }: CopyLinkRowProps) {
  const { copy } = SharingStyleFactory.getStyle();
  // `onCopy` is chained to the copy, so a failed copy leaves the label as it was.
  const press = () => inBackground(copyText(link).then(onCopy));
  return (
    <TouchSurface style={copy.row} role="button" onPress={press}>
      <View style={copy.linkCell}>
        <CvnText style={copy.link} numberOfLines={1}>
          {link}
        </CvnText>
      </View>
      <View style={[copy.cell, cellStyle]}>
        <CvnText style={[copy.text, textStyle]}>
          {LabelStore.getLabelWithKey(isCopied ? 'referralScreen-copied' : 'referralScreen-copy')}
        </CvnText>
      </View>
    </TouchSurface>
  );
}

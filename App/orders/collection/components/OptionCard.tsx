import type { ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { HighlightBox } from '../../../ui/buttons/HighlightBox';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { OptionViewStyleFactory } from './OptionViewStyleFactory';

export interface SelectableOption {
  /** Framed in gold, with its form unfolded. */
  selected?: boolean;
  /** A tap on the folded card. With it the screen needs no touchable of its own around the form. */
  onSelect?: () => void;
}

interface OptionCardProps extends SelectableOption {
  icon?: ImageSourcePropType;
  title: string;
  /** Without it the card has no form to unfold. */
  instruction?: string;
  children: ReactNode;
}

/** What the cards of all ways of collection have in common. */
export function OptionCard(props: OptionCardProps) {
  const { selected = false, onSelect, icon, title, instruction, children } = props;
  const table = OptionViewStyleFactory.getStyle();
  const header = (
    <View style={[table.header.styles, selected && table.header._selected]}>
      {icon !== undefined && <Image source={icon} style={table.header.icon} resizeMode="contain" />}
      <CvnText style={table.header.title}>{title}</CvnText>
    </View>
  );
  return (
    <HighlightBox highlight={selected}>
      {onSelect ? (
        <TouchSurface onPress={onSelect} role="radio" aria-checked={selected}>
          {header}
        </TouchSurface>
      ) : (
        header
      )}
      {selected && instruction !== undefined && (
        <View style={table.body}>
          <CvnText style={table.text}>{instruction}</CvnText>
          {children}
        </View>
      )}
    </HighlightBox>
  );
}

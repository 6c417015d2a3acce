/*
 * Draws a heading and one pressable chip for each designer, at first a limited number with a "..."
 * chip behind them. The component keeps no state: the parent holds showsAll and is expected to
 * change it when onClickMore is called.
 */
import { View } from 'react-native';
import { getText } from '../../../core/common/getText';
import type { BoutiqueSummary } from '../../../core/common/types/Listing';
import { TouchSurface } from '../../../ui/buttons/TouchSurface';
import { CvnText } from '../../../ui/text/CvnText';
import { getBoutiqueLabel } from '../logic/boutiqueTexts';
import { BoutiqueItemStyleFactory } from './BoutiqueItemStyleFactory';

const FIRST_CHIPS = 7;

interface DesignerChipsProps {
  /**
   * Read as an object that maps each designer's name to a link.
   */
  designers: BoutiqueSummary['Designers'];
  showsAll: boolean;
  onClickBrand?: (name: string, link: string) => void;
  onClickMore: () => void;
}

/** The designers that a boutique carries. */
export function DesignerChips(props: DesignerChipsProps) {
  const { designers, showsAll, onClickBrand, onClickMore } = props;
  const { heading, chips, chip, text } = BoutiqueItemStyleFactory.getStyle().designers;
  // Anything but an object, null included, gives an empty list, so only the heading is drawn.
  const all = designers && typeof designers === 'object' ? Object.entries(designers) : [];
  // With 9 designers 7 chips and "..." are shown; with 7 or fewer, or with showsAll, the lengths
  // are equal and "..." is left out.
  const shown = showsAll ? all : all.slice(0, FIRST_CHIPS);
  const renderChip = (name: string, onPress: () => void) => (
    <TouchSurface key={name} style={chip} onPress={onPress} role="link">
      <CvnText style={text}>{name}</CvnText>
    </TouchSurface>
  );
  return (
    <View>
      <CvnText style={heading}>{getBoutiqueLabel('designer')}:</CvnText>
      <View style={chips}>
        {shown.map(([name, link]) => renderChip(name, () => onClickBrand?.(name, getText(link))))}
        {shown.length < all.length && renderChip('...', onClickMore)}
      </View>
    </View>
  );
}

/*
 * Shows ReadMoreText with long, short and already expanded content, followed by a line in each of
 * the font presets. It holds no state, and the texts come from the labels of the current language.
 */
import { Texts } from '../../App/core/common/styleTokens';
import { LabelStore } from '../../App/localisation/LabelStore';
import { CvnText } from '../../App/ui/text/CvnText';
import { ReadMoreText } from '../../App/ui/text/ReadMoreText';
import { Sample } from './Sample';
import { SampleText } from './SampleText';

export function TextWidgets() {
  const label = LabelStore.getLabelWithKey;
  // Joins three labels into one paragraph, which the first sample repeats twice to get past three
  // lines even where a language is brief.
  const long = [
    label('cartScreen-giftCard-fieldNotes'),
    label('cartScreen-IncompleteOrderHint'),
    label('codepushUpdate-alertDescription'),
  ].join(' ');
  // The presets are read from Texts itself, so a new one appears here without a change. Each is
  // held to one line to keep the list easy to compare.
  return (
    <>
      <Sample name="ReadMoreText: longer than its three lines">
        <ReadMoreText>{long + ' ' + long}</ReadMoreText>
      </Sample>
      <Sample name="ReadMoreText: fits, so there is no toggle">
        <ReadMoreText>{label('cartScreen-emptyCartContent')}</ReadMoreText>
      </Sample>
      <Sample name="ReadMoreText: starts expanded, with content below">
        <ReadMoreText
          isSpreadAllDescription
          extraContent={<SampleText>{label('cartScreen-startShopping')}</SampleText>}
        >
          {label('cartScreen-emptyCartContent')}
        </ReadMoreText>
      </Sample>
      <Sample name="CvnText: the font presets">
        {Object.entries(Texts).map(([name, preset]) => (
          <CvnText key={name} style={preset} numberOfLines={1}>
            {`${name}  ${label('productListScreen-wishModal-AddedToWishlist')} 1,250`}
          </CvnText>
        ))}
      </Sample>
    </>
  );
}

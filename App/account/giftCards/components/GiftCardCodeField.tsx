/*
 * Frames `GiftCardCodeForm` with a title, a description and a divider below. It keeps no state:
 * the code, its error and the handlers pass straight from the owner to the form.
 */
import { View } from 'react-native';
import { labelsOf } from '../../../localisation/LabelStore';
import { CvnText } from '../../../ui/text/CvnText';
import { GiftCardCodeForm, type GiftCardCodeInputs } from './GiftCardCodeForm';
import { GiftCardCodeStyleFactory } from './GiftCardCodeStyleFactory';

const getLabel = labelsOf('productDetailScreen-giftCard-');

/** The entry of a code as a titled block of a page. Its owner formats the code. */
export function GiftCardCodeField(props: GiftCardCodeInputs) {
  const style = GiftCardCodeStyleFactory.getStyle();
  // The owner's props are spread first, so the placeholder and button text that follow them win.
  return (
    <>
      <View style={style.block}>
        <CvnText style={style.title}>{getLabel('fieldTitle')}</CvnText>
        <CvnText style={style.description}>{getLabel('fieldDesc')}</CvnText>
        <GiftCardCodeForm
          {...props}
          placeholder={getLabel('fieldPlaceholder')}
          buttonText={getLabel('fieldAction')}
        />
      </View>
      <View style={style.divider} />
    </>
  );
}

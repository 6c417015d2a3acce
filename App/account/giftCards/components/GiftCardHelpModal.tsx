/*
 * Shows a box with two folding sections of numbered steps, one for sharing and one for redeeming,
 * between an introduction and a footer. The steps come from label groups, so their number and
 * wording follow the labels and not this code. Owners open it through either of the refs, which go
 * on to `GiftCardModal`.
 */
import { ScrollView, View } from 'react-native';
import { labelsOf, LabelStore } from '../../../localisation/LabelStore';
import { ToggleItem } from '../../../ui/folding/ToggleItem';
import { CvnText } from '../../../ui/text/CvnText';
import { GiftCardModal, type GiftCardModalRefs } from './GiftCardModal';
import { GiftCardModalStyleFactory } from './GiftCardModalStyleFactory';

/**
 * `key` is the number shown before the step as well as its React key, so it must be unique within
 * a group.
 */
type Steps = Record<string, { key: string; text: string }>;

const getLabel = labelsOf('giftCardHelpModal-');

/**
 * One folding section. A `group` of "shareHelpArray" reads the labels under
 * "giftCardHelpModal-shareHelpArray-".
 */
function Section({ title, group, note }: { title: string; group: string; note?: string }) {
  const { help } = GiftCardModalStyleFactory.getStyle();
  // `Object.values` puts integer-like keys in ascending order and the others in order of
  // insertion; the steps are not sorted by their `key` field.
  const steps = Object.values(LabelStore.getLabelGroup<Steps>(`giftCardHelpModal-${group}-`));
  return (
    <ToggleItem
      title={title}
      detailViewStyle={help.steps}
      detail={
        <>
          {steps.map(({ key, text }) => (
            <View key={key} style={help.step}>
              <CvnText style={help.stepNumber}>{key + '.'}</CvnText>
              <CvnText style={help.stepText}>{text}</CvnText>
            </View>
          ))}
          {note ? <CvnText style={help.note}>{note}</CvnText> : null}
        </>
      }
    />
  );
}

/** How to share and how to redeem. The box grows with its sections, and scrolls where it can't. */
export function GiftCardHelpModal({ ref, onRefAssociate }: GiftCardModalRefs) {
  // No window size is needed here: `GiftCardModal` works out the box, and the other styles don't
  // depend on it.
  const style = GiftCardModalStyleFactory.getStyle();
  return (
    <GiftCardModal ref={ref} onRefAssociate={onRefAssociate} title={getLabel('title')}>
      <View style={style.header}>
        <CvnText style={style.title} role="heading">
          {getLabel('title')}
        </CvnText>
      </View>
      <ScrollView style={style.help.body} tabIndex={0} bounces={false}>
        <CvnText style={style.paragraph}>{getLabel('subHeader')}</CvnText>
        <View style={style.help.sections}>
          <Section
            title={getLabel('toShare')}
            group="shareHelpArray"
            note={getLabel('shareNote')}
          />
          <Section title={getLabel('toRedeem')} group="redeemHelpArray" />
        </View>
        <CvnText style={style.help.footer}>{getLabel('footerNote')}</CvnText>
      </ScrollView>
    </GiftCardModal>
  );
}

/*
 * Shows the two folding components, ToggleBar and ToggleItem, in their different starting states.
 * The ToggleBar samples spread one common set of gift card properties and then change a few of
 * them, while the ToggleItems share one detail element. Nothing is held in state here, so folding
 * and unfolding is left to the components themselves.
 */
import { Colors, Texts } from '../../App/core/common/styleTokens';
import { LabelStore } from '../../App/localisation/LabelStore';
import { CvnCtaButton } from '../../App/ui/buttons/CvnCtaButton';
import { CvnText } from '../../App/ui/text/CvnText';
import { ToggleBar } from '../../App/ui/folding/ToggleBar';
import { ToggleItem } from '../../App/ui/folding/ToggleItem';
import { Sample } from './Sample';

export function FoldingWidgets() {
  const label = LabelStore.getLabelWithKey;
  // Spread first in each ToggleBar, so an attribute written after it overrides the shared value.
  // The button is an element, which is only a description; each bar therefore mounts a button of
  // its own from it.
  const giftCard = {
    title: label('cartScreen-giftCard-fieldTitle'),
    desc: label('cartScreen-giftCard-fieldDesc'),
    notes: label('cartScreen-giftCard-fieldNotes'),
    detailStyle: { padding: 20, gap: 12 },
    buttonComponent: (
      <CvnCtaButton
        type={CvnCtaButton.type.black}
        buttonText={label('cartScreen-giftCard-fieldAction')}
      />
    ),
  };
  // Carries its own padding of 20, as the gift card does in detailStyle.
  const detail = (
    <CvnText style={[Texts.Lato_14_400, { padding: 20 }]}>
      {label('cartScreen-giftCard-fieldNotes')}
    </CvnText>
  );
  // Sample takes a plain colour, whereas the token is a style object, so the colour is taken out
  // of it.
  const ground = Colors._bgGrey.backgroundColor;
  return (
    <>
      <Sample name="ToggleBar: collapsed" isWide ground={ground}>
        <ToggleBar {...giftCard} />
      </Sample>
      <Sample name="ToggleBar: expanded, triangle" isWide ground={ground}>
        <ToggleBar {...giftCard} isOpen={false} arrowType="black_triangle" />
      </Sample>
      <Sample name="ToggleBar: description always shown" isWide ground={ground}>
        <ToggleBar {...giftCard} isShowDescWhenToggled={false} headerStyle={{ height: 70 }} />
      </Sample>
      <Sample name="ToggleItem: closed; open; second title; faq; fixed" isWide ground={ground}>
        <ToggleItem title={label('OrderDetailScreen-BillingAddress')} detail={detail} />
        <ToggleItem title={label('OrderDetailScreen-BillingAddress')} detail={detail} openToggle />
        <ToggleItem title={label('cartScreen-total')} secondTitle="SGD 12,500" detail={detail} />
        <ToggleItem
          title={label('cartScreen-AreYouMissingYourCredits')}
          isTitleAutoUpperCase={false}
          arrowType="faq"
          openToggle
          detail={detail}
        />
        <ToggleItem title={label('cartScreen-total')} secondTitle="SGD 12,500" disallowToggle />
      </Sample>
    </>
  );
}

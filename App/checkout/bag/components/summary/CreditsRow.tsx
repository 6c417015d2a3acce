/*
 * Draws the bag summary's credits line as a tick box with a label and an amount. Everything shown
 * is worked out from the basket on each render, and a press only reports the wanted state through
 * onChange. The tick therefore moves when a changed basket comes in, not at the press itself.
 */
import { View } from 'react-native';
import { getNumber } from '../../../../core/common/getNumber';
import { getText } from '../../../../core/common/getText';
import type { Basket } from '../../../../core/common/types/Basket';
import { numberWithCommas } from '../../../../core/utils/money';
import { labelsOf } from '../../../../localisation/LabelStore';
import { TickBox } from '../../../../ui/inputs/TickBox';
import { CvnText } from '../../../../ui/text/CvnText';
import { CreditAmountText } from '../../../components/CreditAmountText';
import { isCreditsChecked, isCreditsLocked } from '../../logic/bagRules';
import { BagStyleFactory } from '../BagStyleFactory';
import { HelpIcon } from './HelpIcon';

interface CreditsRowProps {
  basket: Basket;
  onChange: (isWanted: boolean) => void;
  onHelpPress: () => void;
}

const getLabel = labelsOf('cartScreen-');

/** Offers the member's credits, shows those that are applied, or says why neither. */
export function CreditsRow({ basket, onChange, onHelpPress }: CreditsRowProps) {
  const table = BagStyleFactory.getStyle().summary.row;
  const balance = getNumber(basket.AvailableCredits);
  const isTicked = isCreditsChecked(basket);
  // Applied credits win over an empty balance: with 20 applied and 0 left the row still counts as
  // having credits, and the tick can be taken off.
  const hasNone = !isTicked && balance === 0;
  const isGreyed = hasNone || isCreditsLocked(basket);
  // A ticked row can still be locked, when MaxCreditsApplicable is 0. It is then grey and shows
  // the balance instead of the deduction.
  const isApplied = isTicked && !isGreyed;
  // A locked bag with a balance of 50 keeps the useMyCredits label, greyed, since noCredits is
  // meant for a zero balance.
  const label = getLabel(isApplied ? 'creditsApplied' : hasNone ? 'noCredits' : 'useMyCredits');
  const toggle = () => onChange(!isTicked);

  return (
    <View style={table.styles}>
      <TickBox isTicked={isTicked} isDisabled={isGreyed} label={label} onPress={toggle} />
      <CvnText
        style={[table.label, isGreyed && table._grey]}
        numberOfLines={1}
        onPress={isGreyed ? undefined : toggle}
      >
        {label}
      </CvnText>
      {isApplied ? (
        <>
          <View style={table.gap} />
          <CreditAmountText
            textBefore="-"
            isHasSymbol
            textAfter={numberWithCommas(getText(basket.Totals?.CreditsApplied))}
          />
        </>
      ) : (
        <>
          <CreditAmountText
            color={isGreyed ? 'grey' : 'black'}
            textBefore=" ("
            isHasSymbol
            textAfter={`${numberWithCommas(balance)})`}
          />
          <HelpIcon topic={getLabel('creditsApplied')} onPress={onHelpPress} />
        </>
      )}
    </View>
  );
}

import { decorateNumber } from '../../core/utils/money';
import { generateDynamicValue } from '../../core/utils/texts';
import { getModalLabel } from './describeRound';

/** The texts of the game's share block; the messages promise the most that can be won. */
export function buildShareTexts(cap: number) {
  const fill = (name: string) => generateDynamicValue(getModalLabel(name), [decorateNumber(cap)]);
  return {
    separatorTitle: getModalLabel('shareTo'),
    shareMessage: fill('shareMessageOthers'),
    shareMessageWa: fill('shareMessageWhatsApp'),
  };
}

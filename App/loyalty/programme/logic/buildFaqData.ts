/*
 * Turns the server's list of questions into the record that the accordion takes.
 */
import type { FaqData } from '../../../consignment/whiteGlove/components/FaqAccordion';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { LoyaltyFaqContent } from './LoyaltyContent';

/** An empty list of questions is a valid one. */
export function buildFaqData({ Data }: LoyaltyFaqContent): FaqData {
  // Keys come from the position, so two questions with the same text become `item0` and `item1`
  // and neither replaces the other.
  return Object.fromEntries(
    getEntries(Data?.Items).map(({ Question, Value }, index) => [
      `item${index}`,
      { title: getText(Question), details: { string1: getText(Value) } },
    ]),
  );
}

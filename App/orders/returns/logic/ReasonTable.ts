/*
 * Prepares the configured return reasons for a picker that works with plain texts, and translates
 * a chosen text back to its id. The constructor fills two lists in the same order, and `getId`
 * finds the position in one and reads the other.
 */
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { ReturnReason } from '../../../core/common/types/Configuration';
import type { Identifier } from '../../../core/common/types/Identifier';
import { LabelStore } from '../../../localisation/LabelStore';
import { sortById } from './sortById';

/** The reasons for a return as the picker offers them, after a placeholder. */
export class ReasonTable {
  readonly placeholder = LabelStore.getLabelWithKey('ReturnItemScreen-SelectReason');
  readonly descriptions: string[];
  /**
   * Runs parallel to `descriptions`: with reasons 3 "Too big" and 8 "Faulty" it is [null, 3, 8],
   * and "Faulty" at index 2 gives 8.
   */
  private readonly ids: (Identifier | null)[];

  constructor(configured: ReturnReason[] | undefined) {
    const reasons = sortById(getEntries(configured));
    this.descriptions = [
      this.placeholder,
      ...reasons.map(({ Description }) => getText(Description)),
    ];
    this.ids = [null, ...reasons.map(({ Id }) => Id ?? null)];
  }

  /** Null for the placeholder. */
  getId(description: string): Identifier | null {
    const index = this.descriptions.indexOf(description);
    // A text that was never offered throws, so it can't pass for the placeholder's null.
    if (index < 0) {
      throw new Error('ReturnItemScreen: NoSuchReason');
    }
    return this.ids[index];
  }
}

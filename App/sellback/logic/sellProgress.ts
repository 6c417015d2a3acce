import type { SellBackSale } from '../../core/common/types/SellBack';
import { type SellStep, StatusResultType, StatusType } from './sellCodes';

export type StepResults = SellBackSale['Icons'];

export interface ShownStep {
  step: SellStep;
  result?: string;
  isLit: boolean;
}

const { IN_PROGRESS, SUCCESS, FAILED, NONE } = StatusResultType;
const { Collection, Verification, Return, Payment } = StatusType;

const isActive = (result?: string) =>
  result === IN_PROGRESS || result === SUCCESS || result === FAILED;

/** Return and payment share the third step. */
export function getCurrentStep(results: StepResults = {}): 1 | 2 | 3 | null {
  if (isActive(results.Return) || isActive(results.Payment)) {
    return 3;
  }
  if (isActive(results.Verification)) {
    return 2;
  }
  return isActive(results.Collection) ? 1 : null;
}

/** The result of the furthest step that has one. */
export function getLatestResult(results: StepResults = {}): string {
  return results.Payment || results.Return || results.Verification || results.Collection || NONE;
}

/** A sell names the last steps only when it has them, be it without a result yet. */
export function getShownSteps(results: StepResults = {}): ShownStep[] {
  const steps = [Collection, Verification, ...[Return, Payment].filter((step) => step in results)];
  return steps.map((step) => ({
    step,
    result: results[step],
    isLit: step === Collection || results[step] !== NONE,
  }));
}

import { Session } from '../api/Session';
import { getEntries } from '../common/getEntries';
import { readError } from '../common/readError';
import type { ApiError } from '../common/types/ApiError';
import { LabelStore } from '../../localisation/LabelStore';
import { change } from './change';
import { followUp } from './followUp';
import { inPlace } from './inPlace';
import type { AppThunk } from './types';

interface Agreement<Shown> {
  /** The record as it stands on the page. */
  shown: Shown;
  /** Asks for it again. */
  load: AppThunk<Promise<Shown>>;
  /** Puts it on a page that doesn't take it from the store. */
  show?: (record: Shown) => void;
  /**
   * Whatever in it the press binds somebody to, as plain data. Nothing else: what the page doesn't show
   * may differ in every answer, and no press would ever count.
   */
  readTerms: (record: Shown) => unknown;
}

const TERMS_CHANGED = 'TermsChanged';

/** Nobody sees a blank too many. */
const write = (value: unknown) =>
  String(value ?? '')
    .replace(/\s+/g, ' ')
    .trim();

const writeNumber = (value: unknown) => write(value).replace(/\.0*$|(\.\d*?)0+$/, '$1');

/**
 * A server may give a number as a text the next time, and "4700.00" is 4700. Two texts are no numbers,
 * whatever they look like: "0123" is another postal code than "123".
 */
export function areSameTerms(some: unknown, others: unknown): boolean {
  if (some && others && typeof some === 'object' && typeof others === 'object') {
    const entries = Object.entries(some);
    const values: Record<string, unknown> = { ...others };
    return (
      entries.length === Object.keys(values).length &&
      entries.every(([name, value]) => name in values && areSameTerms(value, values[name]))
    );
  }
  const hasNumber = typeof some === 'number' || typeof others === 'number';
  return hasNumber ? writeNumber(some) === writeNumber(others) : write(some) === write(others);
}

/** Whether a commitment came to nothing because the page said something else. */
export const areTermsChanged = ({ Errors }: ApiError): boolean =>
  getEntries(Errors).some(({ Code }) => Code === TERMS_CHANGED);

/**
 * For a press that costs somebody money, or gives a thing away: it binds nobody to anything but what
 * stands on the page. Another device, the other party or an earlier try may have changed that since it
 * was loaded. So it is loaded again first, and where the terms differ, the page shows the new ones, the
 * commitment fails in words, and another press agrees to them. A refusal that gives its reason tells of
 * a change too, so the page follows.
 */
export function asShown<Shown, Result>(
  { shown, load, show, readTerms }: Agreement<Shown>,
  commit: AppThunk<Promise<Result>>,
): AppThunk<Promise<Result>> {
  const showAgain: typeof load = async (dispatch) => {
    const record = await dispatch(inPlace(load));
    show?.(record);
    return record;
  };
  return change(async (dispatch) => {
    const terms = readTerms(shown);
    const session = Session.getCount();
    const record = await dispatch(showAgain);
    // The load has waited for a sign-in, but the press ended with its session.
    if (session !== Session.getCount()) {
      throw Session.buildOvertaken();
    }
    if (!areSameTerms(readTerms(record), terms)) {
      const Message = LabelStore.getLabelWithKey('common-termsChanged');
      throw { Errors: [{ Code: TERMS_CHANGED, Message }] } satisfies ApiError;
    }
    try {
      return await dispatch(commit);
    } catch (failure) {
      if (getEntries(readError(failure).Errors).length > 0) {
        void dispatch(followUp(showAgain));
      }
      throw failure;
    }
  });
}

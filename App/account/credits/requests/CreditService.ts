import { rejectEmptyAnswer } from '../../../core/api/rejectEmptyAnswer';
import { get } from '../../../core/api/request';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';

/** One movement of credits. Every field is ready to be drawn, and empty where none was sent. */
export interface CreditHistoryEntry {
  /** "used", "earned", "expiring" or "expired"; the server may know more. */
  Type: string;
  DisplayType: string;
  Date: string;
  Description: string;
  Points: string;
  /** When earned credits expire. */
  Expiry: string;
}

/** The credits that expire on one `Date`. */
export interface ExpiringCredit extends CreditHistoryEntry {
  Details: CreditHistoryEntry[];
}

export interface CreditHistory {
  TotalCredits: string;
  /** What expires soon; empty when nothing does. */
  PendingExpiry: string;
  History: CreditHistoryEntry[];
  Expiring: ExpiringCredit[];
}

type SentEntry = Partial<Record<keyof CreditHistoryEntry, unknown>>;

interface SentHistory {
  TotalCredits?: number;
  PendingExpiry?: number;
  History?: SentEntry[];
  Expiring?: (SentEntry & { Details?: SentEntry[] })[];
}

const readEntry = (entry: SentEntry): CreditHistoryEntry => ({
  Type: getText(entry.Type),
  DisplayType: getText(entry.DisplayType),
  Date: getText(entry.Date),
  Description: getText(entry.Description),
  Points: getText(entry.Points),
  Expiry: getText(entry.Expiry),
});

export const CreditService = {
  async listCredits(): Promise<CreditHistory> {
    const answer = rejectEmptyAnswer(
      await get<SentHistory>('credits/history'),
      ({ TotalCredits, History }) => getText(TotalCredits) || Array.isArray(History),
    );
    return {
      TotalCredits: getText(answer.TotalCredits),
      PendingExpiry: Number(answer.PendingExpiry) ? getText(answer.PendingExpiry) : '',
      History: getEntries(answer.History).map(readEntry),
      Expiring: getEntries(answer.Expiring).map((group) => ({
        ...readEntry(group),
        Details: getEntries(group.Details).map(readEntry),
      })),
    };
  },
};

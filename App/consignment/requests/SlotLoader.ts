import { SellRequestService } from '../../core/api/SellRequestService';
import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import { reportFault } from '../../core/common/reportFault';
import type { Profile } from '../../core/common/types/Profile';

/** The date picker has closed by then, so that the spinner doesn't come to lie under it. */
const PICKER_CLOSING_MS = 350;

interface SlotQuestion {
  profile?: Profile;
  /** YYYY-MM-DD */
  date: string;
  shipmentType: string;
  onAsk: () => void;
  /** Gets no slots for a failed request, too: either way another day has to be chosen. */
  onSlots: (slots: string[]) => void;
}

/** Asks for the time slots of a day. Only the question that was put last is ever answered. */
export class SlotLoader {
  private timer?: ReturnType<typeof setTimeout>;
  private question?: SlotQuestion;

  load(question: SlotQuestion): void {
    this.cancel();
    this.question = question;
    this.timer = setTimeout(() => void this.ask(question), PICKER_CLOSING_MS);
  }

  /** From the choice of a day to its slots. */
  isAsking = () => this.question !== undefined;

  cancel(): void {
    clearTimeout(this.timer);
    this.question = undefined;
  }

  private async ask(question: SlotQuestion) {
    const { profile, date, shipmentType, onAsk, onSlots } = question;
    onAsk();
    const answer = await SellRequestService.getPreferredTimes(
      profile?.ExternalId,
      profile?.CountryIsoCode,
      date,
      shipmentType,
    ).catch((error: unknown) => reportFault('Time slots', error));
    if (this.question === question) {
      this.question = undefined;
      onSlots(getEntries(answer?.preferred_times).map(getText).filter(Boolean));
    }
  }
}

import type { Checkout, DeliveryInstruction } from '../../../core/common/types/Checkout';
import type { Identifier } from '../../../core/common/types/Identifier';
import { getCheckoutLabel } from './getCheckoutLabel';

/** The label's name, and the text that boutiques get whatever the shopper's language. */
const SLOTS = [
  ['Anytime', 'Anytime'],
  ['Weekdays9_6', 'Weekdays, 9am-6pm'],
  ['Weekdays7_10', 'Weekdays, 7pm-10pm'],
  ['Saturday9_6', 'Saturday, 9am-6pm'],
  ['Saturday7_10', 'Saturday, 7pm-10pm'],
  ['Sunday9_6', 'Sunday, 9am-6pm'],
  ['Sunday7_10', 'Sunday, 7pm-10pm'],
];

/** When and how each boutique should deliver. One object serves all steps of a checkout. */
export class DeliveryInstructions {
  readonly preferredTimeArray = SLOTS.map(([name, value]) => ({
    display: getCheckoutLabel('deliveryTimes-' + name),
    value,
  }));

  private records = new Map<string, { time: string; remarks?: string }>();

  getTimeLabels = () => this.preferredTimeArray.map(({ display }) => display);

  /** A boutique that was asked about is posted with the order, if only with the first slot. */
  getTime = (boutiqueId?: Identifier) => this.getRecord(boutiqueId).time;

  setTime(boutiqueId: Identifier | undefined, display: string) {
    this.getRecord(boutiqueId).time = display;
  }

  getInstruction = (boutiqueId?: Identifier) => this.records.get(String(boutiqueId))?.remarks;

  setInstruction(boutiqueId: Identifier | undefined, text: string) {
    this.getRecord(boutiqueId).remarks = text;
  }

  getFinalInstructions({ Boutiques = [] }: Checkout): DeliveryInstruction[] {
    return Boutiques.flatMap(({ BoutiqueId, AllowDeliveryTimeslot, AllowDeliveryInstructions }) => {
      const record = this.records.get(String(BoutiqueId));
      if (!record) {
        return [];
      }
      const slots = this.preferredTimeArray;
      const slot = slots.find(({ display }) => display === record.time) ?? slots[0];
      return {
        BoutiqueId,
        ...(AllowDeliveryTimeslot && { RequestedTime: slot.value }),
        ...(AllowDeliveryInstructions && record.remarks && { Instructions: record.remarks }),
      };
    });
  }

  private getRecord(boutiqueId?: Identifier) {
    const key = String(boutiqueId);
    const record = this.records.get(key) ?? { time: this.preferredTimeArray[0].display };
    this.records.set(key, record);
    return record;
  }
}

/*
 * Holds the contact details of a send-in, together with a warning flag and a drawn field for each.
 * The screen fills in texts and refs through the setters, calls `validation` before sending, and
 * then draws the flags and scrolls to the field it got. The object tells nobody about changes, so
 * the screen must redraw by itself.
 */
import type { ScrollTarget } from './ScrollTarget';
import type { CollectionType } from './Types';

interface SendInOptionInput {
  type: CollectionType;
  contactName?: string | null;
  contactNumber?: string | null;
  contactEmail?: string | null;
  /**
   * Left out, it counts as true.
   */
  emailMandatory?: boolean;
}

/** The customer posts the goods, and says who sends them. */
export class SendInOptionData {
  /**
   * Settled at construction; only `validation` reads it here, and it doesn't affect the name or
   * the number.
   */
  readonly emailMandatory: boolean;
  private readonly type: CollectionType;
  private contactName?: string | null;
  private contactNumber?: string | null;
  private contactEmail?: string | null;
  /**
   * Raised by `validation` or a setter, and lowered only by a setter.
   */
  private showContactName = false;
  private showContactNumber = false;
  private showContactEmail = false;
  private contactNameRef: ScrollTarget;
  private contactNumberRef: ScrollTarget;
  private contactEmailRef: ScrollTarget;

  constructor(input: SendInOptionInput) {
    this.type = input.type;
    this.contactName = input.contactName;
    this.contactNumber = input.contactNumber;
    this.contactEmail = input.contactEmail;
    this.emailMandatory = input.emailMandatory ?? true;
  }

  /**
   * The accessors are arrow functions, so they keep their `this` when handed on as plain
   * callbacks.
   */
  getType = () => this.type;

  getContactName = () => this.contactName;
  /**
   * Leaves the warning as it is; lowering it after an edit takes a call of
   * `setContactNameWarning`.
   */
  setContactName = (value: string) => {
    this.contactName = value;
  };

  getContactNameWarning = () => this.showContactName;
  setContactNameWarning = (value: boolean) => {
    this.showContactName = value;
  };

  setContactNameRef = (value: ScrollTarget) => {
    this.contactNameRef = value;
  };

  getContactNumber = () => this.contactNumber;
  setContactNumber = (value: string) => {
    this.contactNumber = value;
  };

  getContactNumberWarning = () => this.showContactNumber;
  setContactNumberWarning = (value: boolean) => {
    this.showContactNumber = value;
  };

  setContactNumberRef = (value: ScrollTarget) => {
    this.contactNumberRef = value;
  };

  getContactEmail = () => this.contactEmail;
  setContactEmail = (value: string) => {
    this.contactEmail = value;
  };

  getContactEmailWarning = () => this.showContactEmail;
  setContactEmailWarning = (value: boolean) => {
    this.showContactEmail = value;
  };

  setContactEmailRef = (value: ScrollTarget) => {
    this.contactEmailRef = value;
  };

  /** Raises the warning of the first empty field and gives that field; it lowers no warning. */
  validation(): ScrollTarget {
    // Only emptiness is tested: a single space passes as a name, and the check moves on to the
    // number.
    if (!this.contactName) {
      this.showContactName = true;
      return this.contactNameRef;
    }
    if (!this.contactNumber) {
      this.showContactNumber = true;
      return this.contactNumberRef;
    }
    // The form of the address isn't looked at, so "a" will do.
    if (!this.contactEmail && this.emailMandatory) {
      this.showContactEmail = true;
      return this.contactEmailRef;
    }
    // A failed check whose ref isn't set gives undefined as well; the flags tell the two apart.
    return undefined;
  }
}

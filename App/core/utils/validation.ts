import type { ApiErrorEntry } from '../common/types/ApiError';

/** One check of a form: the value typed, and the error to show when it fails. */
export interface ValidationEntry {
  key: string;
  data?: unknown;
  error?: ApiErrorEntry | null;
  Mandatory?: boolean;
}

const ATOM = '[^<>()[\\]\\\\.,;:\\s@"]+';
const LOCAL_PART = `(${ATOM}(\\.${ATOM})*|"[\\s\\S]+")`;
const ADDRESS_LITERAL = '\\[\\d{1,3}\\.\\d{1,3}\\.\\d{1,3}\\.\\d{1,3}\\]';
const DOMAIN_NAME = '([a-zA-Z\\d-]+\\.)+[a-zA-Z]{2,}';
const EMAIL = new RegExp(`^${LOCAL_PART}@(${ADDRESS_LITERAL}|${DOMAIN_NAME})$`);

export function isEmailValid(text: unknown): boolean {
  return typeof text === 'string' && EMAIL.test(text);
}

export function clientValidation({ key, data, error, Mandatory }: ValidationEntry): boolean {
  if (!error) {
    return true;
  }
  if (key === 'profile.email.format') {
    return isEmailValid(data);
  }
  const isEmptyList = Array.isArray(data) && data.length === 0;
  return Boolean(data) && !(Mandatory && isEmptyList);
}

/** Members sign in with an e-mail address or with a phone number such as "+65 81234567". */
export function splitPhoneNumber(
  userName: string,
): { telpCountry: string; mobileNumber: string } | null {
  if (userName.includes('@')) {
    return null;
  }
  const [country, mobileNumber] = userName.split(' ');
  return { telpCountry: country.replace('+', ''), mobileNumber };
}

export function formatPhoneNumber(countryCode: string | number, number: string | number): string {
  return `+${countryCode} ${number}`;
}

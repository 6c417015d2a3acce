/** One entry of the server's error list. Checks made on the device use the code "Validation". */
export interface ApiErrorEntry {
  Code: string;
  /** Name of the input at fault. */
  Field?: string;
  /** In the user's language, shown unchanged. */
  Message: string;
}

/**
 * The value with which a request fails. Answers of the server carry `status` and as a rule
 * `Errors`; a lost connection only has the message "Network request failed"; downloads have
 * `error` and a status in text form.
 */
export interface ApiError {
  status?: number | string;
  Errors?: ApiErrorEntry[];
  message?: string;
  error?: string;
  /** Of a 401: the shopper was asked to sign in. */
  isSignInOffered?: boolean;
}

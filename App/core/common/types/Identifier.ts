/**
 * Ids come from the server as numbers or texts, and from links as texts. Compare their text forms
 * (`String(a) === String(b)`), never the values themselves.
 */
export type Identifier = number | string;

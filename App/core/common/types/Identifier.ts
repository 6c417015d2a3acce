/** Ids come from the server as numbers or texts, from links as texts: compare with `isSameId`. */
export type Identifier = number | string;

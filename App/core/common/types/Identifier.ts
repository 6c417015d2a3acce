/** Ids come as numbers or as decimal text, depending on the endpoint. Compare them as text. */
export type Identifier = number | string;

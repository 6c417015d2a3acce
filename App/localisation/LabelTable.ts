/**
 * Every visible text by its key. A key is the name of the screen or component that shows the text,
 * then one or more parts, each after a hyphen. Entries stand in byte order of the key.
 */
export type LabelTable = Record<string, string>;

import english from './tables/en.json';

/**
 * Every visible text by its key. A key is the name of the screen or component that shows the text,
 * then one or more parts, each after a hyphen. Entries stand in byte order of the key.
 */
export type LabelTable = Record<string, string>;

/** The texts below a key prefix, nested by the parts of their keys. */
export interface LabelGroup {
  [name: string]: string | LabelGroup;
}

export const ENGLISH_TABLE: LabelTable = english;

let current = ENGLISH_TABLE;
let currentLanguage: string | undefined = 'en';

/** Builds the path of one-member nodes that leads to a text. */
function nested(names: string[], text: string): LabelGroup {
  const [name, ...rest] = names;
  return { [name]: rest.length > 0 ? nested(rest, text) : text };
}

/** Hangs a path onto the deepest node of the group that it shares names with. */
function merging(group: LabelGroup, path: LabelGroup): void {
  const [name] = Object.keys(path);
  const inner = group[name];
  if (typeof inner === 'object') {
    merging(inner, path[name] as LabelGroup);
  } else {
    group[name] = path[name];
  }
}

/**
 * The one source of visible texts. Look texts up when drawing: a text or group that was taken
 * earlier stays in the language of its moment.
 */
export const LabelStore = {
  setLabel(table: LabelTable, language?: string): void {
    current = table;
    currentLanguage = language;
  },

  getLabel: (): LabelTable => current,

  /** The code that the current table was chosen with, as the profile gave it. */
  getLanguage: (): string | undefined => currentLanguage,

  /** The empty text for an unknown key, so that a missing text never shows as its key. */
  getLabelWithKey: (key: string): string => current[key] ?? '',

  /**
   * All texts whose keys begin with the prefix, as a tree: "giftCardHelpModal-shareHelpArray-"
   * gives { 0: { key, text }, 1: … }. Callers name the shape that they read.
   */
  getLabelGroup<Group extends object = LabelGroup>(prefix: string): Group {
    const group: LabelGroup = {};
    for (const [key, text] of Object.entries(current)) {
      if (key.startsWith(prefix)) {
        merging(group, nested(key.slice(prefix.length).split('-'), text));
      }
    }
    return group as Group;
  },

  /** Gives the target, in place, the default text wherever it has none. */
  preventNullLabels(target: LabelGroup, defaults: LabelGroup): void {
    for (const [key, text] of Object.entries(defaults)) {
      const own = target[key];
      if (typeof own === 'object' && typeof text === 'object') {
        LabelStore.preventNullLabels(own, text);
      } else if (!own) {
        target[key] = text;
      }
    }
  },
};

/** Reads the texts whose keys begin with the prefix, in the language of the moment of each call. */
export function labelsOf(prefix: string): (name: string) => string {
  return (name) => LabelStore.getLabelWithKey(prefix + name);
}

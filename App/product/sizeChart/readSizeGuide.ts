import { getEntries } from '../../core/common/getEntries';
import { getText } from '../../core/common/getText';
import type { SizeGuideContent, SizeGuideTable } from '../../core/common/types/Product';

/** A table as it is drawn. */
export interface SizeTable {
  title: string;
  /** Which heading and measuring guide go with it. */
  notes: 'womenClothing' | 'top' | 'shirt' | null;
  /** The headings are themselves sizes, British ones, rather than names of groups. */
  hasSizeHeadings: boolean;
  /** `span` counts columns. */
  headings: { text: string; span: number }[];
  /** One for each sizing system. */
  rows: { name: string; values: string[] }[];
}

const WOMEN = 0;
const MEN = 1;
const WITH_SIZE_HEADINGS = ['top', 'shirt', 'swimwear'];

function chooseNotes(name: string, tab: number): SizeTable['notes'] {
  if (name === 'clothing' && tab === WOMEN) {
    return 'womenClothing';
  }
  return name === 'top' || (name === 'shirt' && tab === MEN) ? name : null;
}

/** Neighbours share a heading, so that it stands over its own columns whatever the content. */
function buildHeadings(texts: string[]): SizeTable['headings'] {
  const headings: SizeTable['headings'] = [];
  for (const text of texts) {
    const last = headings.at(-1);
    if (last?.text === text) {
      last.span += 1;
    } else {
      headings.push({ text, span: 1 });
    }
  }
  return texts.some(Boolean) ? headings : [];
}

function readTable(table: SizeGuideTable, tab: number): SizeTable {
  const name = getText(table.name);
  const sizes = getEntries(table.sizes);
  const columns = sizes.map(({ countries }) => getEntries(countries));
  const systems = new Set(columns[0]?.map(({ display }) => getText(display)));
  return {
    title: getText(table.display),
    notes: chooseNotes(name, tab),
    hasSizeHeadings: WITH_SIZE_HEADINGS.includes(name),
    headings: buildHeadings(sizes.map(({ display }) => getText(display))),
    rows: [...systems].map((system) => ({
      name: system,
      values: columns.map((column) =>
        getText(column.find(({ display }) => getText(display) === system)?.value),
      ),
    })),
  };
}

/** The women's and the men's tables; null for anything that is no size guide, such as an error. */
export function readSizeGuide(content: object | null): [SizeTable[], SizeTable[]] | null {
  const { category }: SizeGuideContent = content ?? {};
  if (!Array.isArray(category)) {
    return null;
  }
  const readTab = (tab: number) =>
    getEntries(category[tab]?.types).map((table) => readTable(table, tab));
  return [readTab(WOMEN), readTab(MEN)];
}

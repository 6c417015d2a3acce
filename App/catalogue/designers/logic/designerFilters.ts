import type { DesignerEntry, DesignerGroup } from '../requests/DesignerService';

const keepMatches = (designers: DesignerEntry[], filter: string) =>
  designers.filter(({ Name }) => Name.toLocaleLowerCase().includes(filter.toLocaleLowerCase()));

/** Phones search only the group of the text's first letter. Gives the rows by section title. */
export function buildDesignerSections(groups: DesignerGroup[], filter: string) {
  const letter = filter.toLocaleLowerCase().charAt(0).replace(/\d/, '0');
  const sections = new Map<string, DesignerEntry[]>();
  for (const { Name, Designers } of groups) {
    const title = Name.charAt(0);
    if (!filter || title.toLocaleLowerCase() === letter) {
      sections.set(title === '0' ? '#' : title, keepMatches(Designers, filter));
    }
  }
  return sections;
}

/** Tablets search all groups, and leave out those without a match. */
export function filterDesignerGroups(groups: DesignerGroup[], filter: string): DesignerGroup[] {
  if (!filter) {
    return groups;
  }
  return groups
    .map(({ Name, Designers }) => ({ Name, Designers: keepMatches(Designers, filter) }))
    .filter(({ Designers }) => Designers.length > 0);
}

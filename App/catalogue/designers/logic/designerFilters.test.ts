/*
 * Puts the same filter texts to the phone search and the tablet search over three small groups, to
 * hold both to their differing rules.
 */
import { buildDesignerSections, filterDesignerGroups } from './designerFilters';

const groups = Object.entries({ '0-9': '1908 Works', B: 'Bassi', S: 'Sasso' }).map(
  ([Name, designer]) => ({ Name, Designers: [{ Name: designer, Url: '' }] }),
);

// "bz" leaves phones an empty section B, as its first letter fits; "asso" finds Sasso on tablets
// alone, since no group begins with A.
test.each([
  ['', ['#: 1908 Works', 'B: Bassi', 'S: Sasso'], ['0-9', 'B', 'S']],
  ['SS', ['S: Sasso'], ['B', 'S']],
  ['90', ['#: 1908 Works'], ['0-9']],
  ['bz', ['B: '], []],
  ['asso', [], ['S']],
])('"%s" leaves %j on phones and the groups %j on tablets', (filter, onPhones, onTablets) => {
  const sections = [...buildDesignerSections(groups, filter)];
  expect(sections.map(([title, rows]) => `${title}: ${rows[0]?.Name ?? ''}`)).toEqual(onPhones);
  expect(filterDesignerGroups(groups, filter).map(({ Name }) => Name)).toEqual(onTablets);
});

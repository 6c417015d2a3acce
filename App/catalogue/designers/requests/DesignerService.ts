/*
 * Fetches the designer directory and the top designers, and rebuilds both answers field by field.
 * Callers so get objects with just the declared fields, whatever else the server sends, and with
 * `getText` applied to their texts.
 */
import { getPublic, readList } from '../../../core/api/request';
import { pathPart, queryValue } from '../../../core/api/urlParts';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';

export interface DesignerEntry {
  Name: string;
  /** Site path of the designer's products. */
  Url: string;
}

export interface DesignerGroup {
  /** Its letter. The group of names that begin with a digit begins with "0". */
  Name: string;
  Designers: DesignerEntry[];
}

export interface DesignerDirectory {
  DesignerGroups: DesignerGroup[];
}

/**
 * Its fields are named otherwise than those of DesignerEntry, so code for one list can't read the
 * other.
 */
export interface TopDesigner {
  Title: string;
  MobileLink: string;
}

export const DesignerService = {
  // Both parts of the path fall back to "all" on their own, so a caller may give a category
  // without a gender.
  async listDesigners({ category = 'all', gender = 'all' } = {}): Promise<DesignerDirectory> {
    const answer = await getPublic<Partial<DesignerDirectory>>(
      `designers/${pathPart(category)}/${pathPart(gender)}`,
    );
    const DesignerGroups = readList(answer, 'DesignerGroups').map((group) => ({
      Name: getText(group.Name),
      Designers: getEntries(group.Designers).map(({ Name, Url }) => ({
        Name: getText(Name),
        Url: getText(Url),
      })),
    }));
    return { DesignerGroups };
  },

  async listTopDesigners({ contentType = 'CVN_SITE_CHROME', platform = 'MBL' } = {}) {
    const answer = await getPublic<{ TopBrands?: TopDesigner[] } | null>(
      `cms?contentType=${queryValue(contentType)}&platform=${queryValue(platform)}`,
    );
    // An answer of null and one without `TopBrands` both reach `getEntries` as undefined.
    return getEntries(answer?.TopBrands).map(({ Title, MobileLink }) => ({
      Title: getText(Title),
      MobileLink: getText(MobileLink),
    }));
  },
};

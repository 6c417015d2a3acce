import { getPublic } from '../../../core/api/request';
import { pathPart, queryValue } from '../../../core/api/urlParts';
import { getEntries } from '../../../core/common/getEntries';
import { getText } from '../../../core/common/getText';
import type { ApiError } from '../../../core/common/types/ApiError';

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

export interface TopDesigner {
  Title: string;
  MobileLink: string;
}

export const DesignerService = {
  async listDesigners({ category = 'all', gender = 'all' } = {}): Promise<DesignerDirectory> {
    const answer = await getPublic<Partial<DesignerDirectory> | null>(
      `designers/${pathPart(category)}/${pathPart(gender)}`,
    );
    if (!Array.isArray(answer?.DesignerGroups)) {
      throw { status: 200 } satisfies ApiError;
    }
    const DesignerGroups = getEntries(answer.DesignerGroups).map((group) => ({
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
    return getEntries(answer?.TopBrands).map(({ Title, MobileLink }) => ({
      Title: getText(Title),
      MobileLink: getText(MobileLink),
    }));
  },
};

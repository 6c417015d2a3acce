import { getEntries } from '../common/getEntries';
import type { Configuration } from '../common/types/Configuration';
import { get } from './request';
import { queryValue } from './urlParts';

export const ConfigurationService = {
  loadConfiguration: ({ platform = 'MBL', locale = '' }: { platform?: string; locale?: string }) =>
    get<Configuration>(
      'configuration?platform=' + queryValue(platform) + '&locale=' + queryValue(locale),
    ).then((answer): Configuration => ({ ...answer, Countries: getEntries(answer.Countries) })),
};

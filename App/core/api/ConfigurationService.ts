import { getEntries } from '../common/getEntries';
import { readTexts } from '../common/readTexts';
import type { Configuration } from '../common/types/Configuration';
import { get } from './request';
import { queryValue } from './urlParts';

export const ConfigurationService = {
  loadConfiguration: ({ platform = 'MBL', locale = '' }: { platform?: string; locale?: string }) =>
    get<Configuration>(
      'configuration?platform=' + queryValue(platform) + '&locale=' + queryValue(locale),
    ).then((answer): Configuration => ({
      ...readTexts(answer, ['BaseUrl']),
      Countries: getEntries(answer.Countries).map((country) =>
        readTexts(country, ['Name', 'IsoCode', 'CurrencyIsoCode']),
      ),
    })),
};

import { settings } from './settings';

const { testUrls, ...apiSettings } = settings.api;

/** `consumerApiUrl` changes in test builds, by `setAPIUrl` of ApiClient; the rest is fixed. */
export const ApiConfig = apiSettings;

export const TestApiUrls = testUrls;

import { settings } from './settings';

/** The environment's name and the keys of the outside services. */
export const SdkConfig = settings.sdk;

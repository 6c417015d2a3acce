/*
 * Checks with fake timers when the usage reports and the other screens are loaded, per platform
 * and build mode. Each row sets both, then looks right after the call, after 100 ms and after 3100
 * ms.
 */
import { Platform } from 'react-native';
import { loadAllScenes } from '../stack/sceneRegistry';
import { loadLaterParts } from './loadLaterParts';

const mockReports = jest.fn();

jest.mock('../stack/sceneRegistry', () => ({ loadAllScenes: jest.fn() }));
// The factory runs when the module is first imported, so the calls of mockReports count imports.
// resetModules below makes the next row import it afresh.
jest.mock('../../core/analytics/startAnalytics', () => mockReports());

const isDevelopment = __DEV__;

afterEach(() => Object.assign(globalThis, { __DEV__: isDevelopment }));

test.each([
  { platform: 'ios', isDev: false, reportsAfter: 0, scenes: 1 },
  { platform: 'ios', isDev: true, reportsAfter: 0, scenes: 0 },
  { platform: 'web', isDev: false, reportsAfter: 3000, scenes: 1 },
] as const)(
  'reports wait only where they are a download, and a developer waits for no screens: %p',
  async ({ platform, isDev, reportsAfter, scenes }) => {
    jest.useFakeTimers();
    jest.clearAllMocks();
    jest.resetModules();
    jest.replaceProperty(Platform, 'OS', platform);
    Object.assign(globalThis, { __DEV__: isDev });

    loadLaterParts();
    expect(mockReports).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(100);
    expect(mockReports).toHaveBeenCalledTimes(reportsAfter === 0 ? 1 : 0);
    await jest.advanceTimersByTimeAsync(3000);
    expect(mockReports).toHaveBeenCalledTimes(1);
    expect(loadAllScenes).toHaveBeenCalledTimes(scenes);
  },
);

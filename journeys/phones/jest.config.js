// The whole app as iOS and Android run it, against the marketplace of the journeys.
const { join } = require('node:path');
const unitTests = require('../../jest.config');
const { MARKETPLACE_PORT } = require('../ports');

const buildProject = (platform) => ({
  displayName: platform,
  preset: 'jest-expo/' + platform,
  rootDir: join(__dirname, '..', '..'),
  testMatch: ['<rootDir>/journeys/phones/*.test.tsx'],
  testEnvironment: '<rootDir>/journeys/phones/environment.js',
  setupFiles: [...unitTests.setupFiles, '<rootDir>/journeys/phones/device.ts'],
  moduleNameMapper: {
    '^corvane-settings$': `<rootDir>/dist/settings-${MARKETPLACE_PORT}.json`,
  },
  transformIgnorePatterns: unitTests.transformIgnorePatterns,
});

module.exports = {
  projects: ['ios', 'android'].map(buildProject),
  // A first run transforms the whole app within the test. One worker for each platform does so once.
  maxWorkers: 2,
  testTimeout: 600000,
  // The app's timers go on, as on a phone.
  forceExit: true,
};

// Dates in tests are read in the shop's own time zone, wherever the tests run.
process.env.TZ = 'Asia/Singapore';

module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{App,marketplace,dev,scripts}/**/*.test.{ts,tsx}'],
  // On a first run, screens that a test loads on demand are transformed within the test.
  testTimeout: 60000,
  setupFiles: ['<rootDir>/App/core/testing/setup.ts'],
  moduleNameMapper: { '^corvane-settings$': '<rootDir>/settings.example.json' },
  // These ship modern modules only, which Node's test runner can't load untransformed.
  transformIgnorePatterns: [
    'node_modules/(?!(jest-)?react-native|@react-native|expo|@expo|react-redux|redux|@noble|@shopify|cookie)',
  ],
};

const PresetEnvironment = require(require('jest-expo/jest-preset').testEnvironment);

/** The preset puts a stub in the place of `fetch`: Node's own is kept for the app to get later. */
module.exports = class extends PresetEnvironment {
  constructor(...inputs) {
    super(...inputs);
    this.global.realNetwork = { fetch, FormData, AbortController };
  }
};

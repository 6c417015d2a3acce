/**
 * Checks the tablet flag for pairs of screen and window sizes. The flag is computed once, at
 * import, so each row loads the layout module anew after faking the platform and both sizes.
 */
type Size = [width: number, height: number];

function isTablet(os: string, screen: Size, window: Size) {
  let result: boolean | undefined;
  jest.isolateModules(() => {
    // Required inside the isolated registry, so that the layout module below imports this same
    // instance and meets the replacements.
    const { Dimensions, Platform } = jest.requireActual('react-native');
    const [size, free] = [screen, window].map(([width, height]) => ({ width, height }));
    jest.replaceProperty(Platform, 'OS', os);
    jest.spyOn(Dimensions, 'get').mockImplementation((name) => (name === 'screen' ? size : free));
    result = jest.requireActual('./GridLayout').GridLayout.isTablet;
  });
  return result;
}

// Split view stays a tablet: on iOS only the screen's shorter side counts, and 768 reaches 600.
test.each<[string, string, Size, Size, boolean]>([
  ['a phone', 'ios', [390, 844], [390, 844], false],
  ['a phone held sideways', 'android', [844, 390], [844, 390], false],
  ['a tablet', 'ios', [768, 1024], [768, 1024], true],
  ['a tablet in split view', 'ios', [1024, 768], [320, 768], true],
  ["a phone's browser", 'web', [390, 844], [390, 664], false],
  ["a phone's browser, held sideways", 'web', [844, 390], [844, 340], false],
  ["a tablet's browser", 'web', [1024, 768], [1024, 680], true],
  ['a low window on a desk', 'web', [1920, 1080], [1024, 400], true],
  ['a narrow window on a desk', 'web', [1920, 1080], [400, 900], false],
])('%s', (_name, os, screen, window, expected) => {
  expect(isTablet(os, screen, window)).toBe(expected);
});

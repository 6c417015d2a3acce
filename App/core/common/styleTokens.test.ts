/** The tokens are built when their module loads, so each case loads it anew for its device. */
async function loadTokens(fontScale: number, pixelRatio: number, os: 'ios' | 'android' = 'ios') {
  // Without the reset, the import below would give the cached tokens of the case before.
  jest.resetModules();
  // Imported after the reset, so that the spies sit on the same react-native that the tokens then
  // load.
  const { PixelRatio, Platform } = await import('react-native');
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(fontScale);
  jest.spyOn(PixelRatio, 'get').mockReturnValue(pixelRatio);
  jest.replaceProperty(Platform, 'OS', os);
  return import('./styleTokens');
}

test('text grows with the system font only up to the pixel ratio', async () => {
  expect((await loadTokens(1.3, 3)).Texts.Lato_16_400).toEqual({
    fontFamily: 'Lato',
    fontSize: 16,
    fontWeight: '400',
  });
  // The scale 2 exceeds the ratio 1.5, so 16 becomes 16 * 1.5 / 2 = 12.
  const { Texts, Shapes } = await loadTokens(2, 1.5);
  expect(Texts.Lato_16_400.fontSize).toBe(12);
  // Both start from size 8 and come to 6.
  expect(Texts.Lato_9_400.fontSize).toBe(Texts.Lato_8_900.fontSize);
  // Heights don't pass through the font limit, so 45 stays.
  expect(Shapes.inputFocus).toMatchObject({ borderColor: '#222222', height: 45 });
});

test('the navigation bar is lower on Android', async () => {
  expect((await loadTokens(1, 2, 'android')).NavBarHeight).toBe(40);
  expect((await loadTokens(1, 2, 'ios')).NavBarHeight).toBe(64);
});

/** Asked before the package is loaded, which puts its own detector in the same place. */
const hasOwnDetector = 'BarcodeDetector' in globalThis;

const overrides = {
  locateFile: (): string => require('zxing-wasm/reader/zxing_reader.wasm'),
};

/**
 * Left alone, the camera's package would run a decoder from a third party's server. It gets the
 * file of our own build, whose version must be the one that barcode-detector names.
 */
export async function prepareQrDecoder(): Promise<void> {
  if (hasOwnDetector) {
    return;
  }
  const { prepareZXingModule, purgeZXingModule } = await import('barcode-detector');
  try {
    await prepareZXingModule({ overrides, fireImmediately: true });
  } catch (error) {
    // The package would remember the failed download for good.
    purgeZXingModule();
    throw error;
  }
}

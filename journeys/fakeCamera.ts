import type { Locator, Page } from 'playwright-core';

/** Gives the page a camera that is allowed, and that looks at the picture of that address. */
export function giveCamera(page: Page, picture: string) {
  return page.addInitScript(`
    navigator.permissions.query = async () => ({ state: 'granted' });
    navigator.mediaDevices.getUserMedia = async () => {
      const image = Object.assign(new Image(), { src: ${JSON.stringify(picture)} });
      await image.decode();
      const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 480 });
      setInterval(() => canvas.getContext('2d').drawImage(image, 0, 0, 480, 480), 50);
      return canvas.captureStream();
    };`);
}

/** No button or link leads to these screens yet: this asks the navigator around a part. */
export async function openRoute(
  partOfPage: Locator,
  name: 'cameraKit' | 'scanQr' | 'productCertificate',
  parameters?: object,
) {
  await partOfPage.evaluate(
    (element, route) => {
      let [, part] = Object.entries(element).find(([key]) => key.startsWith('__reactFiber'))!;
      while (!part.memoizedProps?.navigator) {
        part = part.return;
      }
      part.memoizedProps.navigator.go(route);
    },
    { name, ...parameters },
  );
}

import type { Page } from 'playwright-core';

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

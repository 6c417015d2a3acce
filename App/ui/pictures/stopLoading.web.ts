/**
 * Browsers go on loading what was taken off the page. After a fling through a long list the
 * pictures on screen would have to wait for hundreds that flew past.
 */
export function stopLoading(container: unknown): void {
  (container as HTMLElement | null)?.querySelectorAll('img').forEach((picture) => {
    if (!picture.complete) {
      picture.removeAttribute('src');
    }
  });
}

/**
 * Draws a short notice near the bottom of the page and removes it after a time that grows with its
 * length; clicks pass through it.
 */
const SHOWN_MS = 2000;
/** Longer texts stay until they can have been read. */
const MS_PER_LETTER = 70;

const STYLE = `position: fixed; left: 50%; bottom: 80px; transform: translateX(-50%); z-index: 1000;
  padding: 10px 18px; border-radius: 20px; background: rgba(34, 34, 34, 0.92); color: #ffffff;
  font: 14px Lato, sans-serif; text-align: center; width: max-content; max-width: 80%;
  pointer-events: none;`;

export function showToast(text: string): void {
  const toast = document.createElement('div');
  toast.setAttribute('role', 'status');
  toast.style.cssText = STYLE;
  toast.textContent = text;
  document.body.append(toast);
  // A text of 50 letters stays 3500 ms; up to 28 letters the 2000 ms hold.
  setTimeout(() => toast.remove(), Math.max(SHOWN_MS, text.length * MS_PER_LETTER));
}

const SHOWN_MS = 2000;

const STYLE = `position: fixed; left: 50%; bottom: 80px; transform: translateX(-50%); z-index: 1000;
  padding: 10px 18px; border-radius: 20px; background: rgba(34, 34, 34, 0.92); color: #ffffff;
  font: 14px Lato, sans-serif; white-space: nowrap;`;

export function showToast(text: string): void {
  const toast = document.createElement('div');
  toast.setAttribute('role', 'status');
  toast.style.cssText = STYLE;
  toast.textContent = text;
  document.body.append(toast);
  setTimeout(() => toast.remove(), SHOWN_MS);
}

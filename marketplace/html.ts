/**
 * Builds complete HTML pages from a title and a ready body, with the style sheet written into the
 * page. Text from outside must pass through escapeHtml exactly once, or its entities show up as
 * text.
 */
export function escapeHtml(text: unknown): string {
  const entities: Record<string, string> = {
    '&': '&amp;',
    '<': '&lt;',
    '>': '&gt;',
    '"': '&quot;',
    "'": '&#39;',
  };
  // Null and undefined become an empty text, while 0 stays "0". One pass over the text keeps the
  // new ampersands from being replaced again.
  return String(text ?? '').replace(/[&<>"']/g, (sign) => entities[sign]!);
}

export const STYLE_SHEET = `
body { margin: 0; background: #fff; color: #1d1c1b; font: 16px/1.65 Lato, "Helvetica Neue", Arial, sans-serif; }
main { max-width: 680px; margin: 0 auto; padding: 48px 24px 80px; }
h1 { margin: 0 0 8px; font: 400 32px/1.2 Georgia, serif; }
h1::after { content: ""; display: block; width: 40px; margin: 20px 0 28px; border-top: 1px solid #b9985a; }
h2 { margin: 36px 0 6px; font-size: 13px; letter-spacing: 1.4px; text-transform: uppercase; }
p { margin: 0 0 12px; }
img { display: block; width: 100%; height: auto; margin-bottom: 32px; background: #f5f3ef; }
.intro { color: #6d6a65; font: italic 18px/1.5 Georgia, serif; }
.button { display: inline-block; box-sizing: border-box; min-width: 212px; margin: 24px 12px 0 0; padding: 13px 24px; border: 1px solid #1d1c1b; background: #1d1c1b; color: #fff; font-size: 13px; font-weight: 700; letter-spacing: 1px; text-align: center; text-decoration: none; text-transform: uppercase; }
.button.quiet { background: #fff; color: #1d1c1b; }
`;

/** `body` is HTML; everything from outside in it has gone through `escapeHtml`. */
export function buildPage(title: string, body: string): string {
  // The title is escaped here, so callers pass it raw; the body goes in unchanged.
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>${STYLE_SHEET}</style>
</head>
<body><main>${body}</main></body>
</html>`;
}

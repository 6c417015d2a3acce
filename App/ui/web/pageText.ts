const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** For an element's text or a quoted attribute. */
export function escapeHtml(text: string): string {
  return text.replace(/[&<>"']/g, (sign) => ENTITIES[sign]);
}

/** A value for a script, which can end neither its literal nor the script's element. */
export function toScriptLiteral(value: unknown): string {
  return JSON.stringify(value ?? null).replace(
    /[<\u2028\u2029]/g,
    (sign) => '\\u' + sign.charCodeAt(0).toString(16).padStart(4, '0'),
  );
}

/** Puts a script before all others of a page; only the document's type stays in front of it. */
export function prependScript(html: string, script: string): string {
  return html.replace(/^(?:\s*<!doctype[^>]*>)?/i, (type) => `${type}<script>${script}</script>`);
}

/** A page as wide as its view. `head` and `body` are HTML. */
export function buildHtmlPage({ head = '', body }: { head?: string; body: string }): string {
  return (
    '<!doctype html><html><head><meta charset="utf-8">' +
    '<meta name="viewport" content="width=device-width, initial-scale=1.0">' +
    `${head}</head><body>${body}</body></html>`
  );
}

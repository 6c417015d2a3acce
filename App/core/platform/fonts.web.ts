/**
 * The page's own style sheet names the type families and starts with Lato. The rarer ones are
 * fetched here, before the first page's contents can have arrived, so that no text changes its
 * face. Letters that they lack (Chinese, Japanese, Thai) come from the system's faces.
 */
export async function loadFonts(): Promise<void> {
  await Promise.all(
    ['Georgia', 'Quentin', 'DeVinne BT'].map((family) => document.fonts.load(`16px "${family}"`)),
  );
}

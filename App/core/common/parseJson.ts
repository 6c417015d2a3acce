/** Null for a text that is no JSON. `Value` is what the sender promises: read its fields with care. */
export function parseJson<Value>(text: string | null | undefined): Value | null {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return null;
  }
}

/** The system's picture loader stops by itself when a picture isn't wanted any more. */
export function stopLoading(_container: unknown): void {}

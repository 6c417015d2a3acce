/** Asks for a picture ahead of the `Picture` that will show it. */
export function fetchPicture(uri: string): void {
  Object.assign(new Image(), { fetchPriority: 'high', src: uri });
}

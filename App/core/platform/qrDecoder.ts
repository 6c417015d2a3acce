/** Completes when the camera can read codes. Phones have their decoder built in. */
export async function prepareQrDecoder(): Promise<void> {}

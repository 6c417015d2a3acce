/**
 * Strips all but 0 to 9: '+12 3-4' gives '1234'.
 */
export const keepDigits = (text: string) => text.replace(/\D/g, '');

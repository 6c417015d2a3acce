const PREFIX = 'verifyEmailToken=';

/** The token of an e-mail's verification link; what mail services add behind it is left out. */
export function readVerificationToken(url: string): string | null {
  const query = url.split('?')[1] ?? '';
  return query.startsWith(PREFIX) ? query.slice(PREFIX.length).split('&')[0] : null;
}

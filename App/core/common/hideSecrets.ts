const SECRETS = [/([?&](?:verifyEmailToken|token)=)[^&#]+/gi, /(\/game\/[^/?&]+\/)[^/?&#]+/gi];

/** For logs and reports: the tokens that sign somebody in or give a prize are left out. */
export function hideSecrets(address: string): string {
  return SECRETS.reduce((text, secret) => text.replace(secret, '$1-'), address);
}

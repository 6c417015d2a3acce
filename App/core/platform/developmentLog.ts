/**
 * What the outside services would be told, where their SDK isn't part of the build. Only
 * development builds write it, at debug level, and nothing is kept.
 */
export function developmentLog(service: string, operation: string, ...details: unknown[]): void {
  if (__DEV__) {
    console.debug(`[${service}] ${operation}`, ...details);
  }
}

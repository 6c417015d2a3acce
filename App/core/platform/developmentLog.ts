/**
 * What the outside services would be told, where their SDK isn't part of the build. Development
 * builds write it where somebody asks for it, since a visit has dozens of lines.
 */
export function developmentLog(service: string, operation: string, ...details: unknown[]): void {
  if (__DEV__ && process.env.EXPO_PUBLIC_SERVICE_LOG) {
    console.debug(`[${service}] ${operation}`, ...details);
  }
}

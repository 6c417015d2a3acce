type Values = Record<string, unknown>;

interface Report {
  /** The event's name; of a page view the page's type, or else its name. */
  name: string;
  values: Values;
}

/**
 * What the usage services are told from now on, oldest first. Builds without their SDKs write it
 * to the development log.
 */
export function watchReports(): (names: RegExp) => Report[] {
  const log = jest.spyOn(console, 'debug').mockImplementation();
  return (names) =>
    log.mock.calls
      .flatMap(([line, values]): Report[] => {
        const [, event] = /^\[(?:Tag manager|Attribution)\] (.*)/.exec(line) ?? [];
        const name = event === 'pageView' ? values.pageType || values.pageName : event;
        return name ? [{ name, values }] : [];
      })
      .filter(({ name }) => names.test(name));
}

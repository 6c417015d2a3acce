import * as log from '../../App/core/platform/developmentLog';

type Values = Record<string, unknown>;

interface Report {
  /** The event's name; of a page view the page's type, or else its name. */
  name: string;
  values: Values;
}

/**
 * What the usage services are told from now on, oldest first. In builds without their SDKs the
 * development log hears of it.
 */
export function watchReports(): (names: RegExp) => Report[] {
  const { mock } = jest.spyOn(log, 'developmentLog');
  return (names) =>
    mock.calls
      .filter(([service]) => ['Tag manager', 'Attribution'].includes(service))
      .map(([, event, details]): Report => {
        const values = (details ?? {}) as Values;
        const name = event === 'pageView' ? values.pageType || values.pageName : event;
        return { name: String(name), values };
      })
      .filter(({ name }) => names.test(name));
}

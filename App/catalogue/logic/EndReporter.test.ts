import type { NativeScrollEvent } from 'react-native';
import { EndReporter } from './EndReporter';

test('the end is told once for its products, and anew when the shopper comes back to it', () => {
  let products = ['a'];
  const report = jest.fn();
  const end = new EndReporter(() => products, report);
  /** Gives how often the end has been told, with 500 points of the list on screen. */
  const scrollTo = (y: number, height = 3000) => {
    const sizes = {
      contentSize: { width: 375, height },
      layoutMeasurement: { width: 375, height: 500 },
    };
    end.follow({ contentOffset: { x: 0, y }, ...sizes } as NativeScrollEvent, false);
    return report.mock.calls.length;
  };
  expect([scrollTo(2000), scrollTo(2300), scrollTo(2500)]).toEqual([0, 1, 1]);
  // The last cells were lower than expected.
  expect([scrollTo(2400, 2900), scrollTo(2400, 2900)]).toEqual([1, 1]);
  expect([scrollTo(2300, 2900), scrollTo(2400, 2900)]).toEqual([1, 2]);

  products = ['a', 'b'];
  expect([scrollTo(2500, 6000), scrollTo(5400, 6000)]).toEqual([2, 3]);
  // A list that notices its end earlier isn't asked twice.
  products = ['a', 'b', 'c'];
  end.reach();
  expect(scrollTo(8500, 9000)).toBe(4);

  // A page came, but without products.
  products = [...products];
  end.reach();
  expect(scrollTo(8500, 9000)).toBe(4);
});

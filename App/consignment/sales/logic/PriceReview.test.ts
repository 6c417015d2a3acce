/*
 * Checks the price bounds, the accepted entries and the timing of quotes in PriceReview. Fake
 * timers stand for the seller's pauses, and each request for a quote is held open until the test
 * resolves or rejects it, so answers can arrive late or out of order.
 */
import { PriceReview } from './PriceReview';

beforeEach(() => jest.useFakeTimers());

function open(sellingPrice = 999, ratio = 0.3) {
  // Requests are listed in the order they were made, which is how a test picks the one to answer.
  const quotes: { price: number; resolve: (quote: number) => void; reject: () => void }[] = [];
  const review = new PriceReview({
    sellingPrice,
    ratio,
    fetchQuote: (price) =>
      new Promise((resolve, reject) => quotes.push({ price, resolve, reject })),
    onChange: () => undefined,
  });
  const enter = (price: number, pause = 2000) => {
    review.enter(price);
    return jest.advanceTimersByTimeAsync(pause);
  };
  return { review, quotes, enter };
}

// In the first row 999 less 30% is 699.3, which is rounded up to 700 so that the reduction never
// exceeds the ratio.
test.each([
  [999, 0.3, 700],
  [700, 0.7, 210],
  [1000, 0, 1000],
])('%i may be lowered by %f to %i', (price, ratio, minimum) => {
  expect(open(price, ratio).review.minPrice).toBe(minimum);
});

// With the bounds 700 and 999, an entry of 5000 is shown as 999 but not sent, since that is the
// current price.
test.each([
  [699, 699, undefined],
  [700, 700, 700],
  [5000, 999, undefined],
  [NaN, undefined, undefined],
])('an entry of %i shows %s and sends %s', (entry, shown, sent) => {
  const { review } = open();
  review.enter(entry);
  expect([review.state.newPrice, review.getValidPrice()]).toEqual([shown, sent]);
});

test('one quote for each pause, none for a price that has one, none after closing', async () => {
  const { review, quotes, enter } = open();
  // One millisecond short of the pause, so the next entry cancels this timer and 900 is never
  // asked for.
  await enter(900, 1999);
  await enter(950);
  quotes[0].resolve(712);
  // Advancing by nothing still lets the resolved promise run its continuation.
  await jest.advanceTimersByTimeAsync(0);
  await enter(950);
  expect(review.state).toMatchObject({ takeBackValue: 712, isCalculating: false });

  review.enter(800);
  review.stop();
  await jest.advanceTimersByTimeAsync(2000);
  expect(quotes.map(({ price }) => price)).toEqual([950]);
});

test('a quote for an earlier entry changes nothing, whether it comes or fails', async () => {
  const { review, quotes, enter } = open();
  await enter(700);
  // 70 is below the minimum and starts no timer, yet it makes the open quote for 700 outdated.
  await enter(70);
  quotes[0].resolve(525);
  await enter(800, 0);
  await enter(800);
  await enter(900);
  // This is the request for 800, while 900 is the latest entry: its failure must not end the
  // calculation.
  quotes[1].reject();
  await jest.advanceTimersByTimeAsync(0);
  expect(review.state).toMatchObject({ takeBackValue: '-', isCalculating: true });
});

/*
 * Renders a product cell on its own and checks its texts, the running state of its action and
 * where taps on a sold-out product go. A table of props covers the badges, prices and buttons that
 * need no tapping. The other tests keep the callbacks given to the cell, read their recorded calls
 * and drive the cell through the setter it hands out.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ProductItem, type ProductItemProps } from './ProductItem';

const bag = {
  Id: 7,
  Title: 'Reine Small Tote',
  Designer: { Name: 'Valmorane' },
  ImageUrl: 'https://images.example/7.jpg',
  Price: 2800,
  InStock: true,
};

const draw = (props: Partial<ProductItemProps>) =>
  render(<ProductItem item={bag} itemWidth={175} {...props} />);

// A row holds the props, the texts that must appear and those that must not. A discount of 0
// percent still shows its code, because the cell tests for a missing percentage and not for zero.
test.each<[Partial<ProductItemProps>, string[], string[]]>([
  [{}, ['VALMORANE', 'Reine Small Tote', '2,800'], ['SOLD OUT', 'MOVE TO BAG']],
  [{ item: { ...bag, InStock: false } }, ['SOLD OUT'], []],
  [{ shouldShowAddToBagCtaButton: true }, ['MOVE TO BAG'], ['UPDATE']],
  [{ shouldShowAddToBagCtaButton: true, isFromCart: true }, ['UPDATE'], ['MOVE TO BAG']],
  [{ item: { ...bag, DiscountInfo: { PercentOff: 0, Code: 'X1' } } }, ['X1'], []],
  [{ item: { ...bag, DiscountInfo: { PercentOff: 10, Code: '' } } }, [], ['EXTRA']],
  [{ item: { ...bag, IsInExclusiveVipEvent: true } }, ['VIP'], []],
  [
    {
      item: { ...bag, IsInExclusiveVipEvent: true },
      isEventProductListing: true,
      isVipProfile: true,
    },
    [],
    ['VIP'],
  ],
  [{ recentlySoldItem: true, recentlySoldPage: true }, ['Sold at'], []],
  [{ recentlySoldItem: true, recentlySoldPage: true, item: { ...bag, Price: 0 } }, [], ['Sold at']],
])('a cell with %j', (props, shown, hidden) => {
  draw(props);
  shown.forEach((text) => expect(screen.getAllByText(new RegExp(text))).not.toHaveLength(0));
  hidden.forEach((text) => expect(screen.queryByText(new RegExp(text))).toBeNull());
});

test('a cell shows a new price, and leaves another product without the running action', () => {
  const onClickBottomActionButton = jest.fn();
  draw({ onClickBottomActionButton });
  fireEvent.press(screen.getByRole('button'));
  // The setter is taken from the recorded call, so that the test decides when the action starts
  // and ends.
  const [id, isInWishlist, setProcessing] = onClickBottomActionButton.mock.calls[0];
  expect([id, isInWishlist]).toEqual([7, false]);
  act(() => setProcessing(true));
  // This press falls into the running action, and so the count of calls must stay at one.
  fireEvent.press(screen.getByRole('button', { busy: true }));
  expect(onClickBottomActionButton).toHaveBeenCalledTimes(1);

  // Rerendering gives the same cell another product, as a scrolling list does. The running state
  // belongs to product 7: it is gone for 8 and back once 7 returns.
  screen.rerender(<ProductItem item={{ ...bag, Id: 8, Price: 999 }} itemWidth={175} />);
  screen.getByText(/ 999/);
  screen.getByRole('button', { busy: false });
  screen.rerender(<ProductItem item={bag} itemWidth={175} />);
  screen.getByRole('button', { busy: true });
  act(() => setProcessing(false));
  screen.getByRole('button', { busy: false });
});

test('whatever is tapped on a sold-out product opens it', () => {
  const onItemClick = jest.fn();
  const onClickBottomActionButton = jest.fn();
  const item = { ...bag, InStock: false };
  draw({ item, onItemClick, onClickBottomActionButton });
  fireEvent.press(screen.getByText('SOLD OUT'));
  fireEvent.press(screen.getByLabelText('Add to favourites'));
  draw({ item, onItemClick, onClickBottomActionButton, shouldShowAddToBagCtaButton: true });
  fireEvent.press(screen.getByText('MOVE TO BAG'));
  expect(onItemClick.mock.calls).toEqual([[7], [7], [7]]);
  expect(onClickBottomActionButton).not.toHaveBeenCalled();
});

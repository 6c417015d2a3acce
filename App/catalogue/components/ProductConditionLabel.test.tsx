/*
 * Checks which ribbon a product gets and when a press on it reaches the handler, by drawing the
 * label and looking for its English text.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ProductConditionLabel } from './ProductConditionLabel';

type Item = React.ComponentProps<typeof ProductConditionLabel>['item'];

const mint = { Name: 'Mint', UrlName: 'mint' };
const brandNew = { Name: 'Brand New', UrlName: 'brand-new' };

// The second entry has three meanings: a text is the ribbon's wording, '' is an empty place, and
// null is nothing drawn. The third row pins that a pre-owned product keeps its grade although its
// Classification says 'preorder'.
test.each<[Item, string | null]>([
  [{ IsPreOwned: true, Condition: mint }, 'PRE-OWNED: MINT'],
  [{ IsPreOwned: true, Condition: 'Pristine' }, 'PRE-OWNED: PRISTINE'],
  [{ IsPreOwned: true, Condition: mint, Classification: 'preorder' }, 'PRE-OWNED: MINT'],
  [{ StockClassification: 'preorder', Condition: brandNew }, 'PRE-ORDER'],
  [{ StockClassification: '', Classification: 'preorder' }, 'PRE-ORDER'],
  [{ StockClassification: 'PreOrder' }, null],
  [{ IsPreOwned: true, Condition: brandNew }, ''],
  [{ IsPreOwned: true }, ''],
  [{ IsPreOwned: true, Condition: { Name: {}, UrlName: 4 } } as unknown as Item, ''],
  [{ Condition: brandNew }, null],
  [null, null],
])('%j has the ribbon %s', (item, text) => {
  render(<ProductConditionLabel item={item} />);
  // Catches a ribbon that shows where none is due; the exact wording is checked next.
  expect(screen.queryByText(/PRE-/)?.props.children ?? null).toEqual(
    text ? expect.anything() : null,
  );
  if (text) {
    screen.getByText(text);
  }
  // An unknown grade keeps the ribbon's place free; a new product has none.
  expect(screen.toJSON() === null).toBe(text === null);
});

test('only the ribbon of a pre-owned product can be tapped', () => {
  const onClick = jest.fn();
  render(<ProductConditionLabel item={{ StockClassification: 'preorder' }} onClick={onClick} />);
  fireEvent.press(screen.getByText('PRE-ORDER'));
  // Must come before the second drawing: both share the mock, so only a count still at zero proves
  // that the later call came from the pre-owned ribbon.
  expect(onClick).not.toHaveBeenCalled();
  screen.rerender(
    <ProductConditionLabel item={{ IsPreOwned: true, Condition: mint }} onClick={onClick} />,
  );
  fireEvent.press(screen.getByText(/PRE-OWNED/));
  expect(onClick).toHaveBeenCalled();
});

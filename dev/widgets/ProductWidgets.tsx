/*
 * Shows product cells in their many states, then a strip and a grid, using real products from the
 * marketplace. Mounting sets the currency, loads the configuration into the Store and fetches one
 * page of bags; until products arrive, nothing is drawn. Each variation then takes the product at
 * its own position and lays its overrides over it, so the samples differ in picture and name as
 * well as in state.
 */
import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { ProductGrid } from '../../App/catalogue/components/ProductGrid';
import { ProductItem, type ProductItemProps } from '../../App/catalogue/components/ProductItem';
import { ProductStrip } from '../../App/catalogue/components/ProductStrip';
import { setCurrencyCode } from '../../App/core/common/AppConstants';
import type { BrowseResult, ProductListItem } from '../../App/core/common/types/Product';
import { get } from '../../App/core/api/request';
import { ConfigurationActions } from '../../App/core/store/ConfigurationActions';
import { Store } from '../../App/core/store/Store';
import { Sample } from './Sample';

const WIDTH = 175;

/**
 * The second part changes the product's data, the third the properties of the cell around it.
 */
type Variation = [name: string, item: Partial<ProductListItem>, inputs?: Partial<ProductItemProps>];

/**
 * There are twelve variations and the request asks for fifteen products, so a full page gives each
 * its own. When adding entries, keep the count within the page size. Names double as React keys
 * and must differ.
 */
const VARIATIONS: Variation[] = [
  ['plain, in the wishlist', {}, { isInWishlist: true }],
  ['former price', { Price: 1250, StrikethroughPrice: 1500 }],
  ['long prices, reduced', { Price: 12500, StrikethroughPrice: 25000, Discount: 50 }],
  ['from price, VIP event', { IsFromPrice: true, IsInExclusiveVipEvent: true }],
  ['pre-order', { IsPreOwned: false, StockClassification: 'preorder' }],
  ['sold out', { InStock: false }],
  ['promotion code', { DiscountInfo: { PercentOff: 15, Code: 'SALON15' } }],
  ['move to bag', {}, { shouldShowAddToBagCtaButton: true }],
  ['sold out, with button', { InStock: false }, { shouldShowAddToBagCtaButton: true }],
  ['recently sold, in a strip', {}, { recentlySoldItem: true, shouldHideCtaButton: true }],
  [
    'recently sold, on its page',
    {},
    { recentlySoldItem: true, recentlySoldPage: true, shouldHideCtaButton: true },
  ],
  ['sell-back catalogue', {}, { isForSellbackCatalog: true }],
];

/** Cells and grids of products, filled by the marketplace. */
export class ProductWidgets extends Component<object, { products: ProductListItem[] }> {
  override state = { products: [] as ProductListItem[] };

  override async componentDidMount() {
    setCurrencyCode('SGD');
    // Comes before the request so that the configuration is loaded by the time the cells first
    // render.
    await Store.dispatch(ConfigurationActions.ActionCreator.loadConfiguration());
    const { Products = [] } = await get<BrowseResult>('browse?path=/bags&pageSize=15&pageNumber=1');
    this.setState({ products: Products });
  }

  override render() {
    const { products } = this.state;
    // Covers both the time before the answer and an answer without products, as a missing list is
    // replaced by an empty one.
    if (products.length === 0) {
      return null;
    }
    // Not a product but a closing cell, marked by its flag and carrying just a title. The grid
    // gets it after the first five products, as the sixth item. In the cells above it, IsPreOwned
    // is set to true before the overrides are spread, which is why the pre-order variation can
    // still turn it off.
    const contact = { IsDummyLastItem: true, Title: 'Not found?' };
    return (
      <Provider store={Store}>
        <View style={styles.cells}>
          {VARIATIONS.map(([name, item, inputs], index) => (
            <Sample key={name} name={name} isWide>
              <ProductItem
                item={{ ...products[index], IsPreOwned: true, ...item }}
                itemWidth={WIDTH}
                {...inputs}
              />
            </Sample>
          ))}
        </View>
        <Sample name="in one row" isWide>
          <ProductStrip products={products} productItemWidth={140} />
        </Sample>
        <Sample name="sell-back catalogue" isWide>
          <View style={styles.grid}>
            <ProductGrid products={[...products.slice(0, 5), contact]} isForSellbackCatalog />
          </View>
        </Sample>
      </Provider>
    );
  }
}

/**
 * The grid has a fixed height because it stands inside the gallery's scrolling column, which sets
 * no limit of its own.
 */
const styles = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  grid: { height: 800 },
});

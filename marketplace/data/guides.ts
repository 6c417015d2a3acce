/** Sizes: content that the clients receive as JSON text inside `Html`. */
const WOMEN_CLOTHES = ['XS', 'S', 'S', 'M', 'M', 'L', 'XL'].map((size, index) => ({
  display: size,
  countries: [
    { display: 'UK', value: String(4 + index * 2) },
    { display: 'US', value: String(index * 2) },
    { display: 'EU', value: String(32 + index * 2) },
    { display: 'IT', value: String(36 + index * 2) },
    { display: 'JP', value: String(3 + index * 2) },
  ],
}));

/** Men's tables are headed by the British size: the chest, or the collar, in inches. */
const MEN_TOPS = ['XS', 'S', 'M', 'L', 'XL'].map((size, index) => ({
  display: String(34 + index * 2),
  countries: [
    { display: 'STANDARD', value: size },
    { display: 'EU', value: String(44 + index * 2) },
    { display: 'JP', value: String(1 + index) },
  ],
}));

/**
 * The collar grows by half an inch per size: 14.5, 15, 15.5, 16, 16.5. The EU sizes are written
 * out because they skip 40, and that list needs one entry for each size.
 */
const MEN_SHIRTS = ['XS', 'S', 'M', 'L', 'XL'].map((size, index) => ({
  display: String(14.5 + index / 2),
  countries: [
    { display: 'STANDARD', value: size },
    { display: 'EU', value: String([37, 38, 39, 41, 42][index]) },
  ],
}));

/**
 * Counts up in whole EU sizes and subtracts a fixed distance for the other two. With 35, 7, 33 and
 * 30 the first row is EU 35, UK 2, US 5 and the last is EU 41, UK 8, US 11. The rows have no
 * `display` of their own, unlike those for clothes.
 */
function buildShoeSizes(from: number, count: number, toUk: number, toUs: number) {
  return Array.from({ length: count }, (_, index) => ({
    countries: [
      { display: 'EU', value: String(from + index) },
      { display: 'UK', value: String(from + index - toUk) },
      { display: 'US', value: String(from + index - toUs) },
    ],
  }));
}

/**
 * The entries of `category` carry no name, so their order alone tells women's tables, which come
 * first, from men's.
 */
export const SIZE_CHART = {
  category: [
    {
      types: [
        { name: 'clothing', display: 'CLOTHING', sizes: WOMEN_CLOTHES },
        { name: 'shoes', display: 'SHOES', sizes: buildShoeSizes(35, 7, 33, 30) },
      ],
    },
    {
      types: [
        { name: 'top', display: 'TOPS AND KNITWEAR', sizes: MEN_TOPS },
        { name: 'shirt', display: 'SHIRTS', sizes: MEN_SHIRTS },
        { name: 'shoes', display: 'SHOES', sizes: buildShoeSizes(40, 6, 34, 33) },
      ],
    },
  ],
};

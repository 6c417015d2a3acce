let itemsPerRow = 2;

/** Lists that should end with a whole row raise their page sizes to a multiple of this count. */
export const VisibilityManager = {
  get itemsPerRow() {
    return itemsPerRow;
  },

  setItemsPerRow(count: number): void {
    itemsPerRow = count;
  },
};

/** Of every ten banners these two are the small model. */
const SMALL_POSITIONS = [2, 5];

/** Tablets set two large banners side by side; a small one always has its row to itself. */
export function getBannerSize(position: number, windowWidth: number, isTablet: boolean) {
  const isSmall = SMALL_POSITIONS.includes(position % 10);
  const imageWidth = isTablet && !isSmall ? (windowWidth - 60) / 2 : windowWidth - 40;
  return { model: isSmall ? 2 : 1, imageWidth, imageHeight: imageWidth * (isSmall ? 0.6 : 1.3) };
}

export function drawScene({ width, height }) {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><defs><linearGradient id="g" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#efe7dc"/><stop offset="1" stop-color="#b9a78e"/></linearGradient></defs><rect width="${width}" height="${height}" fill="url(#g)"/></svg>`;
}

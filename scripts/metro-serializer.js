/**
 * Expo's serializer for the browser's production build, with one difference. Code that several
 * later screens share is in a file of its own ("__common"). Expo lets the page load that file
 * before it starts, although the first screen needs none of it, and it grows with every screen.
 * Here it comes together with the first later part that is opened. Remove this when Expo can do so.
 */
const { createHash } = require('node:crypto');
const { dirname, join } = require('node:path');

function comeLater(files, graph) {
  const shared = files.find(({ type, filename }) => type === 'js' && /__common-/.test(filename));
  if (!shared) {
    return files;
  }
  refuseImportsOf(new Set(shared.metadata.modulePaths), graph);
  // Asynchronous files get no tag in the page.
  shared.metadata.isAsync = true;

  const source = `{
  let load;
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    get: () => load && ((part) => Promise.all([load('/${shared.filename}'), load(part)])),
    set: (loader) => (load = loader),
  });
}`;
  const hash = createHash('md5').update(source).digest('hex');
  const filename = join(dirname(shared.filename), `__loader-${hash}.js`);
  const metadata = { isAsync: false, requires: [], modulePaths: [] };
  return [{ type: 'js', filename, originFilename: filename, source, metadata }, ...files];
}

/** An import() looks for its module in the part named after it, not in the shared file. */
function refuseImportsOf(sharedPaths, graph) {
  for (const { path, dependencies } of graph.dependencies.values()) {
    for (const { absolutePath, data } of dependencies.values()) {
      if (data.data.asyncType && sharedPaths.has(absolutePath)) {
        throw new Error(
          `${path} loads ${absolutePath} with import(), but several other parts import it ` +
            'plainly. Load it with import() everywhere.',
        );
      }
    }
  }
}

module.exports = (serialize) =>
  Object.assign(async (...input) => {
    const output = await serialize(...input);
    return output.artifacts && input[2].transformOptions.platform === 'web'
      ? { ...output, artifacts: comeLater(output.artifacts, input[2]) }
      : output;
  }, serialize);

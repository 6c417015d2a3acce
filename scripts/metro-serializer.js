/**
 * Expo's serializer for the browser's production build, with one difference. Expo puts all code
 * that several later screens share into one file ("__common") and lets the page load it before it
 * starts, although the first screen needs none of it, and it grows with every screen. Here that
 * file is cut up by folder, and each later part brings only the pieces that it needs. Remove this
 * when Expo can do so.
 */
const { createHash } = require('node:crypto');
const { basename, dirname, join, relative, sep } = require('node:path');

function comeLater(files, graph, options) {
  const shared = files.find(({ type, filename }) => type === 'js' && /__common-/.test(filename));
  if (!shared) {
    return files;
  }
  refuseImportsOf(new Set(shared.metadata.modulePaths), graph);
  const folder = dirname(shared.filename);
  const pieces = [...cutUp(shared, options)].map(([name, modules]) =>
    // Asynchronous files get no tag in the page.
    buildFile(folder, 'shared-' + name, modules.map(({ code }) => code).join(''), {
      isAsync: true,
      modulePaths: modules.map(({ path }) => path),
    }),
  );

  const others = files.filter((file) => file !== shared);
  const needs = {};
  for (const { filename, metadata } of others) {
    metadata.requires &&= metadata.requires.filter((name) => name !== shared.filename);
    if (metadata.isAsync) {
      const used = findUsedModules(metadata.modulePaths, graph);
      needs[basename(filename)] = pieces.flatMap((piece, index) =>
        piece.metadata.modulePaths.some((path) => used.has(path)) ? [index] : [],
      );
    }
  }
  const loader = `{
  const pieces = ${JSON.stringify(pieces.map(({ filename }) => '/' + filename))};
  const needs = ${JSON.stringify(needs)};
  const withPieces = (part) => [...(needs[part.split('/').pop()] ?? []).map((i) => pieces[i]), part];
  let load;
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    get: () => load && ((part) => Promise.all(withPieces(part).map((file) => load(file)))),
    set: (loader) => (load = loader),
  });
}`;
  return [buildFile(folder, '__loader', loader, { isAsync: false }), ...others, ...pieces];
}

function buildFile(folder, name, source, metadata) {
  const filename = join(folder, `${name}-${createHash('md5').update(source).digest('hex')}.js`);
  return {
    type: 'js',
    filename,
    originFilename: filename,
    source,
    metadata: { requires: [], modulePaths: [], ...metadata },
  };
}

/** The file's modules by their package, or by their folder two levels below App. */
function cutUp({ source, metadata }, { createModuleId, projectRoot }) {
  const paths = new Map(metadata.modulePaths.map((path) => [String(createModuleId(path)), path]));
  const pieces = new Map();
  for (const code of source.split(/^(?=__d\()/m)) {
    const id = [...code.matchAll(/\},(\d+),[[{]/g)].at(-1)?.[1];
    const path = paths.get(id);
    if (!path) {
      throw new Error("Expo's shared file has another form now: " + code.slice(-200));
    }
    const [top, first, second] = dirname(relative(projectRoot, path)).split(sep);
    const isOnePackage = top === 'node_modules' && !first.startsWith('@');
    const name = [first, !isOnePackage && second].filter(Boolean).join('-').replace('@', '');
    pieces.set(name, [...(pieces.get(name) ?? []), { path, code }]);
  }
  return pieces;
}

/** The modules, and all that they import plainly. */
function findUsedModules(paths, graph) {
  const used = new Set(paths);
  for (const path of used) {
    for (const { absolutePath, data } of graph.dependencies.get(path)?.dependencies.values() ??
      []) {
      if (!data.data.asyncType) {
        used.add(absolutePath);
      }
    }
  }
  return used;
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
      ? { ...output, artifacts: comeLater(output.artifacts, input[2], input[3]) }
      : output;
  }, serialize);

/**
 * Expo's serializer for the browser's production build, with two differences.
 *
 * Expo puts all code that several later screens share into one file ("__common") and lets the page
 * load it before it starts, although the first screen needs none of it, and it grows with every
 * screen. Here that file is cut up by folder, and each later part brings only the pieces that it
 * needs. Remove this when Expo can do so.
 *
 * And what the first page does need comes as three files, not one: browsers parse each file on a
 * thread of its own.
 */
const { createHash } = require('node:crypto');
const { basename, dirname, join, relative, sep } = require('node:path');

/** After its modules, the entry file has the calls that start the app. */
const START = /^__r\(/m;

function comeLater(files, graph, options) {
  const shared = files.find(({ type, filename }) => type === 'js' && /__common-/.test(filename));
  if (!shared) {
    return files;
  }
  refuseImportsOf(new Set(shared.metadata.modulePaths), graph);
  const folder = dirname(shared.filename);
  const pieces = [...cutUp(shared, options, getFolderName)].map(([name, modules]) =>
    // Asynchronous files get no tag in the page.
    buildFile(folder, 'shared-' + name, joinCode(modules), {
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

function comeSideBySide(files, options) {
  const entry = files.find(({ source, type }) => type === 'js' && START.test(source));
  const start = entry.source.search(START);
  const groups = cutUp({ ...entry, source: entry.source.slice(0, start) }, options, getStartName);
  const [own, ...others] = ['index', 'react-and-labels', 'packages'].map((name) =>
    buildFile(
      dirname(entry.filename),
      name,
      joinCode(groups.get(name)) + (name === 'index' ? entry.source.slice(start) : ''),
      { isAsync: false, requires: [...entry.metadata.requires] },
    ),
  );
  own.metadata.requires.push(...others.map(({ filename }) => filename));
  return files.flatMap((file) => (file === entry ? [...others, own] : [file]));
}

/** Three groups of about one size: the English labels make up React's. */
function getStartName(path) {
  if (!path.startsWith('node_modules')) {
    return path.endsWith('en.json') ? 'react-and-labels' : 'index';
  }
  return path.includes('react-dom') ? 'react-and-labels' : 'packages';
}

/** A module's package, or its folder two levels below App. */
function getFolderName(path) {
  const [top, first, second] = dirname(path).split(sep);
  const isOnePackage = top === 'node_modules' && !first.startsWith('@');
  return [first, !isOnePackage && second].filter(Boolean).join('-').replace('@', '');
}

const joinCode = (modules) => modules.map(({ code }) => code).join('');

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

/** The file's modules in groups, which `getName` names by a module's path in the project. */
function cutUp({ source, metadata }, { createModuleId, projectRoot }, getName) {
  const paths = new Map(metadata.modulePaths.map((path) => [String(createModuleId(path)), path]));
  const pieces = new Map();
  for (const code of source.split(/^(?=__d\()/m)) {
    const id = [...code.matchAll(/\},(\d+),[[{]/g)].at(-1)?.[1];
    const path = paths.get(id);
    if (!path) {
      throw new Error("Expo's files have another form now: " + code.slice(-200));
    }
    const name = getName(relative(projectRoot, path));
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
    const [, , graph, options] = input;
    if (!output.artifacts || graph.transformOptions.platform !== 'web') {
      return output;
    }
    const files = comeLater(output.artifacts, graph, options);
    return { ...output, artifacts: comeSideBySide(files, options) };
  }, serialize);

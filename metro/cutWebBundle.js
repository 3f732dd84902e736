// Expo puts whatever two lazy screens share into a file that every start loads, so the start would grow with every
// feature. Here Expo makes one whole bundle, and its modules are dealt out as `dealModules` says.
const { createHash } = require('node:crypto');
const { existsSync } = require('node:fs');
const path = require('node:path');
const { dealModules } = require('./dealModules');

const FOLDER = '_expo/static/js/web';

function expect(isSo, what) {
  if (!isSo) throw new Error(`Metro's output has changed (${what}): see metro/cutWebBundle.js`);
}

/** Wraps Expo's serializer. Phones, the development server and builds with source maps pass through. */
const cutWebBundle = (serialize) => async (entry, preModules, graph, options) => {
  const asked = options.serializerOptions;
  const isWebExport = graph.transformOptions.platform === 'web' && !options.dev && asked?.splitChunks;
  if (!isWebExport || asked.includeSourceMaps) return serialize(entry, preModules, graph, options);

  const unsplit = { ...options, serializerOptions: { ...asked, splitChunks: false } };
  const { artifacts, assets } = await serialize(entry, preModules, graph, unsplit);
  const [bundle, ...more] = artifacts.filter(({ type }) => type === 'js');
  expect(bundle && more.length === 0, 'not one bundle');

  const nameOf = (file) => path.relative(options.projectRoot, file).replaceAll(path.sep, '/');
  const idOf = new Map([...graph.dependencies.keys()].map((file) => [nameOf(file), options.createModuleId(file)]));
  const { before, definitions, after } = takeApart(bundle.source);
  expect(definitions.size === idOf.size && [...idOf.values()].every((id) => definitions.has(id)), 'other modules');
  const codeOf = (modules) => modules.map((name) => definitions.get(idOf.get(name))).join('');

  const hasRoutes = (folder) => existsSync(path.join(options.projectRoot, folder, 'routes.ts'));
  const { start, files, filesOfImport } = dealModules(nameOf(entry), importsIn(graph, nameOf), hasRoutes);

  const script = (name, source, isAsync) => ({
    ...bundle,
    filename: `${FOLDER}/${name}-${createHash('sha256').update(source).digest('hex').slice(0, 10)}.js`,
    metadata: { ...bundle.metadata, isAsync },
    source,
  });
  // Its last line tells that a file has come whole.
  const later = [...files].map(([name, modules]) =>
    script(name, `${codeOf(modules)}__files.arrived[${JSON.stringify(name)}]=true;\n`, true),
  );
  const names = [...files.keys()];
  const base = (graph.transformOptions.customTransformOptions?.baseUrl ?? '').replace(/\/+$/, '');
  // Read by importWithFiles.js.
  const table = {
    names,
    arrived: {},
    addresses: later.map(({ filename }) => `${base}/${filename}`),
    ofModule: Object.fromEntries(
      [...filesOfImport].map(([target, needed]) => [idOf.get(target), needed.map((name) => names.indexOf(name))]),
    ),
  };
  const first = script(
    'start',
    `${before}globalThis.__files=${JSON.stringify(table)};\n${codeOf(start)}${after}`,
    false,
  );
  return { artifacts: [first, ...later, ...artifacts.filter((artifact) => artifact !== bundle)], assets };
};

/** A bundle is Metro's runtime, one `__d(factory,id,[ids]);` for each module, and the `__r(id);` that run it. */
function takeApart(source) {
  const [, body, after] = /^(.*?\n)((?:__r\(\d+\);\n?)+)$/s.exec(source) ?? [];
  expect(after, 'no __r at the end');
  const [before, ...modules] = body.split(/^(?=__d\()/m);
  const definitions = new Map(modules.map((code) => [Number(/,(\d+),\[[^[\]]*\]\);\s*$/.exec(code)?.[1]), code]));
  expect(definitions.size === modules.length, 'modules without an id');
  return { before, definitions, after };
}

/** For each module what it imports: `now` with an import statement, `later` with `import()`. */
function importsIn(graph, nameOf) {
  const imports = new Map();
  for (const [file, { dependencies }] of graph.dependencies) {
    const edges = { now: [], later: [] };
    for (const { absolutePath, data } of dependencies.values()) {
      const kind = data.data.asyncType;
      // An optional package that isn't installed, or a module that is only named.
      if (!graph.dependencies.has(absolutePath) || kind === 'weak') continue;
      expect(!kind || kind === 'async', `an import of the kind "${kind}"`);
      edges[kind ? 'later' : 'now'].push(nameOf(absolutePath));
    }
    imports.set(nameOf(file), edges);
  }
  return imports;
}

module.exports = { cutWebBundle };

/**
 * Which module goes into which file of the web client. The start gets what the entry imports and nothing else. Every
 * feature, other folder of `src` and package gets one file for what only its own `import()` targets need, and one,
 * "…-shared", for what others need too.
 *
 * @param {string} entry Modules are named by their paths in the project.
 * @param {Map<string, { now: string[], later: string[] }>} imports
 * @param {(folder: string) => boolean} hasRoutes Tells the features that lie inside another folder.
 */
function dealModules(entry, imports, hasRoutes) {
  const start = reachedFrom(entry, imports);
  refuseStores(start);

  const targets = new Set([...imports.values()].flatMap(({ later }) => later));
  const needs = [...targets].map((target) => ({
    target,
    modules: [...reachedFrom(target, imports).keys()].filter((name) => !start.has(name)),
  }));

  const owners = new Map([...imports.keys()].map((name) => [name, ownerOf(name, hasRoutes)]));
  const shared = new Set(
    needs.flatMap(({ target, modules }) => modules.filter((name) => owners.get(name) !== owners.get(target))),
  );
  const fileOf = (name) => `${owners.get(name)}${shared.has(name) ? '-shared' : ''}`;

  /** @type {Map<string, string[]>} */
  const files = new Map();
  for (const name of new Set(needs.flatMap(({ modules }) => modules))) {
    files.set(fileOf(name), [...(files.get(fileOf(name)) ?? []), name]);
  }
  const filesOfImport = new Map(needs.map(({ target, modules }) => [target, [...new Set(modules.map(fileOf))]]));
  return { start: [...start.keys()], files, filesOfImport };
}

/** All that comes with a module, each with the one that imports it. */
function reachedFrom(first, imports) {
  const importers = new Map([[first, undefined]]);
  for (const name of importers.keys()) {
    for (const next of imports.get(name).now) if (!importers.has(next)) importers.set(next, name);
  }
  return importers;
}

function refuseStores(start) {
  const stores = [...start.keys()].find((name) => /^src\/(?!app\/).+\/stores\.ts$/.test(name));
  if (!stores) return;
  const chain = [];
  for (let name = stores; name; name = start.get(name)) chain.unshift(name);
  throw new Error(`A feature's stores would load at every start. Reach them by import():\n  ${chain.join('\n  → ')}`);
}

function ownerOf(name, hasRoutes) {
  const inPackage = /.*node_modules\/@?((?<=@)[^/]+\/[^/]+|[^/]+)/.exec(name);
  if (inPackage) return inPackage[1].replace('/', '-');
  const [top, folder, inner] = name.split('/').slice(0, -1);
  if (top !== 'src' || !folder) return 'other';
  return inner && hasRoutes(`src/${folder}/${inner}`) ? `${folder}-${inner}` : folder;
}

module.exports = { dealModules };

// What `import()` becomes. In a cut web client it first fetches the module's files side by side: none of its modules may
// run before all are there, since Metro remembers one that has failed as broken for good.
const importModule = require('expo/internal/async-require-module');

/** After so long a file counts as failed. If it still comes, the next try finds it. */
const PATIENCE = 30_000;

/** How often each file has failed, by its place in the table. */
const failures = [];

// Expo's loader fetches each address once, and takes whatever comes for the file: a hotspot's page too.
const load = (address) => globalThis[`${globalThis.__METRO_GLOBAL_PREFIX__ ?? ''}__loadBundleAsync`](address);

async function fetchFile({ names, addresses, arrived }, place) {
  if (arrived[names[place]]) return;
  const failed = failures[place] ?? 0;
  await new Promise((ended) => {
    setTimeout(ended, PATIENCE);
    // Another address gets past the loader's memory and the browser's.
    load(failed ? `${addresses[place]}?again=${failed}` : addresses[place]).then(ended, ended);
  });
  if (arrived[names[place]]) return;
  failures[place] = failed + 1;
  throw new Error(`${addresses[place]} did not arrive`);
}

function importWithFiles(id, ...more) {
  const table = globalThis.__files;
  if (!table) return importModule(id, ...more);
  const files = table.ofModule[id].map((place) => fetchFile(table, place));
  return Promise.all(files).then(() => importModule(id, ...more));
}

module.exports = Object.assign(importWithFiles, importModule);

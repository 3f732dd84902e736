// What `import()` becomes. In a cut web client it first fetches the module's files side by side: none of its modules may
// run before all are there, since Metro remembers one that has failed as broken for good.
const importModule = require('expo/internal/async-require-module');

// Expo's loader fetches each address once, and anew after a failure.
const fetchFile = (address) => globalThis[`${globalThis.__METRO_GLOBAL_PREFIX__ ?? ''}__loadBundleAsync`](address);

function importWithFiles(id, ...more) {
  const table = globalThis.__files;
  if (!table) return importModule(id, ...more);
  const files = table.ofModule[id].map((place) => fetchFile(table.addresses[place]));
  return Promise.all(files).then(() => importModule(id, ...more));
}

module.exports = Object.assign(importWithFiles, importModule);

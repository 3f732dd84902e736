/*
 * Feeds small import graphs to the function that deals modules out to the start bundle and to
 * lazily loaded files. Plain imports count as needed at once and marked ones as loaded later. The
 * result gives the modules of the start, the content of each file and the files each lazy import
 * has to load.
 */
import { dealModules } from '../../metro/dealModules';

/** For each module what it imports; "~" marks an `import()`. */
function deal(graph: Record<string, string[]>) {
  // Modules that are only imported get an entry too, with no edges of their own. The Map below
  // merges repeated names.
  const names = [...Object.keys(graph), ...Object.values(graph).flat()].map((name) => name.replace('~', ''));
  const edgesOf = (all: string[] = []) => ({
    now: all.filter((name) => !name.startsWith('~')),
    later: all.filter((name) => name.startsWith('~')).map((name) => name.slice(1)),
  });
  const imports = new Map(names.map((name) => [name, edgesOf(graph[name])]));
  return dealModules('index.ts', imports, (folder) => folder === 'src/sports/classic');
}

test('what lazy screens share stays out of the start, and a screen brings no other feature’s screens', () => {
  const { start, files, filesOfImport } = deal({
    'index.ts': ['src/ui/Txt.tsx', '~src/wallet/Pay.tsx', '~src/sports/classic/Match.tsx'],
    'src/wallet/Pay.tsx': ['src/ui/Txt.tsx', 'src/wallet/stores.ts', '~node_modules/@codes/qr/index.js'],
    'src/sports/classic/Match.tsx': ['src/wallet/stores.ts'],
    'src/wallet/stores.ts': ['node_modules/a/node_modules/big/index.js'],
  });
  expect(start).toEqual(['index.ts', 'src/ui/Txt.tsx']);
  // Both lazy screens need the wallet stores, so those go to a shared file and only the screen
  // itself stays here.
  expect(files.get('wallet')).toEqual(['src/wallet/Pay.tsx']);
  // A nested package is named after its innermost folder, so the one inside a becomes big-shared.
  expect(Object.fromEntries(filesOfImport)).toEqual({
    'src/wallet/Pay.tsx': ['wallet', 'wallet-shared', 'big-shared'],
    'src/sports/classic/Match.tsx': ['sports-classic', 'wallet-shared', 'big-shared'],
    'node_modules/@codes/qr/index.js': ['codes-qr'],
  });
});

test('a start that reaches a feature’s stores is refused, with the way there', () => {
  const graph = {
    'index.ts': ['src/app/root/stores.ts', 'src/home/Home.tsx'],
    'src/home/Home.tsx': ['src/chat/stores.ts'],
  };
  // The error names each step from the entry to the store, here over the home screen.
  expect(() => deal(graph)).toThrow(/index.ts\s+→ src\/home\/Home.tsx\s+→ src\/chat\/stores.ts/);
});

/**
 * The pieces of the UI kit on pages of their own, to look at and to take pictures of: `node test/gallery/show.mjs`.
 * Add a page by a line in `pages`; its name is the hash of its address.
 */
import { registerRootComponent } from 'expo';
import { type ComponentType, lazy, Suspense } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

const pages: Record<string, ComponentType> = {
  buttons: lazy(() => import('./buttons')),
  choices: lazy(() => import('./choices')),
  rows: lazy(() => import('./rows')),
  states: lazy(() => import('./states')),
  tabs: lazy(() => import('./tabs')),
  dialogs: lazy(() => import('./dialogs')),
  forms: lazy(() => import('./forms')),
  lists: lazy(() => import('./lists')),
  details: lazy(() => import('./details')),
  tables: lazy(() => import('./tables')),
  months: lazy(() => import('./months')),
  pictures: lazy(() => import('./pictures')),
  icons: lazy(() => import('./icons')),
};

function Gallery() {
  const Page = pages[location.hash.slice(1)] ?? pages.buttons;
  return <SafeAreaProvider>{Page && <Suspense>{<Page />}</Suspense>}</SafeAreaProvider>;
}

window.addEventListener('hashchange', () => location.reload());
registerRootComponent(Gallery);

import type { RefObject } from 'react';
import type { FlatList } from 'react-native';

/** For a list with `maintainVisibleContentPosition`, which phones know and browsers don't. */
export function useKeptPlace(_list: RefObject<FlatList | null>) {}

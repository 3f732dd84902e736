import { useRoute } from '@react-navigation/native';
import type { RouteName, Routes } from './routes';

/** The params that the screen was opened with; an empty record when it was opened without. */
export const useParams = <Name extends RouteName>(_route: Name) =>
  (useRoute().params ?? {}) as Exclude<Routes[Name], undefined>;

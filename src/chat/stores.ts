import { interactionHallNavigation } from './interactionHallNavigationStore';

export const chatStores = { interactionHallNavigation };

type ChatStores = typeof chatStores;

declare module '@/app/lib/stores' {
  interface Stores extends ChatStores {}
}

import { addStores } from '@/app/lib/stores';
import { interactionHallNavigation } from './interactionHallNavigationStore';

export const chatStores = addStores({ interactionHallNavigation });

import { securityCenter } from './securityCenterStore';

export const securityStores = { securityCenter };

type SecurityStores = typeof securityStores;

declare module '@/app/lib/stores' {
  interface Stores extends SecurityStores {}
}

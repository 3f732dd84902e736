/**
 * The routes by name with their params: small plain values, `undefined` where there are none. Each feature's
 * `routes.ts` adds its own with `declare module`, so that every `navigate` is checked without imports upwards.
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Routes {}

export type RouteName = keyof Routes;

/** The params may be left out where the route has none, or none that must be given. */
export type ParamsOf<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];

/** The five tabs, in the order of the bar. Two stack routes show it: `Main` begins at home, `LobbyMain` in the lobby. */
export const TABS = ['Home', 'Result', 'Lobby', 'Order', 'Member'] as const;
export type TabName = (typeof TABS)[number];
export const isTab = (name: string): name is TabName => (TABS as readonly string[]).includes(name);

declare module '@/app/navigation/routes' {
  interface Routes {
    Splash: undefined;
    Guide: undefined;
    Main: { screen?: TabName } | undefined;
    /** `preference` is handed to the lobby. */
    LobbyMain: { preference?: string } | undefined;
  }
}

/** The brand colours. The client has one theme. */
export const ThemeNames = { PRIMARY_RED: 'primaryRed', SECONDARY_ORANGE: 'secondaryOrange' } as const;

export const tColors = {
  themeName: ThemeNames.PRIMARY_RED as (typeof ThemeNames)[keyof typeof ThemeNames],
  primary: '#CC0000',
  primaryBg: '#CC0000',
  secondary: '#333',
  secondaryBg: '#333',
  666: '#666',
  tertiaryBg: '#CC0000',
  marqueeBg: 'rgba(0,0,0,0)',
  lottery: {
    footer: { bg: '#FFF', border: '#e5e5e5', color: '#333', leftBtnBg: '#ffefef', centerCellBg: 'rgba(0,0,0,0)' },
  },
  tabBg: '#fafcff',
  tabBorder: '#e5e5e5',
  tabInactiveTintColor: '#7a86a2',
  tabActiveTintColor: '#CC0000',
};

// What a bet may ask or lead to, in both sections: import it before anything else.
jest.mock('@/ui/dialogs/alerts');
jest.mock('@/sports/shared/oddsChange');
jest.mock('@/app/session/trustDevice', () => ({ trustDevice: { showModalOrTo: jest.fn() } }));
jest.mock('@/lottery/play/insufficientBalance');
jest.mock('@/app/navigation/navigation', () => ({
  ...jest.requireActual('@/app/navigation/navigation'),
  navigate: jest.fn(),
}));

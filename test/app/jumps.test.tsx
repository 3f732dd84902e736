import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useBackControl } from '@/app/navigation/backControl';
import {
  beginJump,
  closeCard,
  currentRouteName,
  endJump,
  endSignIn,
  goBack,
  navigate,
  navigator,
} from '@/app/navigation/navigation';

const Stack = createNativeStackNavigator();
const Blank = () => null;
const onBack = jest.fn();
const Asking = () => {
  useBackControl(onBack);
  return null;
};

test('a login ends where it began; one that was left leaves no way back behind', () => {
  render(
    <NavigationContainer ref={navigator}>
      <Stack.Navigator>
        {['Main', 'DeepLottery', 'Betting', 'Login', 'NormalRegist'].map((name) => (
          <Stack.Screen key={name} name={name} component={Blank} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const after = (...moves: (() => void)[]) => {
    for (const move of moves) act(move);
    return currentRouteName();
  };
  const openSlip = [beginJump, () => navigate('Betting', { id: 1 })];
  const logIn = [beginJump, () => navigate('Login')];

  after(() => navigate('DeepLottery', { id: 1, categoryId: 1 }));
  expect(after(...openSlip, ...logIn, () => navigate('NormalRegist'), endSignIn)).toBe('Betting');
  expect(after(...logIn, goBack, endJump)).toBe('DeepLottery');
});

test('a jump back over several screens asks none of them', () => {
  render(
    <NavigationContainer ref={navigator}>
      <Stack.Navigator>
        <Stack.Screen name="Main" component={Blank} />
        {['LobbyMain', 'SportsMain', 'AllLeague'].map((name) => (
          <Stack.Screen key={name} name={name} component={Asking} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigate('LobbyMain'));
  const lobby = navigator.getCurrentRoute()?.key as string;
  act(() => navigate('SportsMain', { id: 1 }));
  act(() => navigate('AllLeague', { id: 2 }));
  act(goBack);
  expect([currentRouteName(), onBack.mock.calls.length]).toEqual(['AllLeague', 1]);
  act(() => closeCard(lobby));
  expect([currentRouteName(), onBack.mock.calls.length]).toEqual(['Main', 1]);
});

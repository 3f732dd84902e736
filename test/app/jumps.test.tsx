import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import {
  beginJump,
  currentRouteName,
  endJump,
  endSignIn,
  goBack,
  navigate,
  navigator,
} from '@/app/navigation/navigation';

const Stack = createNativeStackNavigator();
const Blank = () => null;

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

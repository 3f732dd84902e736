/*
 * Serves two kinds of figures: its start is held beside the client's, and taps on its one button
 * beside taps in the client. The text comes from a MobX store through an observer, and the tabs
 * sit inside a native stack, so the libraries' own cost is part of what is measured.
 */
import '@expo/metro-runtime';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Pressable, Text } from 'react-native';

// The smallest client of the same stack: what a start costs before anything of ours.
const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
const store = makeAutoObservable({ text: 'empty home' });

/**
 * aria-pressed has to follow each tap, for tapToPaint waits until it changes. The text 7 is the
 * name by which the button is found.
 */
function Ball() {
  const [isChosen, setChosen] = useState(false);
  const style = { width: 44, height: 44, borderRadius: 22, backgroundColor: isChosen ? 'red' : 'white' };
  return (
    <Pressable role="button" aria-pressed={isChosen} style={style} onPress={() => setChosen(!isChosen)}>
      <Text>7</Text>
    </Pressable>
  );
}

const Home = observer(() => (
  <>
    <Text>{store.text}</Text>
    <Ball />
  </>
));
/**
 * Tabs are lazy by default, so Member isn't rendered until it is opened, and only one button 7
 * exists.
 */
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Home" component={Home} />
    <Tab.Screen name="Member" component={Home} />
  </Tab.Navigator>
);

registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Main" component={Tabs} />
    </Stack.Navigator>
  </NavigationContainer>
));

import '@expo/metro-runtime';
import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';

// What scrolling a recycled list costs before anything of ours: one text a row.
const rows = Array.from({ length: 2000 }, (_, id) => `五分时时彩 ${id}期`);

registerRootComponent(() => (
  <View style={{ flex: 1 }}>
    <FlashList data={rows} renderItem={({ item }) => <Text style={{ height: 64 }}>{item}</Text>} />
  </View>
));

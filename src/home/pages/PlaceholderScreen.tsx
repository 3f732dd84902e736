import { useRoute } from '@react-navigation/native';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';

/** For a route that has a name and nothing else. */
export function PlaceholderScreen() {
  const { name } = useRoute();
  return (
    <Screen title={name} backgroundColor="rgba(60, 60, 60, .5)">
      <Txt>Hi im {name}</Txt>
    </Screen>
  );
}

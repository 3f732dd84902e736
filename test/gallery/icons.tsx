/*
 * Draws the icons of both sets in small cells with their names beneath, so a name can be looked up
 * by its picture.
 */
import { View } from 'react-native';
import { Icon } from '@/ui/pictures/Icon';
import { lineIcons } from '@/ui/pictures/lineIcons';
import { ownIcons } from '@/ui/pictures/ownIcons';
import { Txt } from '@/ui/text/Txt';
import { across, Group, Page } from './parts';

export default function Icons() {
  // Object.keys yields plain strings, hence the cast. A name present in both sets would appear
  // twice and repeat a React key.
  const names = [...Object.keys(ownIcons), ...Object.keys(lineIcons)] as (keyof typeof lineIcons)[];
  return (
    <Page>
      <Group title="图标" style={{ ...across, gap: 4 }}>
        {names.map((name) => (
          <View key={name} style={{ width: 48, height: 52, alignItems: 'center' }}>
            <Icon name={name} />
            <Txt size={10} center lines={2} style={{ fontSize: 7, lineHeight: 9 }}>
              {name}
            </Txt>
          </View>
        ))}
      </Group>
    </Page>
  );
}

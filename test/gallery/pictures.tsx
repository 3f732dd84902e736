import { View } from 'react-native';
import { TileGrid } from '@/ui/lists/TileGrid';
import { Disc, GamePicture, UserPicture } from '@/ui/pictures/Disc';
import { Icon } from '@/ui/pictures/Icon';
import { Illustration } from '@/ui/pictures/illustrations';
import { CachedImage, ContainedImage } from '@/ui/pictures/images';
import { across, Group, Page } from './parts';

const picture =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' width='160' height='80'%3E%3Crect width='160' height='80' fill='%230f6397'/%3E%3Ccircle cx='80' cy='40' r='30' fill='%23fff'/%3E%3C/svg%3E";
const kinds = [1, 2, 3, 5, 8, 6, 4, 9, 'football', 'basketball', 'slots'] as const;

const entries = [
  { icon: 'wallet', label: '存款充值', onPress: () => undefined },
  { icon: 'percent', label: '自助返水记录', onPress: () => undefined },
  { icon: 'list-checks', label: '我的任务', dot: true, onPress: () => undefined },
  { icon: 'piggy-bank', label: '余额生金', onPress: () => undefined },
] as const;

export default function Pictures() {
  return (
    <Page>
      <Group title="游戏图" style={{ ...across, gap: 20 }}>
        {kinds.map((kind) => (
          <GamePicture key={kind} kind={kind} />
        ))}
        <UserPicture />
        <Disc icon="wallet" color="#fbeeee" iconColor="#CC0000" size={45} />
        <Disc icon="lock" color="#0f6397" />
      </Group>
      <TileGrid discs tiles={entries} />
      <TileGrid tiles={entries} />
      <Group title="图片" style={across}>
        <CachedImage source={{ uri: picture }} style={{ width: 80, height: 60 }} />
        <ContainedImage source={{ uri: picture }} containerStyle={{ width: 80, height: 60 }} />
        <CachedImage source={{ uri: 'http://127.0.0.1:9/none.png' }} style={{ width: 80, height: 60 }} />
      </Group>
      <Group title="插图" style={across}>
        <Illustration name="empty" />
        <Illustration name="failed" />
        <Illustration name="offline" />
        <Illustration name="guest" />
        <Illustration name="cards" />
        <Illustration name="wallet" />
      </Group>
      <Group title="底部图标" style={across}>
        {(['house', 'trophy', 'balls', 'receipt-text', 'user-round'] as const).map((name) => (
          <View key={name} style={{ flexDirection: 'row' }}>
            <Icon name={name} size={22} color="#7a86a2" />
            <Icon name={name} size={22} color="#CC0000" chosen />
          </View>
        ))}
      </Group>
    </Page>
  );
}

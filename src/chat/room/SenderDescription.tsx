/*
 * Draws the line above a bubble: the name, a nickname in brackets, a VIP badge and one label. The
 * label and the right to see groups come from the chat store, the level names from the cashback
 * store. While the levels haven't been loaded the badge is simply left out, and it appears once
 * they arrive.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { promotionStores } from '@/promotions/stores';
import { VIPDisplayLevelButton } from '@/promotions/vip/VIPDisplayLevelButton';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { botLabel, identifyGroup } from '../names';
import { chatStores } from '../stores';
import type { BubbleMessage } from './messages';

/** Who has sent a message. That he is no person everybody is told; his group, administrators alone. */
export const SenderDescription = observer(function SenderDescription({ msgData }: { msgData: BubbleMessage }) {
  const { auth, InteractiveMsg, cashback } = useStores(chatStores, promotionStores);
  const { user, msgInfo } = msgData;
  // A follow result may come without a sender: it then goes by the one whom it names.
  const player = msgData.type === 'order' && msgData.orderType === 'follow' ? msgData.orderInfo.playerName : '';
  // The real name comes first; `player` is empty for everything but a follow result.
  const bot = botLabel(InteractiveMsg.bots, user.realName || player);
  // A bot label rules out the group, so the two never stand side by side.
  const group = InteractiveMsg.isAdmin && !bot ? identifyGroup(msgInfo?.group) : '';
  // The level's id may be a number, so it is compared as text: 3 matches `'3'`. A message without
  // a level matches none, as even a missing id turns into the text `'undefined'`.
  const level = cashback.vipLevelList.find(({ uvcId }) => String(uvcId) === msgInfo?.vipLevel);

  return (
    <View style={styles.line}>
      <Txt size={12} tone="muted" lines={1} style={styles.name}>
        {user.name}
        {user.nickname ? ` (${user.nickname})` : ''}
      </Txt>
      {Number(auth.user.vipSwitch) === 1 && level?.gradeName ? (
        <View style={styles.badge}>
          <VIPDisplayLevelButton levelName={level.gradeName} size={15} textStyle={styles.grade} />
        </View>
      ) : null}
      {bot || group ? (
        <Txt size={12} tone="primary" style={styles.label}>
          {bot || group}
        </Txt>
      ) : null}
    </View>
  );
});

/**
 * Only the name may shrink: a long one is cut short while the badge and the label keep their
 * width.
 */
const styles = StyleSheet.create({
  line: { height: 17, maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  badge: { marginLeft: space.tiny, pointerEvents: 'none' },
  grade: { fontSize: 9, lineHeight: 11 },
  label: { flexShrink: 0 },
});

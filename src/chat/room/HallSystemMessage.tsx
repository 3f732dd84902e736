/*
 * Draws a system message as a pill in the middle of the list. An `envelope` message is a ready
 * line in which only the taker's name is replaced; the other kind is put together from the names
 * and the amount in `info`. Both send their names through `called`.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { Mark, Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { botLabel, shownName } from '../names';
import { chatStores } from '../stores';
import type { SystemMessage } from './messages';

const TAKEN = '领取了你的红包';

/** Who has taken a share of whose envelope, on a line in the middle. */
export const HallSystemMessage = observer(function HallSystemMessage(props: { currentMessage: SystemMessage }) {
  const { isAdmin, bots } = useStores(chatStores).InteractiveMsg;
  const message = props.currentMessage;
  // An empty nickname also falls back to the user name. The bot label goes by the user name even
  // when the nickname is shown.
  const called = (userName?: string, nickname?: string) =>
    `${nickname || shownName(userName, isAdmin)}${botLabel(bots, userName)}`;
  // In `tom领取了你的红包` the phrase starts at 3, so `tom` is replaced and the rest kept. The last
  // occurrence counts, as a name may contain the phrase. Without it, -1 becomes 0 and the whole
  // line stays.
  const withTaker = (line: string) => {
    const end = Math.max(0, line.lastIndexOf(TAKEN));
    return called(line.slice(0, end)) + line.slice(end);
  };

  return (
    <View style={styles.pill}>
      {message.type === 'envelope' ? (
        <Txt size={12} tone="primary" center>
          {withTaker(message.text)}
        </Txt>
      ) : (
        <Txt size={12} center>
          <Mark tone="primary">{called(message.info.userName, message.info.userNickname)}</Mark>
          {` 抢到 ${called(message.info.toUserName, message.info.toUserNickname)} 红包 `}
          <Mark tone="primary">{message.info.amount}</Mark>
          {' 元'}
        </Txt>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    maxWidth: '90%',
    marginVertical: space.tiny,
    paddingVertical: 3,
    paddingHorizontal: space.small,
    borderRadius: 12,
    backgroundColor: 'rgba(0, 0, 0, .2)',
  },
});

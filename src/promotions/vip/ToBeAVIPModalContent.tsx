/*
 * Draws a dialog card that tells a user what he has bet so far and how much more makes him a VIP.
 * The prop `state` picks one of three bodies: a spinner, a retry button, or the sentence with both
 * figures. The header, the footer buttons and the link to the gifts are outside that choice, so
 * they stay while the figures load or have failed. The card loads nothing and keeps no state;
 * figures and handlers come from the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { TextButton } from '@/ui/controls/buttons';
import { CardButtons, DialogCard } from '@/ui/dialogs/DialogCard';
import { Icon } from '@/ui/pictures/Icon';
import { Rings } from '@/ui/pictures/Rings';
import { Spinner } from '@/ui/screen/Spinner';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

interface Props {
  /**
   * Both figures are printed as given, without rounding. The defaults 0 and 5 replace undefined,
   * so a caller that has no figures yet must pass `state`, or the user reads the defaults as his
   * own.
   */
  alreadyBet?: number | string;
  nextLevelBet?: number | string;
  /** In place of the figures, while they aren't there. */
  state?: 'loading' | 'failed';
  /**
   * Reached only from the `failed` body. The caller has to move `state` on itself.
   */
  onRetry?: () => unknown;
  onIKnowPress: () => unknown;
  onGoToPlayPress: () => unknown;
  onCheckVIPGiftPress: () => unknown;
}

/** How far somebody is from his first VIP level. */
export function ToBeAVIPModalContent({ alreadyBet = 0, nextLevelBet = 5, state, onRetry, ...actions }: Props) {
  // A window 375 wide gives a card of 295, and the rings in the header are centred on half of that
  // same value.
  const width = useViewport().width - 80;
  return (
    <DialogCard
      width={width}
      contentStyle={styles.content}
      header={
        <View style={styles.head}>
          <Rings x={width / 2} y={100} />
          <Icon name="crown" size={48} color={tones.white} />
        </View>
      }
      footer={
        <CardButtons
          buttons={[
            { text: '我知道了', style: styles.quiet, onPress: actions.onIKnowPress },
            { text: '去玩游戏', onPress: actions.onGoToPlayPress },
          ]}
        />
      }
    >
      <Txt size={16} bold center>
        如何成为VIP
      </Txt>
      <View style={styles.text}>
        {state === 'loading' ? (
          <Spinner />
        ) : state === 'failed' ? (
          <TextButton text="加载失败，请重试" onPress={onRetry} />
        ) : (
          <Txt tone="muted" center>
            您目前VIP的累计投注为
            <Mark tone="primary">{alreadyBet}</Mark>
            元，只要再有效投注
            <Mark tone="primary">{nextLevelBet}</Mark>
            元，就可以立即成为VIP来获得更多奖励和使用自助返水功能!
          </Txt>
        )}
      </View>
      <TextButton text="查看VIP奖励" onPress={actions.onCheckVIPGiftPress} />
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  head: { height: 100, alignItems: 'center', justifyContent: 'center', backgroundColor: tones.primary },
  content: { padding: space.medium, alignItems: 'center' },
  text: { minHeight: 100, marginVertical: space.small, justifyContent: 'center' },
  quiet: { color: tones.main },
});

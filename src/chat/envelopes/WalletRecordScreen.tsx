import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixed } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { useNewSession } from '@/app/navigation/useVisit';
import { ContactButton } from '@/app/session/ContactButton';
import { hallNameOf } from '@/app/session/siteConfig';
import { RecycledList } from '@/ui/lists/RecycledList';
import { UserPicture } from '@/ui/pictures/Disc';
import { FailedView } from '@/ui/screen/EmptyView';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { LoadingView } from '@/ui/screen/Spinner';
import { Tag } from '@/ui/text/Tag';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { botLabel, shownName } from '../names';
import { chatStores } from '../stores';
import { bestShare, countLine, type Share, shareTime } from './envelopes';

/** Who got how much of an envelope. */
export const WalletRecordScreen = observer(function WalletRecordScreen() {
  const { auth, InteractiveMsg } = useStores(chatStores);
  const { walletDetail, envelopeDetail } = InteractiveMsg;
  const { id } = useParams('WalletRecord');
  const { bottom } = useSafeAreaInsets();
  const [state, setState] = useState<'loading' | 'failed' | 'loaded'>('loading');
  const load = useCallback(async () => {
    setState('loading');
    setState((await envelopeDetail(id)).ok ? 'loaded' : 'failed');
  }, [envelopeDetail, id]);
  useEffect(() => void load(), [load]);
  useNewSession(() => auth.isLogin && load());
  const isLoaded = state === 'loaded';
  const best = bestShare(walletDetail);

  return (
    <Screen
      scroll={false}
      header={<PageHeader headerTitle={hallNameOf(auth.siteConfig)} headerRight={() => <ContactButton />} />}
    >
      <RecycledList
        data={isLoaded ? (walletDetail.envelopeList?.slice() ?? []) : []}
        renderItem={({ item }) => <ShareRow share={item} isBest={item === best} />}
        contentContainerStyle={{ paddingBottom: bottom }}
        ListHeaderComponent={
          <>
            <Sender message={isLoaded ? walletDetail.message : ''} />
            {isLoaded ? (
              <Txt size={13} tone="muted" style={styles.count}>
                {countLine(walletDetail)}
              </Txt>
            ) : null}
          </>
        }
        ListEmptyComponent={isLoaded ? null : state === 'failed' ? <FailedView onRetry={load} /> : <LoadingView />}
      />
    </Screen>
  );
});

const Sender = observer(function Sender({ message }: { message?: string }) {
  const { isAdmin, bots, walletStatus } = useStores(chatStores).InteractiveMsg;
  const { amount: known, userName, nickname, userPic } = useParams('WalletRecord');
  // He may have come here before his share was told.
  const amount = [known, walletStatus.amount].find(Number);
  return (
    <View style={styles.sender}>
      <View style={styles.band} />
      <View style={styles.avatar}>
        <UserPicture uri={userPic} size={64} />
      </View>
      <Txt size={16} bold center>
        {shownName(userName, isAdmin)}
        {nickname ? `${isAdmin ? '\n' : ''}(${nickname})` : ''}
        {botLabel(bots, userName)}的红包
      </Txt>
      <Txt tone="muted" center style={styles.message}>
        {message}
      </Txt>
      {amount ? (
        <View style={styles.mine}>
          <Txt size={30} tone="primary" bold figures center>
            {fixed(amount)}
            <Mark size={15}>元</Mark>
          </Txt>
          <Txt size={12} tone="muted" center>
            已到账金额
          </Txt>
        </View>
      ) : null}
    </View>
  );
});

const ShareRow = observer(function ShareRow({ share, isBest }: { share: Share; isBest: boolean }) {
  const { isAdmin, bots } = useStores(chatStores).InteractiveMsg;
  const { userName, nickname, userPic, amount, modifyTime } = share;
  return (
    <View style={styles.row}>
      <UserPicture uri={userPic} size={40} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Txt size={15} lines={1} style={styles.shrink}>
            {shownName(userName, isAdmin)}
            {botLabel(bots, userName)}
            {nickname ? <Mark size={13} tone="muted">{` (${nickname})`}</Mark> : null}
          </Txt>
          {isBest ? <Tag text="手氣最佳" tone="notice" /> : null}
        </View>
        <Txt size={12} tone="muted" figures>
          {shareTime(modifyTime)}
        </Txt>
      </View>
      <View style={styles.sum}>
        <Txt size={15} figures>
          {fixed(amount)}元
        </Txt>
        <Txt size={12} tone="muted">
          已到帐金额
        </Txt>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  sender: { alignItems: 'center', gap: space.tiny, paddingBottom: space.medium, backgroundColor: surfaces.card },
  band: { alignSelf: 'stretch', height: 50, overflow: 'hidden', backgroundColor: tones.primary },
  avatar: { marginTop: -40, padding: 3, borderRadius: 35, backgroundColor: surfaces.card },
  message: { minHeight: 20, paddingHorizontal: space.regular },
  mine: { marginTop: space.small },
  count: { paddingVertical: space.small, paddingHorizontal: space.regular },
  row: {
    height: 65,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  texts: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  shrink: { flexShrink: 1 },
  sum: { alignItems: 'flex-end', gap: 3 },
});

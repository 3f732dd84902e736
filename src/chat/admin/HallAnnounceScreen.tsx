import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { goBack, watchTop } from '@/app/navigation/navigation';
import { tellFailure } from '@/app/session/tellFailure';
import { OutlineButton, TextButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { showToast } from '@/ui/dialogs/toast';
import { Entry } from '@/ui/fields/Entry';
import { Icon } from '@/ui/pictures/Icon';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { chatStores } from '../stores';

const LONGEST = 50;

/** A hall's announcements, edited and saved as a whole. It begins with what the server has at this moment. */
export const HallAnnounceScreen = observer(function HallAnnounceScreen() {
  const { hallId, getHallNoticeList, editHallNotice } = useStores(chatStores).InteractiveMsg;
  const [texts, setTexts] = useState<string[]>([]);
  const [state, setState] = useState<'loading' | 'failed' | undefined>('loading');
  const load = useCallback(async () => {
    setState('loading');
    const result = await getHallNoticeList(hallId, true);
    if (result.ok) setTexts(result.data);
    setState(result.ok ? undefined : 'failed');
  }, [getHallNoticeList, hallId]);
  useEffect(() => void load(), [load]);

  const [save, isSaving] = usePending(async () => {
    const stillShows = watchTop();
    const result = await editHallNotice(texts, hallId);
    if (!result.ok) return tellFailure(result.error, '修改公告失敗');
    if (stillShows()) goBack();
    showToast('修改公告成功');
  });
  // One that came too long from the server can still be shortened.
  const edit = (place: number, text: string) =>
    setTexts(
      texts.map((old, at) => (at === place && (text.length <= LONGEST || text.length < old.length) ? text : old)),
    );

  return (
    <Screen
      state={state}
      onRetry={load}
      style={styles.list}
      header={
        <PageHeader
          headerTitle="公告"
          headerRight={() => (
            <TextButton text="完成" size={15} tone="white" disabled={Boolean(state) || isSaving} onPress={save} />
          )}
        />
      }
    >
      {texts.map((text, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an announcement is its place
        <View key={place} style={styles.card}>
          <Entry
            multiline
            aria-label={`公告${place + 1}`}
            placeholder="请输入您的公告内容"
            editable={!isSaving}
            value={text}
            onChangeText={(typed) => edit(place, typed)}
            style={styles.entry}
          />
          <View style={styles.foot}>
            <Txt size={12} tone={text.trim().length > LONGEST ? 'primary' : 'muted'} figures>
              {text.trim().length}/{LONGEST}
            </Txt>
            <Press
              label={`删除公告${place + 1}`}
              disabled={isSaving}
              // The next announcement comes up in this very row.
              unhurried
              style={styles.remove}
              onPress={() => setTexts(texts.filter((_text, at) => at !== place))}
            >
              <Icon name="circle-minus" size={22} color={tones.primary} />
            </Press>
          </View>
        </View>
      ))}
      <OutlineButton text="添加公告" disabled={isSaving} onPress={() => setTexts([...texts, ''])} />
    </Screen>
  );
});

const styles = StyleSheet.create({
  list: { gap: space.small, padding: space.regular },
  card: { borderRadius: corners.card, backgroundColor: surfaces.card },
  entry: { height: 80, marginTop: 12, marginHorizontal: space.regular },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: space.regular },
  remove: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});

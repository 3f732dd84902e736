import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { accountStores } from '@/account/stores';
import { tellAndShowMember } from '@/account/tellAndShowMember';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { isContact } from '@/app/lib/validators';
import { watchTop } from '@/app/navigation/navigation';
import { tellFailedChange } from '@/app/session/tellFailedChange';
import { useViewport } from '@/platform/viewport';
import { Radio } from '@/ui/controls/choices';
import { Press } from '@/ui/controls/Press';
import { showToast } from '@/ui/dialogs/toast';
import { Entry } from '@/ui/fields/Entry';
import { TextField } from '@/ui/fields/TextField';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { choosePhoto } from './choosePhoto';
import { PhotoBox } from './PhotoBox';

const TYPES = ['程序BUG', '投注相关', '其他建议'];
const SHORTEST = 5;
const LONGEST = 200;
const blank = { type: 0, text: '', contact: '', photo: '' };

export const UserFeedbackScreen = observer(function UserFeedbackScreen() {
  const { feedback } = useStores(accountStores);
  const [form, setForm] = useState(blank);
  const [seedFeedback, isSending] = usePending(feedback.seedFeedback);
  const { height } = useViewport();
  const change = (typed: Partial<typeof blank>) => setForm((before) => ({ ...before, ...typed }));
  const description = form.text.trim();
  useEffect(() => feedback.clearUrl, [feedback]);

  async function addPhoto() {
    const photo = await choosePhoto();
    if (!photo) return;
    change({ photo });
    feedback.uploadImage(photo);
  }

  async function send() {
    const contact = form.contact.trim();
    if (description.length < SHORTEST) return showToast('投诉或纠错的内容不能小于5个字');
    if (contact && !isContact(contact)) return showToast('请填写正确的联系方式!');
    const isOnTop = watchTop();
    const result = await seedFeedback({ description, type: form.type, contact });
    if (!result.ok) return tellFailedChange(result);
    feedback.clearUrl();
    setForm(blank);
    await tellAndShowMember('发送成功！', isOnTop, 1000);
  }

  return (
    <Screen
      header={
        <PageHeader
          headerTitle="用户反馈"
          headerRight={() => (
            <Press label="提交" busy={isSending} hitSlop={10} style={styles.send} onPress={send}>
              {isSending ? <Spinner tone="white" /> : <Txt tone="white">提交</Txt>}
            </Press>
          )}
        />
      }
    >
      <View style={styles.types} role="radiogroup">
        {TYPES.map((text, type) => (
          <Radio key={text} text={text} checked={form.type === type} onChange={() => change({ type })} />
        ))}
      </View>
      <View style={styles.block}>
        <Entry
          multiline
          aria-label="反馈内容"
          placeholder="请输入您投诉或纠错的内容"
          maxLength={LONGEST}
          value={form.text}
          onChangeText={(text) => change({ text })}
          style={[styles.text, { height: height / 5 }]}
        />
        <View style={styles.below}>
          <PhotoBox photo={form.photo} status={feedback.uploadStatus} onPress={() => void addPhoto()} />
          <Txt size={12} tone="muted" figures>
            {description.length}/{LONGEST}
          </Txt>
        </View>
      </View>
      <View style={styles.block}>
        <TextField
          label="联系方式"
          placeholder="请输入联系方式（邮箱或者手机号）"
          value={form.contact}
          onChange={(contact) => change({ contact })}
        />
      </View>
      <Txt size={12} tone="muted" style={styles.hint}>
        *亲，我们将尽快回覆您的讯息，再请于「站内信」中查收
      </Txt>
    </Screen>
  );
});

const styles = StyleSheet.create({
  send: { minWidth: 34, height: 34, alignItems: 'center', justifyContent: 'center' },
  types: { flexDirection: 'row', justifyContent: 'space-between', padding: space.regular },
  block: { marginBottom: space.small, paddingHorizontal: space.regular, backgroundColor: surfaces.card },
  text: { paddingVertical: space.regular },
  below: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingBottom: space.regular,
  },
  hint: { margin: space.regular, marginTop: 0 },
});

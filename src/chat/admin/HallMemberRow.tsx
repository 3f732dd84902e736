import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { tellFailure } from '@/app/session/tellFailure';
import { Press } from '@/ui/controls/Press';
import { UserPicture } from '@/ui/pictures/Disc';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { chatStores } from '../stores';
import type { HallMember, MemberRight } from './hallMembers';

interface Control {
  icon: IconName;
  color: string;
  /** What a tap does. */
  label: string;
}

function controlOf({ group, login, chat }: HallMember, right: MemberRight, viewer?: string): Control | undefined {
  if (right === 'chat') {
    if (!login || group === 'admin') return undefined;
    return chat
      ? { icon: 'volume-2', color: tones.quiet, label: '禁言' }
      : { icon: 'volume-x', color: tones.primary, label: '解除禁言' };
  }
  if (!login) return { icon: 'circle-plus', color: tones.done, label: '恢复' };
  return viewer === 'super' || group !== 'admin'
    ? { icon: 'circle-minus', color: tones.primary, label: '移除' }
    : undefined;
}

/** With a `right`, the control that grants or takes it. Somebody who was removed is grey. */
export const HallMemberRow = observer(function HallMemberRow(props: { member: HallMember; right?: MemberRight }) {
  const { roleInfo, hallMembers } = useStores(chatStores).InteractiveMsg;
  const { member, right } = props;
  const { userName, nickname, userPic, login } = member;
  const control = right && controlOf(member, right, roleInfo.group);

  async function change(action: MemberRight) {
    const result = await hallMembers.changeRight(member, action);
    if (result && !result.ok) tellFailure(result.error, `更改用户权限失败: ${result.error.message}`);
  }

  return (
    <View style={styles.row}>
      <UserPicture uri={userPic} size={30} />
      <Txt size={15} tone={login === 0 ? 'faint' : 'main'} lines={1} style={styles.name}>
        {userName}
        {nickname ? ` (${nickname})` : ''}
      </Txt>
      {right && control ? (
        // A recycled row must not bring the last member's press along.
        <Press
          key={userName}
          label={`${control.label} ${userName}`}
          style={styles.control}
          onPress={() => change(right)}
        >
          <Icon name={control.icon} size={22} color={control.color} />
        </Press>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: space.regular,
    paddingRight: space.tiny,
    backgroundColor: surfaces.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  name: { flex: 1 },
  control: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});

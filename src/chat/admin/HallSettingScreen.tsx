import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { navigate } from '@/app/navigation/navigation';
import { tellRefusal } from '@/app/session/tellRefusal';
import { SwitchToggle } from '@/ui/controls/choices';
import { Row } from '@/ui/lists/Row';
import { Screen } from '@/ui/screen/Screen';
import { space } from '@/ui/tokens/look';
import { chatStores } from '../stores';
import type { MemberListKind } from './hallMembers';

const members = (from: MemberListKind) => () => navigate('InteractiveHallMember', { from });

/** What an administrator can do in the hall whose room is open. */
export const HallSettingScreen = observer(function HallSettingScreen() {
  const { hallId, rights, memberNum, announceList, getHallUserCount, editMute } = useStores(chatStores).InteractiveMsg;
  const { allUserCount = 0, onlineUserCount = 0 } = memberNum;
  useEffect(() => void getHallUserCount(hallId), [getHallUserCount, hallId]);

  const [muteAll, isMuting] = usePending(async (on: boolean) => {
    const result = await editMute({ status: on ? 1 : 0, hallId });
    tellRefusal(result);
  });

  return (
    <Screen title="更多设置" style={styles.blocks}>
      <View>
        <Row title="成员总数" value={`共${allUserCount}人`} />
        <Row title={`查看在线成员(${onlineUserCount})`} onPress={members('OnlineMember')} />
        <Row title={`查看所有成员(${allUserCount})`} line={false} onPress={members('AllMember')} />
      </View>
      {Number(rights.notice) === 1 ? (
        <Row
          title="公告"
          note={announceList[0] ?? ''}
          line={false}
          onPress={() => navigate('InteractiveHallAnnounce')}
        />
      ) : null}
      <View>
        {Number(rights.mute) === 1 ? (
          <>
            <Row
              title="全员禁言"
              value={<SwitchToggle label="全员禁言" on={isOn(rights.allMute)} disabled={isMuting} onChange={muteAll} />}
            />
            <Row title="指定禁言" onPress={members('Banned')} />
          </>
        ) : null}
        {Number(rights.block) === 1 ? <Row title="移除设置" line={false} onPress={members('RemoveLogin')} /> : null}
      </View>
    </Screen>
  );
});

const styles = StyleSheet.create({ blocks: { gap: space.small, paddingTop: space.small } });

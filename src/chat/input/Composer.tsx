import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { TextButton } from '@/ui/controls/buttons';
import { Txt } from '@/ui/text/Txt';
import { EmojiPanel } from '../emoji/EmojiPanel';
import { withCodes } from '../emoji/emojiCodes';
import { chatStores } from '../stores';
import { ChatInputBar } from './ChatInputBar';
import type { Draft } from './draft';
import { CHAT_PANEL_CODES, type MoreCode, MorePanel } from './MorePanel';
import { PANEL_ACTIONS, type Place } from './panelActions';

type AreaType = typeof CHAT_PANEL_CODES.EMOJI | typeof CHAT_PANEL_CODES.MORE;

interface Props extends Omit<Place, 'closePanel'> {
  draft: Draft;
}

/** The foot of a room: the input, and below it either the keyboard or a panel. */
export const Composer = observer(function Composer({ room, covered, draft }: Props) {
  const { InteractiveMsg, Init } = useStores(chatStores);
  const { isAdmin, rights, roleInfo } = InteractiveMsg;
  const mayWrite = isAdmin || (isOn(rights.chat) && !isOn(rights.allMute));
  const [askRole, isAsking] = usePending(room.askRole);
  const [areaType, setAreaType] = useState<AreaType>(CHAT_PANEL_CODES.EMOJI);
  const [isOpen, setOpen] = useState(false);

  // The cover leaves no way to close a panel.
  if (isOpen && !mayWrite) setOpen(false);
  const isAway = Init.appState === 'background';
  useEffect(() => {
    if (isAway) Keyboard.dismiss();
  }, [isAway]);

  const toggle = (type: AreaType) => {
    Keyboard.dismiss();
    setOpen(!isOpen || type !== areaType);
    setAreaType(type);
  };
  const closePanel = () => {
    Keyboard.dismiss();
    setOpen(false);
  };
  const act = (code: MoreCode) => PANEL_ACTIONS[code]({ room, covered, closePanel });
  const send = () => {
    if (draft.text && room.sendText(withCodes(draft.text), draft.mentioned)) draft.setText('');
  };

  // Without his role nobody knows whether he may.
  const cover = roleInfo.role ? (
    <CoverText text="禁言中" />
  ) : (room.isJoined || room.joinRefusal) && !isAsking ? (
    <TextButton text="获取权限失败，点击重试" size={15} tone="white" onPress={askRole} />
  ) : (
    <CoverText text="连接中…" />
  );

  return (
    <>
      <ChatInputBar
        draft={draft}
        cover={mayWrite ? null : cover}
        emojiHandler={() => toggle(CHAT_PANEL_CODES.EMOJI)}
        getMoreHandler={() => toggle(CHAT_PANEL_CODES.MORE)}
        getPacketHandler={() => act(CHAT_PANEL_CODES.REDPACKET)}
        sendMsg={send}
        onFocus={() => setOpen(false)}
      />
      <EmojiPanel
        show={isOpen}
        areaType={areaType}
        onSelected={draft.press}
        expandView={() => <MorePanel eventsHandler={act} />}
      />
    </>
  );
});

const CoverText = ({ text }: { text: string }) => (
  <Txt size={15} tone="white">
    {text}
  </Txt>
);

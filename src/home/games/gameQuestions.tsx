import { StyleSheet, View } from 'react-native';
import { wholeWindow } from '@/platform/wholeWindow';
import { TwoBtnAlert } from '@/ui/dialogs/AlertLayout';
import { showAlert } from '@/ui/dialogs/alerts';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { openAddress } from '@/ui/outside/openAddress';

/** Answers whether `agree` has. It can't be closed by a stray tap or key: a game runs behind it. */
const ask = (content: string, agree: () => Promise<boolean>) =>
  openDialog<boolean>({
    slot: 'modal',
    label: content,
    otherwise: false,
    ignoresKeys: true,
    dim: 0,
    render: (answer) => (
      <>
        <View style={[StyleSheet.absoluteFill, wholeWindow, styles.veil]} />
        <TwoBtnAlert
          isGameView
          title="温馨提示"
          content={content}
          leftBtnText="确定"
          leftButtnPress={async () => {
            if (await agree()) answer(true);
          }}
          rightBtnText="取消"
          rightButtonPress={() => answer(false)}
        />
      </>
    ),
  });

// As wide as the game behind it.
const styles = StyleSheet.create({ veil: { backgroundColor: 'rgba(0, 0, 0, .3)' } });

export const asksToLeave = () => ask('是否返回游戏大厅', async () => true);

/** For games that can't be shown here. The browser opens within the tap, or it would take it for an unwanted window. */
export const opensInBrowser = (address: string) =>
  ask('此版本不支持横屏，您将跳转至浏览器打开该游戏，是否继续？', async () => {
    const { ok } = await openAddress(address);
    if (!ok) void showAlert({ title: '', message: '该游戏地址有误，请选择其他游戏！', buttons: [{ text: '好的' }] });
    return ok;
  });

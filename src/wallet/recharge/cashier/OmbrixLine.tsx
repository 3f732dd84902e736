import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { watchTop } from '@/app/navigation/navigation';
import { useNewSession } from '@/app/navigation/useVisit';
import { auth } from '@/app/session/auth';
import { tellFailure } from '@/app/session/tellFailure';
import { isWeb } from '@/platform/platformName';
import { TextButton } from '@/ui/controls/buttons';
import { RefreshSpinner } from '@/ui/controls/RefreshSpinner';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';
import { openAddress } from '@/ui/outside/openAddress';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { OMBRIX_APP, ombrix } from '@/wallet/payout/ombrixStore';
import { askPassword } from '@/wallet/shared/askPassword';

/** Its app where the phone has it, else its web page. */
async function openWallet(isOnTop: () => boolean): Promise<void> {
  const { token } = ombrix;
  if (token && (await openAddress(OMBRIX_APP)).ok) return;
  if (token && !ombrix.ombrixURLs.webURL) await ombrix.getOmbrixURLs();
  const { webURL } = ombrix.ombrixURLs;
  if (!token || !webURL) return showToast('error');
  const page = `${webURL}?token=${encodeURIComponent(token)}`;
  if (!isWeb) await openPage(page);
  else if (isOnTop()) void askAndOpen(page);
}

async function openPage(page: string) {
  if (!(await openAddress(page)).ok) showToast('error');
}

/** A browser opens a tab within a tap only, and the last one was before the requests. */
async function askAndOpen(page: string) {
  if (await showConfirm({ title: '即将前往Ombrix钱包' })) await openPage(page);
}

function buyCoins() {
  const isOnTop = watchTop();
  return askPassword({
    title: '请输入Ombrix安全支付密码',
    async submit(fundsPassword) {
      const result = await ombrix.getToken({ fundsPassword });
      if (!result.ok) tellFailure(result.error);
      else if (isOnTop()) await openWallet(isOnTop);
    },
  });
}

/** The coins in the player's Ombrix wallet, and the way to buy more. */
export const OmbrixLine = observer(function OmbrixLine() {
  useEffect(() => void ombrix.getBalance(), []);
  useNewSession(() => auth.isLogin && ombrix.getBalance());
  return (
    <View style={styles.line}>
      <View style={styles.balance}>
        <Txt tone="muted" figures>
          O币数量：{ombrix.balance}
        </Txt>
        <RefreshSpinner size={15} onSpin={() => ombrix.getBalance()} />
      </View>
      <TextButton text="立即购买O币" onPress={buyCoins} />
    </View>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', margin: space.regular },
  balance: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
});

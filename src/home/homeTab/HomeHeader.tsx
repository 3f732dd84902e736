/*
 * Reads the login state from the auth store and puts two matching ends around the site's name in
 * PageHeader: account and mail for whoever is in, two links for a visitor. The ends are handed
 * over as render functions, and Account and Inbox observe the user by themselves. A new balance or
 * unread count therefore redraws only that end, while the header itself follows the login flags
 * and the site configuration.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { balanceText } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { TextButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { UserPicture } from '@/ui/pictures/Disc';
import { Icon } from '@/ui/pictures/Icon';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Txt } from '@/ui/text/Txt';
import { space, TOUCH_TARGET, tones } from '@/ui/tokens/look';

/** Who is logged in, with his money and his mail; or the ways to log in. */
export const HomeHeader = observer(function HomeHeader() {
  const { auth } = useStores();
  const { initialization, isLogin, isGuest, siteConfig } = auth;
  // A guest counts as logged in here, so he gets the account end but an empty right one.
  const ofUser = { left: () => <Account />, right: () => (isGuest ? null : <Inbox />) };
  const ofVisitor = {
    left: () => <HeaderLink text="登录" onPress={() => navigate('Login')} />,
    right: () => <HeaderLink text="注册" onPress={() => navigate('NormalRegist')} />,
  };
  // Until initialization is set, somebody who isn't logged in gets neither end, so the login links
  // don't flash up before a stored session is confirmed.
  const ends = isLogin ? ofUser : initialization ? ofVisitor : undefined;
  return (
    <PageHeader
      headerLeft={ends?.left ?? null}
      headerCenter={() => (
        <Txt role="heading" size={17} tone="white" bold center lines={1} style={styles.title}>
          {siteConfig.appName}
        </Txt>
      )}
      headerRight={ends?.right}
    />
  );
});

const Account = observer(function Account() {
  const { userPic, accountBalance } = useStores().auth.user;
  // The length tested below counts the ¥ too: eleven characters of balance make 12 and keep size
  // 14, one more drops it to size 12.
  const balance = `¥${balanceText(accountBalance, 3)}`;
  return (
    <Press label={`我的，余额 ${balance}`} style={styles.end} onPress={() => navigate('Member')}>
      <UserPicture uri={userPic} size={28} />
      <Txt size={balance.length > 12 ? 12 : 14} tone="white" figures lines={1} style={styles.balance}>
        {balance}
      </Txt>
    </Press>
  );
});

const Inbox = observer(function Inbox() {
  const { messageNotReadNum = 0 } = useStores().auth.user;
  // With 3 unread this is "(3)", for the label and the text alike; with none the empty string
  // leaves both out.
  const unread = messageNotReadNum > 0 ? `(${messageNotReadNum})` : '';
  return (
    <Press label={`站内信${unread}`} style={[styles.end, styles.inbox]} onPress={() => navigate('Inbox')}>
      <Icon name="mail" size={22} color={tones.white} />
      {unread ? (
        <Txt tone="white" figures lines={1}>
          {unread}
        </Txt>
      ) : null}
    </Press>
  );
});

const HeaderLink = (link: { text: string; onPress: () => void }) => (
  <TextButton {...link} size={15} tone="white" style={styles.link} />
);

const styles = StyleSheet.create({
  title: { flexShrink: 1, maxWidth: '45%' },
  end: { height: 44, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  inbox: { minWidth: TOUCH_TARGET, justifyContent: 'flex-end' },
  link: { marginHorizontal: space.tiny },
  balance: { flexShrink: 1 },
});

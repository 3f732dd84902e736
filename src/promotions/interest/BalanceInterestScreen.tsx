import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useVisit } from '@/app/navigation/useVisit';
import { SignedIn } from '@/app/session/SignedIn';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Illustration } from '@/ui/pictures/illustrations';
import { Rings } from '@/ui/pictures/Rings';
import { Card } from '@/ui/screen/Card';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { RedGround } from '../shared/RedGround';
import { promotionStores } from '../stores';

const HIDDEN = '＊＊＊＊';

const Links = () => (
  <>
    <HeaderIcon
      packed
      icon="circle-question-mark"
      label="說明"
      onPress={() => navigate('BalanceInterestDescription')}
    />
    <HeaderIcon packed icon="receipt-text" label="收益明細" onPress={() => navigate('BalanceInterestDetail')} />
  </>
);

/** What the balance has earned, at which rates, and what 10,000 yuan would earn. */
export const BalanceInterestScreen = () => (
  <SignedIn title="余额生金">
    <Overview />
  </SignedIn>
);

const Overview = observer(function Overview() {
  const { balanceInterest } = useStores(promotionStores);
  const { info, hasInfo, interestVisible, yearInterest, monthInterest } = balanceInterest;
  const [hasFailed, setFailed] = useState(false);
  async function load() {
    setFailed(false);
    setFailed(!(await balanceInterest.getInfo()).ok);
  }
  useVisit(() => Promise.all([balanceInterest.checkVisibility(), load()]));

  const own = (sum: number | string) => (interestVisible ? sum : HIDDEN);
  return (
    <Screen
      header={<PageHeader headerTitle="余额生金" headerRight={() => <Links />} />}
      state={hasInfo ? undefined : hasFailed ? 'failed' : 'loading'}
      onRetry={load}
    >
      <RedGround style={styles.top}>
        <View style={styles.line}>
          <Txt tone="white">昨日收益 (元)</Txt>
          <Press
            label={interestVisible ? '隐藏金额' : '显示金额'}
            hitSlop={12}
            onPress={() => balanceInterest.updateBalanceVisibility(!interestVisible)}
          >
            <Icon name={interestVisible ? 'eye-off' : 'eye'} size={20} color={tones.white} />
          </Press>
        </View>
        <Txt size={30} bold figures tone="white">
          {own(info.lastBalance ?? '-')}
        </Txt>
        <Txt tone="white" figures>
          可提现总金额 {own(info.accountBalance || '-')} 元
        </Txt>
      </RedGround>
      <Card style={styles.figures}>
        <Figure caption="累计收益 (元)" value={own(info.totalBalance || '-')} />
        <View style={styles.between} />
        <Figure caption="基准收益率 (%)" value={info.levelBasePercent || '-'} />
        <View style={styles.between} />
        <Figure caption="优惠收益率 (%)" value={info.levelPercent || '-'} />
      </Card>
      <View style={styles.estimates}>
        <Estimate caption="预计万份年收益(元)" income={yearInterest} color="#c77700" />
        <Estimate caption="预计万份月收益(元)" income={monthInterest} color={tones.progress} />
      </View>
      <Card style={styles.banner}>
        <Rings x="50%" y={70} ground="white" />
        <Illustration name="wallet" />
        <Txt size={18} bold>
          余额生金
        </Txt>
        <Txt tone="muted" center>
          {'每日 00:00 计算收益\n03:00 派发至主账户'}
        </Txt>
      </Card>
    </Screen>
  );
});

const Figure = ({ caption, value }: { caption: string; value: number | string }) => (
  <View style={styles.figure}>
    <Txt size={12} tone="muted" center>
      {caption}
    </Txt>
    <Txt size={String(value).length > 8 ? 14 : 18} bold figures center tone="primary">
      {value}
    </Txt>
  </View>
);

const Estimate = ({ caption, income, color }: { caption: string; income: number; color: string }) => (
  <View style={[styles.figure, styles.estimate, { backgroundColor: color }]}>
    <Rings x="90%" y={10} count={4} />
    <Txt size={20} bold figures center tone="white">
      {income.toFixed(2)}
    </Txt>
    <Txt size={12} bold center tone="white">
      {caption}
    </Txt>
  </View>
);

/** How far the card of figures lies over the red. */
const OVERLAP = 40;

const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: space.small, paddingTop: space.medium, paddingBottom: space.medium + OVERLAP },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.small },
  figures: { flexDirection: 'row', marginTop: -OVERLAP, paddingHorizontal: 0 },
  figure: { flex: 1, justifyContent: 'center', gap: space.tiny },
  between: { width: StyleSheet.hairlineWidth, backgroundColor: surfaces.line },
  estimates: { flexDirection: 'row', gap: space.small, marginVertical: space.small, marginHorizontal: space.regular },
  estimate: { height: 84, overflow: 'hidden', borderRadius: corners.card },
  banner: {
    alignItems: 'center',
    gap: space.tiny,
    marginBottom: space.regular,
    paddingVertical: space.large,
    overflow: 'hidden',
  },
});

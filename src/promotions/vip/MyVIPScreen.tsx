/*
 * Shows the player's VIP level with his progress to the next one, and below it the grade, week and
 * month gifts with their rules. The data is read from the cashback store, and until its info is
 * there just a titled empty screen appears. The three cards share one press handler, which either
 * leads to the place where a condition can be met or sends the claim. LevelBlock reads the store
 * by itself, so it takes no props from the screen.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useNewSession } from '@/app/navigation/useVisit';
import { Path, Svg } from '@/platform/svg';
import { Press } from '@/ui/controls/Press';
import { showToast } from '@/ui/dialogs/toast';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { corners, space } from '@/ui/tokens/look';
import { Colors } from '@/ui/tokens/palette';
import { ProgressBar } from '../shared/ProgressBar';
import { RedGround } from '../shared/RedGround';
import { promotionStores } from '../stores';
import { RewardCard, RewardExplain } from './RewardCard';
import { Diamond, VIPDisplayLevelButton } from './VIPDisplayLevelButton';
import { vipClaims } from './vipLevels';

/**
 * RewardExplain numbers these by their place, 1 to 5, and sets the `highlight` ones in the primary
 * colour. It also uses each text as its React key, so no two may be the same.
 */
const EXPLAIN = [
  'VIP等级通过有效投注量的提升而提升，正常游戏的话，VIP等级和有效投注数值都只增不减。',
  '当VIP等级提升的时候，可以领取等级礼金，领取之后直接加到玩家现金账户里。该奖金为一次性领取，如果这个VIP等级忘了领，升到了下一等级时，还是可领取上一等级的礼金。',
  '每一种VIP等级均可领取周礼金和月礼金（如果数值不是0的话），领取之后直接加到玩家现金账户里，如果本周或者本月忘记领了，到了下周或者下个月就无法在领取。',
  { highlight: '周礼金在每周一更新领取，月礼金在每个月的1号更新领取。' },
  { highlight: '周礼金和月礼金的提领条件如果是投注，则电子投注量需等待隔日统计。' },
];

/** The user's level and its gifts, as the member centre has loaded them. */
export const MyVIPScreen = observer(function MyVIPScreen() {
  const { auth, cashback } = useStores(promotionStores);
  const { vipInfo, vipInfoGrade, submitVIPRewardApplication } = cashback;
  // Without a login nothing is queried. The function that comes back is called by the press
  // handler just before it leaves for another screen.
  const loadOnReturn = useNewSession(() => auth.isLogin && cashback.queryVIPInfo());
  // One flag for three cards: as soon as one condition measures more than 130 wide, the progress
  // moves to its own line on all of them, which keeps them alike. It isn't set back while the
  // screen is mounted.
  const [shouldBreakLine, setBreakLine] = useState(false);
  // Has to stay below the hooks, since React needs the same hooks in the same order on each
  // render.
  if (!vipInfo.info) return <Screen title="我的VIP" />;

  // The route is looked at first: if there is one, the player is sent there and nothing is
  // claimed, whatever the slot holds. Without a route, an empty slot does nothing and any other is
  // claimed by its vrId.
  const press: ComponentProps<typeof RewardCard>['onButtonPress'] = async (selector, slot, route) => {
    if (route) {
      loadOnReturn();
      return navigate(route);
    }
    if (slot.empty) return;
    // The toast is for 'sent' alone; other outcomes are not reported here. While a claim is out,
    // vipClaims.isOut puts the spinner on all three cards, not just the pressed one.
    if ((await submitVIPRewardApplication(selector, slot.vrId)).status === 'sent') showToast('领取奖励成功');
  };

  return (
    <Screen header={<LevelBlock />}>
      <View style={styles.page}>
        {(['grade', 'week', 'month'] as const).map((selector) => (
          <RewardCard
            key={selector}
            {...vipInfo}
            selector={selector}
            gradeInfo={vipInfoGrade}
            shouldBreakLine={shouldBreakLine}
            isLoading={vipClaims.isOut}
            overflow={() => setBreakLine(true)}
            onButtonPress={press}
          />
        ))}
        <Press style={styles.more} onPress={() => navigate('VIPUpgradeInfo', { headerTitle: 'VIP升级奖励' })}>
          <Txt tone="notice">查看更多VIP升级奖励</Txt>
        </Press>
        <RewardExplain data={EXPLAIN} />
      </View>
    </Screen>
  );
});

/**
 * Rendered once vipInfo.info exists, as the screen returns earlier without it. With no next level
 * the right-hand label is left out, and the line on what is still needed goes when that value is 0
 * or missing. `justifyContent: 'space-between'` then leaves the remaining item on the left.
 */
const LevelBlock = observer(function LevelBlock() {
  const { vipInfo, myVipLevel, myNextLevel, myNextLevelNeededVal, myNextLevelNeededPercent } =
    useStores(promotionStores).cashback;
  return (
    <RedGround style={styles.block}>
      <PageHeader isAlphaZero headerTitle="我的VIP" />
      <View style={styles.level}>
        <VipLevelEmblem name={myVipLevel?.gradeName} />
        <View style={styles.ends}>
          {myVipLevel ? <VIPDisplayLevelButton levelName={myVipLevel.gradeName} /> : null}
          {myNextLevel ? <VIPDisplayLevelButton levelName={myNextLevel.gradeName} /> : null}
        </View>
        <ProgressBar
          name="升级进度"
          percent={myNextLevelNeededPercent}
          color={Colors.vipDownGold}
          style={styles.track}
        />
        <View style={styles.ends}>
          <Txt size={13} tone="white" figures>
            目前打码: {vipInfo.info?.betAmount}
          </Txt>
          {myNextLevelNeededVal ? (
            <Txt size={13} tone="white" figures>
              离升级还需: {myNextLevelNeededVal}
            </Txt>
          ) : null}
        </View>
      </View>
    </RedGround>
  );
});

/**
 * The default covers a level that isn't known yet: the diamond and branches are drawn with an
 * empty name between them.
 */
const VipLevelEmblem = ({ name = '' }: { name?: string }) => (
  <View style={styles.emblem}>
    <Diamond size={55} />
    <View style={styles.name}>
      <Branch />
      <Txt size={20} bold tone="white">
        {String(name).toUpperCase()}
      </Txt>
      <View style={styles.mirrored}>
        <Branch />
      </View>
    </View>
  </View>
);

/**
 * Drawn once, for the left side. The emblem flips a second copy with scaleX -1 for the right, so a
 * change to the paths shows on both sides.
 */
const Branch = () => (
  <Svg width={27.5} height={36.5} viewBox="0 0 28 37" fill={Colors.vipLightGold}>
    <Path d="M26 35C13 33 7 23 11 9" fill="none" stroke={Colors.vipLightGold} strokeWidth={1.3} strokeLinecap="round" />
    <Path d="M11 10q-1-6 4-9q1 6-4 9M10 17q-6-3-5-9q5 3 5 9M10 17q1-6 7-7q-1 6-7 7M11 24q-7-1-8-7q6 1 8 7M11 24q0-6 5-8q1 6-5 8M16 31q-7 1-10-5q7-1 10 5M16 31q-2-6 3-9q2 6-3 9" />
  </Svg>
);

const styles = StyleSheet.create({
  block: { borderBottomLeftRadius: corners.card, borderBottomRightRadius: corners.card },
  level: { gap: space.small, paddingHorizontal: space.regular, paddingBottom: space.regular },
  emblem: { alignItems: 'center' },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  mirrored: { transform: [{ scaleX: -1 }] },
  ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  track: { height: 10, backgroundColor: 'rgba(255, 255, 255, .2)' },
  page: { padding: space.regular },
  more: {
    height: 30,
    alignSelf: 'center',
    justifyContent: 'center',
    marginVertical: space.medium,
    paddingHorizontal: space.regular,
    borderRadius: corners.card,
    backgroundColor: '#ffe9b0',
  },
});

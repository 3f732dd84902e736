/*
 * Shows the user's invitation code, the apps to share it through, and an explanation of the
 * scheme. The page scrolls beneath a banner that slides up and fades its caption until just the
 * header's height is left. One animated offset, fed by the scroll view, drives both movements
 * without redrawing the component. The code comes from the shareFriend store, which is asked on
 * opening and again after a login.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/app/lib/stores';
import { tellRefusal } from '@/app/session/tellRefusal';
import { animatesNatively } from '@/platform/motion';
import { SmallButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { Disc } from '@/ui/pictures/Disc';
import { Icon } from '@/ui/pictures/Icon';
import { Rings } from '@/ui/pictures/Rings';
import { Card } from '@/ui/screen/Card';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Mark, Txt } from '@/ui/text/Txt';
import { HEADER_CONTENT } from '@/ui/tokens/deviceMetrics';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { agentStores } from '../stores';
import { SHARE_TARGETS } from './shareTargets';
import { buttonHandler, copyCode } from './sharing';

/**
 * Height of the open banner without the safe area at the top, which is added where it is drawn.
 */
const BANNER = 170;
/** How far the banner gives way, until only the header is left of it. */
const TRAVEL = BANNER - HEADER_CONTENT;

/**
 * The order matters, since the place in the list gives the number shown above the text.
 */
const STEPS = ['分享链接/二维码/图片或邀请码给朋友', '朋友下载注册并登录平台', '邀请成功后您将获得该用户分销奖励'];

const RULES = [
  '1. 通过微信，QQ,微博，支付宝方式发送邀请成功率更高',
  '2. 将邀请码告知自己的朋友，同事，同学，提醒他们在注册时填写完整；',
  '3. 邀请一个朋友，朋友注册登录后，直接可获得朋友的投注流水返佣；',
  '4. 邀请朋友越多，赚的越多，成功邀请的每位朋友都可为您带来收益。',
  '5. 您的朋友再邀请的用户，其投注同样计入您的返佣。',
  '欢迎将您的邀请码和链接分享给朋友。',
];

export const ShareFriendsScreen = observer(function ShareFriendsScreen() {
  const { auth, shareFriend } = useStores(agentStores);
  const { top, bottom } = useSafeAreaInsets();
  // One value for the life of the screen. A new one on each render would lose the scroll position.
  const [offset] = useState(() => new Animated.Value(0));
  const { userName } = auth.user;
  // Fixed at the first render: whoever was logged in when the screen opened, or nobody.
  const [openedBy] = useState(userName);

  // Again for whoever logs in from here, but not when a session has just ended.
  useEffect(() => {
    // Opened by a user, it loads at once, skips the change to no name at logout, and loads again
    // when a name returns. Opened by a guest, it loads without a name too, and once more after the
    // login.
    if (userName || !openedBy) void shareFriend.getShareData().then(tellRefusal);
  }, [shareFriend, userName, openedBy]);

  // Maps the scroll offset to a range. Halfway through TRAVEL the caption has an opacity of 0.5
  // and the banner has moved up by half of TRAVEL. Clamping holds the end values, so neither
  // pulling down past the top nor scrolling further moves the banner beyond them.
  const byOffset = (from: number, to: number) =>
    offset.interpolate({ inputRange: [0, TRAVEL], outputRange: [from, to], extrapolate: 'clamp' });

  // The order of the children is the order of the layers: the list, the banner above it, and the
  // header on top, which stays put while the banner moves. The list's top padding equals the
  // banner's full height, so nothing starts out hidden. The banner moves by transform and opacity
  // because the native driver cannot animate its height.
  return (
    <View style={styles.page}>
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: animatesNatively,
        })}
        contentContainerStyle={[styles.content, { paddingTop: top + BANNER, paddingBottom: bottom + space.medium }]}
      >
        <View style={styles.targets}>
          {SHARE_TARGETS.map((target) => (
            <Press
              key={target.appName}
              label={target.appName}
              style={styles.target}
              onPress={() => buttonHandler(target)}
            >
              <Disc icon={target.icon} size={60} color={surfaces.card} iconColor={target.color} />
              <Txt size={13}>{target.appName}</Txt>
            </Press>
          ))}
        </View>
        <Card style={styles.code}>
          <Txt size={15} lines={1} style={styles.fill}>
            我的邀请码：
            <Mark bold figures>
              {shareFriend.data.code}
            </Mark>
          </Txt>
          <SmallButton text="复制" onPress={copyCode} />
        </Card>
        <Explanation />
      </Animated.ScrollView>

      <Animated.View
        style={[styles.banner, { height: top + BANNER, transform: [{ translateY: byOffset(0, -TRAVEL) }] }]}
      >
        <Rings x="85%" y={top + 50} />
        <Animated.View style={[styles.caption, { opacity: byOffset(1, 0) }]}>
          <Icon name="gift" size={44} color={tones.white} />
          <Txt size={15} tone="white" center>
            邀请朋友加入，赚取更多佣金利润分红
          </Txt>
        </Animated.View>
      </Animated.View>
      <View style={styles.header}>
        <PageHeader headerTitle="分享好友" isAlphaZero />
      </View>
    </View>
  );
});

/**
 * Fixed text that reads no store, kept apart from the parts that change.
 */
const Explanation = () => (
  <>
    <Card style={styles.section}>
      <Txt size={15} bold role="heading">
        如何邀請好友
      </Txt>
      <View style={styles.steps}>
        {STEPS.map((text, place) => (
          <View key={text} style={styles.step}>
            <Txt size={24} tone="primary" bold>
              {place + 1}
            </Txt>
            <View style={styles.bar} />
            <Txt size={12} tone="muted" center>
              {text}
            </Txt>
          </View>
        ))}
      </View>
    </Card>
    <Card style={styles.section}>
      <Txt size={15} bold role="heading">
        规则明细
      </Txt>
      {RULES.map((text) => (
        <Txt key={text} size={13} tone="muted">
          {text}
        </Txt>
      ))}
    </Card>
  </>
);

/**
 * Shared by the header and the banner, so both start from the same top edge. The const assertion
 * keeps 'absolute' a literal type, which the style types require.
 */
const atTop = { position: 'absolute', top: 0, left: 0, right: 0 } as const;

/**
 * The banner takes no touches, so a drag that begins on it reaches the list beneath. The bar's
 * negative top margin pulls it up over the foot of the step number, which shows through its
 * translucent red.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: surfaces.page },
  fill: { flex: 1 },
  content: { gap: space.small },
  header: atTop,
  banner: { ...atTop, justifyContent: 'flex-end', backgroundColor: tones.primary, pointerEvents: 'none' },
  caption: { alignItems: 'center', gap: space.small, paddingBottom: space.medium },
  targets: { flexDirection: 'row', flexWrap: 'wrap', padding: space.small },
  target: { width: '33.33%', alignItems: 'center', gap: 7, paddingVertical: space.small },
  code: { flexDirection: 'row', alignItems: 'center', paddingVertical: space.small },
  section: { gap: space.small },
  steps: { flexDirection: 'row', gap: space.small },
  step: { flex: 1, alignItems: 'center' },
  bar: {
    width: 26,
    height: 7,
    marginTop: -11,
    marginBottom: 12,
    borderRadius: 3.5,
    backgroundColor: 'rgba(204, 0, 0, .2)',
  },
});

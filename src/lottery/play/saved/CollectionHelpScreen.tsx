import { StyleSheet } from 'react-native';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

const TEXTS: { title: string; lines: string[]; matters?: true }[] = [
  {
    title: '加入收藏方法 :',
    lines: ['请在投注单中点击空心【收藏】图标 -> 即可加入收藏。 收藏后，点击【收藏】即可查看到收藏方案。'],
  },
  {
    title: '移除收藏方法 :',
    lines: [
      '方法 1. 投注单点击实心【收藏】图标 -> 即可移除收藏。',
      '方法 2. 收藏页面点击【编辑】，勾选想要移除的方案，再按【垃圾桶】图标 -> 即可移除收藏。',
    ],
  },
  {
    title: '温馨提示 :',
    lines: ['收藏及删除的收藏内容，系统即时更新；收藏删除后，不支持恢复。'],
    matters: true,
  },
  {
    title: '收藏上限 :',
    lines: ['1. 收藏的方案数量上限为150笔。', '2. 收藏达上限后，请先删除旧的下注方案，方可再收藏。'],
  },
];

/** How plays are saved and forgotten. */
export function CollectionHelpScreen() {
  return (
    <Screen title="收藏方案说明" backgroundColor={surfaces.card} style={styles.page}>
      {TEXTS.flatMap(({ title, lines, matters }) => [
        <Txt key={title} size={matters ? 14 : 15} bold={!matters} tone={matters && 'primary'} style={styles.title}>
          {title}
        </Txt>,
        ...lines.map((line) => (
          <Txt key={line} tone={matters && 'primary'} style={styles.line}>
            {line}
          </Txt>
        )),
      ])}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { padding: space.regular, gap: space.tiny },
  title: { marginTop: space.small },
  line: { lineHeight: 22 },
});

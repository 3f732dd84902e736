import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBackControl } from '@/app/navigation/backControl';
import { navigate } from '@/app/navigation/navigation';
import { moveFocusTo } from '@/platform/focus';
import { useViewport } from '@/platform/viewport';
import { Radio, SwitchToggle } from '@/ui/controls/choices';
import { Press } from '@/ui/controls/Press';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { switchesOf, type TrendFilter, type TrendType } from './trendTypes';

const PERIODS = [30, 50, 100] as const;
const ORDERS = [
  ['asc', '顺序显示'],
  ['desc', '倒序显示'],
] as const;
const SWITCH_NAMES = { showMisData: '遗漏数据', showStatData: '统计数据', showPolyline: '显示折线' };

interface Props {
  filter: TrendFilter;
  selectedType: TrendType;
  closeFilterWin: () => void;
  handleConfirm: (filter: TrendFilter) => void;
}

/** Edits a copy of a chart's settings. It is part of its screen and no dialog, so that the help can lie over it. */
export function TrendSettingsWindow({ filter, selectedType, closeFilterWin, handleConfirm }: Props) {
  const [draft, setDraft] = useState(filter);
  const change = (changed: Partial<TrendFilter>) => setDraft({ ...draft, ...changed });
  const { width } = useViewport();
  useBackControl(closeFilterWin);
  const view = useRef<View>(null);
  useEffect(() => (view.current ? moveFocusTo(view.current) : undefined), []);

  const header = (
    <View style={styles.title}>
      <Txt role="heading" size={20}>
        走势图设置
      </Txt>
      <Press style={styles.help} onPress={() => navigate('Help')}>
        <Txt tone="cancel">帮助</Txt>
        <Icon name="chevron-right" size={14} color={tones.cancel} />
      </Press>
    </View>
  );
  const footer = (
    <View style={styles.buttons}>
      <PrimaryButton text="取消" style={styles.cancel} textStyle={styles.cancelText} onPress={closeFilterWin} />
      <PrimaryButton text="确认" style={styles.button} onPress={() => handleConfirm(draft)} />
    </View>
  );

  return (
    <View ref={view} role="dialog" aria-modal aria-label="走势图设置" tabIndex={-1} style={styles.dimmed}>
      <DialogCard width={width - 50} header={header} footer={footer}>
        <View role="radiogroup" aria-label="期数" style={styles.row}>
          <Txt>期数：</Txt>
          {PERIODS.map((displayPeriods) => (
            <View key={displayPeriods} style={styles.choice}>
              <Radio
                text={`${displayPeriods}期`}
                checked={draft.displayPeriods === displayPeriods}
                onChange={() => change({ displayPeriods })}
              />
            </View>
          ))}
        </View>
        <View role="radiogroup" aria-label="排序" style={styles.row}>
          <Txt>排序：</Txt>
          {ORDERS.map(([dataSort, text]) => (
            <View key={dataSort} style={styles.choice}>
              <Radio text={text} checked={draft.dataSort === dataSort} onChange={() => change({ dataSort })} />
            </View>
          ))}
        </View>
        {switchesOf(selectedType).map((name) => (
          <View key={name} style={styles.row}>
            <Txt style={styles.choice}>{SWITCH_NAMES[name]}</Txt>
            <SwitchToggle label={SWITCH_NAMES[name]} on={draft[name]} onChange={(on) => change({ [name]: on })} />
          </View>
        ))}
      </DialogCard>
    </View>
  );
}

const styles = StyleSheet.create({
  dimmed: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, .3)',
    // A browser's own outline ignores its width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  title: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: space.tiny,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  help: {
    position: 'absolute',
    right: 0,
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    padding: space.small,
  },
  row: { height: TOUCH_TARGET, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.regular },
  choice: { flexGrow: 1 },
  buttons: { flexDirection: 'row', gap: space.regular, padding: space.regular },
  button: { flex: 1 },
  cancel: { flex: 1, backgroundColor: surfaces.line },
  cancelText: { color: tones.muted },
});

/*
 * Lets an agent set a rebate for each of his lottery categories, by typing or with the step
 * buttons. The texts belong to the caller: each row gets its own through `textOf` and sends a new
 * one up with its category id. Typed input is judged before it goes up, against the agent's own
 * rebate for that category.
 */
import { StyleSheet, View } from 'react-native';
import { withPlainPoint } from '@/app/lib/money';
import type { OwnRebate } from '@/app/lib/records';
import { Press } from '@/ui/controls/Press';
import { StepButton } from '@/ui/controls/StepButton';
import { showToast } from '@/ui/dialogs/toast';
import { Entry } from '@/ui/fields/Entry';
import { Row } from '@/ui/lists/Row';
import { GamePicture } from '@/ui/pictures/Disc';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { increase, judgeRebate, orZero, rebateTips, reduce } from './rebates';

interface Props {
  categories: OwnRebate[];
  /**
   * Returns text and not a number, so that a half-typed figure such as '7.' needn't be turned into
   * a number on each keystroke.
   */
  textOf: (category: OwnRebate) => string;
  onChange: (categoryId: number, text: string) => void;
}

/** How much of his own rebate the agent passes on in each category. */
export const RebateEditor = ({ categories, textOf, onChange }: Props) => (
  <>
    <View style={styles.head}>
      <Txt bold role="heading">
        返点设置
      </Txt>
      <Press style={styles.tips} onPress={rebateTips}>
        <Txt size={13} tone="muted">
          最大不超过自身返点
        </Txt>
        <Icon name="circle-question-mark" size={18} color={tones.progress} />
      </Press>
    </View>
    {categories.map((category) => (
      <RebateRow
        key={category.categoryId}
        {...category}
        text={textOf(category)}
        onChange={(text) => onChange(category.categoryId, text)}
      />
    ))}
  </>
);

/**
 * One category's row. A category without a `rebatePoint` counts as 0, which leaves nothing to pass
 * on.
 */
function RebateRow(props: OwnRebate & { text: string; onChange: (text: string) => void }) {
  const { categoryId, categoryName = '', categoryImage, rebatePoint = 0, text, onChange } = props;
  const name = `${categoryName}返点`;

  // Only an 'ok' text reaches the caller. After any other verdict `value` keeps the last accepted
  // text, and 'outOfRange' also tells the range: with an own rebate of 7.5 it names 0~7.5. The
  // judgement is made on the text that `withPlainPoint` returns, which is also the one stored.
  function take(typed: string) {
    const point = withPlainPoint(typed);
    const verdict = judgeRebate(point, rebatePoint);
    if (verdict === 'ok') onChange(point);
    if (verdict === 'outOfRange') showToast(`可分配范围:(0~${rebatePoint})`);
  }

  // The step buttons go round `take`: their results come from `reduce` and `increase`, and only
  // `increase` is handed the upper limit. Leaving the field passes the text through `orZero`, as
  // it may have been emptied.
  const stepper = (
    <View style={styles.stepper}>
      <StepButton icon="minus" label={`减少${name}`} onPress={() => onChange(reduce(text))} />
      <Entry
        aria-label={name}
        inputMode="decimal"
        value={text}
        onChangeText={take}
        onBlur={() => onChange(orZero(text))}
        style={styles.entry}
      />
      <StepButton icon="plus" label={`增加${name}`} onPress={() => onChange(increase(text, rebatePoint))} />
    </View>
  );
  return (
    <Row
      title={name}
      picture={<GamePicture kind={categoryId} uri={categoryImage} size={26} />}
      value={stepper}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
  },
  tips: { height: TOUCH_TARGET, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  row: { minHeight: 48 },
  stepper: { flexDirection: 'row', alignItems: 'center' },
  entry: { width: 60, height: TOUCH_TARGET, textAlign: 'center' },
});

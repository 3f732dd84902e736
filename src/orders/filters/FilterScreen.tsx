/*
 * Shows a form for narrowing a list of bets by one entry and, where the caller stores dates, by a
 * first and a last day. The stored filter is copied into local state when the screen opens; the
 * pickers and the reset button change that draft alone. Confirming checks the span of days, hands
 * the draft to `onConfirm` and then leaves the screen. Leaving in another way drops the draft with
 * the component.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { jsonCopy, jsonEqual } from '@/app/lib/coreUtils';
import { daysBetween } from '@/app/lib/serverTime';
import { useStores } from '@/app/lib/stores';
import { goBack, watchTop } from '@/app/navigation/navigation';
import { TextButton } from '@/ui/controls/buttons';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showDatePicker } from '@/ui/dialogs/datePicker';
import { DayLimitHint, refusesDays } from '@/ui/dialogs/dayLimit';
import { hinted } from '@/ui/dialogs/hinted';
import { showPicker } from '@/ui/dialogs/picker';
import { Row } from '@/ui/lists/Row';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { space } from '@/ui/tokens/look';
import { anyTime, type Choice, type Times } from './orderScreenStore';

const DATES = [
  ['startTime', '开始时间'],
  ['endTime', '结束时间'],
] as const;

/**
 * `Entry` is generic so that `onConfirm` gets back the caller's own kind of entry, with fields
 * beyond `id` and `name`.
 */
interface Props<Entry extends Choice> {
  /** Of what is chosen. */
  title: string;
  /** The entry that stands for all of them. */
  all: Entry;
  /** Runs when the screen opens. */
  load: () => Promise<unknown> | undefined;
  /**
   * A function and not a list, because the entries may arrive after the screen has opened:
   * `choose` calls it again once the loading is over.
   */
  choices: () => Entry[];
  /**
   * Must tell the entries apart, since the picker answers with this key alone. Without it the `id`
   * is used.
   */
  keyOf?: (entry: Entry) => string | number;
  /** The filter in force. Without `times` there are no dates to choose. */
  stored: { choice: Entry; times?: Times };
  onConfirm: (choice: Entry, times: Times) => void;
}

/** Edits a draft of a list's filter: only "确定" stores it. */
export const FilterScreen = observer(function FilterScreen<Entry extends Choice>(props: Props<Entry>) {
  const { title, all, load, choices, keyOf = ({ id }) => id, stored, onConfirm } = props;
  // A missing or unreadable setting gives NaN, which becomes 0; "30" becomes 30.
  const limit = Number(useStores().auth.siteConfig.showRecordLimit) || 0;
  const storedTimes = stored.times ?? anyTime();
  const [choice, setChoice] = useState(stored.choice);
  const [times, setTimes] = useState(storedTimes);
  // The state initializer keeps one promise for the life of the screen, so renders don't load
  // again. `load` starts in a microtask, after the running render code, and an error it throws at
  // once becomes a rejection of `loaded`. An undefined result counts as loaded.
  const [loaded] = useState(() => Promise.resolve().then(load));
  // Compares contents, not references: choosing another entry and then the first one again
  // disables the button once more.
  const isValid = keyOf(choice) !== keyOf(stored.choice) || !jsonEqual(times, storedTimes);

  // `watchTop` is called before the first wait, so that its answer can tell whether the user has
  // gone elsewhere in the meantime.
  async function choose() {
    const isOnTop = watchTop();
    // A wheel keeps the choices that it opened with.
    if (choices().length <= 1) await hinted(loaded);
    // Read anew, as the wait may have filled the store. This one array serves both the picker and
    // the lookup below, so a key can't be matched against a later list.
    const entries = choices();
    if (entries.length === 0 || !isOnTop()) return;
    const list = entries.map((entry) => ({ key: keyOf(entry), title: entry.name }));
    const key = await showPicker({ title, list, defaultValue: keyOf(choice) });
    // A key that fits no entry leaves the draft as it was.
    const chosen = entries.find((entry) => keyOf(entry) === key);
    if (chosen) setChoice(chosen);
  }

  async function chooseDate(bound: keyof Times, name: string) {
    const date = await showDatePicker({ title: name, value: times[bound] });
    // The updater form starts from the latest draft, so the other bound survives whatever changed
    // while the picker was open.
    if (date) setTimes((others) => ({ ...others, [bound]: date }));
  }

  // Clears the draft only. The list keeps its old filter until the user confirms, and if that
  // filter was already empty the button stays disabled.
  function reset() {
    setChoice(all);
    setTimes(anyTime());
  }

  function confirm() {
    const { startTime, endTime } = times;
    // The span is checked only when both days are set. A refusal keeps the screen open with the
    // draft intact.
    if (startTime && endTime && refusesDays(daysBetween(startTime, endTime), limit)) return;
    // Copies are handed over, so the stored filter doesn't share its objects with this form or
    // with the list of entries.
    onConfirm(jsonCopy(choice), { ...times });
    goBack();
  }

  const resetButton = () => <TextButton text="重置" size={15} tone="white" style={styles.reset} onPress={reset} />;

  // `stored.times` decides whether the date rows appear; the draft can't, because `times` is
  // filled with empty bounds even where the caller has none.
  return (
    <Screen header={<PageHeader headerTitle="自定义筛选" headerRight={resetButton} />} style={styles.content}>
      <Row title={title} value={choice.name} line={Boolean(stored.times)} onPress={choose} />
      {stored.times
        ? DATES.map(([bound, name]) => (
            <Row
              key={bound}
              title={name}
              value={times[bound] || `请选择${name}`}
              line={bound === 'startTime'}
              onPress={() => chooseDate(bound, name)}
            />
          ))
        : null}
      {stored.times ? <DayLimitHint limit={limit} style={styles.hint} /> : null}
      <View style={styles.confirm}>
        <PrimaryButton text="确定" disabled={!isValid} onPress={confirm} />
      </View>
    </Screen>
  );
});

const styles = StyleSheet.create({
  content: { paddingTop: space.small },
  reset: { paddingHorizontal: space.tiny },
  hint: { marginTop: space.small, marginHorizontal: space.regular },
  confirm: { marginTop: space.large, marginHorizontal: space.regular },
});

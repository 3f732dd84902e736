/*
 * Collects an account type and rebates and hands them to `onSubmit` as one `Terms` object. The
 * categories come from the agent's own rebate configuration in `auth`; the form keeps only what
 * was changed, and `textOf` joins the two for both the editor and the sending. The site's
 * configuration can hide the type row and the agent centre can hide the rebate editor, yet type
 * and rebates are sent in either case.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { asList } from '@/app/lib/asList';
import { isOn, type OwnRebate } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import type { Option } from '@/ui/controls/option';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { space } from '@/ui/tokens/look';
import type { Terms } from '../records';
import { agentStores } from '../stores';
import { FormRow, Radios } from './FormRow';
import { RebateEditor } from './RebateEditor';
import { orZero } from './rebates';

interface Props {
  types: Option<number>[];
  /**
   * Read once, when the form mounts; a later change of this prop doesn't move the choice.
   */
  firstType: number;
  submitText: string;
  disabled?: boolean;
  onSubmit: (terms: Terms) => Promise<unknown>;
  /** Further rows, below the type. */
  children?: ReactNode;
}

/** What a new account and a new code have in common: a type, and a rebate for each lottery category. */
export const AccountForm = observer(function AccountForm(props: Props) {
  const { types, firstType, submitText, disabled, onSubmit, children } = props;
  const { auth, agentCenter } = useStores(agentStores);
  const { bottom } = useSafeAreaInsets();
  const [type, setType] = useState(firstType);
  // Keyed by category, and holds only touched ones. An untouched category stands at the agent's
  // full own rebate: with a `rebatePoint` of 7.5 and no edit, '7.5' is shown and sent.
  const [edits, setEdits] = useState<Record<number, string>>({});
  const categories = asList(auth.user.userRebateConfig);
  // `??` lets an emptied field stay empty while someone types; with `||` the old figure would jump
  // back in.
  const textOf = ({ categoryId, rebatePoint }: OwnRebate) => edits[categoryId] ?? String(rebatePoint ?? 0);

  const [submit, isSending] = usePending(() => {
    Keyboard.dismiss();
    // Goes over all categories, not just the edited ones, and passes each text through `orZero`,
    // since a field may still be empty when the button is pressed.
    const rebate = categories.map((one) => ({ categoryId: one.categoryId, userRebate: orZero(textOf(one)) }));
    return onSubmit({ rebate, type });
  });

  return (
    <View style={styles.fill}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.rows}>
        {isOn(auth.siteConfig.registerIsDirectlyAgent) ? null : (
          <FormRow icon="layout-grid" label="下级类型">
            <Radios options={types} value={type} onChange={setType} />
          </FormRow>
        )}
        {children}
        {agentCenter.isRebateMode ? (
          <RebateEditor
            categories={categories}
            textOf={textOf}
            onChange={(categoryId, text) => setEdits((before) => ({ ...before, [categoryId]: text }))}
          />
        ) : null}
      </ScrollView>
      <View style={[styles.foot, { marginBottom: bottom }]}>
        <PrimaryButton text={submitText} disabled={disabled} loading={isSending} onPress={submit} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  // The button follows a short form, and stays in sight under a long one.
  fill: { flexShrink: 1 },
  rows: { paddingTop: space.small },
  foot: { padding: space.regular },
});

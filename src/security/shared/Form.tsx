import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { Txt } from '@/ui/text/Txt';
import { useSpoken } from '@/ui/text/useSpoken';
import { space, surfaces } from '@/ui/tokens/look';

export interface FormProps {
  /** A grey line above the rows, and one below them. */
  lead?: string;
  rule?: ReactNode;
  /** Why the last try failed. */
  error: string;
  isSending: boolean;
  isFilled: boolean;
  submitText: string;
  onSubmit: () => unknown;
  /** A second button, at the left of the one that sends. */
  beside?: ReactNode;
  /** The rows. */
  children: ReactNode;
}

/** What every form of the security centre looks like. */
export function Form({ lead, rule, error, isSending, isFilled, submitText, onSubmit, beside, children }: FormProps) {
  useSpoken(error);
  return (
    <>
      {lead ? <Lead>{lead}</Lead> : null}
      <View style={[styles.rows, !lead && styles.first]}>{children}</View>
      {rule ? (
        <Txt size={13} tone="muted" style={styles.below}>
          {rule}
        </Txt>
      ) : null}
      {error ? (
        <Txt role="alert" size={13} tone="primary" style={styles.below}>
          {error}
        </Txt>
      ) : null}
      <View style={[styles.buttons, { marginTop: error ? space.small : space.large }]}>
        {beside ? <View style={styles.share}>{beside}</View> : null}
        <View style={styles.share}>
          <PrimaryButton text={submitText} disabled={!isFilled} loading={isSending} onPress={onSubmit} />
        </View>
      </View>
    </>
  );
}

/** The grey words above a white block. */
export function Lead({ children }: { children: string }) {
  return (
    <Txt size={13} tone="muted" style={styles.lead}>
      {children}
    </Txt>
  );
}

const styles = StyleSheet.create({
  lead: { margin: space.regular, marginBottom: space.small },
  rows: { paddingHorizontal: space.regular, backgroundColor: surfaces.card },
  first: { marginTop: space.small },
  below: { marginTop: space.small, marginHorizontal: space.regular },
  buttons: { flexDirection: 'row', gap: space.small, margin: space.regular },
  share: { flex: 1 },
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { space } from '../tokens/look';
import { CardButtons, CardTitle, cancelButton, DialogCard } from './DialogCard';

interface Props {
  title: string;
  answer: (agrees: boolean) => unknown;
  /** What he is asked to agree to. */
  children: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
}

/** The last look at an order: a red title, its terms, "取消" and "确定". */
export const QuestionCard = ({ title, answer, children, contentStyle }: Props) => (
  <DialogCard
    width={320}
    header={<CardTitle text={title} />}
    contentStyle={[styles.content, contentStyle]}
    footer={
      <CardButtons buttons={[cancelButton(() => answer(false)), { text: '确定', onPress: () => answer(true) }]} />
    }
  >
    {children}
  </DialogCard>
);

const styles = StyleSheet.create({ content: { padding: space.regular } });

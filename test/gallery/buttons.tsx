/*
 * Shows the kit's buttons side by side in their plain, disabled, loading, outlined and quiet
 * looks. No handlers are passed, so the page is for looking at.
 */
import { View } from 'react-native';
import { OutlineButton, SmallButton, TextButton } from '@/ui/controls/buttons';
import { LinearRadiusButton, PrimaryButton } from '@/ui/controls/PrimaryButton';
import { across, Group, Page } from './parts';

/**
 * Two of these take 94% of a row and leave the rest for the space between. `as const` keeps the
 * type a percentage; a plain string wouldn't pass as a width.
 */
const half = { width: '47%' } as const;

export default function Buttons() {
  return (
    <Page>
      <Group title="按钮" style={across}>
        <PrimaryButton text="确认" style={half} />
        <PrimaryButton text="确认" style={half} disabled />
        <PrimaryButton text="确认" style={half} loading />
        <View style={half}>
          <LinearRadiusButton text="登录" textStyle={{ fontSize: 16, fontWeight: '600' }} />
        </View>
        <OutlineButton text="智能追号" style={half} />
        <SmallButton text="清空" outline />
        <SmallButton text="投注" />
        <SmallButton text="添加注单" disabled />
        <TextButton text="查看全部" />
        <OutlineButton text="机选一注" quiet style={half} />
        <OutlineButton text="机选一注" disabled style={half} />
      </Group>
    </Page>
  );
}

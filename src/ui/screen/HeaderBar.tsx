import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '@/app/navigation/navigation';
import { Press } from '@/ui/controls/Press';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { HEADER_CONTENT } from '@/ui/tokens/deviceMetrics';
import { tones } from '@/ui/tokens/look';

export interface HeaderBarProps {
  headerTitle?: string;
  /** Draws the middle in place of the title. */
  headerCenter?: () => ReactNode;
  /** Draws the left end in place of the back arrow; null leaves it empty. */
  headerLeft?: (() => ReactNode) | null;
  headerRight?: () => ReactNode;
  /** What the right end needs when the middle is long: the middle then gives way. */
  rightWidth?: number;
  headerBackTitle?: string;
  /** Title and back arrow. */
  headerTintColor?: string;
  backgroundColor?: string;
  /** What the back arrow does in place of going back. */
  onPressBack?: () => unknown;
}

/** The bar at the top of a screen: the status bar's room, and below it a left end, a middle and a right end. */
export function HeaderBar({
  headerTitle,
  headerCenter,
  headerLeft,
  headerRight,
  rightWidth = 0,
  headerBackTitle,
  headerTintColor = tones.white,
  backgroundColor = '#DF2214',
  onPressBack = goBack,
}: HeaderBarProps) {
  const { top } = useSafeAreaInsets();
  // Both ends start from what the wider one needs, so that the middle stands in the middle.
  const end = { flexBasis: Math.max(NARROWEST_END, rightWidth) };
  return (
    <View style={[styles.bar, { paddingTop: top, height: top + HEADER_CONTENT, backgroundColor }]}>
      <View style={[styles.left, end]}>
        {headerLeft === undefined ? (
          <Press label="返回" takesEveryTap hitSlop={5} style={styles.back} onPress={onPressBack}>
            <Icon name="chevron-left" color={headerTintColor} line={2.25} />
            {headerBackTitle ? (
              <Txt size={15} style={{ color: headerTintColor }}>
                {headerBackTitle}
              </Txt>
            ) : null}
          </Press>
        ) : (
          headerLeft?.()
        )}
      </View>
      {headerCenter ? (
        headerCenter()
      ) : (
        <Txt
          role="heading"
          size={17}
          bold
          center
          lines={1}
          style={[styles.title, { flexBasis: 2 * end.flexBasis, color: headerTintColor }]}
        >
          {headerTitle}
        </Txt>
      )}
      <View style={[styles.right, end]}>{headerRight?.()}</View>
    </View>
  );
}

const NARROWEST_END = 34;

/** How much of a header's right end an icon takes. */
export const HEADER_ICON = 34;

interface HeaderIconProps {
  icon: IconName;
  label: string;
  color?: string;
  /** Others stand right beside it: it reaches out to the right alone, where the next one lies over its reach. */
  packed?: boolean;
  onPress: () => unknown;
}

/** Something to press in a header. */
export function HeaderIcon({ icon, label, color = tones.white, packed, onPress }: HeaderIconProps) {
  return (
    <Press label={label} hitSlop={packed ? { right: 10 } : undefined} style={styles.icon} onPress={onPress}>
      <Icon name={icon} color={color} />
    </Press>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  // It gives way before the middle does.
  left: {
    flexGrow: 1,
    flexShrink: 1000,
    minWidth: NARROWEST_END,
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 10,
  },
  back: { flexDirection: 'row', alignItems: 'center', padding: 5 },
  title: { flexGrow: 2, flexShrink: 1 },
  icon: { width: HEADER_ICON, height: 44, alignItems: 'center', justifyContent: 'center' },
  right: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginRight: 10 },
});

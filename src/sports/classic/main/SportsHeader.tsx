import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { RefreshCountdown } from '@/sports/shared/RefreshCountdown';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { HEADER_ICON, HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import { showEventTypes, showSideDrawer } from './menus';
import type { SportVisit } from './sportVisit';

export const SportsHeader = observer(function SportsHeader({
  visit,
  onBack,
}: {
  visit: SportVisit;
  onBack: () => void;
}) {
  const { typeName } = visit.selectedNavTile;
  return (
    <PageHeader
      onPressBack={onBack}
      headerCenter={() => (
        <View style={styles.middle}>
          <Txt size={12} tone="white" maxFontSizeMultiplier={1} style={styles.word}>
            {'盘\n口'}
          </Txt>
          <Press label={`盘口 ${typeName ?? ''}`} style={styles.eventType} onPress={() => showEventTypes(visit)}>
            <Txt size={18} tone="white" lines={1} style={styles.shrinks}>
              {typeName}
            </Txt>
            <Icon name="triangle-down" size={16.5} color={tones.white} />
          </Press>
        </View>
      )}
      rightWidth={HEADER_ICON + 46}
      headerRight={() => (
        <>
          <RefreshCountdown countdown={visit.countdown} />
          <HeaderIcon icon="ellipsis" label="菜单" packed onPress={() => showSideDrawer(visit)} />
        </>
      )}
    />
  );
});

const styles = StyleSheet.create({
  middle: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  word: { lineHeight: 14 },
  eventType: {
    height: 30,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingLeft: 8,
    paddingRight: 4,
    borderWidth: 1,
    borderColor: tones.white,
    borderRadius: 2,
  },
  shrinks: { flexShrink: 1 },
});

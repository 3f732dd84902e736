import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { countOdds, isPrice } from '@/sports/shared/prices';
import { sportsBets } from '@/sports/shared/sportsBets';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { DashLine } from '@/ui/screen/DashLine';
import { Mark, Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, TOUCH_TARGET } from '@/ui/tokens/look';
import { marketOf } from '../markets/outcomes';
import type { SportSlipEntry } from '../records';
import type { Slip } from '../slip/slip';

/** Who plays, and what is counted in place of goals; an outright has its title alone. */
const eventOf = ({ homeName, guestName = '', gameType }: SportSlipEntry) =>
  [homeName && `${homeName} vs ${guestName}`, gameType].filter(Boolean).join(' ');

/** The legs of a slip, one under the other. */
export const Ticket = observer(function Ticket({ slip }: { slip: Slip }) {
  return (
    <View style={styles.ticket}>
      {slip.betInfo.map((leg, place) => (
        <View key={`${leg.gameId}/${leg.oddsKey}`}>
          {place > 0 ? <DashLine /> : null}
          <View style={styles.leg}>
            <View style={styles.head}>
              <Icon name="medal" size={18} color="#FB9709" />
              <Txt size={15} bold lines={1} style={styles.league}>
                {leg.matchName}
              </Txt>
            </View>
            <Txt size={13} tone="progress">
              {marketOf(leg)}
            </Txt>
            <Txt size={13} tone="muted">
              {eventOf(leg)}
            </Txt>
            <Txt size={15}>
              {leg.selectedName.trim()}
              <Mark figures style={styles.odds}>
                {' '}
                @{isPrice(leg.odds) ? countOdds([leg]).toFixed(2) : '/'}
              </Mark>
            </Txt>
            <Press
              label={`移除${eventOf(leg)}`}
              // What is on its way to the server can't be taken out any more.
              busy={sportsBets.isOut}
              style={styles.remove}
              onPress={() => slip.updateActiveIdBetInfoByIndex(place)}
            >
              <Icon name="circle-x" size={20} color={surfaces.arrow} />
            </Press>
          </View>
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  ticket: { paddingHorizontal: space.regular, borderRadius: corners.card, backgroundColor: surfaces.card },
  leg: { gap: 3, paddingVertical: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.tiny, paddingRight: space.large },
  league: { flexShrink: 1 },
  odds: { color: '#FF0000' },
  remove: {
    position: 'absolute',
    top: 0,
    right: -12,
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { LeagueFolds } from '@/sports/shared/leagueFolds';
import { TeamEmblem } from '@/sports/shared/TeamEmblem';
import { Fold } from '@/ui/lists/Fold';
import { corners, space, surfaces } from '@/ui/tokens/look';
import { vorselFetch } from '../fetchStore';
import { midGrey } from './colours';

interface Props {
  folds: LeagueFolds;
  matchId: number;
  title?: string;
}

/** The head of a league's card. What it holds follows as rows of the list, in `cardStyles`. */
export const LeagueCardHead = observer(function LeagueCardHead({ folds, matchId, title = '标题' }: Props) {
  const isOpen = folds.isOpen(matchId);
  return (
    <Fold
      title={title}
      picture={<TeamEmblem sportEngName={vorselFetch.sportType} teamName={title} kind="League" size={20} />}
      open={isOpen}
      onChange={(opens) => folds.setOpen(matchId, opens)}
      style={[cardStyles.row, cardStyles.first, isOpen ? styles.open : cardStyles.last]}
      headStyle={styles.head}
    />
  );
});

export const cardStyles = StyleSheet.create({
  row: { marginHorizontal: space.small, overflow: 'hidden', backgroundColor: surfaces.card },
  first: { marginTop: space.small, borderTopLeftRadius: corners.card, borderTopRightRadius: corners.card },
  last: { borderBottomLeftRadius: corners.card, borderBottomRightRadius: corners.card },
});

const styles = StyleSheet.create({
  open: { backgroundColor: midGrey },
  head: { minHeight: 50, paddingHorizontal: space.small },
});

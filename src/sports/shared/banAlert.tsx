import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { closeCard, onCardClosed } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { AlertLayout } from '@/ui/dialogs/AlertLayout';
import { closeModal, showModal } from '@/ui/dialogs/modal';
import { corners, space, tones } from '@/ui/tokens/look';
import { SPORTS_PALETTE } from './palette';

const SPORTS_WITHDRAWN = 2;

interface BanProps {
  styleType: 'talvix' | 'vorsel';
  /** The key of the section's card. */
  card: string;
}

/**
 * Whenever a section's screen shows, tells a player who may no longer bet on sports; the one way on is out of it. For an
 * `observer`: the user's record may come after the screen.
 */
export function useBanAlert(styleType: BanProps['styleType']) {
  const isBanned = Number(auth.user.sportStatus) === SPORTS_WITHDRAWN;
  const { key } = useRoute();
  useFocusEffect(
    useCallback(() => {
      if (isBanned) void showModal(() => <BanAlertView styleType={styleType} card={key} />);
    }, [isBanned, styleType, key]),
  );
}

function BanAlertView({ styleType, card }: BanProps) {
  useEffect(() => onCardClosed(closeModal), []);
  const isGreen = styleType === 'vorsel';
  const leave = () => {
    closeCard(card);
    closeModal();
  };
  return (
    <AlertLayout
      title="温馨提示"
      content="权限变更了！如有问题，请您联系客服人员"
      disableClose
      alertStyle={isGreen ? green : undefined}
      btns={{
        text: '返回',
        btnOnPress: leave,
        style: isGreen && green.button,
        textStyle: isGreen ? green.buttonText : styles.primary,
      }}
    />
  );
}

const styles = StyleSheet.create({ primary: { color: tones.primary } });

const { deepGreen } = SPORTS_PALETTE.Colors;
const green = StyleSheet.create({
  container: { borderRadius: corners.card },
  header: { backgroundColor: deepGreen },
  btnContainer: { alignItems: 'flex-start', borderTopWidth: 0, paddingHorizontal: space.large },
  button: { height: 35, borderRadius: corners.card, backgroundColor: deepGreen },
  buttonText: { fontSize: 16, fontWeight: '600', color: tones.white },
});

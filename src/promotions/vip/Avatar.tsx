import type { StyleProp, ViewStyle } from 'react-native';
import { Press, type PressProps } from '@/ui/controls/Press';
import { Disc, UserPicture } from '@/ui/pictures/Disc';
import { tones } from '@/ui/tokens/look';

interface Props extends Omit<PressProps, 'children'> {
  /** Address of the picture; a plain head without one. */
  avatar?: string;
  /** Somebody of the platform: he has a sign of his own in place of the plain head. */
  isAdmin?: boolean;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** A person's round picture that can be pressed. */
export function Avatar({ avatar, isAdmin, size = 45, style, ...press }: Props) {
  return (
    <Press label="头像" {...press} style={[{ width: size, height: size, borderRadius: size / 2 }, style]}>
      {isAdmin && !avatar ? (
        <Disc icon="shield-check" color={tones.primary} size={size} />
      ) : (
        <UserPicture uri={avatar} size={size} />
      )}
    </Press>
  );
}

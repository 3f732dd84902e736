import { goBack } from '@/app/navigation/navigation';
import { tones } from '@/ui/tokens/look';
import { HeaderBar, type HeaderBarProps } from './HeaderBar';

interface PageHeaderProps extends HeaderBarProps {
  /** Lets what lies behind show through, unless there is a `backgroundColor`. */
  isAlphaZero?: boolean;
  /** Runs before the back arrow does anything else. */
  headerLeftAction?: () => void;
}

/** The red title bar of a pushed screen. */
export function PageHeader({ isAlphaZero, headerLeftAction, onPressBack = goBack, ...bar }: PageHeaderProps) {
  const back = () => {
    headerLeftAction?.();
    return onPressBack();
  };
  return <HeaderBar backgroundColor={isAlphaZero ? 'transparent' : tones.primary} {...bar} onPressBack={back} />;
}

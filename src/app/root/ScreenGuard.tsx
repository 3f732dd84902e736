import { Component, type ReactNode, Suspense } from 'react';
import { navigator } from '@/app/navigation/navigation';
import { ScreenNotLoaded } from '@/app/navigation/screens';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';

/** Around every screen: shows that it is loading, and keeps the rest standing when it can't be loaded or drawn. */
export class ScreenGuard extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch(error: unknown) {
    if (error instanceof ScreenNotLoaded) error.again();
  }

  render() {
    if (!this.state.hasFailed) return <Suspense fallback={<StandIn state="loading" />}>{this.props.children}</Suspense>;
    return <StandIn state="failed" onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

/** In place of a screen, with the way back that it will have. */
function StandIn(screen: { state: 'loading' | 'failed'; onRetry?: () => void }) {
  return <Screen header={<PageHeader headerLeft={navigator.canGoBack() ? undefined : null} />} {...screen} />;
}

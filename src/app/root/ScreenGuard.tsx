import { Component, type ReactNode, Suspense } from 'react';
import { navigator } from '@/app/navigation/navigation';
import { ScreenNotLoaded } from '@/app/navigation/screens';
import { PageHeader } from '@/ui/PageHeader';
import { Screen } from '@/ui/Screen';
import { LoadingView } from '@/ui/Spinner';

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
    if (!this.state.hasFailed) return <Suspense fallback={<LoadingView />}>{this.props.children}</Suspense>;
    const header = <PageHeader headerLeft={navigator.canGoBack() ? undefined : null} />;
    return <Screen header={header} state="failed" onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

import { Component, type ReactNode } from 'react';
import { navigator } from '@/app/navigation/navigation';
import { WhileLoading } from '@/app/navigation/screens';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';

const loading = <StandIn state="loading" />;

/** Around every screen: shows that it is loading, and keeps the rest standing when it can't be loaded or drawn. */
export class ScreenGuard extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  render() {
    if (!this.state.hasFailed) return <WhileLoading value={loading}>{this.props.children}</WhileLoading>;
    return <StandIn state="failed" onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

/** In place of a screen, with the way back that it will have. */
function StandIn(screen: { state: 'loading' | 'failed'; onRetry?: () => void }) {
  return <Screen header={<PageHeader headerLeft={navigator.canGoBack() ? undefined : null} />} {...screen} />;
}

/*
 * Shows a web page in landscape for as long as the screen is mounted.
 */
import { useEffect } from 'react';
import { useParams } from '@/app/navigation/params';
import { turnScreen } from '@/platform/orientation';
import { WebPage } from '@/ui/outside/WebPage';
import { Screen } from '@/ui/screen/Screen';

/** A page that is read with the phone on its side. */
export function TabWebPageScreen() {
  const { service, title = '' } = useParams('TabWebPage');
  // The cleanup turns the phone back to portrait; without it the screens after this one would stay
  // on their side.
  useEffect(() => {
    void turnScreen('landscape');
    return () => void turnScreen('portrait');
  }, []);
  return (
    <Screen title={title} scroll={false} aboveEdge>
      <WebPage address={service} label={title || '网页'} />
    </Screen>
  );
}

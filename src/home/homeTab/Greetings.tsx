import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type RefObject, useEffect, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { outcomeOf } from '@/app/lib/outcome';
import { useStores } from '@/app/lib/stores';
import { wait } from '@/app/lib/wait';
import { assets } from '@/app/net/assets';
import { NotFoundError, storage } from '@/app/net/storage';
import { auth } from '@/app/session/auth';
import { type Advertisement, fetchAdvertisement, HALL_GUIDE_MARK } from '../popups/advertisement';
import { home } from './homeStore';

const PAUSE = 500;

const loadGuide = () => import('../popups/HallGuideModal');
const loadPopups = () => import('../popups/PopupNoticeHost');
const loadEnvelope = () => import('../popups/RedEnvelopeButton');

interface Props {
  scroll: RefObject<ScrollView | null>;
  hallEntry: RefObject<View | null>;
}

/** What lies over the home tab: the red envelope, the guide to the chat hall, and after that guide the popups. */
export const Greetings = observer(function Greetings(anchors: Props) {
  const { redPackageLink, envelopePicture } = useStores().auth.siteConfig;
  const [closeGuide, setCloseGuide] = useState<() => void>();
  const [advertisement, setAdvertisement] = useState<Advertisement>();
  const envelope = useModule(Boolean(redPackageLink), loadEnvelope);
  const guide = useModule(Boolean(closeGuide), loadGuide);
  const popups = useModule(Boolean(advertisement), loadPopups);

  useEffect(() => {
    let isHere = true;
    async function greet() {
      await when(() => auth.initialization && !assets.isAwaited);
      if (await needsGuide()) {
        // What comes above the entry moves it.
        await home.init();
        await wait(PAUSE);
        await new Promise<void>((closed) => setCloseGuide(() => closed));
        setCloseGuide(undefined);
        await wait(PAUSE);
      }
      if (isHere && home.oncePopup < 0) setAdvertisement(await fetchAdvertisement());
    }
    void greet();
    return () => {
      isHere = false;
    };
  }, []);

  return (
    <>
      {envelope && redPackageLink ? (
        <envelope.RedEnvelopeButton redPackageLink={redPackageLink} envelopePicture={envelopePicture} />
      ) : null}
      {guide && closeGuide ? <guide.HallGuideModal {...anchors} closeModal={closeGuide} /> : null}
      {popups && advertisement ? <popups.PopupNoticeHost advertisement={advertisement} /> : null}
    </>
  );
});

/** Once for each installation. A guide that can't be fetched holds no popup back. */
async function needsGuide(): Promise<boolean> {
  if (!auth.isLogin || Number(auth.siteConfig.interactivehallStatus) !== 1) return false;
  const mark = await outcomeOf(() => storage.load(HALL_GUIDE_MARK));
  return !mark.ok && mark.error instanceof NotFoundError && (await outcomeOf(loadGuide)).ok;
}

/** Fetched when it is first needed. Nobody has asked for it, so nobody is told when it doesn't come. */
function useModule<Module extends object>(isNeeded: boolean, load: () => Promise<Module>) {
  const [module, setModule] = useState<Module>();
  useEffect(() => {
    if (isNeeded) load().then(setModule, () => undefined);
  }, [isNeeded, load]);
  return module;
}

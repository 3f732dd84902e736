import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { queryDynamicUriWithKey } from '@/app/net/dynamicAddresses';
import { buildSettings } from '@/platform/buildSettings';
import { Flashing } from '@/platform/Flashing';
import { outOfReach } from '@/platform/focus';
import { WebPage } from '@/ui/outside/WebPage';
import { Gradient } from '@/ui/pictures/Gradient';
import { deepGreen } from '../widgets/colours';

/** The page says "$$" when its film can be seen. The cover waits, and takes as long again to fade. */
const READY = '$$';
const UNCOVERING = 3000;
const FADE = [
  [0, 1],
  [0.5, 1],
  [1, 0],
] as const;

/** Gives the page its way to the app, and starts its film without sound. */
const SCRIPT = `
window.postAppMessage = function (text) { window.ReactNativeWebView.postMessage(String(text)); };
(function (player, video) {
  if (!player || !video) return;
  video.muted = false;
  player.parentElement.style.margin = 0;
  setTimeout(function () {
    video.style.objectFit = 'fill';
    video.style.height = '60%';
    player.style.width = '100%';
    video.play();
    video.muted = true;
  }, 1000);
})(document.getElementById('example-video'), document.getElementById('example-video_html5_api'));
true;`;

/** Behind the header and the teams: the operator's film, under a cover until it runs. */
export const VideoBackground = memo(function VideoBackground({ height }: { height: number }) {
  const [address, setAddress] = useState('');
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    void queryDynamicUriWithKey('vorselBgVideo').then((found) =>
      setAddress(found || `${buildSettings.webResources}/VorselVideoBackground.html`),
    );
  }, []);

  const cover = <Gradient from="#014a02" to="#12821a" />;
  return (
    <View style={[styles.area, { height }]} {...outOfReach(true)}>
      {address ? (
        <WebPage
          address={address}
          label="背景"
          script={SCRIPT}
          scrolls={false}
          onMessage={(text) => text.includes(READY) && setReady(true)}
        />
      ) : null}
      {isReady ? (
        <Flashing steps={FADE} duration={UNCOVERING} style={StyleSheet.absoluteFill}>
          {cover}
        </Flashing>
      ) : (
        <View style={StyleSheet.absoluteFill}>{cover}</View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
    backgroundColor: deepGreen,
  },
});

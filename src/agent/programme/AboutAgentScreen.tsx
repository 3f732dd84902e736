/*
 * Shows the programme's description as a picture, an HTML text or both, loaded through the
 * AboutAgent store. The picture's proportions are unknown until it has loaded, so it starts in an
 * invisible box and gets its shape from the size that onLoad writes to the store.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { useLoad } from '@/app/lib/useLoad';
import { HtmlFrame } from '@/ui/outside/HtmlFrame';
import { CachedCdnImage } from '@/ui/pictures/images';
import { Screen } from '@/ui/screen/Screen';
import { Spinner } from '@/ui/screen/Spinner';
import { space, surfaces } from '@/ui/tokens/look';
import { agentStores } from '../stores';

/**
 * A 16 to 9 shape for a picture that fails or reports no size. It must not be zero, or the box
 * would stay invisible.
 */
const UNKNOWN_SIZE = { width: 16, height: 9 };

export const AboutAgentScreen = observer(function AboutAgentScreen() {
  const { AboutAgent } = useStores(agentStores);
  const { program, descriptionImg, imgWidth, imgHeight, loading, setImageSize } = AboutAgent;
  const { state, retry } = useLoad(AboutAgent.getDescription);
  // The state of the load counts only while there is nothing to show, so a failed reload leaves
  // earlier content in place.
  const isBlank = !program.content && !descriptionImg;

  return (
    <Screen
      title={program.title}
      state={isBlank ? (state ?? 'empty') : undefined}
      onRetry={retry}
      backgroundColor={surfaces.card}
    >
      {descriptionImg ? (
        <CachedCdnImage
          source={{ uri: descriptionImg }}
          resizeMode="contain"
          style={imgHeight ? { aspectRatio: imgWidth / imgHeight } : styles.unmeasured}
          onLoad={({ source }) => setImageSize(source.width && source.height ? source : UNKNOWN_SIZE)}
          onError={() => setImageSize(UNKNOWN_SIZE)}
        />
      ) : null}
      <View style={styles.text}>
        <HtmlFrame html={program.content} label={program.title || '代理说明'} startHeight={100} />
      </View>
      {loading ? <Spinner size={24} /> : null}
    </Screen>
  );
});

const styles = StyleSheet.create({
  // Phones load no picture into a box without any height.
  unmeasured: { height: 1, opacity: 0 },
  text: { padding: space.regular },
});

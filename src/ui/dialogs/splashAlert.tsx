import { StyleSheet } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { HtmlFrame } from '@/ui/outside/HtmlFrame';
import { openAddress } from '@/ui/outside/openAddress';
import { CachedCdnImage } from '@/ui/pictures/images';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import { CardButtons, CardHead, DialogCard } from './DialogCard';
import { openDialog } from './dialogStack';

interface SplashAnnouncement {
  /** "image" for a picture, anything else for a text. */
  format?: string;
  image?: string;
  /** Opened by a tap on the picture. */
  url?: string;
  /** Title of a text. */
  name?: string;
  /** HTML of a text. */
  message?: string;
  title?: string;
}

/** An announcement; nothing opens it today. False for "不再提醒", true for every other way of closing. */
export function SplashAlert(announcement: SplashAnnouncement): Promise<boolean> {
  return openDialog<boolean>({
    slot: 'card',
    label: announcement.name || '公告',
    otherwise: true,
    outlastsUser: true,
    render: (answer) => <Announcement {...announcement} onAnswer={answer} />,
  });
}

function Announcement(props: SplashAnnouncement & { onAnswer: (keeps: boolean) => unknown }) {
  const { format, image, url, name, message, onAnswer } = props;
  const width = useViewport().width - 50;
  return (
    <DialogCard
      width={width}
      style={styles.card}
      footer={
        <CardButtons
          height={44}
          line="#999"
          buttons={[
            { text: '不再提醒', style: styles.never, onPress: () => onAnswer(false) },
            { text: '我知道了', onPress: () => onAnswer(true) },
          ]}
        />
      }
    >
      {format === 'image' ? (
        <Press label="公告图片" feedback="none" onPress={() => (url ? openAddress(url) : undefined)}>
          <CachedCdnImage source={{ uri: image }} resizeMode="contain" style={{ width, height: width * 1.3 }} />
        </Press>
      ) : (
        <>
          <CardHead icon="volume-2" />
          <Txt size={18} center style={styles.name}>
            {name}
          </Txt>
          <HtmlFrame html={message} label="公告内容" style={styles.message} />
        </>
      )}
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 8 },
  name: { marginVertical: space.regular, paddingHorizontal: space.small },
  message: { marginHorizontal: space.small, marginBottom: space.regular },
  never: { color: tones.main },
});

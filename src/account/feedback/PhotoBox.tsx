import { StyleSheet, View } from 'react-native';
import { LOADING_STATUS, type LoadingStatus } from '@/app/lib/appConstants';
import { Image } from '@/platform/Image';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { corners, surfaces, tones } from '@/ui/tokens/look';

interface Props {
  /** A data address; empty without a photo. */
  photo: string;
  status: LoadingStatus;
  onPress: () => void;
}

/** The photo that goes with a feedback, or the place for one. */
export function PhotoBox({ photo, status, onPress }: Props) {
  const isUploading = status === LOADING_STATUS.LOADING;
  return (
    <Press label={photo ? '更换照片' : '添加照片'} style={styles.box} onPress={onPress}>
      {photo ? (
        <Image source={photo} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <>
          <Icon name="camera" color={tones.quiet} />
          <Txt size={12} tone="muted">
            添加照片
          </Txt>
        </>
      )}
      {isUploading || status === LOADING_STATUS.FAILED ? (
        <View style={styles.mask}>
          {isUploading ? (
            <Spinner tone="white" />
          ) : (
            <>
              <Icon name="circle-x" size={20} color={tones.white} />
              <Txt size={12} tone="white">
                上传失败
              </Txt>
            </>
          )}
        </View>
      ) : null}
    </Press>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 75,
    height: 75,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: corners.field,
    backgroundColor: surfaces.page,
  },
  mask: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    backgroundColor: 'rgba(0, 0, 0, .5)',
  },
});

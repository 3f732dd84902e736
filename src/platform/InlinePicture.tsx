import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';

export interface InlinePictureProps {
  /** What `require` gives for a picture file of the client. */
  source: ImageSourcePropType | undefined;
  label?: string;
  /** Needs a size. */
  style: StyleProp<ImageStyle>;
}

/** A small picture that comes with the client and can stand within a line of text. */
export const InlinePicture = ({ source, label, style }: InlinePictureProps) => (
  <Image source={source} aria-label={label} style={style} />
);

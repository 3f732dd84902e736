import type { ImageURISource } from 'react-native';
import type { InlinePictureProps } from './InlinePicture';
import { styledElement } from './styledElement.web';

/** One element, drawn once. React Native's own is three, and is drawn anew at each step of its loading. */
export const InlinePicture = ({ source, label = '', style }: InlinePictureProps) =>
  styledElement('img', { src: (source as ImageURISource | undefined)?.uri, alt: label, draggable: false, style });

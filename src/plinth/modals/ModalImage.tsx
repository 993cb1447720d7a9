import { StyleSheet } from 'react-native';

import { Image, type ImageProps } from '../images/Image';

export type ModalImageProps = Omit<ImageProps, 'source'> & { imageUrl: ImageProps['source'] };

export function ModalImage({ imageUrl, style, ...props }: ModalImageProps) {
  return <Image contentFit="contain" {...props} source={imageUrl} style={[styles.image, style]} />;
}

const styles = StyleSheet.create({ image: { width: 200, height: 200, alignSelf: 'center' } });

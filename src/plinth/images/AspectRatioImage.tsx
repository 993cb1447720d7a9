import { Image, type ImageProps } from './Image';

export type AspectRatioImageProps = ImageProps & {
  aspectRatioX: number;
  aspectRatioY: number;
  borderRadius?: number;
  containerStyle?: ImageProps['style'];
};

/** As wide as its place, and as high as the ratio makes it before the picture is there. */
export function AspectRatioImage({
  aspectRatioX,
  aspectRatioY,
  borderRadius,
  containerStyle,
  style,
  ...props
}: AspectRatioImageProps) {
  const shape = { width: '100%', aspectRatio: aspectRatioX / aspectRatioY, borderRadius } as const;
  return <Image {...props} style={[shape, containerStyle, style]} />;
}

import { StyleSheet } from 'react-native';

import type { GiftCardDesign } from '@/domain/gift-cards/giftCardContent';
import { AspectRatioImage, getContentfulImageUrl } from '@/plinth/images';
import { theme } from '@/plinth/theme';

/** The picture of a gift card. `width` is the size that the content service sends. */
export function GiftCardPicture({ design, width }: { design: GiftCardDesign; width: number }) {
  const { url, staticUrl, title } = design;
  return (
    <AspectRatioImage
      source={getContentfulImageUrl(url, { w: width })}
      staticSourceUrl={staticUrl && getContentfulImageUrl(staticUrl, { w: width })}
      aspectRatioX={3}
      aspectRatioY={4}
      borderRadius={theme.radius.xlarge}
      alt={title}
      style={styles.picture}
    />
  );
}

const styles = StyleSheet.create({ picture: { backgroundColor: theme.colors.LINEN } });

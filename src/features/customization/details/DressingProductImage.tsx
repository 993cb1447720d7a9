/*
 * Shows a picture next to the dish's choices and picks its source. A content picture for dressings
 * wins, a loading animation holds its place while the content is being fetched, and the product's
 * own picture is the fallback. That fallback is also exported with two wrappers that split it by
 * screen width, so that a layout can place it above or beside its content.
 */
import { StyleSheet, View } from 'react-native';

import type { useCustomizationContent } from '@/domain/customization/customizationContent';
import { CloudinaryImage, ContentfulImage } from '@/plinth/images';
import { LoadingAnimation } from '@/plinth/loading';
import { theme, useResponsive } from '@/plinth/theme';

interface DressingProductImageProps {
  product: { name: string; asset?: { url: string } | null };
  content: ReturnType<typeof useCustomizationContent>;
}

/** The picture beside the dish's dressings: the brand's picture of them, or else the dish. */
export function DressingProductImage({ product, content: { fields, fetching } }: DressingProductImageProps) {
  const { match } = useResponsive();
  const baseUrl = fields?.dressingDetailsImage?.fields.file?.url;
  // The fallback waits until fetching has ended, so the dish's picture doesn't flash up and then
  // give way to the content's picture. A URL that is already known is shown even during a fetch.
  if (!baseUrl && !fetching) return <ProductBanner imgSrc={product.asset?.url} imgAriaLabel={product.name} />;
  return (
    <View style={styles.pane}>
      {baseUrl ? (
        <ContentfulImage
          baseUrl={baseUrl}
          options={match([undefined, getOptions(720), getOptions(1080), getOptions(1440)])}
          alt={product.name}
          contentFit="cover"
          contentPosition="bottom center"
          style={styles.picture}
        />
      ) : (
        <LoadingAnimation />
      )}
    </View>
  );
}

/**
 * Widths grow with the breakpoint, from 720 to 1440. The first breakpoint gets undefined instead
 * of options.
 */
const getOptions = (w: number) => ({ fm: 'webp', fit: 'fill', q: 50, w });

interface ProductBannerProps {
  imgSrc?: string | null;
  imgAriaLabel?: string;
}

/** The dish's picture, as large as the screen allows. */
export function ProductBanner({ imgSrc, imgAriaLabel }: ProductBannerProps) {
  const { match, minWidth } = useResponsive();
  // A product without a picture takes no space, not even the coloured pane.
  if (!imgSrc) return null;
  return (
    <View style={minWidth.isMD && styles.pane}>
      <CloudinaryImage
        testID="product-banner-image"
        baseUrl={imgSrc}
        config={[
          match([
            { crop: 'crop', width: 0.4, height: 0.6 },
            { crop: 'crop', width: 0.66, height: 0.66 },
          ]),
          { width: match([400, 800, 1000]) },
        ]}
        alt={imgAriaLabel}
        contentFit="contain"
        style={[styles.banner, { height: match<number | '100%'>([284, 512, '100%']) }]}
      />
    </View>
  );
}

/** On narrow screens, the dish's picture above the content. */
export function ProductBannerMobile(props: ProductBannerProps) {
  // Shares its condition with ProductBannerDesktop, reversed, so a layout can hold both and get
  // one banner at a given width.
  return useResponsive().minWidth.isMD ? null : <ProductBanner {...props} />;
}

/** On wide screens, the dish's picture beside the content. */
export function ProductBannerDesktop(props: ProductBannerProps) {
  return useResponsive().minWidth.isMD ? <ProductBanner {...props} /> : null;
}

const styles = StyleSheet.create({
  pane: { flex: 1, backgroundColor: theme.colors.CREAM },
  picture: { width: '100%', height: '100%' },
  banner: { flexShrink: 0, width: '100%', maxWidth: 1200, alignSelf: 'center' },
});

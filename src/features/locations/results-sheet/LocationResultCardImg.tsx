/*
 * Picks the image for a location card by loading state and order channel. Loading wins over all
 * else and shows dots; after that pickup shows the restaurant's photo or nothing, and the other
 * channels show a drawing. Whatever is shown sits in the same frame, which carries the label for
 * screen readers and changes shape with the breakpoint.
 */
import type { PropsWithChildren } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { OrderChannel } from '@/domain/store/channelMessages';
import { IllusDelivery_1, IllusOutpost_1 } from '@/plinth/illustrations';
import { CloudinaryImage, Image } from '@/plinth/images';
import { LoadingDots } from '@/plinth/loading';
import { theme, useResponsive } from '@/plinth/theme';

import {
  LOCATION_CARD_IMG_BG_COLOR,
  LOCATION_CARD_IMG_CLOUDINARY_CONFIG_SM,
  LOCATION_CARD_IMG_CLOUDINARY_CONFIG_XS,
  LOCATION_RESULTS_CARD_ILLUSTRATION_SIZE_SM,
  LOCATION_RESULTS_CARD_ILLUSTRATION_SIZE_XS,
  LOCATION_RESULTS_CARD_IMG_SIZE_SM,
  LOCATION_RESULTS_CARD_IMG_SIZE_XS,
} from './sizes';

/**
 * Pickup has no entry, so that channel must have returned before this is indexed.
 */
const illustrations = { delivery: IllusDelivery_1, outpost: IllusOutpost_1 };

interface LocationResultCardImgProps {
  /**
   * Used only as the label of a pickup card.
   */
  locationName?: string;
  locationSearchType: OrderChannel;
  /** Of the restaurant's photo. */
  imageUrl?: string;
  isLoading?: boolean;
}

/** A restaurant as it looks, or a drawing of the way in which an order gets there. */
export function LocationResultCardImg({
  locationName,
  locationSearchType,
  imageUrl,
  isLoading = false,
}: LocationResultCardImgProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const isPickup = locationSearchType === 'pickup';
  const description = formatMessage(
    {
      id: 'lPciz3',
      defaultMessage:
        '{locationSearchType, select, pickup {Pickup location illustration} outpost {Outpost location illustration} delivery {Delivery location illustration} other {Location illustration}}',
    },
    { locationSearchType },
  );
  // A pickup card is announced by its name, if it has one. Other channels keep the description
  // even when a name is given: delivery gives "Delivery location illustration".
  const label = (isPickup && locationName) || description;

  // Checked before the photo, so a pickup card that has no imageUrl yet keeps its frame while it
  // loads.
  if (isLoading) {
    return (
      <Frame label={label}>
        <LoadingDots />
      </Frame>
    );
  }
  if (isPickup) {
    // Without a photo the whole frame goes, its margin included, so no gap is left.
    if (!imageUrl) return null;
    // The narrow config comes first, in step with the order in which Frame lists its styles.
    const config = match([LOCATION_CARD_IMG_CLOUDINARY_CONFIG_XS, LOCATION_CARD_IMG_CLOUDINARY_CONFIG_SM]);
    return (
      <Frame label={label}>
        <CloudinaryImage baseUrl={imageUrl} config={config} alt="" contentFit="cover" style={styles.photo} />
      </Frame>
    );
  }
  // The image has an empty alt because the frame already speaks for it.
  return (
    <Frame label={label}>
      <Image
        source={illustrations[locationSearchType]}
        alt=""
        contentFit="contain"
        style={match([styles.illustration, styles.wideIllustration])}
      />
    </Frame>
  );
}

/**
 * The accessible prop makes the frame and its content one element for a screen reader, so the
 * label stands for both.
 */
function Frame({ label, children }: PropsWithChildren<{ label: string }>) {
  const { match } = useResponsive();
  return (
    <View accessible role="img" aria-label={label} style={[styles.frame, match([styles.square, styles.wide])]}>
      {children}
    </View>
  );
}

const { spacing, radius } = theme;

/**
 * The frame clips, so that a photo that fills it gets the rounded corners too. A square frame
 * keeps space at its right, a wide one beneath it.
 */
const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.medium,
    backgroundColor: LOCATION_CARD_IMG_BG_COLOR,
  },
  square: {
    width: LOCATION_RESULTS_CARD_IMG_SIZE_XS,
    height: LOCATION_RESULTS_CARD_IMG_SIZE_XS,
    marginRight: spacing[3],
  },
  wide: { width: '100%', height: LOCATION_RESULTS_CARD_IMG_SIZE_SM, marginBottom: spacing[2] },
  photo: { width: '100%', height: '100%' },
  illustration: {
    width: LOCATION_RESULTS_CARD_ILLUSTRATION_SIZE_XS,
    height: LOCATION_RESULTS_CARD_ILLUSTRATION_SIZE_XS,
    borderRadius: radius.medium,
  },
  wideIllustration: {
    width: '100%',
    height: LOCATION_RESULTS_CARD_ILLUSTRATION_SIZE_SM,
    borderRadius: radius.medium,
  },
});

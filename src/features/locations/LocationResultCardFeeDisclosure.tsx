/*
 * Draws the text about differing prices, either bare or as a block with a line above it and an
 * icon. The delivery and outpost components each take their own text from `useLocationContent` and
 * pass it with their props to `FeeDisclosure`, which does all the drawing. A caller that already
 * holds the text can use `FeeDisclosure` directly and skip the hook.
 */
import { StyleSheet, View } from 'react-native';

import { useLocationContent } from '@/domain/locations/useLocationContent';
import { Icon } from '@/plinth/icons';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { LOCATION_RESULTS_CARD_DISCLAIMER_HEIGHT } from './results-sheet/sizes';

interface DisclosureProps {
  /** The text alone, or as a block of its own that ends a card. */
  variation?: 'simple' | 'with-container';
}

/** What the prices of a delivery or an outpost differ by. */
export const LocationResultCardFeeDisclosure = { Delivery: DeliveryFeeDisclosure, Outpost: OutpostFeeDisclosure };

function DeliveryFeeDisclosure(props: DisclosureProps) {
  const { isFetchingContent, deliveryDisclosure } = useLocationContent();
  // While the content is being fetched this is `false`, which React draws as nothing, so no frame
  // with an icon appears before its text.
  return !isFetchingContent && <FeeDisclosure {...props}>{deliveryDisclosure}</FeeDisclosure>;
}

function OutpostFeeDisclosure(props: DisclosureProps) {
  const { isFetchingContent, outpostDisclosure } = useLocationContent();
  return !isFetchingContent && <FeeDisclosure {...props}>{outpostDisclosure}</FeeDisclosure>;
}

/** For lists, which read the texts once for all their cards. */
export function FeeDisclosure({ variation = 'with-container', children }: DisclosureProps & { children: string }) {
  const { match } = useResponsive();
  if (variation === 'simple') {
    return (
      <BodyText sizeMatch={['14']} maxFontSizeMultiplier={1.2}>
        {children}
      </BodyText>
    );
  }
  // Only the first, narrowest size gets the fixed height; on wider screens `undefined` leaves the
  // height to the content.
  return (
    <View style={[styles.block, match([styles.low, undefined])]}>
      <View style={styles.row}>
        <Icon name="IconBadgeInfo" width={14} height={14} />
        <BodyText sizeMatch={[match(['12', '14'])]} maxFontSizeMultiplier={1.2} style={styles.text}>
          {children}
        </BodyText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    justifyContent: 'flex-end',
    paddingTop: theme.spacing[1],
    borderTopWidth: 1,
    borderTopColor: theme.colors.LIGHT,
  },
  low: { height: LOCATION_RESULTS_CARD_DISCLAIMER_HEIGHT },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2] },
  text: { flexShrink: 1 },
});

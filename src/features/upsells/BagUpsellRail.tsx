import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useA11ySelector } from '@/common/accessibility/a11ySelectors';
import type { OrderState } from '@/domain/bag/ordering/useOrderingMachine';
import type { UpsellItem } from '@/domain/bag/upsellItems';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTelemetry, useTrackEffect } from '@/domain/telemetry/telemetry';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { HorizontalScrollRail } from '@/plinth/rails';
import { theme, useResponsive } from '@/plinth/theme';

import { type AddUpsellToBag, BagUpsellProductOption } from './BagUpsellProductOption';

export interface BagUpsellsProps
  extends Pick<OrderState, 'startChangingLineItemQuantity' | 'stopChangingLineItemQuantity'> {
  upsellProducts: readonly UpsellItem[];
  /** The ids of everything in the bag that is changing, including dishes. */
  upsellIdsBeingAdded: readonly string[];
  isAddingUpsellToBag?: boolean;
  isDisabled?: boolean;
  addUpsellToBag: AddUpsellToBag;
}

/** Gives the props that all extras share. While one is being chosen or added, the others are disabled. */
export function getOptionProps(
  { id }: UpsellItem,
  {
    upsellIdsBeingAdded,
    isAddingUpsellToBag = false,
    isDisabled = false,
    addUpsellToBag,
    startChangingLineItemQuantity,
    stopChangingLineItemQuantity,
  }: Omit<BagUpsellsProps, 'upsellProducts'>,
) {
  const isBeingChanged = upsellIdsBeingAdded.includes(id);
  return {
    isAddingToCart: isAddingUpsellToBag && isBeingChanged,
    isDisabled: isDisabled || (upsellIdsBeingAdded.length > 0 && !isBeingChanged),
    addUpsellToBag,
    updateOpenSteppers: (productId: string, isOpen: boolean) =>
      isOpen ? startChangingLineItemQuantity(productId) : stopChangingLineItemQuantity(productId),
  };
}

type BagUpsellRailProps = BagUpsellsProps & {
  withoutHeader?: boolean;
  withoutBorder?: boolean;
};

/** A row with a few extras, inside the bag. */
export function BagUpsellRail({
  upsellProducts,
  withoutHeader = false,
  withoutBorder = false,
  ...operations
}: BagUpsellRailProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const { props } = useA11ySelector('bag.upsell-products.container');
  useTrackEffect('bag_upsell.rail.view', { variant: useFeatureFlag('dezo-5394-order-upsell-placement-experiment') });
  const handleScroll = useScrollTracking();
  return (
    <View {...props} style={[styles.rail, !withoutHeader && styles.section, !withoutBorder && styles.border]}>
      <HorizontalScrollRail
        heading={withoutHeader ? undefined : formatMessage({ id: 'M6qUcj', defaultMessage: 'You might also like' })}
        titleStyle={styles.title}
        withoutHeaderBorder
        showNavControls={match([false, true])}
        count={upsellProducts.length}
        countPosition={match(['right', 'left'])}
        gap={theme.spacing[2]}
        outerOffset={-theme.spacing[4]}
        scrollGradientOverlayEnabled
        scrollGradientBaseColor={theme.colors.WHITE}
        onScroll={handleScroll}
      >
        {upsellProducts.map((product) => (
          <BagUpsellProductOption
            key={product.id}
            {...getOptionProps(product, operations)}
            product={product}
            size={match(['sm', 'md'])}
          />
        ))}
      </HorizontalScrollRail>
      {/* The next card takes the place of an added one. */}
      <DoublePressGuard key={upsellProducts.map(({ id }) => id).join()} />
    </View>
  );
}

const SCROLL_PAUSE = 500;

/** Reports the scrolling once, when it has stopped. */
function useScrollTracking(): () => void {
  const { track } = useTelemetry();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => track('bag_upsell.rail.scrolled'), SCROLL_PAUSE);
  };
}

const styles = StyleSheet.create({
  // These margins cancel the bag's own side margins.
  rail: {
    marginHorizontal: -theme.spacing[4],
    paddingHorizontal: theme.spacing[4],
    backgroundColor: theme.colors.WHITE,
  },
  section: { paddingVertical: theme.spacing[6] },
  border: {
    borderBottomWidth: theme.spacing[2],
    borderBottomColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  title: { fontSize: 18, lineHeight: 22, fontWeight: '700', color: theme.colors.DARK_KALE },
});

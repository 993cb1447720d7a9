/*
 * Chooses the page's main action and draws it to suit the screen. The exported component picks
 * between adding to the bag and going to the location search. Both choices end in one shared
 * button, which is either part of the page or fixed to its bottom.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Button, type ButtonProps } from '@/plinth/buttons';
import { useInsets } from '@/plinth/headers/useInsets';
import { useKeptInView } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';

interface ProductDetailsCtaProps {
  /**
   * This alone decides which button appears. The loading state matters only when it is true, and
   * the missing location only when it is false.
   */
  canOrder: boolean;
  hasNoSelectedLocation: boolean;
  isAddingToBag: boolean;
  onAddToBag: () => void;
  navigateToLocationSearch: () => void;
}

/** The button that adds the dish to the bag. Without a store that sells the dish, it leads to the choice of a store. */
export function ProductDetailsCta({
  canOrder,
  hasNoSelectedLocation,
  isAddingToBag,
  onAddToBag,
  navigateToLocationSearch,
}: ProductDetailsCtaProps) {
  if (canOrder) return <ProductDetailsAddToBagButton isLoading={isAddingToBag} onPress={onAddToBag} />;
  return (
    <ProductDetailsChangeLocationButton
      hasNoSelectedLocation={hasNoSelectedLocation}
      onPress={navigateToLocationSearch}
    />
  );
}

function ProductDetailsAddToBagButton(props: Pick<ButtonProps, 'isLoading' | 'onPress'>) {
  const { formatMessage } = useIntl();
  return (
    <ProductDetailsButton {...props}>
      {formatMessage({ id: '3Py5wL', defaultMessage: 'Add to bag' })}
    </ProductDetailsButton>
  );
}

const locationMessages = {
  select: { id: 'mPpeFd', defaultMessage: 'Select location to order' },
  change: { id: 'IcoErE', defaultMessage: 'Change location to order' },
} as const;

interface ProductDetailsChangeLocationButtonProps extends Pick<ButtonProps, 'onPress'> {
  hasNoSelectedLocation: boolean;
}

function ProductDetailsChangeLocationButton({
  hasNoSelectedLocation,
  ...props
}: ProductDetailsChangeLocationButtonProps) {
  // The wording depends on whether a location was chosen at all: "Select" without one, "Change"
  // when there is one but the dish can't be ordered there.
  const { formatMessage } = useIntl();
  return (
    <ProductDetailsButton {...props}>
      {formatMessage(hasNoSelectedLocation ? locationMessages.select : locationMessages.change)}
    </ProductDetailsButton>
  );
}

/** On wide screens, the button is part of the page. On a phone, it floats over the page's bottom. */
function ProductDetailsButton(props: ButtonProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const { bottom } = useInsets();
  // Only the inline button receives this ref, and the hook is told so by its argument. It is
  // called on phones too, because hooks can't be skipped between renders.
  const button = useKeptInView(!isXS);
  // The style comes after the spread props, so a style from the caller would be replaced.
  if (!isXS) return <Button ref={button} {...props} style={styles.inline} />;
  // The bottom padding adds the device's inset, which keeps the button clear of the system's own
  // controls. It replaces the bottom part of the bar's general padding.
  return (
    <View style={[styles.bar, { paddingBottom: bottom + theme.spacing[5] }]}>
      <Button size="large-wide" {...props} style={styles.floating} />
    </View>
  );
}

/**
 * The bar spans the full width, but "box-none" lets touches beside the button reach the page
 * below.
 */
const styles = StyleSheet.create({
  inline: { minWidth: 100, alignSelf: 'flex-start', paddingHorizontal: theme.spacing[4] },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    padding: theme.spacing[6],
    pointerEvents: 'box-none',
  },
  floating: { minWidth: 100, paddingHorizontal: theme.spacing[4], ...theme.elevations[6] },
});

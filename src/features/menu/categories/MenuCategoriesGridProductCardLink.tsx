/*
 * Wraps a dish's card in a link to the given address, with a spoken label that names the dish.
 * When navigation is off, the same content appears in a plain view without link, label or press
 * handler.
 */
import { type Href, Link } from 'expo-router';
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { slugify } from '@/common/text/slugify';
import { triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';

import { ProductCardArea } from './ProductCardArea';

interface MenuCategoriesGridProductCardLinkProps {
  href: Href;
  productName: string;
  /** Without it the card can't be pressed. */
  isNavigationEnabled: boolean;
  /** What is on the card, for a phone's screen reader. */
  description?: string;
  onPress?: () => void;
  children: ReactNode;
}

/** Leads from a dish's card to where the dish is put together. */
export function MenuCategoriesGridProductCardLink({
  href,
  productName,
  isNavigationEnabled,
  description,
  onPress,
  children,
}: MenuCategoriesGridProductCardLinkProps) {
  // This hook stays above the early return, because React needs the same hooks in each render even
  // when `isNavigationEnabled` changes.
  const { formatMessage } = useIntl();
  if (!isNavigationEnabled) return <View style={styles.card}>{children}</View>;
  const label = { id: 'Bxwy0Z', defaultMessage: 'Navigate to "{product_name}" customization screen' };
  // With `asChild`, the link renders no element of its own and hands its address and press
  // handling to the card area.
  return (
    <Link href={href} asChild>
      <ProductCardArea
        testID={`${slugify(productName)}-product-card-pressable`}
        accessibilityLabel={formatMessage(label, { product_name: productName })}
        accessibilityHint={description}
        onPress={() => {
          triggerHapticFeedback();
          onPress?.();
        }}
      >
        {children}
      </ProductCardArea>
    </Link>
  );
}

const styles = StyleSheet.create({ card: { flexGrow: 1, flexShrink: 1, width: '100%' } });

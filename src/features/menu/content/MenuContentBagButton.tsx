import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { useCart } from '@/domain/cart/useCart';
import { FadeView } from '@/plinth/images';
import { useResponsive } from '@/plinth/theme';

import { MenuFloatingButtons } from '../header/MenuFloatingButtons';

/** The way to a bag with something in it, where no navigation bar shows one. */
export function MenuContentBagButton() {
  const router = useRouter();
  const { lineItemsCount } = useCart();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <FadeView show={isXS && lineItemsCount > 0} style={styles.layer}>
      <MenuFloatingButtons.Bag lineItemsCount={lineItemsCount} onPress={() => router.navigate('/bag')} />
    </FadeView>
  );
}

const styles = StyleSheet.create({ layer: { pointerEvents: 'box-none' } });

import { useRouter } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Button, ButtonBag, type ButtonProps } from '@/plinth/buttons';
import { useInsets } from '@/plinth/headers/useInsets';
import { useKeptInView } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';

import { useBagCount } from '../../domain/cart/useCart';

export const FloatingButtons = {
  Default: FloatingButton,
  Bag: BagFloatingButton,
  Container: FloatingButtonsContainer,
};

/** A button that floats above the scrolling content. */
export function FloatingButton({ style, ...props }: ButtonProps) {
  return <Button palette="lime" {...props} style={[theme.elevations[12], style]} />;
}

const anchors = {
  left: { left: 0 },
  right: { right: 0 },
  full: { left: 0, right: 0 },
} as const;

type Props = PropsWithChildren<{ anchor?: keyof typeof anchors; style?: StyleProp<ViewStyle> }>;

/** The place for floating buttons at the bottom of the screen. Touches beside them reach the content below. */
export function FloatingButtonsContainer({ anchor = 'right', style, ...props }: Props) {
  const layer = useKeptInView();
  return <View ref={layer} {...props} style={[styles.layer, style, anchors[anchor]]} />;
}

/** Gives a floating bar's distance from the screen's lower edge, which leaves space for the system's own bar. */
export function useFloatingBottomBarSpacing() {
  const { bottom } = useInsets();
  const floatingBottomBarSpacing = Math.max(bottom, theme.spacing[4]) + theme.spacing[4];
  return { floatingBottomBarSpacing, floatingBottomBarStyle: { bottom: floatingBottomBarSpacing } };
}

type BagFloatingButtonProps = {
  /** Whether the button has a text. Without it, the button is round. */
  showMessage?: boolean;
  /** Is called before the bag opens. */
  onPress?: () => void;
};

/** The button that opens the bag, for screens without a navigation bar. An empty bag has none. */
export function BagFloatingButton({ showMessage = true, onPress }: BagFloatingButtonProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { isXS } = useResponsive().currentBreakpoint;
  const { bagCount } = useBagCount();
  if (!isXS) return null;

  const title = formatMessage({ id: 'ACXz3R', defaultMessage: 'View bag' });
  const openBag = () => {
    onPress?.();
    router.navigate('/bag');
  };

  return (
    <ButtonBag
      testID="bag.access"
      size="large"
      accessibilityLabel={`${title}, ${bagCount}`}
      bagCount={bagCount}
      onPress={openBag}
      {...(!showMessage && { style: styles.compact })}
    >
      {showMessage ? title : undefined}
    </ButtonBag>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    bottom: 0,
    padding: theme.spacing[4],
    gap: theme.spacing[4],
    pointerEvents: 'box-none',
  },
  compact: { width: 48, height: 48, paddingLeft: theme.spacing[2], paddingRight: theme.spacing[3] },
});

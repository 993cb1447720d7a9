import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/plinth/buttons';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { theme, useResponsive } from '@/plinth/theme';
import { useFloatingBottomBarSpacing } from '@/ui/floating-buttons/FloatingButtons';

/** The bag's main button. It floats at the bottom, where a thumb can reach it. */
export function BagFloatingCtas({ children }: { children: ReactNode }) {
  const { floatingBottomBarStyle } = useFloatingBottomBarSpacing();
  const { match } = useResponsive();
  const room = { paddingBottom: match([0, theme.spacing[2]]) };
  return (
    <View style={[styles.row, floatingBottomBarStyle, room]}>
      {children}
      <DoublePressGuard />
    </View>
  );
}

interface CtaProps {
  isDisabled?: boolean;
  onPress: () => void;
}

export function BagContinueToCheckoutCta({
  cta,
  isLoading,
  isDisabled,
  onPress,
}: CtaProps & { cta: string; isLoading?: boolean }) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.cta}>
      <Button
        palette="primaryLime"
        size="large-wide"
        width="100%"
        isLoading={isLoading}
        disabled={isDisabled}
        accessibilityLabel={formatMessage({ id: 'jybd3E', defaultMessage: 'Continue to checkout' })}
        onPress={() => onPress()}
        style={[styles.button, isDisabled && styles.disabled]}
      >
        {cta}
      </Button>
    </View>
  );
}

export function BagContinueToBagCta({ isDisabled, onPress }: CtaProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.cta}>
      <Button
        palette="primaryLime"
        size="large-wide"
        width="100%"
        disabled={isDisabled}
        onPress={() => onPress()}
        style={[styles.button, isDisabled && styles.disabled]}
      >
        {formatMessage({ id: 'skqv57', defaultMessage: 'Continue to bag' })}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: theme.spacing[4],
    right: theme.spacing[4],
    zIndex: 1,
    flexDirection: 'row',
    gap: theme.spacing[4],
    pointerEvents: 'box-none',
  },
  cta: { flex: 1 },
  button: { ...theme.elevations[6], paddingHorizontal: theme.spacing[4] },
  // The button lies over the content, which must not be visible through it.
  disabled: { backgroundColor: theme.colors.LIGHT },
});

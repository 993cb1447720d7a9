import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet, View } from 'react-native';

import { Button, type ButtonProps } from '@/plinth/buttons';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

import { UpsellLineItemImage } from '../UpsellLineItemCard';
import customCategory from './custom-category.webp';

/** The header above the extras, with a title on the left and a link to more extras on the right. */
export function UpsellOptionsHeader({ size, children }: { size: 'lg' | 'md'; children: ReactNode }) {
  return <View style={[styles.header, { paddingBottom: theme.spacing[size === 'lg' ? 8 : 4] }]}>{children}</View>;
}

export function UpsellSeeMore({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <Pressable
      role="button"
      onPress={() => onPress()}
      style={({ pressed }) => [styles.more, focusRing, pressed && styles.pressed]}
    >
      <BodyText sizeMatch={['18']}>{formatMessage({ id: 'ovMVlN', defaultMessage: 'See more' })}</BodyText>
    </Pressable>
  );
}

type UpsellActionButtonProps = Pick<ButtonProps, 'palette' | 'disabled' | 'onPress'> & {
  variant?: 'continue' | 'back';
};

/** The button that leaves the extras: on to the bag, or back. */
export function UpsellActionButton({ variant = 'back', palette = 'kaleLightest', ...props }: UpsellActionButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <Button size="large" palette={palette} {...props} style={styles.action}>
      {variant === 'continue'
        ? formatMessage({ id: '5BfjhA', defaultMessage: 'Continue to bag' })
        : formatMessage({ id: 'rfP6Y7', defaultMessage: 'Back to menu' })}
    </Button>
  );
}

/** The picture for a dish that a guest composed from nothing. */
export function UpsellCustomCategoryImage({ lineItemName }: { lineItemName: string }) {
  return <UpsellLineItemImage lineItemName={lineItemName} defaultImage={customCategory} />;
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: theme.spacing[4] },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    width: 400,
    maxWidth: '100%',
    minHeight: theme.spacing[11],
    borderRadius: theme.radius.small,
  },
  pressed: { opacity: 0.7 },
  action: { height: 72 },
});

import { useIntl } from 'react-intl';
import { Image, Pressable, StyleSheet, View } from 'react-native';

import { getPaymentMethodIcon } from '@/common/payments/getPaymentMethodIcon';
import { fallbackToSavedPaymentMethod, removeEndingIn, type SavedCard } from '@/domain/payments/paymentRules';
import type { UiEventState } from '@/plinth/buttons/isPressy';
import { Icon } from '@/plinth/icons';
import type { IconName } from '@/plinth/icons/allIcons';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';

interface StripePaymentMethodProps {
  /** The chosen payment method. Without one, a saved card pays. */
  name?: string;
  /** PNG data in base64. */
  imageBase64?: string;
  icon?: IconName;
  isGooglePay?: boolean;
  isDisabled?: boolean;
  paymentMethods: readonly SavedCard[];
  onPress: () => void;
}

/** A row that shows the payment method and leads to the others. */
export function StripePaymentMethod({
  name,
  imageBase64,
  icon,
  isGooglePay = false,
  isDisabled = false,
  paymentMethods,
  onPress,
}: StripePaymentMethodProps) {
  const { formatMessage } = useIntl();
  const savedCard = fallbackToSavedPaymentMethod(paymentMethods);
  const description = name || savedCard?.description;
  const label = description && removeEndingIn(description);
  const selectText = formatMessage({ id: 'TTOspD', defaultMessage: 'Select payment option' });
  const changeText = formatMessage({ id: 'Iq33E/', defaultMessage: 'Change payment method' });
  const actionText = name ? changeText : selectText;
  const iconName = isGooglePay ? 'IconGooglePay' : (icon ?? getPaymentMethodIcon(savedCard?.cardType));
  const hasExpired = !name && savedCard?.expirationState === 'EXPIRED';

  return (
    <View style={styles.row}>
      {label && <BodyText sizeMatch={['24']}>{formatMessage({ id: 'dJ+R/D', defaultMessage: 'Pay with' })}</BodyText>}
      <Pressable
        role="button"
        aria-label={label ? `${actionText}: ${label}` : actionText}
        aria-disabled={isDisabled}
        disabled={isDisabled}
        onPress={onPress}
        style={[styles.link, focusRing]}
      >
        {({ pressed }: UiEventState) => {
          const color = getLinkColor(isDisabled, pressed);
          return (
            <>
              {label && imageBase64 && (
                <Image
                  source={{ uri: `data:image/png;base64,${imageBase64}` }}
                  resizeMode="contain"
                  style={styles.picture}
                />
              )}
              {label && !imageBase64 && <Icon name={iconName} color={theme.colors.SPINACH} width={32} height={32} />}
              <View style={[styles.underline, { borderBottomColor: color }]}>
                <BodyText sizeMatch={['24']} numberOfLines={1} ellipsizeMode="tail" style={{ color }}>
                  {label || selectText}
                </BodyText>
              </View>
            </>
          );
        }}
      </Pressable>
      {hasExpired && (
        <BodyText sizeMatch={['14']} style={styles.expired}>
          {formatMessage({ id: 'payments.expired', defaultMessage: 'Expired' })}
        </BodyText>
      )}
    </View>
  );
}

function getLinkColor(isDisabled: boolean, isPressed = false): string {
  if (isDisabled) return theme.colors.GRAY;
  return isPressed ? theme.colors.KALE_HOVER : theme.colors.SPINACH;
}

const acceptedCards = ['IconCcVisa', 'IconCcMasterCard', 'IconCcDiscover', 'IconCcAmex'] as const;

/** The heading of a section about payments, with the icons of the accepted cards. */
export function PaymentBlockCardIcons() {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.header}>
      <BodyText role="heading" aria-level={2} sizeMatch={['18']}>
        {formatMessage({ id: '0BDEzu', defaultMessage: 'Payment method' })}
      </BodyText>
      <View style={styles.brands}>
        {acceptedCards.map((name) => (
          <Icon key={name} name={name} color={theme.colors.POTATO} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: theme.spacing[2] },
  link: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[2],
    minHeight: theme.spacing[11],
  },
  picture: { width: 32, height: 32 },
  underline: { flexShrink: 1, borderBottomWidth: 2 },
  expired: { color: theme.colors.CAUTION },
  header: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  brands: { flexDirection: 'row', gap: 8 },
});

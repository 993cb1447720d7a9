import { type Href, Link, useRouter } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useContactUsHandler } from '@/domain/support/useContactUsHandler';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Icon, type IconName } from '@/plinth/icons';
import { VStack, type VStackProps } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { OPACITY, theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { linkKeyProps } from '@/plinth/theme/keyProps';

/** The account's pages. The menu marks the open one by these names. */
export const accountPages = {
  profile: {
    label: { id: 'account.menu.info', defaultMessage: 'Account info' },
    iconName: 'IconProfileStroke',
    href: '/account/info',
    testID: 'account.sidebar-tab.profile',
  },
  'payment-and-gift-cards': {
    label: { id: 'account.menu.payments', defaultMessage: 'Payments' },
    iconName: 'IconCreditCard',
    href: '/account/payment-and-gift-cards',
  },
  'credit-and-promo-codes': {
    label: { id: 'account.menu.credit', defaultMessage: 'Credit & promo codes' },
    iconName: 'IconBadgeScan',
    href: '/account/credit-and-promo-codes',
  },
  'gift-cards': {
    label: { id: 'account.menu.gift-cards', defaultMessage: 'Gift cards' },
    iconName: 'IconPromo',
    href: '/account/gift-cards',
    testID: 'account.sidebar-tab.gift-cards',
  },
  addresses: {
    label: { id: 'account.menu.addresses', defaultMessage: 'Addresses' },
    iconName: 'IconPickupStrokeSm',
    href: '/account/addresses',
    testID: 'account.sidebar-tab.addresses',
  },
  orders: {
    label: { id: 'account.menu.orders', defaultMessage: 'Orders' },
    iconName: 'IconBowl',
    href: '/account/orders',
    testID: 'account.sidebar-tab.orders',
  },
  favorites: {
    label: { id: 'account.menu.favorites', defaultMessage: 'Favorites' },
    iconName: 'IconHeartStroke',
    href: '/account/favorites',
    testID: 'account.sidebar-tab.favorites',
  },
  'dietary-restrictions': {
    label: { id: 'account.menu.dietary-restrictions', defaultMessage: 'Dietary restrictions' },
    iconName: 'IconFilter',
    href: '/account/dietary-restrictions',
    testID: 'account.sidebar-tab.dietary-restrictions',
  },
  notifications: {
    label: { id: 'account.menu.notifications', defaultMessage: 'Notifications' },
    iconName: 'IconBell',
    href: '/account/notifications',
  },
} as const;

export type AccountScreenId = keyof typeof accountPages;

type AccountPrimaryMenuProps = Pick<VStackProps, 'gap' | 'hasDivider' | 'dividerColor'> & {
  /** The id of the open page, which the menu marks. */
  screenId?: AccountScreenId;
};

/** The links to the account's pages. */
export function AccountPrimaryMenu({ screenId, ...stack }: AccountPrimaryMenuProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { track } = useTelemetry();
  const { handleContactUs, hasDynamicChat } = useContactUsHandler('account');
  const hasGiftCards = useFeatureFlag('DEZO-4174-in-store-loyalty-orders-enabled');
  const hasForgotToScan = useFeatureFlag('DEZO-4258-forgot-to-scan-enabled');
  const hasNotifications = useFeatureFlag('DEZO-3674-enable-notification-preference-center');

  const openForgotToScan = () => {
    track('forgot-to-scan.cta_tapped', { location: 'account' });
    router.navigate('/forgot-to-scan');
  };
  const linkTo = (id: AccountScreenId) => (
    <AccountMenuLink
      key={id}
      {...accountPages[id]}
      label={formatMessage(accountPages[id].label)}
      active={id === screenId}
    />
  );

  return (
    <VStack {...stack}>
      {linkTo('profile')}
      {linkTo('payment-and-gift-cards')}
      {linkTo('credit-and-promo-codes')}
      {hasGiftCards && linkTo('gift-cards')}
      {hasForgotToScan && (
        <AccountMenuPrimaryItem
          testID="account.sidebar-tab.forgot-to-scan"
          label={formatMessage({ id: 'account.menu.forgot-to-scan', defaultMessage: 'Forgot to scan' })}
          iconName="IconAccountForgotToScan"
          onPress={openForgotToScan}
        />
      )}
      {linkTo('addresses')}
      {linkTo('orders')}
      {linkTo('favorites')}
      {linkTo('dietary-restrictions')}
      {hasNotifications && linkTo('notifications')}
      {hasDynamicChat && (
        <AccountMenuPrimaryItem
          testID="account.sidebar-tab.contact-us"
          label={formatMessage({ id: 'account.menu.contact-us', defaultMessage: 'Contact us' })}
          iconName="IconText"
          onPress={handleContactUs}
        />
      )}
    </VStack>
  );
}

interface MenuItemProps {
  testID?: string;
  label: string;
  iconName: IconName;
  active?: boolean;
}

/** Leads to a page, and is marked while that is open. */
function AccountMenuLink({ href, active = false, label, testID, iconName }: MenuItemProps & { href: Href }) {
  return (
    <Link href={href} asChild>
      <Pressable testID={testID} role="link" aria-label={label} aria-current={active ? 'page' : undefined} style={row}>
        {({ hovered }) => (
          <>
            <View style={[styles.mark, fading, (active || hovered) && styles.shown]} />
            <ItemContent label={label} iconName={iconName} />
          </>
        )}
      </Pressable>
    </Link>
  );
}

type AccountMenuPrimaryItemProps = PropsWithChildren<MenuItemProps & Pick<PressableProps, 'disabled' | 'onPress'>>;

/** Looks like the menu's links, but calls a function. */
export function AccountMenuPrimaryItem({
  label,
  iconName,
  active = false,
  disabled = false,
  children,
  ...props
}: AccountMenuPrimaryItemProps) {
  return (
    <Pressable
      {...linkKeyProps}
      {...props}
      role="link"
      aria-label={label}
      disabled={disabled}
      style={[row, disabled && styles.faint]}
    >
      {({ pressed, hovered }) => (
        <>
          <ItemContent label={label} iconName={iconName} underline={active || pressed || hovered} />
          {children}
        </>
      )}
    </Pressable>
  );
}

function ItemContent({ label, iconName, underline }: MenuItemProps & { underline?: boolean }) {
  const { match, currentBreakpoint } = useResponsive();
  return (
    <>
      {!currentBreakpoint.isSM && <Icon name={iconName} width={24} height={24} />}
      <BodyText size={match([2, 3] as const)} underline={underline}>
        {label}
      </BodyText>
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  mark: {
    ...StyleSheet.absoluteFill,
    left: -10,
    right: -10,
    opacity: 0,
    borderRadius: theme.radius.medium,
    backgroundColor: OPACITY.KALE.ALMOST_TRANSPARENT,
  },
  shown: { opacity: 1 },
  faint: { opacity: 0.4 },
});

/** The router's links accept only one plain style object. */
const row = StyleSheet.flatten([styles.row, focusRing]);

const fading = webOnlyStyles({ transition: theme.transitions.presets.opacity });

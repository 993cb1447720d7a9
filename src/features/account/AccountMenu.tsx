import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useTrademark } from '@/domain/content/brandContent';
import { socialPages } from '@/domain/content/organization-links/OrganizationLinksSection';
import { useOrganizationLinksAccountMenuContentfulData } from '@/domain/content/organization-links/useOrganizationLinksAccountMenuContentfulData';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { IconLink, type IconName } from '@/plinth/icons';
import { openWebPage } from '@/plinth/links/openWebPage';
import { HStack, VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { AccountCustomerName } from '@/ui/customer-name/AccountCustomerName';
import { OrganizationLinkBase } from '@/ui/organization-links/OrganizationLinkBase';
import { SignedOutViewContent, useTrackSignedOutView } from '@/ui/signed-out/AccountSignedOutMessage';

import { AccountMenuSignOutItem, type AccountMenuSignOutItemProps } from './AccountMenuSignOutItem';
import { AccountPrimaryMenu, type AccountScreenId } from './AccountPrimaryMenu';
import { AccountMenuCrashOptions } from './developing/AccountMenuCrashOptions';
import { DebugMenuTrigger } from './developing/DebugMenuTrigger';

/** The account's menu. A guest can sign in here. */
export function AccountMenu({ screen, ...signOut }: AccountMenuSignOutItemProps & { screen?: AccountScreenId }) {
  const { isXS } = useResponsive().currentBreakpoint;
  const links = useA11ySelector(A11Y_SELECTORS.ACCOUNT.LINKS);
  const trademark = useTrademark();
  const isLoggedIn = useIsLoggedIn();

  return (
    <VStack
      testID="account-menu"
      gap={theme.spacing[8]}
      hasDivider
      dividerColor={isXS ? theme.colors.DARK_KALE : theme.colors.LIGHT}
      {...(isLoggedIn && links.props)}
    >
      {isLoggedIn ? <AccountCustomerName /> : <SignedOutMessage />}
      {isLoggedIn && (
        <AccountPrimaryMenu
          screenId={screen}
          gap={isXS ? theme.spacing[4] : 0}
          hasDivider={isXS}
          dividerColor={theme.colors.LIGHT}
        />
      )}
      <AccountSecondaryMenu />
      {isLoggedIn && <AccountMenuSignOutItem {...signOut} />}
      <VStack gap={theme.spacing[2]}>
        {isXS && trademark && <BodyText size={5}>{trademark}</BodyText>}
        <AccountMenuCrashOptions />
        <DebugMenuTrigger />
      </VStack>
    </VStack>
  );
}

function SignedOutMessage() {
  useTrackSignedOutView();
  return <SignedOutViewContent />;
}

/** The company's pages, in the app and elsewhere. */
function AccountSecondaryMenu() {
  const { links } = useOrganizationLinksAccountMenuContentfulData();
  return (
    <VStack gap={theme.spacing[4]}>
      {links.map((link) => (
        <OrganizationLinkBase key={link.url} link={link} />
      ))}
      <AccountMenuIconRow />
    </VStack>
  );
}

const services = [
  { id: 'instagram', label: { id: 'account.social.instagram', defaultMessage: 'Instagram' }, icon: 'IconInstagram' },
  { id: 'facebook', label: { id: 'account.social.facebook', defaultMessage: 'Facebook' }, icon: 'IconFacebook' },
  { id: 'tiktok', label: { id: 'account.social.tiktok', defaultMessage: 'TikTok' }, icon: 'IconTikTok' },
  { id: 'twitter', label: { id: 'account.social.twitter', defaultMessage: 'Twitter' }, icon: 'IconTwitter' },
  { id: 'spotify', label: { id: 'account.social.spotify', defaultMessage: 'Spotify' }, icon: 'IconSpotify' },
] as const satisfies { id: keyof typeof socialPages; label: object; icon: IconName }[];

function AccountMenuIconRow() {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { match } = useResponsive();
  const { 1: near, 2: wide, 3: apart, 4: farApart } = theme.spacing;
  return (
    // All in one row, in the narrow column beside a page too.
    <HStack gap={match([farApart, near, apart])}>
      {services.map(({ id, label, icon }) => (
        <IconLink
          key={id}
          testID={`account.menu.icon-item.${id}`}
          name={icon}
          iconSize={24}
          color={theme.colors.NEUTRAL_1}
          accessibilityLabel={formatMessage(label)}
          accessibilityHint={formatMessage(label)}
          style={[styles.icon, { padding: match([wide, near]) }]}
          onPress={() => {
            openWebPage(socialPages[id]);
            track('social_media_links', { link: id });
          }}
        />
      ))}
    </HStack>
  );
}

const styles = StyleSheet.create({
  icon: { borderWidth: 1, borderColor: theme.colors.DARK_KALE },
});

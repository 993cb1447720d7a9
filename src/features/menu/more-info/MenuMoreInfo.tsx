import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';

import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import { getLocationAddressGeolocationLink, useCopyAddress } from '@/domain/addresses/addressActions';
import type { TimetableGroup } from '@/domain/store/hours/storeHours';
import { Button } from '@/plinth/buttons';
import { usePhoneNumberTools } from '@/plinth/fields/phone-number/usePhoneNumberTools';
import { IconLink, type IconLinkProps } from '@/plinth/icons';
import { TextLink, type TextLinkProps } from '@/plinth/links';
import { HStack, type HStackProps } from '@/plinth/stacks';
import { BodyText, type BodyTextProps } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

export const MORE_INFO_MODAL_HEADER_ICON_SIZE = 40;

/** The parts of the dialog about a store. */
export const MenuMoreInfo = {
  Container: MenuMoreInfoContainer,
  ModalHeader: MenuMoreInfoModalHeader,
  Heading: MenuMoreInfoHeading,
  ModalCloseButton: MenuMoreInfoModalCloseButton,
  ContentContainer: MenuMoreInfoContentContainer,
  Timetable: MenuMoreInfoTimetable,
  RestaurantAddress: MenuMoreInfoRestaurantAddress,
  RestaurantPhoneNumber: MenuMoreInfoRestaurantPhoneNumber,
  ContactUs: MenuMoreInfoContactUs,
  Text: MenuMoreInfoText,
  TextLink: MenuMoreInfoTextLink,
  Notice: MenuMoreInfoNotice,
  ButtonsContainer: MenuMoreInfoButtonsContainer,
  Button: { Direction: MenuMoreInfoButtonDirection, CopyAddress: MenuMoreInfoButtonCopyAddress },
};

export function MenuMoreInfoButtonsContainer(props: HStackProps) {
  return <HStack itemsPerRow={2} gap={theme.spacing[4]} {...props} />;
}

export function MenuMoreInfoContentContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.block, style]} />;
}

export function MenuMoreInfoContactUs({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <MenuMoreInfoTextLink onPress={onPress}>
      {formatMessage({ id: 'P6OUrc', defaultMessage: 'Contact Us' })}
    </MenuMoreInfoTextLink>
  );
}

export function MenuMoreInfoHeading({ children }: { children: ReactNode }) {
  return (
    <BodyText sizeMatch={['22']} role="heading" aria-level={2} style={styles.heading}>
      {children}
    </BodyText>
  );
}

export function MenuMoreInfoContainer({ children }: { children: ReactNode }) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <ScrollView contentContainerStyle={[styles.content, isXS && styles.narrowContent]}>{children}</ScrollView>;
}

interface MenuMoreInfoRestaurantAddressProps {
  /** The street with its number. */
  shortAddress: string;
  city?: string | null;
  state?: string | null;
  zipCode?: string | null;
}

export function MenuMoreInfoRestaurantAddress({ shortAddress, ...town }: MenuMoreInfoRestaurantAddressProps) {
  return <MenuMoreInfoText>{[shortAddress, formatGoogleAddress(town)].filter(Boolean).join('\n')}</MenuMoreInfoText>;
}

export function MenuMoreInfoRestaurantPhoneNumber({ phoneNumber }: { phoneNumber: string }) {
  const { formatMessage } = useIntl();
  const tools = usePhoneNumberTools();
  const national = tools?.formatAndMinifyPhoneNumber(phoneNumber) ?? phoneNumber;
  return (
    <MenuMoreInfoText>
      {formatMessage({ id: 'd7dNOw', defaultMessage: 'Call: {phone_number}' }, { phone_number: national })}
    </MenuMoreInfoText>
  );
}

export function MenuMoreInfoButtonDirection({ restaurantAddress }: { restaurantAddress: StoreAddress }) {
  const { formatMessage } = useIntl();
  return (
    <MenuMoreInfoButton
      label={formatMessage({ id: 'NAnDHI', defaultMessage: 'Get directions' })}
      onPress={() => tryToOpenUrl(getLocationAddressGeolocationLink(getStoreAddress(restaurantAddress)))}
    />
  );
}

export function MenuMoreInfoNotice({ children }: { children: ReactNode }) {
  return (
    <View style={styles.box}>
      <BodyText sizeMatch={['14']}>{children}</BodyText>
    </View>
  );
}

export function MenuMoreInfoModalCloseButton(props: Omit<IconLinkProps, 'name'>) {
  const { formatMessage } = useIntl();
  return (
    <IconLink
      palette="muted"
      width={MORE_INFO_MODAL_HEADER_ICON_SIZE}
      height={MORE_INFO_MODAL_HEADER_ICON_SIZE}
      accessibilityLabel={formatMessage({ id: 'nbY4/q', defaultMessage: 'Close modal' })}
      {...props}
      name="IconClose"
    />
  );
}

export function MenuMoreInfoButtonCopyAddress({ restaurantAddress }: { restaurantAddress: StoreAddress }) {
  const { formatMessage } = useIntl();
  const copyAddress = useCopyAddress({
    id: 'menu.more-info.address-copied',
    text: formatMessage({ id: 'Gp5Ki3', defaultMessage: 'Address copied to your clipboard' }),
    autoHideTimeout: 3000,
  });
  return (
    <MenuMoreInfoButton
      label={formatMessage({ id: 'OziQjr', defaultMessage: 'Copy address' })}
      onPress={() => copyAddress(getStoreAddress(restaurantAddress))}
    />
  );
}

interface MenuMoreInfoButtonProps {
  label: string;
  onPress: () => void;
}

function MenuMoreInfoButton({ label, onPress }: MenuMoreInfoButtonProps) {
  return (
    <Button palette="kaleLightest" size="large" onPress={onPress}>
      <BodyText sizeMatch={['18']} style={styles.label}>
        {label}
      </BodyText>
    </Button>
  );
}

export function MenuMoreInfoModalHeader({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

const gap = theme.spacing[4];

interface MenuMoreInfoTimetableProps {
  timetable: readonly TimetableGroup[];
  /** Whether these are this week's hours, which replace the regular ones. */
  isTemporary: boolean;
}

const dayMessage = {
  id: 'z+Ar7X',
  defaultMessage: '{week_day, select, sun {Sun} mon {Mon} tue {Tue} wed {Wed} thu {Thu} fri {Fri} sat {Sat} other {}}',
};

export function MenuMoreInfoTimetable({ timetable, isTemporary }: MenuMoreInfoTimetableProps) {
  const { formatMessage } = useIntl();
  if (timetable.length === 0) return null;

  const describe = ({ days, hours }: TimetableGroup) => {
    const week_day = formatMessage(dayMessage, { week_day: days.from });
    const times = { hours_from: hours.from, hours_to: hours.to };
    if (!days.to) {
      return formatMessage(
        { id: 'mgPqwI', defaultMessage: '{week_day} {hours_from} - {hours_to}' },
        { week_day, ...times },
      );
    }
    return formatMessage(
      { id: 'tZlxkq', defaultMessage: '{week_day_from} - {week_day_to} {hours_from} - {hours_to}' },
      { week_day_from: week_day, week_day_to: formatMessage(dayMessage, { week_day: days.to }), ...times },
    );
  };

  return (
    <View style={isTemporary && styles.panel}>
      {isTemporary && (
        <MenuMoreInfoText bold>
          {formatMessage({ id: 'Wi62SC', defaultMessage: 'This store currently has temporary hours' })}
        </MenuMoreInfoText>
      )}
      <View role="list">
        {timetable.map((group) => (
          <View key={group.days.from} role="listitem">
            <MenuMoreInfoText>{describe(group)}</MenuMoreInfoText>
          </View>
        ))}
      </View>
    </View>
  );
}

export function MenuMoreInfoText(props: BodyTextProps) {
  return <BodyText sizeMatch={['16']} {...props} />;
}

export function MenuMoreInfoTextLink(props: TextLinkProps) {
  return <TextLink sizeMatch={['16']} underline {...props} />;
}

interface StoreAddress {
  /** The street with its number. */
  address: string;
  city?: string | null;
  state?: string | null;
  zipCode?: string | null;
}

/** The store's address in one line, for other apps. */
function getStoreAddress({ address, city, state, zipCode }: StoreAddress): string {
  return formatGoogleAddress({ street: address, city, state, zipCode });
}

const styles = StyleSheet.create({
  block: { gap: theme.spacing[4] },
  heading: { flex: 1, textAlign: 'center' },
  content: { padding: theme.spacing[6], gap: theme.spacing[6] },
  narrowContent: { paddingHorizontal: theme.spacing[4] },
  box: { padding: theme.spacing[4], borderRadius: theme.radius.medium, backgroundColor: theme.colors.CUCUMBER },
  label: { color: theme.colors.KALE },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    // The same width as the close button on the other side, so that the heading is in the middle.
    paddingLeft: MORE_INFO_MODAL_HEADER_ICON_SIZE + gap,
  },
  panel: {
    padding: theme.spacing[4],
    borderRadius: theme.radius.medium,
    backgroundColor: theme.colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
});

import { type MessageDescriptor, useIntl } from 'react-intl';
import { StyleSheet, Text } from 'react-native';

import { channelMessages, type OrderChannel } from '@/domain/store/channelMessages';
import type { ClosestStoreHoursInfo, StoreHours } from '@/domain/store/hours/storeHours';
import { useClosestStoreHoursInfo } from '@/domain/store/hours/useClosestStoreHoursInfo';
import { Button, type ButtonProps } from '@/plinth/buttons';
import { Container, type ContainerProps } from '@/plinth/container';
import { Alert } from '@/plinth/notices';
import { BodyText, type BodyTextProps } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { MenuHeaderContainer } from './MenuHeaderContainer';

/** The band at the top of a menu: its parts, from the outside in. */
export const MenuHeader = {
  Container: MenuHeaderContainer,
  DetailsText: MenuHeaderDetailsText,
  DetailsTextItem: MenuHeaderDetailsTextItem,
  DetailsLocationText: MenuHeaderDetailsLocationText,
  DetailsStoreHoursText: MenuHeaderDetailsStoreHoursText,
  ChangeLocationButton: MenuHeaderChangeLocationButton,
  MoreInfoButton: MenuHeaderMoreInfoButton,
  ContentContainer: MenuHeaderContentContainer,
  AlertsContainer: MenuHeaderAlertsContainer,
  Alert: MenuHeaderAlert,
};

/** One text made of several items, which wraps like any other text. */
export function MenuHeaderDetailsText({ style, ...props }: BodyTextProps) {
  return <BodyText sizeMatch={['16']} {...props} style={[styles.text, style]} />;
}

export function MenuHeaderAlertsContainer({ style, ...props }: ContainerProps) {
  const { isLG } = useResponsive().minWidth;
  return <Container {...props} removeSpacing={isLG} style={[styles.column, style]} />;
}

export function MenuHeaderChangeLocationButton(props: ButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <Button palette="kaleLightest" size="small" {...props}>
      {formatMessage({ id: 'xJLEM5', defaultMessage: 'Change location' })}
    </Button>
  );
}

export function MenuHeaderMoreInfoButton(props: ButtonProps) {
  const { formatMessage } = useIntl();
  return (
    <Button palette="muted" size="small" {...props}>
      {formatMessage({ id: '3QC01I', defaultMessage: 'More info' })}
    </Button>
  );
}

interface MenuHeaderDetailsLocationTextProps {
  orderChannel: OrderChannel;
  locationName: string;
}

export function MenuHeaderDetailsLocationText({ orderChannel, locationName }: MenuHeaderDetailsLocationTextProps) {
  const { formatMessage } = useIntl();
  const prefix = formatMessage(channelMessages.prefix, { order_channel: orderChannel });
  return <MenuHeaderDetailsTextItem>{prefix ? `${prefix} ${locationName}` : locationName}</MenuHeaderDetailsTextItem>;
}

export function MenuHeaderAlert({ sizeMatch = ['12'], children }: Pick<BodyTextProps, 'sizeMatch' | 'children'>) {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <Alert.Container palette="info" style={isXS && styles.wide}>
      <Alert.Text sizeMatch={sizeMatch} maxFontSizeMultiplier={1.3}>
        {children}
      </Alert.Text>
    </Alert.Container>
  );
}

/** The row with the order's destination. */
export function MenuHeaderContentContainer({ style, ...props }: ContainerProps) {
  const { isLG } = useResponsive().minWidth;
  return <Container {...props} removeSpacing={isLG} style={[styles.row, style]} />;
}

const dayMessage = {
  id: 'GtnCVH',
  defaultMessage:
    '{week_day, select, sun {Sunday} mon {Monday} tue {Tuesday} wed {Wednesday} thu {Thursday} fri {Friday} sat {Saturday} other {}}',
};

type MenuHeaderDetailsStoreHoursTextProps = StoreHours & { orderChannel: OrderChannel };

/** Whether the store is open, or when it opens next. */
export function MenuHeaderDetailsStoreHoursText({ orderChannel, ...hours }: MenuHeaderDetailsStoreHoursTextProps) {
  const { formatMessage } = useIntl();
  const closest = useClosestStoreHoursInfo(hours);
  const { message, hour } = (closest && getStoreHoursMessage(closest, orderChannel)) ?? {};
  if (!closest || !message) return null;

  const day = formatMessage(dayMessage, { week_day: closest.weekDay });
  return <MenuHeaderDetailsTextItem withSeparator>{formatMessage(message, { day, hour })}</MenuHeaderDetailsTextItem>;
}

const messages = {
  openUntil: {
    regular: { id: '/FLPlt', defaultMessage: 'Open until {hour}' },
    temporary: { id: 'XIbyXJ', defaultMessage: 'Open until {hour} (temporary hours)' },
  },
  opensAt: {
    regular: { id: 'EEwUxv', defaultMessage: 'Opens at {hour}' },
    temporary: { id: 'd5j/hP', defaultMessage: 'Opens at {hour} (temporary hours)' },
  },
  opensOnDayAt: {
    regular: { id: '/U5Uhf', defaultMessage: 'Opens {day} at {hour}' },
    temporary: { id: 'XCzMlb', defaultMessage: 'Opens {day} at {hour} (temporary hours)' },
  },
  opensOnDay: { id: 'Nx7DdB', defaultMessage: 'Opens {day}' },
} as const;

interface StoreHoursMessage {
  message: MessageDescriptor;
  hour?: string;
}

/** The message about the closest hours. An outpost has its own delivery times, so only its closed days matter. */
function getStoreHoursMessage(
  { state, storeHours: { start, end } }: ClosestStoreHoursInfo,
  orderChannel: OrderChannel,
): StoreHoursMessage | undefined {
  if (orderChannel === 'outpost') return state.isToday ? undefined : { message: messages.opensOnDay };
  const { hour, isTemporary } = state.isOpen ? end : start;
  const { regular, temporary } = state.isOpen
    ? messages.openUntil
    : messages[state.isToday ? 'opensAt' : 'opensOnDayAt'];
  return { message: isTemporary ? temporary : regular, hour };
}

interface MenuHeaderDetailsTextItemProps {
  /** Adds a separator before the item. */
  withSeparator?: boolean;
  children: string;
}

export function MenuHeaderDetailsTextItem({ withSeparator = false, children }: MenuHeaderDetailsTextItemProps) {
  return <Text>{withSeparator ? ` · ${children}` : children}</Text>;
}

const styles = StyleSheet.create({
  text: { flexShrink: 1 },
  column: { alignItems: 'flex-start', gap: theme.spacing[2] },
  wide: { width: '100%' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: theme.spacing[3],
    rowGap: theme.spacing[2],
  },
});

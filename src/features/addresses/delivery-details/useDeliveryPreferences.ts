import { useIntl } from 'react-intl';

import { DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';

/** The ways in which a courier can hand an order over, as buttons. */
export function useDeliveryPreferences() {
  const { formatMessage } = useIntl();
  return [
    {
      value: DeliveryPreferenceType.LeaveAtDoor,
      label: formatMessage({ id: 'addresses.leaveAtDoor', defaultMessage: 'Leave at door' }),
      accessibilityLabel: formatMessage({
        id: 'addresses.leaveAtDoorA11y',
        defaultMessage: 'Drop-off option, leave at door',
      }),
    },
    {
      value: DeliveryPreferenceType.Door,
      label: formatMessage({ id: 'addresses.meetAtDoor', defaultMessage: 'Meet at door' }),
      accessibilityLabel: formatMessage({
        id: 'addresses.meetAtDoorA11y',
        defaultMessage: 'Drop-off option, meet at door',
      }),
    },
    {
      value: DeliveryPreferenceType.Curbside,
      label: formatMessage({ id: 'addresses.meetOutside', defaultMessage: 'Meet outside' }),
      accessibilityLabel: formatMessage({
        id: 'addresses.meetOutsideA11y',
        defaultMessage: 'Drop-off option, meet outside',
      }),
    },
  ];
}

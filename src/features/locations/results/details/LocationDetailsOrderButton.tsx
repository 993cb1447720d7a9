/*
 * Draws the button that starts an order, with a label and a disabled state that follow from the
 * location.
 */
import { useIntl } from 'react-intl';

import type { LocationResult } from '@/domain/locations/LocationResult';
import { Button } from '@/plinth/buttons';

import { messages as cardMessages } from '../card/messages';
import { messages } from './messages';

interface LocationDetailsOrderButtonProps {
  location: LocationResult;
  isLoading: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

/** A closed restaurant takes no orders; a delivery can be ordered for later. */
export function LocationDetailsOrderButton({
  location: { isDelivery, isClosed, acceptingOrders = true },
  isLoading,
  isDisabled,
  onPress,
}: LocationDetailsOrderButtonProps) {
  const { formatMessage } = useIntl();
  // A closed delivery reads "Schedule for later" and can still be pressed, since isClosed does not
  // disable the button.
  const deliveryLabel = isClosed ? messages.scheduleDelivery : messages.orderDelivery;
  const restaurantLabel = acceptingOrders ? messages.orderNow : cardMessages.closed;
  // acceptingOrders set to false disables it for deliveries as well, whatever the caller passes.
  return (
    <Button size="large" isLoading={isLoading} disabled={isDisabled || !acceptingOrders} onPress={onPress}>
      {formatMessage(isDelivery ? deliveryLabel : restaurantLabel)}
    </Button>
  );
}

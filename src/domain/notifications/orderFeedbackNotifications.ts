import { addMinutes } from 'date-fns/addMinutes';
import { isPast } from 'date-fns/isPast';
import { setMilliseconds } from 'date-fns/setMilliseconds';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';

import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { noop } from '@/common/functions/functions';
import { localNotifications } from '@/device/localNotifications';
import { notificationTaps, type TappedNotification } from '@/device/notificationTaps';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useDismissModals } from '@/domain/navigation/navigationReset';
import { useHasLoggedOut } from '@/domain/session/authState';

const ID_START = 'order-feedback';

const channel = { id: 'orders-feedback-channel', name: 'Order feedback notifications' };

// The channel is added at the first start, so that Android's settings list it from then on.
localNotifications.addChannel(channel).catch(noop);

const getOrderFeedbackNotificationId = (orderId: string) => `${ID_START}-${orderId}`;

/** Gives a function that makes the phone ask, some time after an order was due, how it was. */
export function useOrderFeedbackNotifications() {
  const { formatMessage } = useIntl();
  const isEnabled = useFeatureFlag('DEZO-4251-order-feedback-notifications-enabled');
  const delayInMinutes = useFeatureFlag('DEZO-4251-order-feedback-notification-delay');

  return {
    /** When the phone refuses the notification, the guest isn't told, since they don't expect one. */
    async scheduleOrderFeedbackNotification({ orderId, wantedTime }: { orderId: string; wantedTime: string }) {
      const time = isEnabled && wantedTime ? ignoreTimezone(wantedTime) : undefined;
      if (!time || isPast(time)) return;
      await localNotifications
        .schedule({
          id: getOrderFeedbackNotificationId(orderId),
          title: formatMessage({ id: 'BJZk2M', defaultMessage: "How'd that go?" }),
          body: formatMessage({
            id: '3sm8y+',
            defaultMessage: 'Rate your order so we can do even better next time.',
          }),
          data: { orderId },
          date: setMilliseconds(addMinutes(time, delayInMinutes), 0),
          channel,
          color: '#00473C',
        })
        .catch(noop);
    },
    async cancelScheduledOrderFeedbackNotification(orderId: string) {
      if (isEnabled) await localNotifications.cancel(getOrderFeedbackNotificationId(orderId));
    },
  };
}

/** Opens the rating of an order when the guest taps its notification. */
export function useHandleOrderFeedbackNotifications(): void {
  const router = useRouter();
  const dismissModals = useDismissModals();
  const hasLoggedOut = useHasLoggedOut();

  const open = useEffectEvent(({ id, data: { orderId } }: TappedNotification) => {
    if (!id.startsWith(ID_START) || typeof orderId !== 'string' || !orderId) return;
    dismissModals();
    router.navigate({ pathname: '/feedback/[orderId]', params: { orderId } });
  });
  useEffect(() => notificationTaps.follow((notification) => open(notification)), []);

  // After a log-out, the notifications are removed: the next person on this phone mustn't be asked about them.
  useEffect(() => {
    if (hasLoggedOut) localNotifications.cancelAll(ID_START).catch(noop);
  }, [hasLoggedOut]);
}

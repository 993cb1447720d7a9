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

// Android's settings list it from the first start on.
localNotifications.addChannel(channel).catch(noop);

const getOrderFeedbackNotificationId = (orderId: string) => `${ID_START}-${orderId}`;

/** Gives what has the phone ask, some time after an order was wanted, how it was. */
export function useOrderFeedbackNotifications() {
  const { formatMessage } = useIntl();
  const isEnabled = useFeatureFlag('DEZO-4251-order-feedback-notifications-enabled');
  const delayInMinutes = useFeatureFlag('DEZO-4251-order-feedback-notification-delay');

  return {
    /** Nobody misses it when the phone refuses. */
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

/** Leads from a tap on such a notification to the rating of its order. */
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

  // The next person on this phone is not asked about somebody else's orders.
  useEffect(() => {
    if (hasLoggedOut) localNotifications.cancelAll(ID_START).catch(noop);
  }, [hasLoggedOut]);
}

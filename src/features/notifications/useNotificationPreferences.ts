/*
 * Reads and saves the customer's notification preferences, and tells whether the device lets
 * notifications through. A change is applied to a copy of the loaded list, and the whole list is
 * sent. While it is under way, that copy stands in for the loaded list and the query pauses. Once
 * the save is over the loaded list shows again, and only a success sets off tracking and the other
 * effects.
 */
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';

import { openAppSettings } from '@/device/permissions/openAppSettings';
import { pushNotificationPermission } from '@/device/permissions/pushNotificationPermission';
import { useAppState } from '@/device/useAppState';
import { useSaveUnderWay } from '@/domain/customer/useSaveUnderWay';
import {
  GetUserNotificationPreferencesDocument,
  type GetUserNotificationPreferencesQuery,
  type NotificationCategoryFragment,
  SetUserNotificationPreferencesDocument,
  type SetUserNotificationPreferencesMutation,
} from '@/domain/notifications/NotificationPreferences.generated';
import {
  NotificationCategoryType,
  useNotificationPreferencesState,
} from '@/domain/notifications/notificationPreferences';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { askAnew, sendOnce } from '@/order-api/requests';
import type { NotificationCategoryInput } from '@/order-api/schemaTypes.generated';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { setRadarMarketingPushSubscribed } from '@/services/geofencing/radar';
import { liveActivities } from '@/services/live-activities/liveActivities';

/** The channels, with the category's field that switches each on. */
export const SUBSCRIPTION_TYPE = { PUSH: 'pushSubscribe', EMAIL: 'emailSubscribe' } as const;

export interface PreferenceChange {
  /** The category's id. */
  category: string;
  /**
   * Doubles as the name of the category's field, so the change can be written straight to that
   * key.
   */
  subscriptionType: (typeof SUBSCRIPTION_TYPE)[keyof typeof SUBSCRIPTION_TYPE];
  value: boolean;
}

/** The customer's preferences, and the function that changes them. */
export function useNotificationPreferences({ failureMessage }: { failureMessage: string }) {
  const { track } = useTelemetry();
  const isFocused = useIsFocused();
  const { sent, setNotificationPreferences } = useNotificationPreferencesUpdates({ failureMessage });
  // This policy shows cached choices at once and still asks the order API for newer ones.
  const { preferences, ...state } = useNotificationPreferencesState({
    requestPolicy: 'cache-and-network',
    // During a save, a slow read could find the old choices and bring them back afterwards.
    pause: !isFocused || sent !== undefined,
  });

  /** Everything else that depends on the change waits until the order API has accepted it. */
  async function updateNotificationPreferences({ category, subscriptionType, value }: PreferenceChange): Promise<void> {
    // Copies the one category that changes and keeps the others as they are. The loaded list
    // itself stays untouched, which is what brings the old choice back after a failure.
    const changed = preferences?.map((known) =>
      known.id === category ? { ...known, [subscriptionType]: value } : known,
    );
    // Stops when no list has been loaded, and when the save failed or its outcome is unknown. The
    // customer has been told about a failed save by then.
    if (!changed || !(await setNotificationPreferences(changed))) return;
    const isPush = subscriptionType === SUBSCRIPTION_TYPE.PUSH;
    track('notification_preferences.toggled', {
      category,
      channel: isPush ? 'push' : 'email',
      status: value ? 'enabled' : 'disabled',
    });
    // The effects below concern pushes, so an email change ends here.
    if (!isPush) return;
    if (category === NotificationCategoryType.Marketing) setRadarMarketingPushSubscribed(value);
    // Switching order status pushes off also ends the live activities that are running; switching
    // them on starts none.
    if (category === NotificationCategoryType.OrderStatus && !value) liveActivities.cancelAll();
  }

  // The choices being sent take precedence, so a switch moves at once instead of waiting for the
  // answer.
  return { ...state, preferences: sent ?? preferences, isUpdating: sent !== undefined, updateNotificationPreferences };
}

/**
 * Shared by all failures of a save, so the next attempt can remove the notice of the last one.
 */
const FAILURE_ID = 'notification-preferences-failure';

const outcomeUnknown = {
  id: 'notifications.outcomeUnknown',
  defaultMessage: 'We have not heard back about your preferences. Please try again in a moment.',
} as const;

/**
 * Reduces a category to the fields that the input takes. It also fixes their order, on which the
 * comparison of the sent and the stored choices relies.
 */
const pickChoice = ({ id, emailSubscribe, pushSubscribe }: NotificationCategoryInput) => ({
  id,
  emailSubscribe,
  pushSubscribe,
});

/** The order API's current choices; undefined when it doesn't answer. */
async function fetchChoices(client: Client): Promise<NotificationCategoryInput[] | undefined> {
  const { data, error } = await askAnew<GetUserNotificationPreferencesQuery>(
    client,
    GetUserNotificationPreferencesDocument,
  );
  // An error discards the answer even if some data came with it, so partial data isn't taken for
  // the stored choices.
  const answer = error ? undefined : data?.getUserNotificationPreferences;
  return answer?.__typename === 'UserNotificationPreferences'
    ? answer.notificationCategories.map(pickChoice)
    : undefined;
}

function useNotificationPreferencesUpdates({ failureMessage }: { failureMessage: string }) {
  const { formatMessage } = useIntl();
  const { push, remove } = useNoticeBannersStackContext();
  const client = useClient();
  // This is kept outside the component's own state: a screen that is left and opened again during
  // a save still finds it.
  const [sent, setSent] = useSaveUnderWay<readonly NotificationCategoryFragment[]>('notification preferences');

  async function setNotificationPreferences(categories: readonly NotificationCategoryFragment[]): Promise<boolean> {
    const notificationCategories = categories.map(pickChoice);
    remove(FAILURE_ID);
    setSent(categories);
    const { outcome } = await sendOnce<SetUserNotificationPreferencesMutation, NotificationCategoryInput[]>(
      client,
      SetUserNotificationPreferencesDocument,
      { input: { notificationCategories } },
      {
        // An answer can arrive without a transport error and still be a refusal, which its type
        // reveals.
        checkAnswer: (data) => data.setUserNotificationPreferences?.__typename === 'UserNotificationPreferences',
        doubt: {
          // When it is unclear whether the save got through, the stored choices are read and
          // compared with those sent.
          ask: () => fetchChoices(client),
          // Compares as text, so the categories must come back in the order in which they were
          // sent. Undefined choices never match.
          hasHappened: (choices) => JSON.stringify(choices) === JSON.stringify(notificationCategories),
        },
      },
    );
    // From here on the loaded list shows again and the query may resume, so a refused change flips
    // back.
    setSent(undefined);
    if (outcome === 'done') return true;
    // An unknown outcome gets its own text, because the change may have been saved after all.
    const text = outcome === 'unknown' ? formatMessage(outcomeUnknown) : failureMessage;
    push({ id: FAILURE_ID, text, palette: 'caution' });
    return false;
  }

  return { sent, setNotificationPreferences };
}

/** Whether the device allows notifications. This is read when the screen gets focus. */
export function useNotificationPermissions() {
  const { track } = useTelemetry();
  const isFocused = useIsFocused();
  // Starts as true, so nobody is warned before the first look. It also stays true where the
  // permission isn't available.
  const [isGranted, setIsGranted] = useState(true);

  const look = async () => {
    if (!pushNotificationPermission.isAvailable) return;
    const { status } = await pushNotificationPermission.read();
    setIsGranted(status === 'granted');
  };
  // As an effect event it isn't a dependency, so the effect below runs when the focus changes and
  // not on each render.
  const lookOnFocus = useEffectEvent(look);
  useEffect(() => {
    if (isFocused) lookOnFocus();
  }, [isFocused]);
  // Coming back from the device's settings leaves the screen's focus as it was, so the effect
  // above wouldn't notice a new permission.
  useAppState({ onVisible: look, pause: !isFocused });

  async function openSettings(): Promise<void> {
    track('notification_preferences.device_settings_pressed');
    await openAppSettings();
    await look();
  }

  return { isGranted, openSettings };
}

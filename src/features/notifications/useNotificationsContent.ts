import { useIsFocused } from 'expo-router';
import { useIntl } from 'react-intl';

import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { NotificationCategoryType } from '@/domain/notifications/notificationPreferences';

const messages = {
  title: { id: 'mhgkSZ', defaultMessage: 'Notifications' },
  pushNotificationOptionLabel: { id: '/NzLSm', defaultMessage: 'Push Notifications' },
  emailOptionLabel: { id: 'Dfyrxd', defaultMessage: 'Email' },
  pushNotificationsPermissionMessage: {
    id: 'vIOFya',
    defaultMessage: 'Turn on push notifications from your device settings to see notifications from Ostrel',
  },
  goToDeviceSettingsButtonLabel: { id: 'nokf+2', defaultMessage: 'Go to device settings' },
  failedToUpdatePreferencesMessage: {
    id: 'tFGBJi',
    defaultMessage: 'We couldn’t save your preferences. Please try again in a moment.',
  },
  tryAgainButtonLabel: { id: 'P+EUZg', defaultMessage: 'Try again' },
  unresolvedCategoryMessage: {
    id: 'UclANR',
    defaultMessage:
      "We are currently unable to retrieve your settings for {category}. Don't worry - your settings haven't changed. Please check again in a few moments.",
  },
  orderStatusCategoryTitle: { id: 'wCZ/qI', defaultMessage: 'Order Updates' },
  orderStatusCategorySubtitle: { id: 'NTXpLm', defaultMessage: 'Stay updated on the status of your order' },
  marketingCategoryTitle: { id: 'CTMgzX', defaultMessage: 'Ostrel offers' },
  marketingCategorySubtitle: {
    id: 'XvpoFJ',
    defaultMessage: 'Choose how to get special offers, promos, and personalized suggestions',
  },
} as const;

type TextName = keyof typeof messages;

/** The screen's texts: the brand's own, and the app's where the brand has none. */
export function useNotificationsContent() {
  const { formatMessage } = useIntl();
  const isFocused = useIsFocused();
  const { data } = useContentfulContentTypeEntry<Record<TextName, string>>({
    contentType: 'notifications',
    pause: !isFocused,
  });
  const getText = (name: TextName) => data?.fields[name] || formatMessage(messages[name]);

  const categories: Record<string, { title: string; subtitle: string } | undefined> = {
    [NotificationCategoryType.OrderStatus]: {
      title: getText('orderStatusCategoryTitle'),
      subtitle: getText('orderStatusCategorySubtitle'),
    },
    [NotificationCategoryType.Marketing]: {
      title: getText('marketingCategoryTitle'),
      subtitle: getText('marketingCategorySubtitle'),
    },
  };
  return {
    title: getText('title'),
    pushNotificationOptionLabel: getText('pushNotificationOptionLabel'),
    emailOptionLabel: getText('emailOptionLabel'),
    pushNotificationsPermissionMessage: getText('pushNotificationsPermissionMessage'),
    goToDeviceSettingsButtonLabel: getText('goToDeviceSettingsButtonLabel'),
    failedToUpdatePreferencesMessage: getText('failedToUpdatePreferencesMessage'),
    tryAgainButtonLabel: getText('tryAgainButtonLabel'),
    categories,
    /** The app replaces "(category)" in the brand's text by the categories' names. */
    getUnresolvedCategoryMessage: (names: string) =>
      data?.fields.unresolvedCategoryMessage?.replaceAll('(category)', names) ||
      formatMessage(messages.unresolvedCategoryMessage, { category: names }),
  };
}

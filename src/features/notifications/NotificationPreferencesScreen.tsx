/*
 * Shows the customer's notification categories with their push and email switches, or a not-found
 * view while the feature flag is off. Preferences gets the list and the update function from
 * useNotificationPreferences and hands them down through Category to ToggleRow. A press travels
 * back up as a PreferenceChange, and its result returns through the list, so the rows hold no
 * state of their own. PermissionNotice looks up the device's permission separately.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { NotificationCategoryFragment } from '@/domain/notifications/NotificationPreferences.generated';
import { NotificationCategoryType } from '@/domain/notifications/notificationPreferences';
import { useTrackEventOnFocus } from '@/domain/telemetry/telemetry';
import { AccountFailure } from '@/features/account/AccountFailure';
import { AccountScreenContainer, AccountScreenSection, AccountScreenTitle } from '@/features/account/AccountPage';
import { Switch } from '@/plinth/choices';
import { LoadingPlaceholder } from '@/plinth/loading';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

import {
  type PreferenceChange,
  SUBSCRIPTION_TYPE,
  useNotificationPermissions,
  useNotificationPreferences,
} from './useNotificationPreferences';
import { useNotificationsContent } from './useNotificationsContent';

/** The screen on which customers choose their notifications. */
export function NotificationPreferencesScreen() {
  // While the flag is off, NotificationPreferences isn't mounted, so its query doesn't run and no
  // view is tracked.
  const isAvailable = useFeatureFlag('DEZO-3674-enable-notification-preference-center');
  return isAvailable ? <NotificationPreferences /> : <NotFoundView />;
}

/**
 * The title stands outside Preferences, so it stays in place while the part below loads or fails.
 */
function NotificationPreferences() {
  const { title } = useNotificationsContent();
  return (
    <AccountScreenContainer screen="notifications">
      <AccountScreenTitle title={title} />
      <AccountScreenSection>
        <Preferences />
      </AccountScreenSection>
    </AccountScreenContainer>
  );
}

/**
 * The hooks all run before the first return, since React needs them in the same order on each
 * render.
 */
function Preferences() {
  const content = useNotificationsContent();
  const { preferences, loading, refetch, unresolvedCategoriesNames, isUpdating, updateNotificationPreferences } =
    useNotificationPreferences({ failureMessage: content.failedToUpdatePreferencesMessage });
  useTrackEventOnFocus({ name: 'notification_preferences.viewed' });
  useUnresolvedNotice(unresolvedCategoriesNames && content.getUnresolvedCategoryMessage(unresolvedCategoriesNames));

  // This comes before the loading check, so a refresh in the background leaves the known choices
  // on screen instead of swapping them for the placeholder. An empty list falls through, just as
  // undefined does.
  if (preferences?.length) {
    return (
      <View style={styles.categories}>
        <PermissionNotice />
        {preferences.map((category) => (
          <Category
            key={category.id}
            category={category}
            isLoading={isUpdating}
            onChange={updateNotificationPreferences}
          />
        ))}
      </View>
    );
  }
  if (loading) return <LoadingPlaceholder rows={2} rowHeight={200} palette="quinoa" />;
  // Loading is over and there is nothing to show, be it after a failed read, a withheld answer or
  // an empty list.
  return <AccountFailure retryLabel={content.tryAgainButtonLabel} onRetry={refetch} />;
}

/**
 * Pushes a banner for the first text and for each different one after it. A render with the same
 * text adds nothing, because the effect depends on the text alone; the effect event still calls
 * the latest push.
 */
function useUnresolvedNotice(text: string | undefined): void {
  const { push } = useNoticeBannersStackContext();
  const tell = useEffectEvent(() => {
    if (text) push({ id: 'notifications.unresolved-category.banner', palette: 'neutral', text }, true);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new text is told
  useEffect(() => tell(), [text]);
}

/** Tells the customer that the device blocks notifications. Until that changes, the choices below have no effect. */
function PermissionNotice() {
  const content = useNotificationsContent();
  const { isGranted, openSettings } = useNotificationPermissions();
  // The permission counts as granted until it has been read, so the notice doesn't flash up on
  // opening.
  if (isGranted) return null;
  return (
    <View style={styles.notice}>
      <BodyText sizeMatch={['14']}>{content.pushNotificationsPermissionMessage}</BodyText>
      <Pressable role="button" onPress={openSettings} style={[styles.action, focusRing]}>
        <BodyText sizeMatch={['14']} bold underline>
          {content.goToDeviceSettingsButtonLabel}
        </BodyText>
      </Pressable>
    </View>
  );
}

interface ToggleHandling {
  /**
   * True during a save, when it disables all the switches and not just the pressed one. A change
   * is built from the loaded list, which lacks the choice being sent, so a second change at that
   * time would send the first one's old value.
   */
  isLoading: boolean;
  onChange: (change: PreferenceChange) => Promise<void>;
}

function Category({ category, ...handling }: ToggleHandling & { category: NotificationCategoryFragment }) {
  const { categories, pushNotificationOptionLabel, emailOptionLabel } = useNotificationsContent();
  // Matters only to the order status category, whose email row is hidden without it.
  const hasOrderEmails = useFeatureFlag('DEZO-3514-allow-order-status-email-preferences');
  const { id, displayName, pushSubscribe, emailSubscribe } = category;
  // The app's own title wins. The order API's name steps in for an id that the content doesn't
  // know, and for an empty title.
  const title = categories[id]?.title || displayName;
  const subtitle = categories[id]?.subtitle;
  const toggle = { ...handling, category: id, categoryTitle: title };
  return (
    <View style={styles.category}>
      {title && (
        <BodyText role="heading" aria-level={2} sizeMatch={['16']} bold>
          {title}
        </BodyText>
      )}
      {subtitle && (
        <BodyText sizeMatch={['16']} style={styles.muted}>
          {subtitle}
        </BodyText>
      )}
      <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
        <ToggleRow
          {...toggle}
          label={pushNotificationOptionLabel}
          subscriptionType={SUBSCRIPTION_TYPE.PUSH}
          value={pushSubscribe}
        />
        {(id !== NotificationCategoryType.OrderStatus || hasOrderEmails) && (
          <ToggleRow
            {...toggle}
            label={emailOptionLabel}
            subscriptionType={SUBSCRIPTION_TYPE.EMAIL}
            value={emailSubscribe}
          />
        )}
      </VStack>
    </View>
  );
}

/**
 * The value has two roles: in these props it is the current choice, in the change given to
 * onChange it is the wanted one.
 */
type ToggleRowProps = ToggleHandling & PreferenceChange & { label: string; categoryTitle: string };

/**
 * Taking value out of the props leaves category and subscriptionType in change, and a press adds
 * the new value. Switching off pushes for marketing thus reports category 'marketing',
 * subscriptionType 'pushSubscribe' and value false. The switch's spoken name includes the
 * category's title, since the label alone recurs in each category.
 */
function ToggleRow({ label, categoryTitle, isLoading, onChange, value, ...change }: ToggleRowProps) {
  return (
    <View style={styles.row}>
      <BodyText sizeMatch={['14']} style={styles.label}>
        {label}
      </BodyText>
      <Switch
        accessibilityLabel={`${categoryTitle}, ${label}`}
        size="medium"
        palette="spinach"
        showIcons={false}
        value={value}
        disabled={isLoading}
        onChange={(newValue) => onChange({ ...change, value: newValue })}
      />
    </View>
  );
}

/**
 * The heights of 64 and 44 are minimums, so larger text can still stretch a row or the settings
 * button.
 */
const styles = StyleSheet.create({
  categories: { gap: theme.spacing[10] },
  category: { gap: theme.spacing[1] },
  muted: { color: theme.colors.CHARCOAL },
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  label: { flex: 1 },
  notice: {
    gap: theme.spacing[1],
    padding: theme.spacing[4],
    borderRadius: theme.radius.medium,
    backgroundColor: theme.colors.CUCUMBER,
  },
  action: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start', borderRadius: theme.radius.small },
});

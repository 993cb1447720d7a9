import { useFocusEffect, useNavigation, usePreventRemove, useRouter } from 'expo-router';
import { useCallback, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useFormState } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { handleHardwareBackButtonPress } from '@/device/handleHardwareBackButtonPress';
import { useBrowserEventListener } from '@/device/useBrowserEventListener';
import { useBackWithinScreen } from '@/domain/navigation/useBackWithinScreen';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { ModalDialogue, useModalBottomSpacingStyle } from '@/plinth/modals';
import { theme } from '@/plinth/theme';
import { DefaultHeaderLeft } from '@/ui/headers/DefaultHeaderLeft';

import type { GiftCardForm } from './giftCardForm';

interface Props {
  form: GiftCardForm;
  /** Whether a payment is under way. The customer can't leave until its outcome is known. */
  isPaying: boolean;
}

/** Asks for confirmation when the customer leaves a filled-in form. */
export function GiftCardCheckoutLeaveScreen({ form, isPaying }: Props) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const router = useRouter();
  const navigation = useNavigation();
  const bottomSpacing = useModalBottomSpacingStyle();
  const { isDirty } = useFormState({ control: form.control });
  const [isVisible, setIsVisible] = useState(false);

  const leave = () => {
    setIsVisible(false);
    router.dismissTo('/gift');
  };
  const goBack = useEffectEvent(() => {
    if (isPaying) return;
    if (isDirty) setIsVisible(true);
    else leave();
  });

  // A reload loses nothing, so the browser mustn't ask the customer. This listener must run before all others.
  useBrowserEventListener(window, 'beforeunload', (event) => event.stopImmediatePropagation(), { capture: true });
  usePreventRemove(isPaying, () => {});
  // Off during a payment: this repeats every other way out, and the line above would stop each repetition, forever.
  useBackWithinScreen(goBack, '/gift', isDirty && !isPaying);

  useFocusEffect(
    useCallback(
      () =>
        handleHardwareBackButtonPress(() => {
          goBack();
          return true;
        }),
      [],
    ),
  );

  const label = formatMessage({
    id: 'gift-card-checkout.leave.back',
    defaultMessage: 'Navigate to gift cards screen',
  });
  const isLocked = isDirty || isPaying;
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <DefaultHeaderLeft accessibilityLabel={label} onPress={() => goBack()} />,
      gestureEnabled: !isLocked,
    });
  }, [navigation, label, isLocked]);

  return (
    <ModalDialogue
      visible={isVisible}
      size="small"
      headline={formatMessage({ id: 'gift-card-checkout.leave.headline', defaultMessage: 'Leave this page?' })}
      body={formatMessage({
        id: 'gift-card-checkout.leave.body',
        defaultMessage: 'Are you sure you want to leave this page? Changes you made will not be saved.',
      })}
      accessibilityLabel={formatMessage({
        id: 'gift-card-checkout.leave.label',
        defaultMessage: 'Confirm exiting screen modal',
      })}
      backdropAccessibilityLabel={formatMessage({ id: '/ZHqwo', defaultMessage: 'Dismiss dialog' })}
      onShown={() => track('gift.abandon_modal')}
      onRequestClose={() => setIsVisible(false)}
    >
      <View style={[styles.buttons, bottomSpacing]}>
        <View style={styles.half}>
          <Button size="large" width="100%" palette="secondary" onPress={() => setIsVisible(false)}>
            {formatMessage({ id: 'gift-card-checkout.leave.cancel', defaultMessage: 'Cancel' })}
          </Button>
        </View>
        <View style={styles.half}>
          <Button
            size="large"
            width="100%"
            onPress={() => {
              track('gift.abandon_modal_cta_tapped');
              leave();
            }}
          >
            {formatMessage({ id: 'gift-card-checkout.leave.leave', defaultMessage: 'Leave' })}
          </Button>
        </View>
      </View>
    </ModalDialogue>
  );
}

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    gap: theme.spacing[4],
    paddingHorizontal: theme.spacing[6],
    paddingTop: theme.spacing[6],
  },
  half: { flex: 1 },
});

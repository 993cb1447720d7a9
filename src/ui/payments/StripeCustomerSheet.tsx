import { useEffect, useEffectEvent, useState } from 'react';
import { type MessageDescriptor, useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { useClient } from 'urql';

import {
  CreateCustomerSessionDocument,
  type CreateCustomerSessionMutation,
} from '@/domain/payments/SavedPaymentMethods.generated';
import { changeDefaultPaymentMethod } from '@/domain/payments/savedPaymentMethods';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { sendOnce } from '@/order-api/requests';
import { Card } from '@/plinth/cards';
import { LoadingAnimation } from '@/plinth/loading';
import { useNoticeBannersStackContext, usePushWhenGone } from '@/plinth/notices';
import { theme } from '@/plinth/theme';

import { LongWait } from '../loading/LongWait';
import { usePaymentVendor, vendorIsLate } from './paymentElement';

type CustomerSession = NonNullable<CreateCustomerSessionMutation['createSetupIntent']>;

/** Gives the vendor's sheet access to the customer's cards. The session's secrets stay in this hook. */
export function useCustomerSession() {
  const client = useClient();
  const [session, setSession] = useState<CustomerSession | 'failed'>();

  const create = async () => {
    const { data } = await sendOnce<CreateCustomerSessionMutation>(client, CreateCustomerSessionDocument, {});
    return data?.createSetupIntent;
  };
  const refetch = async () => {
    setSession(undefined);
    setSession((await create()) ?? 'failed');
  };
  const start = useEffectEvent(refetch);
  useEffect(() => {
    start();
  }, []);

  const hasError = session === 'failed';
  return {
    session: hasError ? undefined : session,
    hasError,
    refetch,
    /** Keeps the open sheet, which a new session would close. */
    renewSetupIntentSecret: async () => (await create())?.setupIntentSecret ?? '',
    fail: () => setSession('failed'),
  };
}

const changeMessages = {
  refused: {
    id: 'payments.defaultNotChanged',
    defaultMessage: 'We could not change the card that you usually pay with. Please try again.',
  },
  unknown: {
    id: 'payments.defaultUnknown',
    defaultMessage: 'We have not heard back about the card that you usually pay with. Please look at your cards again.',
  },
} as const;

const FAILURE_ID = 'payments.saved-cards-failure';

interface StripeCustomerSheetProps {
  /** Whether the sheet's page is in front. Elsewhere, a late answer would close what the customer has gone on to. */
  visible: boolean;
  onClose?: () => void;
}

/** The sheet in which customers manage their cards and choose the default one. */
export function StripeCustomerSheet({ visible, onClose }: StripeCustomerSheetProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { remove } = useNoticeBannersStackContext();
  const pushWhenGone = usePushWhenGone();
  const { vendor, retry } = usePaymentVendor();
  const { session, hasError, refetch, renewSetupIntentSecret, fail: failSession } = useCustomerSession();
  const client = useClient();
  const [isDone, setIsDone] = useState(false);

  // Each failure also closes the sheet.
  const tellFailure = (text: MessageDescriptor) => {
    remove(FAILURE_ID);
    pushWhenGone({ id: FAILURE_ID, palette: 'caution', text: formatMessage(text) });
  };
  const fail = useEffectEvent(() => {
    tellFailure({
      id: 'rPstva',
      defaultMessage: 'Something went wrong loading your payment methods, try again in a few moments...',
    });
    onClose?.();
  });
  useEffect(() => {
    if (hasError && visible) fail();
  }, [hasError, visible]);

  const finish = useEffectEvent(() => {
    setIsDone(false);
    refetch();
    onClose?.();
  });
  useEffect(() => {
    if (isDone && visible) finish();
  }, [isDone, visible]);

  const takeResult = async (paymentMethodId?: string) => {
    track('scan-to-pay.stripe-usage', { paymentMethodId });
    if (paymentMethodId) {
      const outcome = await changeDefaultPaymentMethod(client, paymentMethodId);
      track('scan-to-pay.stripe-usage', { response: outcome });
      if (outcome !== 'done') tellFailure(changeMessages[outcome]);
    }
    setIsDone(true);
  };

  if (!visible || hasError || isDone) return null;
  if (!vendor || !session) {
    return (
      <>
        <Card style={styles.loading}>
          <LoadingAnimation size="small" />
        </Card>
        {!vendor && <LongWait text={formatMessage(vendorIsLate)} onRetry={retry} style={styles.late} />}
      </>
    );
  }
  return (
    <vendor.SavedCards
      customerId={session.customerId ?? ''}
      setupIntentSecret={session.setupIntentSecret ?? ''}
      customerSessionClientSecret={session.customerSessionClientSecret ?? ''}
      renewSetupIntentSecret={renewSetupIntentSecret}
      onResult={takeResult}
      onError={failSession}
    />
  );
}

const styles = StyleSheet.create({
  // The loading animation has this size on all screens.
  loading: { flexGrow: 0, width: 150, height: 150, margin: 'auto', alignItems: 'center', justifyContent: 'center' },
  late: {
    alignSelf: 'center',
    marginTop: theme.spacing[4],
    backgroundColor: theme.colors.APP_BACKGROUND,
    borderRadius: theme.radius.large,
  },
});

import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  use,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useClient } from 'urql';

import { webOnlyStyles } from '@/device/platform/platform';
import { loadNewVersion } from '@/domain/app-updates/loadNewVersion';
import { tryScriptsAgain } from '@/domain/app-updates/loadScriptsPatiently';
import { useNotifyStripeError } from '@/domain/payments/paymentNotices';
import { LoadingPlaceholder } from '@/plinth/loading';
import { DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { loadPaymentVendor } from '@/services/payments/loadPaymentVendor';
import type {
  ConfirmAnswer,
  PaymentChoice,
  PaymentFormHandle,
  PaymentFormSettings,
  PaymentVendor,
  StartPayment,
  WalletButtonProps,
} from '@/services/payments/PaymentVendor';

import { LongWait } from '../loading/LongWait';

export const vendorIsLate = {
  id: 'payments.unreachable',
  defaultMessage: "We can't load the payment options right now. Please check your connection.",
} as const;

/** Loads the payment vendor, whose code isn't part of the first script. Until then, `vendor` is undefined. */
export function usePaymentVendor() {
  const [vendor, setVendor] = useState<PaymentVendor>();
  const notifyStripeError = useNotifyStripeError();
  const client = useClient();
  const isWaiting = useRef(false);

  const load = async () => {
    try {
      setVendor(await loadPaymentVendor());
      isWaiting.current = false;
    } catch {
      notifyStripeError();
    }
  };
  const start = useEffectEvent(load);
  useEffect(() => {
    isWaiting.current = true;
    start();
    return () => {
      isWaiting.current = false;
    };
  }, []);

  const retry = () => {
    load();
    tryScriptsAgain({ isAsked: true });
    loadNewVersion(client, { isAsked: true, checkIfWanted: () => isWaiting.current });
  };
  return { vendor, retry };
}

type Elements = PaymentFormSettings & ReturnType<typeof usePaymentVendor>;

const ElementsContext = createContext<Elements | null>(null);

/** Provides the shared settings for the payment forms below, as each attempt to pay has a new form. */
export function StripeElementsProvider({ children, ...settings }: PropsWithChildren<PaymentFormSettings>) {
  const loading = usePaymentVendor();
  return <ElementsContext value={{ ...settings, ...loading }}>{children}</ElementsContext>;
}

function useElements() {
  const elements = use(ElementsContext);
  if (!elements) throw new Error('This must be used within a <StripeElementsProvider>');
  return elements;
}

interface Options {
  /** Is called for each choice, even for the same one again. */
  onChoose?: () => void;
}

/** The vendor's payment form: its view, the guest's choice, and the function that pays. */
export function useStripePaymentElement({ onChoose }: Options = {}) {
  const { formatMessage } = useIntl();
  const { vendor, retry, ...settings } = useElements();
  const notifyStripeError = useNotifyStripeError();
  const form = useRef<PaymentFormHandle>(null);
  const [choice, setChoice] = useState<PaymentChoice>();
  const [isUpdatingTotal, setIsUpdatingTotal] = useState(false);
  const leaveForm = useRef(() => {});
  useEffect(() => () => leaveForm.current(), []);

  /** When the form is removed during a payment, this answers its caller, who would otherwise wait forever. */
  const confirmStripe = (startPayment?: StartPayment): Promise<ConfirmAnswer> => {
    const isGone = new Promise<ConfirmAnswer>((resolve) => {
      leaveForm.current = () => resolve(formIsGone);
    });
    return form.current ? Promise.race([form.current.confirm(startPayment), isGone]) : Promise.resolve(formIsGone);
  };

  return {
    embeddedPaymentElementView: vendor ? (
      <vendor.PaymentForm
        ref={form}
        {...settings}
        onChoose={(chosen) => {
          setChoice(chosen);
          if (chosen) onChoose?.();
        }}
        onError={(message) => notifyStripeError(message)}
        onUpdatingTotal={setIsUpdatingTotal}
      />
    ) : (
      <>
        <LoadingPlaceholder rows={4} rowHeight={theme.spacing[14]} />
        <LongWait text={formatMessage(vendorIsLate)} onRetry={retry} />
      </>
    ),
    isUpdatingTotal,
    isApplePay: choice?.type === 'apple_pay',
    isGooglePay: choice?.type === 'google_pay',
    isCashApp: choice?.type === 'cashapp',
    selectedPaymentMethodType: choice?.type,
    selectedPaymentMethod: choice?.label ?? '',
    selectedPaymentImage: choice?.image,
    selectedPaymentIcon: choice?.icon,
    checkIfChoosing: () => form.current?.checkIfChoosing() ?? false,
    getShownCard: () => form.current?.getShownCard?.(),
    confirmStripe,
  };
}

/** It isn't known whether the vendor has already charged the guest, so there is no code. */
const formIsGone: ConfirmAnswer = { status: 'failed', message: '' };

interface StripePaymentElementProps {
  show: boolean;
  embeddedPaymentElementView: ReactNode;
  children?: ReactNode;
}

/** The page on which the guest chooses a payment method. While it is hidden, it keeps the choice. */
export function StripePaymentElement({ show, embeddedPaymentElementView, children }: StripePaymentElementProps) {
  const { formatMessage } = useIntl();
  return (
    <View aria-hidden={!show} style={show ? styles.page : styles.hidden}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <DisplayText role="heading" aria-level={2} sizeMatch={['32']}>
          {formatMessage({ id: 'k5aneL', defaultMessage: 'Select payment option' })}
        </DisplayText>
        {embeddedPaymentElementView}
        {children}
      </ScrollView>
    </View>
  );
}

/** The wallet's own button, in its brand's required look. */
export function StripePaymentButton(props: WalletButtonProps) {
  const { vendor } = useElements();
  return vendor ? <vendor.WalletButton {...props} /> : null;
}

const styles = StyleSheet.create({
  page: { flexShrink: 1, paddingTop: theme.spacing[4] },
  // The vendor's view has to stay laid out, or it begins anew.
  hidden: { height: 0, overflow: 'hidden', ...webOnlyStyles({ visibility: 'hidden' }) },
  // The padding is inside what scrolls, or the focus rings would be cut off.
  content: { gap: theme.spacing[4], paddingHorizontal: theme.spacing[4], paddingBottom: theme.spacing[4] },
});

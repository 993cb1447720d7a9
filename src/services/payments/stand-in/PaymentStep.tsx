import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { HostedFrame } from '@/plinth/frames';
import { Modal } from '@/plinth/modals';

interface PaymentStepProps {
  url: string;
  onClose: () => void;
}

function checkIfDone(text: string): boolean {
  try {
    return JSON.parse(text).type === 'payment-step';
  } catch {
    return false;
  }
}

/** The bank's own page, on which the guest confirms the payment. */
export function PaymentStep({ url, onClose }: PaymentStepProps) {
  const { formatMessage } = useIntl();
  const title = formatMessage({ id: 'payments.step.title', defaultMessage: 'Confirm your payment' });
  const close = formatMessage({ id: 'payments.step.close', defaultMessage: 'Cancel this payment' });
  return (
    <Modal
      visible
      size="medium"
      accessibilityLabel={title}
      backdropAccessibilityLabel={formatMessage({ id: '/ZHqwo', defaultMessage: 'Dismiss dialog' })}
      onRequestClose={onClose}
    >
      <Modal.Header accessibilityLabel={close} onClose={onClose}>
        {title}
      </Modal.Header>
      <View style={styles.page}>
        <HostedFrame
          frameId="payment-step"
          title={title}
          source={{ uri: url }}
          frameHeight={420}
          onMessage={({ nativeEvent }) => {
            if (checkIfDone(nativeEvent.data)) onClose();
          }}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ page: { minHeight: 420 } });

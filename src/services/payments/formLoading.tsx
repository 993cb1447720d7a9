import { type ComponentType, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useReturn } from '@/device/useReturn';
import { TextLink } from '@/plinth/links';
import { BodyText } from '@/plinth/text';
import { SIZES } from '@/plinth/theme/sizes';

const messages = {
  noForm: { id: 'payments.noForm', defaultMessage: 'The payment options could not be loaded.' },
  tryAgain: { id: 'payments.tryAgain', defaultMessage: 'Try again' },
} as const;

interface LoadingFailureProps {
  text: string;
  onRetry: () => void;
}

/** Stands in the place of what could not be loaded. */
export function LoadingFailure({ text, onRetry }: LoadingFailureProps) {
  const { formatMessage } = useIntl();
  return (
    <View role="alert" style={styles.failure}>
      <BodyText sizeMatch={['16']}>{text}</BodyText>
      <TextLink onPress={onRetry}>{formatMessage(messages.tryAgain)}</TextLink>
    </View>
  );
}

export interface LoadingProps {
  /** The form must call this only while it has never been ready: afterwards, it may be in the middle of a payment. */
  onLoadingFailure: () => void;
}

/** A vendor's form tries to load only once. This puts a new one in its place when the guest asks or comes back online. */
export function withRetry<Props extends object>(Form: ComponentType<Props & LoadingProps>): ComponentType<Props> {
  return function LoadedForm(props) {
    const { formatMessage } = useIntl();
    const [attempt, setAttempt] = useState(0);
    const [failedAttempt, setFailedAttempt] = useState<number>();
    const hasFailed = failedAttempt === attempt;

    const retry = () => setAttempt(attempt + 1);
    useReturn(() => {
      if (hasFailed) retry();
    });
    return (
      <View>
        {hasFailed && <LoadingFailure text={formatMessage(messages.noForm)} onRetry={retry} />}
        <Form key={attempt} {...props} onLoadingFailure={() => setFailedAttempt(attempt)} />
      </View>
    );
  };
}

const styles = StyleSheet.create({ failure: { gap: SIZES[2], padding: SIZES[3] } });

import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { Button, type ButtonProps } from '@/plinth/buttons';
import { ModalFooter } from '@/plinth/modals';
import { NoticeBannersStack } from '@/plinth/notices';
import { HStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { reorderMessages } from '../reorderMessages';
import { REORDER_NOTICES_ID } from './REORDER_NOTICES_ID';

export interface StepAction extends Pick<ButtonProps, 'isLoading' | 'testID'> {
  label: string;
  onPress: () => void;
}

export interface StepFooterProps {
  /** The buttons. The most likely choice comes last. */
  actions: readonly StepAction[];
  /** Whether another place for the reorder means an empty bag. */
  shouldShowClearWarning?: boolean;
}

/** The buttons at the end of a step. */
export function StepFooter({ actions, shouldShowClearWarning = false }: StepFooterProps) {
  const { formatMessage } = useIntl();
  return (
    <>
      <NoticeBannersStack targetId={REORDER_NOTICES_ID} pointerEvents="box-none" />
      <ModalFooter withoutTopBorder style={{ paddingTop: theme.spacing[4] }}>
        <HStack
          role="none"
          itemsPerRow={actions.length}
          gap={theme.spacing[4]}
          itemStyle={actions.length === 1 && styles.only}
        >
          {actions.map(({ label, onPress, ...button }, index) => (
            <Button
              key={label}
              {...button}
              size="large"
              palette={index === actions.length - 1 ? 'primary' : 'secondary'}
              accessibilityLabel={label}
              accessibilityHint={label}
              onPress={() => onPress()}
            >
              {label}
            </Button>
          ))}
        </HStack>
        {shouldShowClearWarning && (
          <BodyText size={5} style={styles.warning}>
            {formatMessage(reorderMessages.reorderClearWarning)}
          </BodyText>
        )}
      </ModalFooter>
    </>
  );
}

const styles = StyleSheet.create({
  only: { maxWidth: 400, marginHorizontal: 'auto' },
  warning: { marginTop: theme.spacing[2], textAlign: 'center' },
});

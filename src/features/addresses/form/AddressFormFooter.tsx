import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/plinth/buttons';
import { HStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

interface Props {
  submitCta?: string;
  canSubmit: boolean;
  isLoading?: boolean;
  isDeleting?: boolean;
  onSubmit: () => void;
  /** With this, there is a button that deletes the address. */
  onDelete?: () => void;
}

/** The form's buttons. They stay visible while the form scrolls below them. */
export function AddressFormFooter({ submitCta, canSubmit, isLoading, isDeleting, onSubmit, onDelete }: Props) {
  const { formatMessage } = useIntl();
  const removeLabel = formatMessage({ id: 'addresses.removeA11y', defaultMessage: 'Remove address' });
  const submitLabel = formatMessage({ id: 'addresses.submitA11y', defaultMessage: 'Submit address form' });
  return (
    <View>
      <View style={styles.fade} />
      <Modal.Footer withoutTopBorder>
        <HStack role="none" gap={theme.spacing[4]} itemsPerRow={onDelete ? 2 : 1}>
          {onDelete && (
            <Button
              size="large"
              palette="caution"
              accessibilityLabel={removeLabel}
              accessibilityHint={removeLabel}
              isLoading={isDeleting}
              disabled={isLoading}
              onPress={onDelete}
            >
              {formatMessage({ id: 'addresses.remove', defaultMessage: 'Remove' })}
            </Button>
          )}
          <Button
            size="large"
            accessibilityLabel={submitLabel}
            accessibilityHint={submitLabel}
            disabled={!canSubmit || isDeleting}
            isLoading={isLoading}
            onPress={onSubmit}
          >
            {submitCta ?? formatMessage({ id: 'addresses.save', defaultMessage: 'Save' })}
          </Button>
        </HStack>
      </Modal.Footer>
    </View>
  );
}

const FADE_HEIGHT = 24;
const { CREAM } = theme.colors.OPACITY;

const styles = StyleSheet.create({
  fade: {
    position: 'absolute',
    top: -FADE_HEIGHT,
    left: 0,
    right: 0,
    height: FADE_HEIGHT,
    backgroundImage: `linear-gradient(${CREAM.TRANSPARENT}, ${theme.colors.APP_BACKGROUND})`,
    pointerEvents: 'none',
  },
});

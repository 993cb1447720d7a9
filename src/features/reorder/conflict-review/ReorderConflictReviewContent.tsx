import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet } from 'react-native';

import type { ConflictFragment } from '@/domain/reorder/copying/ReorderMutations.generated';
import { ModalBodyText, ModalFloatingCloseBtn, ModalHeadline, ModalRow } from '@/plinth/modals';
import { HStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { StepFooter } from '../frame/StepFooter';
import { StepFrame } from '../frame/StepFrame';
import { reorderMessages } from '../reorderMessages';
import { ConflictCard } from './ConflictCard';
import { ReorderLocationLink } from './ReorderLocationLink';

interface ReorderConflictReviewContentProps {
  restaurantName: string;
  deliveryAddressName: string;
  conflicts: readonly ConflictFragment[];
  /** The restaurant doesn't take the rest either. */
  isBlocked: boolean;
  isLoading: boolean;
  shouldShowClearWarning: boolean;
  cancelReorder: () => void;
  changeLocation: () => void;
  /** Orders what can be had. */
  finishReorder: () => void;
}

/** The dishes that can't come along, and the choice to go without them. */
export function ReorderConflictReviewContent({
  restaurantName,
  deliveryAddressName,
  conflicts,
  isBlocked,
  isLoading,
  shouldShowClearWarning,
  cancelReorder,
  changeLocation,
  finishReorder,
}: ReorderConflictReviewContentProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const headline = formatMessage(reorderMessages.reorderConflictsHeadline);
  const hasMany = conflicts.length > 1;
  const changing = {
    label: formatMessage(reorderMessages.reorderChangeLocation),
    testID: 'reorder.change-locations',
    onPress: changeLocation,
  };
  const continuing = {
    label: formatMessage(isXS ? reorderMessages.reorderContinueToBag : reorderMessages.reorderContinue),
    testID: 'reorder.continue-to-bag',
    isLoading,
    onPress: finishReorder,
  };

  return (
    <StepFrame
      testID="reorder-conflict-review"
      label={headline}
      title={<ReorderLocationLink {...{ restaurantName, deliveryAddressName }} isStacked style={styles.title} />}
      size={hasMany ? 'large' : 'small'}
      fitHeight
      onClose={cancelReorder}
    >
      <ScrollView style={!isXS && hasMany && styles.body} contentContainerStyle={styles.content}>
        <ModalHeadline aria-level={isXS ? 1 : 2}>{headline}</ModalHeadline>
        {!isXS && (
          <ModalRow style={styles.location}>
            <ReorderLocationLink {...{ restaurantName, deliveryAddressName }} />
          </ModalRow>
        )}
        <ModalBodyText>{formatMessage(reorderMessages.reorderConflictsNotice)}</ModalBodyText>
        <ModalRow>
          <HStack itemsPerRow={isXS || !hasMany ? 1 : 2} gap={theme.spacing[4]}>
            {conflicts.map((conflict, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the order is fixed, and the same dish may be there twice.
              <ConflictCard key={`${conflict.product.id} ${index}`} conflict={conflict} />
            ))}
          </HStack>
        </ModalRow>
      </ScrollView>
      <StepFooter actions={isBlocked ? [changing] : [changing, continuing]}>
        {shouldShowClearWarning && (
          <BodyText size={5} style={styles.warning}>
            {formatMessage(reorderMessages.reorderClearWarning)}
          </BodyText>
        )}
      </StepFooter>
      {!isXS && <ModalFloatingCloseBtn palette="muted" onPress={() => cancelReorder()} />}
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  location: { marginBottom: theme.spacing[2] },
  body: { height: 504 },
  content: { paddingVertical: theme.spacing[6] },
  warning: { marginTop: theme.spacing[2], textAlign: 'center' },
});

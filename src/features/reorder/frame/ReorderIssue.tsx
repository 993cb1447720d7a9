import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useCancelReorder } from '@/domain/reorder/steps/endReorder';
import { theme } from '@/plinth/theme';
import { NotFoundView } from '@/ui/not-found/NotFoundView';

import { reorderMessages } from '../reorderMessages';
import { StepFrame } from './StepFrame';
import { useOpenedReorder } from './useOpenedReorder';

/** A reorder that can't go on: its place is unknown, or the order API has failed or not answered. */
export function ReorderIssue({ isAnswerLost = false }: { isAnswerLost?: boolean }) {
  const { formatMessage } = useIntl();
  const cancelReorder = useCancelReorder();
  const isForDish = useOpenedReorder().onMoved !== undefined;
  const leave = () => cancelReorder({ dismissToHome: !isForDish });
  const text = formatMessage(isAnswerLost ? reorderMessages.outcomeUnknown : reorderMessages.issueWithReordering);
  return (
    <StepFrame label={text} onClose={leave}>
      <View testID="not-found-view" style={styles.page}>
        <NotFoundView.Image />
        <View role="heading" aria-level={1}>
          <NotFoundView.Description description={text} alignment="center" sizeMatch={['22']} />
        </View>
        <NotFoundView.Cta
          btnLabel={isForDish ? formatMessage(reorderMessages.returnToDish) : undefined}
          onBtnPress={leave}
        />
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing[4],
    padding: theme.spacing[6],
  },
});

import { type ReactNode, useRef } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/plinth/buttons';
import { FadeView } from '@/plinth/images';
import { LoadingDots } from '@/plinth/loading';
import { theme, useResponsive } from '@/plinth/theme';

import { ListFailure, retryMessage } from '../dishes/DishList';

interface EndlessListProps {
  tab: { id: string; panelId: string };
  isActive: boolean;
  isEmpty: boolean;
  pager: {
    isFetchingInitial: boolean;
    isFetchingMore: boolean;
    hasFailed: boolean;
    fetchInitial: () => void;
    fetchMore: () => void;
  };
  /** Is shown while the first page loads. */
  placeholder: ReactNode;
  /** Is shown when the list is empty. */
  emptyView: ReactNode;
  children: ReactNode;
}

/** The distance to the list's end at which the next page is requested, in px. */
const THRESHOLD = theme.spacing[20];

/** A tab's list. It loads more when the guest scrolls near its end, and keeps its position while it is hidden. */
export function EndlessList({ tab, isActive, isEmpty, pager, placeholder, emptyView, children }: EndlessListProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const measures = useRef({ offset: 0, height: 0, contentHeight: 0 });
  const { isFetchingInitial, isFetchingMore, hasFailed, fetchInitial, fetchMore } = pager;

  const measure = (changes: Partial<typeof measures.current>) => {
    Object.assign(measures.current, changes);
    const { offset, height, contentHeight } = measures.current;
    const isNearEnd = height > 0 && contentHeight - offset - height < THRESHOLD;
    // After a failure the guest decides when to try again.
    if (isActive && isNearEnd && !isEmpty && !hasFailed) fetchMore();
  };

  const getContent = () => {
    if (isFetchingInitial) return placeholder;
    if (!isEmpty) return children;
    return hasFailed ? <ListFailure onRetry={fetchInitial} /> : emptyView;
  };
  return (
    <View id={tab.panelId} role="tabpanel" aria-labelledby={tab.id} style={[styles.panel, !isActive && styles.hidden]}>
      <ScrollView
        style={styles.panel}
        contentContainerStyle={styles.content}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y })}
        onLayout={({ nativeEvent }) => measure({ height: nativeEvent.layout.height })}
        onContentSizeChange={(_, contentHeight) => measure({ contentHeight })}
      >
        {getContent()}
        {hasFailed && !isEmpty && (
          <Button palette="secondary" style={styles.retry} onPress={() => fetchMore()}>
            {formatMessage(retryMessage)}
          </Button>
        )}
      </ScrollView>
      <FadeView
        show={isFetchingMore}
        style={[styles.badge, { bottom: match([40, 32]), left: match([16, 24]) }, theme.elevations[2]]}
      >
        <LoadingDots color={theme.colors.WHITE} />
      </FadeView>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  hidden: { display: 'none' },
  // This space is for the bag button, which floats over the end.
  content: { flexGrow: 1, paddingBottom: 120 },
  retry: { alignSelf: 'center' },
  badge: {
    position: 'absolute',
    width: 40,
    height: 40,
    borderRadius: 40,
    backgroundColor: theme.colors.KALE,
    pointerEvents: 'none',
  },
});

import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Container } from '@/plinth/container';
import { LoadingPlaceholder } from '@/plinth/loading';
import { theme, useResponsive } from '@/plinth/theme';

const CATEGORY_PICTURE_SIZE = 112;

/** As a category of the list with which a phone's menu begins. */
function CategoryPlaceholder() {
  return (
    <View style={styles.category}>
      <LoadingPlaceholder
        palette="cream"
        columnWidth={CATEGORY_PICTURE_SIZE}
        rowHeight={CATEGORY_PICTURE_SIZE}
        borderRadius={CATEGORY_PICTURE_SIZE / 2}
      />
      <LoadingPlaceholder
        palette="cream"
        rows={2}
        rowHeight={[24, 16]}
        gridGap={theme.spacing[2]}
        style={styles.texts}
      />
    </View>
  );
}

/** The shape of the menu that is on its way. */
export function MenuContentLoading() {
  const { match, currentBreakpoint } = useResponsive();
  const { top } = useSafeAreaInsets();
  // On a phone the header stands above the list.
  const paddingTop = match([theme.spacing[18] + top, theme.spacing[4]]);
  return (
    <View role="progressbar" aria-label="Loading" style={styles.page}>
      <Container style={[styles.content, { paddingTop }]}>
        {currentBreakpoint.isXS ? (
          ['first', 'second', 'third', 'fourth', 'fifth', 'sixth'].map((place) => <CategoryPlaceholder key={place} />)
        ) : (
          <>
            <LoadingPlaceholder
              palette="cream"
              columnWidth={320}
              rows={3}
              rowHeight={[32, 32, 48]}
              gridGap={theme.spacing[4]}
            />
            <LoadingPlaceholder
              palette="cream"
              rows={2}
              columns={match([1, 2, 3, 4])}
              rowHeight={540}
              gridGap={theme.spacing[6]}
              borderRadius={theme.radius.xlarge}
            />
          </>
        )}
      </Container>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  content: { gap: theme.spacing[6] },
  category: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[5] },
  texts: { flex: 1 },
});

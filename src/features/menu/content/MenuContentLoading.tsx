import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useDietaryPreferencesState } from '@/domain/dietary-preferences/dietaryPreferencesState';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { Container, useContainerSpacing } from '@/plinth/container';
import { LoadingPlaceholder } from '@/plinth/loading';
import { theme, useResponsive } from '@/plinth/theme';

import { MenuHeaderContainer } from '../header/MenuHeaderContainer';
import { USUAL_CARD_HEIGHTS } from './MenuContentCategory';

const CATEGORY_PICTURE_SIZE = 112;

/** On a phone, the text about a delivery's costs has three lines. */
const FEE_HEADER_ROWS = [[67, 32], [32]] as const;

/** The placeholder of a category in a phone's list. */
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

/** Placeholders in the layout of the menu, so that nothing moves when the menu has loaded. */
export function MenuContentLoading() {
  const { match, currentBreakpoint } = useResponsive();
  const { top } = useSafeAreaInsets();
  const spacing = useContainerSpacing();
  const { category, addressId } = useLocalSearchParams<{ category?: string; addressId?: string }>();
  const hasFeeDisclosure = useFeatureFlag('DEZO-2359-delivery-fee-disclosure-banner') && addressId !== undefined;
  const { hasOpenedDietaryPreferences } = useDietaryPreferencesState();
  // On a phone, a second header is above this.
  const paddingTop = match([theme.spacing[18] + top, 0]);
  const isList = currentBreakpoint.isXS && !category;
  return (
    <View accessible role="progressbar" aria-label="Loading" style={[styles.page, { paddingTop }]}>
      {isList ? (
        <Container style={styles.list}>
          {['first', 'second', 'third', 'fourth', 'fifth', 'sixth'].map((place) => (
            <CategoryPlaceholder key={place} />
          ))}
        </Container>
      ) : (
        <>
          <MenuHeaderContainer>
            <Container>
              <LoadingPlaceholder
                palette="cream"
                columnWidth={320}
                rows={hasFeeDisclosure ? [2, 3] : [1, 2]}
                rowHeight={hasFeeDisclosure ? match(FEE_HEADER_ROWS) : theme.spacing[8]}
                gridGap={theme.spacing[3]}
              />
            </Container>
          </MenuHeaderContainer>
          <Container style={{ paddingTop: match([theme.spacing[6], theme.spacing[8]]) }}>
            {!category && !hasOpenedDietaryPreferences && (
              <LoadingPlaceholder palette="cream" rowHeight={72} style={styles.banner} />
            )}
            <LoadingPlaceholder palette="cream" columnWidth={200} rowHeight={40} style={styles.heading} />
            <LoadingPlaceholder
              palette="cream"
              rows={2}
              columns={match([1, 2, 3, 4])}
              rowHeight={match(USUAL_CARD_HEIGHTS)}
              gridGap={theme.spacing[6]}
              borderRadius={theme.radius.xlarge}
              style={{ marginHorizontal: match([-spacing, 0]) }}
            />
          </Container>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  list: { gap: theme.spacing[6] },
  category: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[5] },
  texts: { flex: 1 },
  banner: { marginBottom: theme.spacing[8] },
  heading: { marginBottom: theme.spacing[5] },
});

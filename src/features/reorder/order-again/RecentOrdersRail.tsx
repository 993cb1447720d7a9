import { useRouter } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useReorderPlace } from '@/domain/reorder/one-dish/useReorderPlace';
import { useRecentOrders } from '@/domain/reorder/past-dishes/recentOrders';
import { Button } from '@/plinth/buttons';
import { Container, useContainerSpacing } from '@/plinth/container';
import { LoadingPlaceholder } from '@/plinth/loading';
import { HorizontalScrollRail } from '@/plinth/rails';
import { DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { ReorderOrderLineItem } from '../dishes/ReorderLineItem';
import { recentOrdersBand } from './recentOrdersBand';

/** The customer's latest dishes, for the home screen on wider screens. One press adds a dish to the bag. */
export function RecentOrdersRail() {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { isLG } = useResponsive().minWidth;
  const spacing = useContainerSpacing();
  const place = useReorderPlace();
  const { mostRecentOrder, mostRecentLineItems, isFetchingInitial } = useRecentOrders(place);
  if (!isFetchingInitial && mostRecentLineItems.length === 0) return null;
  return (
    <View style={styles.band}>
      {/* Except on the widest screens, the row of dishes reaches the screen's edge. */}
      <Container style={[styles.row, { paddingLeft: spacing, paddingRight: isLG ? spacing : 0 }]}>
        <View style={[styles.header, { width: isLG ? 300 : 210 }]}>
          <DisplayText sizeMatch={['32']} bold role="heading" aria-level={2}>
            {formatMessage({ id: 'YcU77Z', defaultMessage: 'Order again' })}
          </DisplayText>
          <Button
            size="small"
            palette="secondary"
            disabled={isFetchingInitial}
            style={styles.allOrders}
            onPress={() => router.navigate('/reorder')}
          >
            {formatMessage({ id: '61GnAU', defaultMessage: 'View all orders' })}
          </Button>
        </View>
        <View style={styles.dishes}>
          {isFetchingInitial ? (
            <LoadingPlaceholder
              palette="cucumber"
              rows={2}
              columns={4}
              columnWidth={216}
              rowHeight={[180, 64]}
              gridGapX={theme.spacing[12]}
            />
          ) : (
            <HorizontalScrollRail showNavControls={false} gap={theme.spacing[12]}>
              {mostRecentLineItems.map((lineItem) => (
                <ReorderOrderLineItem
                  key={lineItem.id}
                  variation="vertical"
                  location="reorder"
                  shouldShowSuccessBanner
                  lineItem={lineItem}
                  mostRecentOrder={mostRecentOrder}
                  targetRestaurant={place.targetRestaurant}
                />
              ))}
            </HorizontalScrollRail>
          )}
        </View>
      </Container>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    ...recentOrdersBand,
    justifyContent: 'center',
    paddingVertical: theme.spacing[16],
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.DARK_KALE,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[10] },
  header: { alignItems: 'flex-start', gap: theme.spacing[4] },
  allOrders: { minWidth: 153 },
  dishes: { flex: 1, overflow: 'hidden' },
});

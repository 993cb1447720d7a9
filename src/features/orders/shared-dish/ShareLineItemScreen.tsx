/*
 * Reads a slug from the route, asks the API for the line item behind it and shows that dish on a
 * page with a button to order it again. The outer component deals with the request: it shows the
 * dish, a loading animation or a view with a retry. Once there is a line item, the inner component
 * takes over, puts the dish's name in the header and the heading, and hands the reorder action to
 * the card.
 */
import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useLineItemName } from '@/domain/orders/lineItemTexts';
import { useReorderLineItem } from '@/domain/reorder/starts/useReorderLineItem';
import { Container } from '@/plinth/container';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { NotFoundView } from '@/ui/not-found/NotFoundView';
import { PageWrapper } from '@/ui/page/PageWrapper';

import { SharedLineItem } from './SharedLineItem';
import { type GetSharedLineItemQuery, useGetSharedLineItemQuery } from './SharedLineItem.generated';

/** A dish that another guest has shared by a link. */
export function ShareLineItemScreen() {
  const { formatMessage } = useIntl();
  const { lineItemSlug: slug } = useLocalSearchParams<{ lineItemSlug: string }>();
  const [{ data, fetching }, refetch] = useGetSharedLineItemQuery({ variables: { input: { slug } } });
  const answer = data?.lineItemBySlug;
  // This check comes before the one for fetching, so a dish that is already there stays on screen
  // while a request runs. The content is a component of its own because its hooks need a line
  // item, and hooks can't be called after a conditional return.
  if (answer?.__typename === 'LineItemSuccess') return <ShareLineItemContentScreen lineItem={answer.lineItem} />;
  if (fetching) return <LoadingAnimation />;
  // Reached when nothing is being fetched and the answer isn't a success: the request failed, or
  // the API answered with another type. Both cases get the same text. The retry asks the network,
  // so an answer kept in the cache can't simply come back.
  const title = { id: '9IYBcT', defaultMessage: 'Something went wrong, try again in a few moments...' };
  return (
    <NotFoundView
      title={formatMessage(title)}
      btnLabel={formatMessage({ id: 'shareLineItem.retry', defaultMessage: 'Try again' })}
      onBtnPress={() => refetch({ requestPolicy: 'network-only' })}
    />
  );
}

/**
 * Picks the member of the query's union that has a line item, so this type follows the fields that
 * the query selects.
 */
type SharedDish = Extract<GetSharedLineItemQuery['lineItemBySlug'], { lineItem: unknown }>['lineItem'];

function ShareLineItemContentScreen({ lineItem }: { lineItem: SharedDish }) {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const { isXS } = useResponsive().currentBreakpoint;
  const title = useLineItemName(lineItem.product, lineItem);
  // A dish for a delivery is refused while another is on its way. The dish reads from the cache whether one is.
  useDeliveryOrderInFlight();
  const { reorder, isStartingReorder } = useReorderLineItem(lineItem);

  // A layout effect sets the title before the screen is painted, and again if the name changes.
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  return (
    <PageWrapper withHeaderTitle withoutFooter={isXS}>
      <Container style={styles.page}>
        <View style={!isXS && styles.centered}>
          <DisplayText size={3} role="heading" aria-level={1}>
            {title}
          </DisplayText>
          <BodyText size={3}>
            {formatMessage({ id: '1NaHYt', defaultMessage: 'By {name}' }, { name: lineItem.customerName })}
          </BodyText>
        </View>
        <View style={[styles.card, !isXS && styles.wideCard]}>
          <SharedLineItem lineItem={lineItem} isStartingReorder={isStartingReorder} onAddToBag={reorder} />
        </View>
      </Container>
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  page: { gap: theme.spacing[6], paddingVertical: theme.spacing[6] },
  centered: { alignItems: 'center' },
  card: { width: '100%', alignSelf: 'center' },
  wideCard: { maxWidth: 382 },
});

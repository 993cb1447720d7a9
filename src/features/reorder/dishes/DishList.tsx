import { type ComponentProps, type ReactNode, useEffect } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { capitalizeFirstLetter } from '@/common/text/text';
import { useReturn } from '@/device/useReturn';
import { Button } from '@/plinth/buttons';
import { IllusEmpty_1 } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { useKeptInView, useNoticeBannersStackContext } from '@/plinth/notices';
import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { OPACITY, theme, useResponsive } from '@/plinth/theme';

interface OrderGroupProps {
  /** The order API's own text. The day is that at the restaurant. */
  date?: string | null;
  /** The restaurant's name, or the customer's name for the address. */
  location: string;
  onViewDetails?: () => void;
  /** The order's dishes. Each needs a key. */
  children: ReactNode;
}

/** One order in a list of dishes. */
export function OrderGroup({ date, location, onViewDetails, children }: OrderGroupProps) {
  const place = capitalizeFirstLetter(location);
  const { formatDate, formatMessage } = useIntl();
  const { match } = useResponsive();
  const day = date ? ignoreTimezone(date) : undefined;
  const dayText = day && formatDate(day, { year: '2-digit', month: '2-digit', day: '2-digit' });
  return (
    <View>
      <View style={[styles.band, { paddingHorizontal: match([theme.spacing[4], theme.spacing[6]]) }]}>
        {dayText && <BodyText sizeMatch={['14']}>{dayText}</BodyText>}
        <BodyText sizeMatch={['14']} style={styles.location}>
          {place}
        </BodyText>
        {onViewDetails && (
          <Button
            size="xsmall"
            palette="outline"
            // Each order has this button, so its label for screen readers also names the order.
            accessibilityLabel={`${formatMessage(viewDetails)}, ${dayText ?? ''} ${place}`}
            onPress={() => onViewDetails()}
          >
            {formatMessage(viewDetails)}
          </Button>
        )}
      </View>
      <VStack gap={theme.spacing[6]} style={styles.dishes}>
        {children}
      </VStack>
    </View>
  );
}

const viewDetails = { id: 'yGFzMT', defaultMessage: 'View details' };

interface ListNoticeProps {
  illustration: ComponentProps<typeof Image>['source'];
  illustrationLabel: string;
  title?: string;
  text: string;
  /** Buttons that help the guest. */
  children?: ReactNode;
}

/** Is shown instead of an empty list. */
export function ListNotice({ illustration, illustrationLabel, title, text, children }: ListNoticeProps) {
  return (
    <View style={styles.notice}>
      <Image
        source={illustration}
        alt={illustrationLabel}
        contentFit="contain"
        accessibilityIgnoresInvertColors
        style={styles.picture}
      />
      {title && (
        <BodyText sizeMatch={['16']} bold style={styles.centered}>
          {title}
        </BodyText>
      )}
      <BodyText sizeMatch={['16']} style={styles.centered}>
        {text}
      </BodyText>
      {children}
    </View>
  );
}

export const retryMessage = { id: 'pastDishes.retry', defaultMessage: 'Try again' };

const loadFailure = {
  id: 'pastDishes.loadFailure',
  defaultMessage: "We can't reach your list right now. Please check your connection.",
};

/** Is shown when a list couldn't be read. The app tries again when the guest comes back or is online again. */
export function ListFailure({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl();
  useReturn(onRetry);
  return (
    <ListNotice illustration={IllusEmpty_1} illustrationLabel="" text={formatMessage(loadFailure)}>
      <Button onPress={() => onRetry()}>{formatMessage(retryMessage)}</Button>
    </ListNotice>
  );
}

interface SeeMoreButtonProps extends Omit<ComponentProps<typeof Button>, 'isLoading' | 'onPress'> {
  pager: { canFetchMore: boolean; isFetchingMore: boolean; hasFailed: boolean; fetchMore: () => void };
}

/** The button below a list that has more pages. After a failure, the next press asks for the same page again. */
export function SeeMoreButton({ pager, style, ...props }: SeeMoreButtonProps) {
  const { canFetchMore, isFetchingMore, hasFailed, fetchMore } = pager;
  const text = useIntl().formatMessage(loadFailure);
  const { push, remove } = useNoticeBannersStackContext();
  const button = useKeptInView();
  useEffect(() => {
    if (!hasFailed) return;
    const id = 'list.lost-page';
    push({ id, text, palette: 'caution' }, true);
    return () => remove(id);
  }, [hasFailed, text, push, remove]);
  if (!canFetchMore) return null;
  return (
    <Button
      ref={button}
      {...props}
      isLoading={isFetchingMore}
      style={[styles.more, style]}
      onPress={() => fetchMore()}
    />
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[2],
    paddingVertical: theme.spacing[4],
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  location: { flex: 1, color: theme.colors.CHARCOAL },
  dishes: { paddingVertical: theme.spacing[6] },
  notice: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing[4],
    paddingVertical: theme.spacing[16],
    paddingHorizontal: theme.spacing[10],
  },
  picture: { width: 220, height: 220 },
  centered: { textAlign: 'center' },
  more: { alignSelf: 'center', minWidth: 200 },
});

import type { PropsWithChildren } from 'react';
import { type MessageDescriptor, useIntl } from 'react-intl';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef, useScrollOffset } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { capitalizeFirstLetter } from '@/common/text/text';
import { formatHistoryDate, type PointHistoryEntry, useLoyaltyPointHistory } from '@/domain/loyalty/pointHistory';
import { useLoyaltyContent } from '@/domain/loyalty/useLoyaltyContent';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { useReturnedFocus } from '@/plinth/focus/useReturnedFocus';
import { CustomNavigationHeader } from '@/plinth/headers';
import { Icon } from '@/plinth/icons';
import { IllusEmployeeBag, IllusEmpty_1 } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { LoadingDots } from '@/plinth/loading';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import { BodyText, DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { LoyaltyFAQ } from './LoyaltyFAQ';
import { RefreshButton } from './LoyaltyInfoBenefits';

const messages = {
  title: { id: 'b0cS4b', defaultMessage: 'Points History + FAQ' },
  close: { id: 'QwMYGG', defaultMessage: 'Close' },
  points: { id: 'Uda4wG', defaultMessage: '{points} points' },
  heading: { id: 'HzakDi', defaultMessage: 'Points History + FAQ' },
  logo: { id: '/wVs/6', defaultMessage: 'DI Roruvud logo' },
  expiring: { id: 'INkP9s', defaultMessage: 'Expiring within {days} days' },
  expiringHint: { id: 'lifV0j', defaultMessage: 'Points expire 180 days after deposit' },
  emptyTitle: { id: '+V0k0r', defaultMessage: 'No history' },
  emptyText: { id: 'uuHcds', defaultMessage: 'You will see your points history here.' },
  emptyPicture: { id: 'P2hguQ', defaultMessage: 'Employee holding an empty bag' },
  orderNow: { id: 'JlY80o', defaultMessage: 'Order now' },
  errorTitle: { id: '0Y8tCC', defaultMessage: 'Points history' },
  errorText: {
    id: 'QdtcuV',
    defaultMessage:
      'Aw snap. Point history is taking longer than expected to load. Please wait a few moments and refresh the page.',
  },
  refresh: { id: 'xdHRdl', defaultMessage: 'Refresh' },
  seeMore: { id: 'el/KRC', defaultMessage: 'See more' },
} satisfies Record<string, MessageDescriptor>;

interface LoyaltyPointHistoryModalProps {
  visible: boolean;
  availablePoints: number;
  startOrder: () => void;
  onRequestClose: () => void;
}

/** The history of the customer's points, and questions about it. Its data is loaded before the modal opens. */
export function LoyaltyPointHistoryModal({
  visible,
  availablePoints,
  startOrder,
  onRequestClose,
}: LoyaltyPointHistoryModalProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const history = useLoyaltyPointHistory();
  return (
    <Modal
      {...getIosModalPresentationConfig()}
      visible={visible}
      size={isXS ? 'full' : 'medium'}
      fitHeight={isXS}
      withSafeAreaView={false}
      accessibilityLabel={formatMessage(messages.title)}
      onRequestClose={onRequestClose}
    >
      <Content key={String(history.hasFailedToLoad)}>
        {history.hasFailedToLoad ? (
          <ErrorState
            isLoading={history.isLoadingPointHistory}
            refetch={history.refetchPointHistory}
            onRequestClose={onRequestClose}
          />
        ) : (
          <History {...{ history, availablePoints, startOrder, onRequestClose }} />
        )}
      </Content>
    </Modal>
  );
}

/** Hands the focus back to the dialog when other content takes its place. */
function Content({ children }: PropsWithChildren) {
  return (
    <View ref={useReturnedFocus(true, { toPage: true })} style={styles.content}>
      {children}
    </View>
  );
}

type HistoryProps = Omit<LoyaltyPointHistoryModalProps, 'visible'> & {
  history: ReturnType<typeof useLoyaltyPointHistory>;
};

function History({ history, availablePoints, startOrder, onRequestClose }: HistoryProps) {
  const { formatMessage, formatNumber } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { bottom } = useSafeAreaInsets();
  const { track } = useTelemetry();
  const { faqPointHistory } = useLoyaltyContent();
  const scrollView = useAnimatedRef<ScrollViewInstance>();
  const scrollOffsetSV = useScrollOffset(scrollView);
  const { pointHistory, pointExpirationEntries, isLoadingPointHistory } = history;
  const isEmpty = pointHistory.length === 0;

  const showMore = () => {
    track('loyalty.pointhistory.viewmore.cta_tapped');
    history.handleLoadMorePointHistory();
  };

  return (
    <Animated.ScrollView
      ref={scrollView}
      stickyHeaderIndices={[0]}
      style={styles.page}
      contentContainerStyle={{ paddingBottom: spacing[10] + bottom }}
    >
      {/* The header's own ground is half transparent while the page scrolls. */}
      <View style={styles.bar}>
        <CustomNavigationHeader.Container palette="cream" scrollOffsetSV={scrollOffsetSV}>
          <CustomNavigationHeader.Content transition={isXS ? null : 'opacity'} scrollOffsetSV={scrollOffsetSV}>
            <CustomNavigationHeader.Text sizeMatch={['16']}>
              {formatMessage(messages.title)}
            </CustomNavigationHeader.Text>
          </CustomNavigationHeader.Content>
          <CustomNavigationHeader.Button.Right
            name="IconClose"
            accessibilityLabel={formatMessage(messages.close)}
            onPress={onRequestClose}
          />
        </CustomNavigationHeader.Container>
      </View>

      {isXS ? (
        <View style={styles.header}>
          <Logo />
          <DisplayText sizeMatch={['32']}>
            {formatMessage(messages.points, { points: formatNumber(availablePoints) })}
          </DisplayText>
        </View>
      ) : (
        <DisplayText role="heading" aria-level={1} sizeMatch={['32']} style={styles.header}>
          {formatMessage(messages.heading)}
        </DisplayText>
      )}

      {isEmpty && isLoadingPointHistory && (
        <View style={styles.centered}>
          <LoadingDots />
        </View>
      )}
      {isEmpty && !isLoadingPointHistory && (
        <View style={styles.centered}>
          <Image source={IllusEmployeeBag} alt={formatMessage(messages.emptyPicture)} style={styles.picture} />
          <BodyText bold sizeMatch={['16']}>
            {formatMessage(messages.emptyTitle)}
          </BodyText>
          <BodyText sizeMatch={['16']}>{formatMessage(messages.emptyText)}</BodyText>
          <Button size="large-wide" palette="kaleLightest" onPress={startOrder} style={styles.button}>
            {formatMessage(messages.orderNow)}
          </Button>
        </View>
      )}

      {pointExpirationEntries.map(({ id, amountExpiring, numOfDaysUntilExpiration }) => (
        <View key={id} style={styles.row}>
          <View style={styles.texts}>
            <BodyText sizeMatch={['18']}>
              {formatMessage(messages.expiring, { days: String(numOfDaysUntilExpiration) })}
            </BodyText>
            <BodyText sizeMatch={['14']} style={styles.detail}>
              {formatMessage(messages.expiringHint)}
            </BodyText>
          </View>
          <Amount value={String(amountExpiring)} />
        </View>
      ))}

      {pointHistory.map(({ month, entries }) => (
        <View key={entries[0]?.id}>
          <BodyText role="heading" aria-level={2} sizeMatch={['14']} style={styles.month}>
            {month}
          </BodyText>
          {entries.map((entry) => (
            <HistoryRow key={entry.id} {...entry} />
          ))}
        </View>
      ))}
      {history.canLoadMorePointHistory && !isEmpty && (
        <View style={styles.centered}>
          <Button size="large-wide" palette="kale" isLoading={isLoadingPointHistory} onPress={showMore}>
            {formatMessage(messages.seeMore)}
          </Button>
        </View>
      )}

      {faqPointHistory.length > 0 && (
        <View style={styles.faq}>
          <LoyaltyFAQ entries={faqPointHistory} onChange={() => track('loyalty.pointhistory.faq_tapped')} />
        </View>
      )}
    </Animated.ScrollView>
  );
}

/** Turns the API's VOIDED_ORDER into "Voided order". */
const toLabel = (name: string) => capitalizeFirstLetter(name.replaceAll('_', ' ').toLowerCase());

function HistoryRow({ date, type, source, value }: PointHistoryEntry) {
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <BodyText sizeMatch={['14']} style={styles.detail}>
          {formatHistoryDate(date, 'MMM dd')}
        </BodyText>
        {type && (
          <BodyText sizeMatch={['14']} style={styles.detail}>
            {toLabel(type)}
          </BodyText>
        )}
        {source && <BodyText sizeMatch={['18']}>{toLabel(source)}</BodyText>}
      </View>
      <Amount value={value > 0 ? `+${value}` : String(value)} isGain={value > 0} />
    </View>
  );
}

function Amount({ value, isGain = false }: { value: string; isGain?: boolean }) {
  return (
    <View style={styles.amount}>
      <BodyText sizeMatch={['24']} style={isGain && styles.gain}>
        {value}
      </BodyText>
      <Icon name={isGain ? 'IconOtRewardSpinachFill' : 'IconOtRewardBlackFill'} width={16} height={16} />
    </View>
  );
}

function Logo() {
  const { formatMessage } = useIntl();
  return (
    <View accessible role="img" aria-label={formatMessage(messages.logo)}>
      <Icon name="IconOtRewardWithText" height={spacing[6]} color={colors.KALE} />
    </View>
  );
}

interface ErrorStateProps {
  isLoading: boolean;
  refetch: () => void;
  onRequestClose: () => void;
}

function ErrorState({ isLoading, refetch, onRequestClose }: ErrorStateProps) {
  const { formatMessage } = useIntl();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, styles.error, { paddingBottom: spacing[6] + bottom }]}>
      <View style={styles.errorHeader}>
        <CustomNavigationHeader.Container palette="cream" transition={null} style={styles.errorBar}>
          <CustomNavigationHeader.Text sizeMatch={['16']}>
            {formatMessage(messages.errorTitle)}
          </CustomNavigationHeader.Text>
          <CustomNavigationHeader.Button.Right
            name="IconClose"
            accessibilityLabel={formatMessage(messages.close)}
            onPress={onRequestClose}
          />
        </CustomNavigationHeader.Container>
        <Logo />
      </View>
      <View style={styles.centered}>
        <Image source={IllusEmpty_1} alt="" style={styles.picture} />
        <BodyText sizeMatch={['16']} style={styles.errorText}>
          {formatMessage(messages.errorText)}
        </BodyText>
      </View>
      <RefreshButton size="large-wide" isLoading={isLoading} onPress={refetch}>
        {formatMessage(messages.refresh)}
      </RefreshButton>
    </View>
  );
}

const { colors, spacing } = theme;

const styles = StyleSheet.create({
  content: { flexGrow: 1, flexShrink: 1 },
  page: { backgroundColor: colors.CREAM },
  bar: { backgroundColor: colors.CREAM },
  header: { alignItems: 'flex-start', gap: spacing[2], paddingHorizontal: spacing[6], paddingBottom: spacing[6] },
  centered: { alignItems: 'center', gap: spacing[2], paddingHorizontal: spacing[6], paddingVertical: spacing[6] },
  picture: { width: 220, height: 220 },
  button: { marginTop: spacing[4] },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing[4],
    paddingHorizontal: spacing[6],
    paddingVertical: spacing[4],
  },
  texts: { flexShrink: 1 },
  detail: { color: colors.CHARCOAL },
  amount: { flexDirection: 'row', alignItems: 'center', gap: spacing[1] },
  gain: { color: colors.SPINACH },
  month: {
    paddingHorizontal: spacing[6],
    paddingVertical: spacing[2],
    backgroundColor: colors.OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  faq: { marginTop: spacing[10] },
  error: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-between' },
  errorHeader: { alignSelf: 'stretch', alignItems: 'center' },
  errorBar: { alignSelf: 'stretch' },
  errorText: { maxWidth: 300, textAlign: 'center' },
});

import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useDismissModals } from '@/domain/navigation/navigationReset';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { ModalBgSM, ModalBgXS } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { BodyText, LabelText, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';
import { useLastValue } from '@/ui/page/useLastValue';

import {
  type ChallengeCelebrationModalQuery,
  useChallengeCelebrationModalQuery,
} from './ChallengeCelebration.generated';

type Celebration = NonNullable<ChallengeCelebrationModalQuery['challengeCelebrationV2']>;

/**
 * The challenge that the customer's order has completed. The order API reports each one only once, so it stays when the
 * app asks again. Cached and stale answers don't count, as they may be about an earlier order.
 */
export function useChallengeCelebration(): Celebration | undefined {
  const [{ data, fetching, stale }] = useChallengeCelebrationModalQuery({ requestPolicy: 'network-only' });
  return useLastValue((!fetching && !stale && data?.challengeCelebrationV2) || undefined);
}

export function useChallengeCompletionTelemetry() {
  const { track } = useTelemetry();
  return {
    trackNavigateToLoyaltyTab: () => track('challenges.my_rewards'),
    trackChallengeCompletionModalShow: ({ celebrationCopy, challengesIds, expirationDate, title }: Celebration) =>
      track('challenges.completed', {
        celebrationCopy,
        challengesIds,
        ...(expirationDate && { expirationDate }),
        title,
      }),
    trackChallengeCompletionModalDismiss: () => track('challenges.closed'),
  };
}

/** Whether the celebration is open. It is at first, and once closed it stays closed. */
export function useChallengeCelebrationModal() {
  const [isVisible, setIsVisible] = useState(true);
  return { isVisible, dismiss: () => setIsVisible(false) };
}

/** Shows the celebration over its screen. When it mounts again, it opens again. */
export function ChallengeCompletionModal({ challengeCompletionDetails }: { challengeCompletionDetails: Celebration }) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const dismissModals = useDismissModals();
  const { isVisible, dismiss } = useChallengeCelebrationModal();
  return (
    <ChallengeCelebrationModal
      accessibilityLabel={formatMessage({ id: 'iJTNV0', defaultMessage: 'New reward' })}
      challengeCompletionDetails={challengeCompletionDetails}
      isVisible={isVisible}
      onDismiss={dismiss}
      onNavigateToRewards={() => {
        dismissModals();
        router.navigate('/rewards');
      }}
    />
  );
}

interface ChallengeCelebrationModalProps {
  challengeCompletionDetails: Celebration;
  accessibilityLabel?: string;
  isVisible: boolean;
  onDismiss: () => void;
  onNavigateToRewards: () => void;
}

/** Congratulates a customer whose order has completed a challenge, and leads to the reward. */
export function ChallengeCelebrationModal({
  challengeCompletionDetails,
  accessibilityLabel,
  isVisible,
  onDismiss,
  onNavigateToRewards,
}: ChallengeCelebrationModalProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const telemetry = useChallengeCompletionTelemetry();
  const isOpen = useRef(false);
  const reportClosed = () => {
    if (isOpen.current) telemetry.trackChallengeCompletionModalDismiss();
    isOpen.current = false;
  };
  // The link to the rewards closes the whole screen, and the modal with it. This reports that the modal has closed.
  const reportGone = useEffectEvent(reportClosed);
  useEffect(() => () => reportGone(), []);
  const { title, celebrationCopy, expirationDate } = challengeCompletionDetails;
  const date = formatLastDay(expirationDate);
  return (
    <Modal
      visible={isVisible}
      size={isXS ? 'full' : 'small'}
      fitHeight
      animationType="fade"
      withSafeAreaView={false}
      accessibilityLabel={
        accessibilityLabel ?? formatMessage({ id: 'DieeG0', defaultMessage: 'Challenge reward celebration' })
      }
      onRequestClose={onDismiss}
      onShown={() => {
        isOpen.current = true;
        telemetry.trackChallengeCompletionModalShow(challengeCompletionDetails);
      }}
      onDismissed={reportClosed}
    >
      <Image source={isXS ? ModalBgXS : ModalBgSM} alt="" contentFit="cover" style={StyleSheet.absoluteFill} />
      <SafeAreaView edges={['top', 'bottom']} style={styles.content}>
        <Modal.CloseBtn palette="neutral" onPress={onDismiss} />
        <ScrollView contentContainerStyle={[styles.lines, { paddingTop: theme.spacing[isXS ? 10 : 20] }]}>
          {title ? (
            <TitleText sizeMatch={['48']} role="heading" aria-level={1} style={styles.line}>
              {title}
            </TitleText>
          ) : null}
          {date ? (
            <LabelText size={isXS ? 2 : 1} style={[styles.line, styles.upperCase]}>
              {formatMessage({ id: 'EXHaFt', defaultMessage: 'Use by {date}' }, { date })}
            </LabelText>
          ) : null}
          {celebrationCopy ? (
            <BodyText size={3} style={styles.line}>
              {celebrationCopy}
            </BodyText>
          ) : null}
        </ScrollView>
        <Modal.Footer withoutTopBorder style={isXS ? styles.footer : [styles.footer, styles.raised]}>
          <Button
            size="large"
            onPress={() => {
              telemetry.trackNavigateToLoyaltyTab();
              onDismiss();
              onNavigateToRewards();
            }}
          >
            {formatMessage({ id: 'RpV81Q', defaultMessage: 'See my rewards' })}
          </Button>
        </Modal.Footer>
      </SafeAreaView>
    </Modal>
  );
}

function formatLastDay(text: string | null | undefined): string | undefined {
  const date = text ? parseISO(text) : undefined;
  return date && isValid(date) ? format(date, 'MMMM d') : undefined;
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, flexShrink: 1 },
  // The texts are at the bottom, below the picture.
  lines: { flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: theme.spacing[6] },
  line: { marginBottom: theme.spacing[4], color: theme.colors.KALE },
  upperCase: { textTransform: 'uppercase' },
  footer: { marginTop: theme.spacing[6] },
  raised: { marginBottom: theme.spacing[4] },
});

import { useTelemetry } from '@/domain/telemetry/telemetry';

export function useChallengesTelemetry() {
  const { track } = useTelemetry();
  return {
    handleRewardSelectedTelemetry: (rewardId: string) => track('challenges.reward_selected', { rewardId }),
    handleRewardErrorTelemetry: (userError: string, systemError?: string) =>
      track('challenges.reward_error', { userError, systemError }),
    handleChallengesTermsViewTelemetry: () => track('challenges.terms_view'),
    handleChallengesStartTelemetry: (challengeId: string) => track('challenges.start', { challengeId }),
    handleChallengesFailedTelemetry: (userError: string, systemError?: string) =>
      track('challenges.start_failed', { userError, systemError }),
  };
}
